#pragma once

#include "client/rhythm/GameSongBase.h"
#include "client/rhythm/JudgedMadi.h"
#include "engine/tween/TweenHandle.h"

class GameModeAvatarController;
class StageBase;
class StageCameraController;
struct RidUvevResultData;
enum class CameraSetType : int;
enum class StageDirectionPlayType : int;
namespace Messages {
struct RoomUserDancer;
} // namespace Messages

// A dance with its song, its stage and its dancers; each kind of dance derives its own game from this. What a player
// has danced, the servers judge, and tell bar by bar: an entry (Recv…) hands that to the hooks that the game overrides.
class GameSystemBase : public GameSongBase {
    COMPONENT(GameSystemBase, GameSongBase)
public:
    // Between Initialize and GameStartProcess.
    virtual void SetController(const Ref<::StageBase>& stageBase,
                               const Ref<::StageCameraController>& stageCameraController,
                               const Ref<::GameModeAvatarController>& gameModeAvatarController);
    virtual void SceneExit() {}

    // Seconds from the beginning of the song to its first bar that is danced, and until the keys for that appear.
    virtual float GetReadyStartUITime() const { return 0; }
    virtual float GetStartEnableUIDelayTime() const { return 0; }
    virtual void SetStartEnableUI() {}
    virtual void SetClassicRule(bool isClassic) {}

    // What the servers of a room tell of a bar that somebody has danced; it calls the hooks below.
    virtual void RecvJudgementPacketData(const JudgedMadi& madi);
    void SetHasResults() { _hasResults = true; } // they have arrived, of whichever kind
    bool HasResults() const { return _hasResults; }
    virtual void RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer); // false: he watched
    void ReturnObserver(); // the dance is over, and he reads so: then he is in the room again

    const Ref<::StageBase>& StageBase() const { return _stageBase; }
    const Ref<::StageCameraController>& StageCameraController() const { return _stageCameraController; }
    const Ref<::GameModeAvatarController>& GameModeAvatarController() const { return _gameModeAvatarController; }
    // Makes a moment stand out: cameras and stage do as told until the time is over. Another one begins that anew.
    void FinishAction(CameraSetType cameraSetType, StageDirectionPlayType stageDirectionPlayType,
                      float finishActionTime, Action<void()> finishActionDelayCallback = {});

    bool IsPvpGameType() const; // in a room with other players
    // Shows the emoticons for a while, or hides them. Another call ends the one before it.
    void SetEmoticonChatUI(bool enable, float enableDelayTime = 0, float disableDelayTime = 0,
                           Action<void()> enableStartCallback = {},
                           Action<void()> onTouchEmoticonAndDisableCallback = {});

protected:
    void EndDance(); // the results are there
    void GameMusicEnd() override;
    void GamePauseState() override; // with other players the song goes on at once; other games open their pause
    void ReleaseBundleResource() override;
    virtual void CameraEndCallback(CameraSetType cameratype) {} // all shots of that purpose are over

    // Hooks for a bar that the servers of a room tell of, in their order. An empty slot has none.
    virtual void OtherUserJudgement(const JudgedMadi& madi); // the grade over the dancer
    virtual void ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) {}
    virtual void MotionProcess(const JudgedMadi& madi) {}
    virtual bool IsFinish(const JudgedMadi& madi) const; // then light shines below who has danced it well

private:
    Task<> LeadBackToRoom();
    Task<> ShowEmoticonChat(bool enable, float enableDelayTime, float disableDelayTime,
                            Action<void()> enableStartCallback, Action<void()> onTouchEmoticonAndDisableCallback);

    Ref<::StageBase> _stageBase;
    Ref<::StageCameraController> _stageCameraController;
    Ref<::GameModeAvatarController> _gameModeAvatarController;
    TweenHandle _finishDelay;
    TaskHandle _emoticonChat, _returning;
    bool _hasResults = false;
};
