/*
 * Carries a dance from the opening of the scene to its end. Start launches one coroutine that
 * loads the play, waits for the song, sets up the game and, in a room, waits for the dancers or
 * joins a dance under way; a step that fails ends it. Network callbacks run beside it and reach it
 * through _startNotice, which ends the wait for players, and _isStageLost, which ends the dance
 * once it has begun. _gameSystemBase stays empty until LoadPlay fills it, so callbacks that may
 * come earlier check it or _hasBegun first.
 */
#include "client/rhythm/InGameScene.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/screen/CameraManager.h"
#include "client/data/TableDataManager.h"
#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/net/PacketManager.h"
#include "client/rhythm/GameModeLoader.h"
#include "client/rhythm/GameModeResourceUtility.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/MusicUtility.h"
#include "client/rhythm/hud/DirectionButtonUI.h"
#include "client/rhythm/hud/InGameMusicTimeUI.h"
#include "client/rhythm/hud/IntroTitleUI.h"
#include "client/rhythm/hud/ReadyStartUI.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageLoader.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/BattleConnection.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/modes/IngamePacket.h"
#include "client/rooms/modes/RidUvevIngameCommonUI.h"
#include "client/social/chat/ChatManager.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/ui/TouchParticle.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "engine/tween/Tween.h"

DESCRIBE(InGameScene, _appearDisappearObjectList, _gameModeLoader, _stageLoader, _stageCameraController,
         _gameModeAvatarController, _introTitleUI, _musicTimeUI, _ridUvevIngameCommonUI, _readyStartUI, _waitingObject)

static GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }

// IsRoom is asked first, so the flag in the room data counts for nothing in a dance outside a
// room.
bool InGameScene::IsLateObserver() const { return IsRoom() && Room().IsObserverEntranceInGame; }

// The seconds count from this call. Begin and StartGame run in one go, so their delays share the
// same zero point.
template <class F> void InGameScene::After(float seconds, F call) {
    Tween::DelayedCall(this, seconds, std::move(call));
}

// ---- The way in

void InGameScene::Start() {
    Base::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    CheckConnection();
    StartTask(StartInGameScene());
}

// It may have ended on the way here. Of one that is just breaking the scene hears, and some tests dance without any.
void InGameScene::CheckConnection() {
    // Asks NetDataManager and not IsRoom(), because _play is filled only later, in LoadPlay.
    if (NetDataManager::GameType() == GameType::RidUvev)
        return BattleConnection::CheckOnArrival(SceneType::VizErodEvazUzid);
    const INetService* service = NetworkUtility::GetService(NetServiceType::Pve, ProtocolType::Tcp);
    // Only remembered here, as there is no game to end yet; StartGame acts on it through
    // EndLostStage.
    _isStageLost = service && service->IsDown();
}

Task<> InGameScene::StartInGameScene() {
    CameraManager::Instance()->ResetInGameCamera();
    CameraManager::Instance()->SetActiveCameraBrain(/*isActive=*/true);
    if (BGMPlayer::Instance()->IsLoaded()) BGMPlayer::Instance()->StopBgm();
    StatusBarUI::Instance()->DisappearAction(/*action=*/false);
    if (!LoadPlay()) co_return LeaveForLobby();
    // The order counts: SetUpGame reads the song, so it runs only once the song is known to be
    // cached. The flag is set before the scene changes, so that the lobby finds it.
    if (!co_await WaitForMusic() || !SetUpGame()) {
        MusicUtility::MusicDownLoadFail = true;
        co_return SceneLoader::SceneLoad(SceneType::Main);
    }
    // A room opens the view here, so that the waiting sign can be seen; a dance for one player
    // stays covered until Begin has set the stage going.
    if (IsRoom()) FadeInOut::Instance()->FadeIn(); // the others may still be loading
    // In a room one of these two waits takes place, outside it neither. JoinDance sees to its own
    // way out, so a plain return is enough; WaitForPlayers only reports, and LeaveRoom does the
    // rest.
    if (IsLateObserver() && !co_await JoinDance()) co_return;
    if (IsRoom() && !IsLateObserver() && !co_await WaitForPlayers()) co_return co_await LeaveRoom();
    co_await Wait::NextFrame(); // loading made this one long: nothing shall be timed from it
    Begin();
    if (!IsRoom()) FadeInOut::Instance()->FadeIn();
    co_await Wait::NextFrame();
    for (const Ref<AppearDisappearMoveObject>& part : _appearDisappearObjectList) part->AppearAction();
}

