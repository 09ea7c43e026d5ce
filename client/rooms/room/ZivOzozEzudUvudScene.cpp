/*
 * Takes the player into a dance room, shows him what has been waiting for him, and lets him out
 * again. Start covers the screen and runs EnterProcess, which asks for the room's data, builds the
 * screen in the dark, fades in and then opens the pop-ups; a game that has begun meanwhile cuts
 * this short. The steps share the room data of NetDataManager, read anew through Room and
 * Category. The way out is one task behind BackMove, and a lost battle connection goes to
 * BattleConnection. Chat from the dancers is passed on to the slot controller.
 */
#include "client/rooms/room/ZivOzozEzudUvudScene.h"

#include "client/app/scenes/FadeInOut.h"
#include "client/community/couple/CoupleProposePopUp.h"
#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/BattleConnection.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/GameRoomUtility.h"
#include "client/rooms/modes/couple/party/PartyClearPop.h"
#include "client/rooms/room/GameRoomBGController.h"
#include "client/rooms/room/GameRoomInfoUI.h"
#include "client/rooms/room/GameRoomPacketReceiver.h"
#include "client/rooms/room/GameRoomPlayerSlotController.h"
#include "client/social/chat/ChatManager.h"
#include "client/stages/broadcast/promotion/GradeNews.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialSenario_Dancinghall.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "protocol/GameCategories.h"

DESCRIBE(ZivOzozEzudUvudScene, _appearDisappearUIObjectList, _playUserSlotController, _gameroomInfoUI,
         _gameRoomBGController, _gameRoomPacketReceiver)

static GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }
static GameRoomPacket& Service() { return PacketManager::GetPacketProc<GameRoomPacket>(); }
// Read from the room data at each call, so a step sees the category as it is at that moment.
static GameCategory Category() { return Room().RoomSimpleOptions.Category; }

// ---- The way in

void ZivOzozEzudUvudScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    BattleConnection::CheckOnArrival(SceneType::VizErodEvazUzid);
    StartTask(EnterProcess());
}

// The requests go out first, even where a begun game takes the player straight on. That branch
// skips the fade, the pop-ups and the tutorial check.
Task<> ZivOzozEzudUvudScene::EnterProcess() {
    RequestRoomData();
    // The flag is cleared as it is read, so that the next entry does not jump into a game because
    // of this one.
    if (std::exchange(Room().IsGameRoomSceneLoadingIngameChange, false)) // a game has begun meanwhile
        co_return _gameRoomPacketReceiver->MusicDownLoadAndChangeIngameScene();
    FadeIn_Before();
    co_await Wait::NextFrame();
    FadeInOut::Instance()->FadeIn();
    co_await FadeIn_After();
}

void ZivOzozEzudUvudScene::RequestRoomData() {
    if (Category() == GameCategory::WeddingParty) Service().RequestGetWeddingPartyInfo();
    if (Category() == GameCategory::LoveParty) Service().RequestGetLovePartyInfo();
    // What follows is for a legend crew alone.
    if (!TraitsOf(Category()).IsLegendCrew) return;
    Service().RequestGetLegendCrewInfo();
    // Without an entry for the player in the room data no colour is asked for.
    const Messages::RoomUserDancer* me = Room().GetMyPlayUserInfo();
    if (me && me->UserSlotData.ReadyState != ReadyState::Ready) // who is ready has it, and may change nothing
        Service().RequestSetGameRoomTeamColor(TeamColor::RED);
}

void ZivOzozEzudUvudScene::FadeIn_Before() {
    ChatManager& chat = *ChatManager::Instance();
    chat.OpenMiniChatUI(MiniChatFormat::OutGame, ChatRoomType::GameRoom);
    chat.DisappearAction(/*animated=*/false);
    chat.InitMiniChatVoiceChatUI(MiniChatFormat::OutGame);
    SetStatusBar();
    SetSlots();
    _gameroomInfoUI->SetGameRoomInfoUI();
    _gameRoomBGController->SetGameCategoryBG(Category());
}

void ZivOzozEzudUvudScene::SetStatusBar() {
    StatusBarUI& bar = *StatusBarUI::Instance();
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/false, /*interactable=*/false);
    bar.MenuUI()->SetUISubMenuMacBoard(/*interactable=*/false);
    bar.DisappearAction(/*action=*/false);
    bar.SetStatusBarProfileMode();
    bar.SetStatusBarBackMove("back_gameroom", {this, &ZivOzozEzudUvudScene::BackMove});
    bar.SetHomeMove(/*interactibleHomeButton=*/false, {});
    bar.RefreshAll(/*request=*/true);
}

// Slots count from 1 to 6. A couple party has 2 places, so the loop switches off 3 to 6; a legend
// crew has 3, so 4 to 6 go. Otherwise it would start at 7 and does nothing.
void ZivOzozEzudUvudScene::SetSlots() {
    _playUserSlotController->SetSlotAll();
    int places = 6;
    if (TraitsOf(Category()).IsCoupleParty) {
        _playUserSlotController->UpdateCoupleSlotPosition();
        places = 2;
    } else if (TraitsOf(Category()).IsLegendCrew) {
        _playUserSlotController->UpdateLegendCrewSlotPosition();
        places = 3;
    }
    for (int slot = places + 1; slot <= 6; ++slot) _playUserSlotController->SetEnableSlot(slot, false);
}

