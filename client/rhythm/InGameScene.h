#pragma once

#include "client/app/scenes/SceneBase.h"
#include "client/rhythm/InGamePlay.h"
#include "client/social/chat/IChatBubbles.h"

class AppearDisappearMoveObject;
class GameModeAvatarController;
class GameModeLoader;
class GameSystemBase;
class InGameMusicTimeUI;
class IntroTitleUI;
class ReadyStartUI;
class RidUvevIngameCommonUI;
class StageBase;
class StageCameraController;
class StageLoader;

// The scene in which all dances but the practice one take place. It brings together the stage, the dancers and the game
// of whatever was prepared, and begins with a flight over the stage. When something is missing it leads back.
class InGameScene : public SceneBase, public IChatBubbles {
    COMPONENT(InGameScene, SceneBase)
    SCENE_INFO(InGameScene, InGame)
public:
    const Ref<::GameSystemBase>& GameSystemBase() const { return _gameSystemBase; } // none until it is loaded
    bool isPauseBluetooth = false; // the game paused because the sound went to another device

    void PushChatMessage(int slotIndex, const std::string& message) override;
    void PushChatEmoticon(int slotIndex, int64_t emoticonIndex) override;
    SceneType SceneAnew() const override; // a dance begins only once
    bool IsUndisturbed() const override;  // until the song is over
    void SceneExit() override;

protected:
    void Start() override;
    bool AllowsMultiTouch() const override { return true; }
    void EscapeInput() override {} // nobody leaves a dance by chance
    void OnPacketResult(PacketHeader header, int result) override;
    void OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType) override;

private:
    // The way in, step by step.
    void CheckConnection();
    Task<> StartInGameScene();
    bool LoadPlay();
    Task<bool> WaitForMusic();
    bool SetUpGame();
    Task<bool> JoinDance();
    Task<bool> WaitForPlayers();
    Task<> TellThatLoaded();
    void Begin();
    void EndIntro();
    void StartGame(float introLength);
    void EndLostStage();

    void LeaveForLobby();
    Task<> LeaveRoom();
    void RemoveAbsentDancers();

    bool IsRoom() const { return _play.GameType == GameType::RidUvev; }
    bool IsCampaign() const {
        return _play.GameType == GameType::StarAcademy || _play.GameType == GameType::LordOfStar;
    }
    bool IsLateObserver() const; // the room had begun before he came
    template <class F> void After(float seconds, F call);

    std::vector<Ref<AppearDisappearMoveObject>> _appearDisappearObjectList;
    Ref<GameModeLoader> _gameModeLoader;
    Ref<StageLoader> _stageLoader;
    Ref<StageCameraController> _stageCameraController;
    Ref<GameModeAvatarController> _gameModeAvatarController;
    Ref<IntroTitleUI> _introTitleUI;
    Ref<InGameMusicTimeUI> _musicTimeUI;
    Ref<RidUvevIngameCommonUI> _ridUvevIngameCommonUI;
    Ref<ReadyStartUI> _readyStartUI;
    Ref<SceneObject> _waitingObject; // while others are still loading

    InGamePlay _play;
    Ref<::GameSystemBase> _gameSystemBase;
    Ref<StageBase> _stageBase;
    bool _hasBegun = false, _isStageLost = false; // the latter: the connection to the server of a dance for one player
    std::optional<bool> _startNotice;             // all dancers are there; false: he won't dance, or watch
};