// Stops at the first part that can't be had. The table of the campaign is the exception: without
// it a message appears and loading goes on.
bool InGameScene::LoadPlay() {
    std::optional<InGamePlay> play = InGamePlay::Prepare(NetDataManager::GameType());
    if (!play) return false;
    _play = std::move(*play);
    // SetUpGame repeats this lookup and dereferences it without a check, relying on the test here.
    const GameModeInfo* mode = GameModeResourceUtility::GetGameModeInfo(_play.Category, _play.Mode);
    if (!mode) return false;
    if (IsCampaign() && !TableDataManager::LoadTable(TableDataManager::TableType::NpcProfile))
        MessageBoxUtility::MessageBoxConfirm("[LordOfStar.Open] NpcProfile Table is nullptr.");
    _gameModeAvatarController->Initialize();
    if (!_gameModeAvatarController->SetAvatarInfo(_play.Dancers, _play.GameType, _play.Category, _play.TeamSetting,
                                                  _play.TeamFormationType))
        return false;
    _stageBase = _stageLoader->LoadStageData(_play.StageIndex);
    _gameSystemBase = _gameModeLoader->LoadGameMode(_play.GameType, _play.Category, mode->IsClassic);
    return _stageBase && _gameSystemBase;
}

// Looks once a second, at most ten times: a download that ends after 3.2 seconds is noticed after
// 4. The loop waits for downloads of any song, but the result depends only on whether this one is
// cached, so running out of patience isn't a failure in itself.
Task<bool> InGameScene::WaitForMusic() {
    constexpr int Patience = 10; // seconds
    for (int waited = 0; MusicUtility::IsMusicDownLoadDing() && waited < Patience; ++waited) co_await Wait::Seconds(1);
    co_return MusicUtility::IsCachedMusic(_play.MusicIndex);
}

// False when the song can't be read.
bool InGameScene::SetUpGame() {
    const GameModeInfo& mode = *GameModeResourceUtility::GetGameModeInfo(_play.Category, _play.Mode);
    _gameSystemBase->Initialize(_play.MusicIndex, _play.Category, _play.Mode, mode.NoteType(), mode.NoteDifficulty(),
                                _play.RandomSeed);
    // The length is known only after Initialize. Leaving here means that the game never gets its
    // stage, camera and dancers.
    if (_gameSystemBase->MusicEndTime() <= 0) return false;
    _gameSystemBase->SetController(_stageBase, _stageCameraController, _gameModeAvatarController);
    _ridUvevIngameCommonUI->EnableDirectionButton(_stageBase, _stageCameraController, _gameModeAvatarController);
    DirectionButtonUI::PlayCamera(*_stageCameraController);
    DirectionButtonUI::ShowStage(*_stageBase);
    DirectionButtonUI::ShowNames(*_gameModeAvatarController);
    return true;
}

// False when he is led back into the room: it has ended while he was loading, or nobody says how far it is.
Task<bool> InGameScene::JoinDance() {
    // There are three outcomes: success goes on to Begin, a refusal hands over to ReturnObserver,
    // and no answer at all shows the loss and changes the scene once the message is closed.
    const RequestResult answer = co_await PacketManager::GetPacketProc<IngamePacket>().RequestIngameParticipateInPlay();
    if (answer.IsSuccess()) co_return true;
    if (answer.IsAnswered()) {
        _gameSystemBase->ReturnObserver();
        co_return false;
    }
    // Makes IsUndisturbed false from now on, also while the message is still open.
    _startNotice = false;
    answer.ShowLoss();
    co_await Wait::Until(&MessageBoxUtility::IsEmpty);
    SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud);
    co_return false;
}

