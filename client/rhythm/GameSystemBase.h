#pragma once

#include "client/rhythm/GameSongBase.h"
#include "engine/tween/TweenHandle.h"

#include <map>

class GameModeAvatarController;
class StageBase;
class StageCameraController;
struct BaseSkillInfo;
struct CampaignMadi;
struct E_DanceBattleSkillInfo;
struct RidUvevResultData;
enum class CameraSetType : int;
enum class NoteLevel : int;
enum class StageDirectionPlayType : int;
namespace Messages {
struct PartyIngameResultsNtf;
struct RoomUserDancer;
} // namespace Messages

// A dance with its song, its stage and its dancers; each kind of dance derives its own game from this. What a player
// has danced, the servers judge, and tell bar by bar: an entry (Recv…) hands that to the hooks that the game overrides.
class GameSystemBase : public GameSongBase {
    COMPONENT(GameSystemBase, GameSongBase)
public:
    using Skill = std::shared_ptr<const BaseSkillInfo>;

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

    // What was danced, by the bar that showed it or by its own number; none for what isn't known.
    virtual Skill GetSkillInfo(int madiIndex) const { return nullptr; }
    virtual Skill GetBaseSkillInfo(int index) const { return nullptr; }
    virtual std::shared_ptr<const E_DanceBattleSkillInfo> GetExtremeSkillInfo(int index) const { return nullptr; }

    // What the servers tell of a bar; each calls the hooks of its games below. In a room:
    virtual void RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                         int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect);
    virtual void RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                         int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                         NoteLevel noteLevel);
    virtual void RecvJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                         int skillIndex, Judgement judgement, int64_t totalScore, int xPerfect,
                                         bool isActivedLovetime, float loveTimeGauge);
    virtual void RecvJudgementPacketData(int slotIndex, int64_t userSeq, int judgeMentMadi, int motionIndex,
                                         int64_t totalScore, bool isInsideFinishNote, bool isMiss);
    virtual void RecvLegendCrewJudgementPacketData(int slotIndex, int64_t userID, int noteViewMadi, int motionIndex,
                                                   int skillIndex, Judgement judgement, int64_t totalScore,
                                                   int xPerfect, int64_t addScore, uint8_t judementEventState,
                                                   int RemainFeverMadiCount, Judgement nextJudgement);
    virtual void RecvSyncPerfect(const std::vector<uint8_t>& slotIndexList, int madiIndex, int count) {}
    virtual void RecvLoveLoveState(const std::vector<uint8_t>& slotIndexList, bool isLoveLoveTime) {} // of couples
    void SetHasResults() { _hasResults = true; } // they have arrived, of whichever kind
    bool HasResults() const { return _hasResults; }
    virtual void RecvPartyResult(const Messages::PartyIngameResultsNtf& resultData) {}
    virtual void RecvRidUvevResult(const RidUvevResultData& resultData, bool isPlayer); // false: he watched

    // On a broadcast stage, for a promotion, and in the campaigns against another team:
    virtual void RecvShowDancerJudgementPacketData(int noteViewMadi, int motionIndex, Judgement judgement,
                                                   uint8_t succNoteCount, int64_t score, int xPerfect,
                                                   float reactionTimeGauge);
    virtual void RecvShowDancerMaxBeatJudgementPacketData(int judgementMadi, int motionIndex, int64_t score,
                                                          bool isInsideFinishNote, bool isMiss,
                                                          float reactionTimeGauge);
    virtual void RecvDancerPromotionJudgementPacketData(int noteViewMadi, int skillIndex, Judgement judgement,
                                                        uint8_t succNoteCount, int64_t totalScore, int xPerfect,
                                                        int motionIndex);
    // Of arrows, and of falling notes.
    virtual void RecvCampaignMadi(const CampaignMadi& madi) {}
    virtual void RecvCampaignMaxBeatMadi(const CampaignMadi& madi) {}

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

    // Hooks for the bars that the servers tell of. In a room:
    virtual int64_t calcScore(int slotIndex, int64_t totalScore) { return 0; } // how much of it is new
    virtual void OtherUserJudgement(int slotIndex, Judgement judgement, int xPerfect);
    virtual void ScoreAndSlotUpdate(int64_t userID, int64_t totalScore, const Messages::RoomUserDancer& playerUSerInfo,
                                    int64_t addScore, Judgement judgement) {}
    virtual void ScoreAndSlotUpdate(int slotINdex, int64_t addScore, int64_t totalScore) {}
    virtual void JudgementProcess(int slotIndex, bool isInsideFinishNote) {}
    virtual void MotionProcess(int slotIndex, int motionIndex, int noteViewMadi, int skillIndex, Judgement judgement) {}
    virtual void MotionProcess(int slotIndex, int motionIndex, int noteViewMadi, int skillIndex, Judgement judgement,
                               const Messages::RoomUserDancer& playerUSerInfo, bool isActivedLovetime,
                               float loveTimeGauge) {}
    virtual void MotionProcess(int slotIndex, int motionIndex, bool isInsideFinishNote, bool isMiss) {}

    // For one player and his team:
    virtual void MotionProcess(const Skill& skillInfo, bool isMiss, int motionIndex) {}
    virtual void MotionProcess_ShowDancerMaxBeat(bool isMiss, int motionIndex) {}
    virtual void FinishProcess(bool isFinish, bool isMiss) {}
    virtual void FinishProcess() {}
    virtual void ScoreProcess_ShowDancer(bool isMiss, int64_t score, uint8_t succNoteCount, float reactionTimeGauge) {}
    virtual void ScoreProcess_ShowDancerMaxBeat(int64_t score, bool isInsideFinishNote, float reactionTimeGauge) {}
    virtual void ScoreProcess_DancerPromotion(bool isMiss, int64_t totalScore, Judgement judgement, int xPerfect) {}

private:
    const Messages::RoomUserDancer* ShowRoomMadi(int slotIndex, int64_t userID, Judgement judgement, int64_t totalScore,
                                                 int xPerfect);
    void ShowFinish(int slotIndex, bool isFinish, int skillIndex, Judgement judgement);
    bool IsExtremeFinish(int skillIndex) const;
    Task<> ReturnObserver();
    Task<> ShowEmoticonChat(bool enable, float enableDelayTime, float disableDelayTime,
                            Action<void()> enableStartCallback, Action<void()> onTouchEmoticonAndDisableCallback);

    Ref<::StageBase> _stageBase;
    Ref<::StageCameraController> _stageCameraController;
    Ref<::GameModeAvatarController> _gameModeAvatarController;
    TweenHandle _finishDelay;
    TaskHandle _emoticonChat;
    std::map<int, Judgement> _legendCrewJudgements; // the last one of each slot
    bool _hasResults = false;
};