// Brings back with animation the chat and the status bar that FadeIn_Before put away without one,
// then works through what waits for the player.
Task<> ZivOzozEzudUvudScene::FadeIn_After() {
    co_await Wait::NextFrame();
    ChatManager::Instance()->AppearAction(/*animated=*/true);
    StatusBarUI::Instance()->AppearAction(/*action=*/true);
    for (const auto& part : _appearDisappearUIObjectList) part->AppearAction();
    _gameRoomPacketReceiver->MasterAllReadyCheck(); // they may have got ready while he read his results
    StatusBarUI::Instance()->CheckConditionFreeItem();
    BGMPlayer::Instance()->ExitInGamePlayBGM();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime()); // or what is celebrated lands in the dark
    // Until the newcomer's tutorial is complete no pop-up opens here and _hasGreeted stays false,
    // so a proposal waits in the room data.
    if (NetDataManager::Tutorial().IsComplete_NewPlayer()) {
        AddEntryPopUps();
        co_await StartSequencePopUp();
    }
    NetDataManager::PlayerData().CheckUseApItem();
    TutorialUtility::CheckTutorialStart(TutorialType::Dancinghall,
                                        {TutorialSenario_Dancinghall::PhaseType::GameRoomEnter});
}

// Once for each.
static void CelebrateParty(PartyMission& mission) {
    // Taken out of the mission before it is shown, so a second call finds nothing to celebrate.
    const auto couple = std::exchange(mission.ClearInfo, std::nullopt);
    if (!couple) return;
    // The address tells the two parties apart, so the mission must be the room's own object and
    // not a copy.
    if (auto popup = PartyClearPop::CreatePopup(/*isWedding=*/&mission == &Room().Wedding))
        popup->OpenPop(GameRoomUtility::GetPartyBox(Room(), mission), couple->MaleUserSimple, couple->FemaleUserSimple);
}

static void ShowProposal() {
    // Emptied as it is read, like the party's result, so that entry and packet cannot both show
    // the same proposal.
    const auto proposal = std::exchange(Room().ReceiveCoupleRequestInfo, std::nullopt);
    if (!proposal) return;
    if (Ref<CoupleProposePopUp> popup = CoupleProposePopUp::CreatePopup()) popup->OpenPop(*proposal);
}

void ZivOzozEzudUvudScene::OnPacketResult(PacketHeader header, int result) {
    SceneBase::OnPacketResult(header, result);
    // A proposal that comes before the greeting stays in the room data, where AddEntryPopUps finds
    // it. Later ones open here.
    if (header == COUPLE_MINOR::NTFAddCoupleRequest && _hasGreeted) ShowProposal();
}

void ZivOzozEzudUvudScene::AddEntryPopUps() {
    // Set before the pop-up sequence is awaited, so a proposal that comes while it runs opens at
    // once.
    _hasGreeted = true;
    ShowProposal();
    CelebrateParty(Room().Wedding);
    CelebrateParty(Room().LoveParty);
    // Has to come before GradeNews queues its own, or that news would be removed as well.
    RemoveAllSequencePopUp();
    GradeNews::Queue(*this);
}

// ---- The way out

void ZivOzozEzudUvudScene::BackMove() {
    // A second press while the request is under way does nothing. Once the task has ended, a press
    // asks again.
    if (!_leaving.IsRunning()) _leaving = StartTask(LeaveRoom());
}

// The answer leads into the hall. Where it gets lost he reads so.
Task<> ZivOzozEzudUvudScene::LeaveRoom() { co_await Service().RequestLeaveGameRoom().Succeeds(); }

SceneType ZivOzozEzudUvudScene::SceneAnew() const {
    // Without the battle connection this names the same scene as OnNetworkDisconnectError does.
    return BattleConnection::IsConnected() ? Base::SceneAnew() : SceneType::VizErodEvazUzid;
}

void ZivOzozEzudUvudScene::SceneExit() {
    SceneBase::SceneExit();
    _playUserSlotController->RemoveAvatarAll();
    ChatManager::Instance()->CloseMiniChatUI();
}

void ZivOzozEzudUvudScene::OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType) {
    SceneBase::OnNetworkDisconnectError(serviceType, protocolType);
    // The loss of another service is left to the base class.
    if (serviceType == NetServiceType::Battle) BattleConnection::OnLost(SceneType::VizErodEvazUzid);
}

// ---- What the dancers say

void ZivOzozEzudUvudScene::PushChatMessage(int slotIndex, const std::string& message) {
    _playUserSlotController->PushChatMessage(slotIndex, message);
}
void ZivOzozEzudUvudScene::PushChatEmoticon(int slotIndex, int64_t emoticonIndex) {
    _playUserSlotController->PushChatEmoticon(slotIndex, emoticonIndex);
}
void ZivOzozEzudUvudScene::PushChatMotion(int slotIndex, const std::string& message, int64_t motionIndex) {
    // An interactive slot still shows the words but leaves out the motion.
    if (Room().IsInteractiveSlot(slotIndex)) // his hands are full
        PushChatMessage(slotIndex, message);
    else
        _playUserSlotController->PushChatMotion(slotIndex, message, motionIndex);
}