// False when the game doesn't come about. Others may take long to load, so only the connection ends the wait for them.
Task<bool> InGameScene::WaitForPlayers() {
    _waitingObject->SetActive(true);
    // Runs as a task of its own, so that the notice can end the wait before the request is
    // answered.
    StartTask(TellThatLoaded());
    auto isKnown = [this] { return _startNotice.has_value(); };
    // The wait can end without a notice; && then keeps the empty _startNotice from being read.
    const bool isStarting = co_await NetworkUtility::WaitForNotice(NetServiceType::Battle, isKnown) && *_startNotice;
    _waitingObject->SetActive(false);
    co_return isStarting;
}

// The start is an answer, too: nobody misses the dance because the real one got lost.
Task<> InGameScene::TellThatLoaded() {
    const RequestResult answer = co_await PacketManager::GetPacketProc<IngamePacket>().RequestRidUvevIngameStart();
    // A notice that has already come outweighs a late failure. Success sets nothing: the wait goes
    // on until OnPacketResult receives the notice.
    if (_startNotice || answer.IsSuccess()) co_return;
    _startNotice = false;
    answer.ShowLoss();
}

// ---- The beginning of the dance

void InGameScene::Begin() {
    // A late observer has no intro, so the length is 0 and EndIntro runs at once instead of after
    // a delay.
    float introLength = IsLateObserver() ? 0 : _stageCameraController->GetTotalTimeLength(CameraSetType::Intro);
    if (IsLateObserver()) {
        _stageBase->SetStageObjectDirection(StageDirectionPlayType::ObserverEntranceInGame);
        EndIntro();
    } else {
        _stageCameraController->PlayWithType(CameraSetType::Intro, /*isChangeFixed=*/false);
        _stageBase->SetStageObjectDirection(StageDirectionPlayType::Intro);
        After(introLength, [this] { EndIntro(); });
        _introTitleUI->IntroTitleUIDirectionStart(_play.MusicIndex, _play.Category, _play.Mode, /*isShowDancer=*/false);
    }
    TouchParticle::Instance()->IsVisibleEffect(/*active=*/false);
    _musicTimeUI->SetEnableUI(true);
    _musicTimeUI->SetMusicTimeUI(_gameSystemBase->BGM());
    StartGame(introLength);
}

void InGameScene::EndIntro() {
    _stageCameraController->PlayWithType(CameraSetType::Random, /*isChangeFixed=*/false);
    _stageBase->SetStageObjectDirection(StageDirectionPlayType::Normal);
    _gameModeAvatarController->SetEnableArrow(/*isenable=*/true);
}

void InGameScene::StartGame(float introLength) {
    bool isObserver = IsRoom() && !Room().IsPlayer();
    // With an intro of 8 seconds and a delay of 2, the controls appear after 10; for a late
    // observer at once.
    float enableDelay = IsLateObserver() ? 0 : introLength + _gameSystemBase->GetStartEnableUIDelayTime();
    if (IsRoom()) {
        ChatManager::Instance()->OpenMiniChatUI(MiniChatFormat::InGame, ChatRoomType::GameRoom);
        ChatManager::Instance()->InitMiniChatVoiceChatUI(MiniChatFormat::InGame);
        _ridUvevIngameCommonUI->EnableObserverExitButton(isObserver);
        After(enableDelay, [this] { _ridUvevIngameCommonUI->SetEnableUI(true); });
    }
    // A late observer at -3 gives GameStartProcess 3 and 0, one at 40 gives it 0 and 40. Everybody
    // else has 0 here, which gives the length of the intro and 0.
    const float playTime = IsLateObserver() ? Room().ObserverEntranceInGamePlayTime : 0; // negative before the song
    _gameSystemBase->GameStartProcess(introLength + std::max(-playTime, 0.0f), std::max(playTime, 0.0f));
    if (!isObserver) _readyStartUI->StartAction(introLength + _gameSystemBase->GetReadyStartUITime());
    After(enableDelay, [this] {
        // The dance may be over before the delay is, for instance through EndLostStage below; the
        // controls then stay off.
        if (_gameSystemBase->GetMusicState() != BGMState::State_End) _gameSystemBase->SetStartEnableUI();
    });
    // Must be set before the call below, which does nothing without it. A connection lost during
    // loading takes effect here.
    _hasBegun = true;
    EndLostStage();
}

// Without its server a dance for one player has no result. He needn't dance on for nothing.
void InGameScene::EndLostStage() {
    // Both flags are needed and either may come last, so this is called wherever one of them can
    // turn true after loading.
    if (_hasBegun && _isStageLost) _gameSystemBase->SetMusicState(BGMState::State_End);
}

// ---- The way out

void InGameScene::LeaveForLobby() {
    SceneLoader::SceneLoad(SceneType::Main);
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("ingame_error_start"));
}

Task<> InGameScene::LeaveRoom() {
    co_await Wait::Until([] { return MessageBoxUtility::IsEmpty(); }); // he reads why
    // Only a failed request changes the scene from here.
    if (!co_await PacketManager::GetPacketProc<GameRoomPacket>().RequestLeaveGameRoom().Succeeds())
        SceneLoader::SceneLoad(SceneType::VizErodEvazUzid);
}

SceneType InGameScene::SceneAnew() const {
    return IsRoom() && !BattleConnection::IsConnected() ? SceneType::VizErodEvazUzid : SceneType::None;
}

// While loading this is true: there is no game that could be over, and an empty _startNotice
// counts as true. A notice of false or the end of the song turns it false.
bool InGameScene::IsUndisturbed() const {
    const bool isOver = _gameSystemBase && _gameSystemBase->GetMusicState() == BGMState::State_End;
    return !isOver && _startNotice.value_or(true);
}

void InGameScene::SceneExit() {
    Base::SceneExit();
    if (IsCampaign()) TableDataManager::ClearTable(TableDataManager::TableType::NpcProfile);
    _gameModeAvatarController->RemoveAllAvatar();
    // The scene may be left before LoadPlay has got as far as the game.
    if (_gameSystemBase) _gameSystemBase->SceneExit();
    NetworkUtility::RemoveAndDisConnectService(NetServiceType::Pve, ProtocolType::Tcp);
}

// ---- The others

void InGameScene::OnPacketResult(PacketHeader header, int result) {
    Base::OnPacketResult(header, result);
    // A failed result is a notice as well: it ends the wait in WaitForPlayers with false.
    if (header == INGAME_MINOR::NTFRidUvevIngameStart) _startNotice = Succeeded(result);
    if (header == GAMEROOM_MINOR::NTFLeaveGameRoomDancer || header == GAMEROOM_MINOR::NTFKickGameRoomDancer)
        RemoveAbsentDancers();
}

// Compares all slots, counted from 1, with the room instead of asking who left. RemoveAvatar is
// therefore called again for slots that were already empty.
void InGameScene::RemoveAbsentDancers() {
    for (int slot = 1; slot <= GameModeAvatarController::MaxPlayCount; ++slot) {
        const Messages::RoomUserDancer* dancer = Room().GetPlaySlotInfo(slot);
        if (!dancer || !dancer->HasUser()) _gameModeAvatarController->RemoveAvatar(slot);
    }
}

void InGameScene::OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType) {
    Base::OnNetworkDisconnectError(serviceType, protocolType);
    if (serviceType == NetServiceType::Battle) BattleConnection::OnLost(SceneType::VizErodEvazUzid);
    // |= keeps a loss once noted, even when another service breaks off later.
    _isStageLost |= serviceType == NetServiceType::Pve;
    EndLostStage();
}

void InGameScene::PushChatMessage(int slotIndex, const std::string& message) {
    _gameModeAvatarController->PushChatMessage(slotIndex, message);
}

void InGameScene::PushChatEmoticon(int slotIndex, int64_t emoticonIndex) {
    _gameModeAvatarController->PushChatEmoticon(slotIndex, emoticonIndex);
}
