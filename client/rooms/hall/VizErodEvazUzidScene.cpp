/*
 * Runs the hall from the covered screen to the way out. Start sets up the interface, enters a
 * channel and fades in, at the latest when its patience ends. Search, invitation and following a
 * friend go through ChannelConnectAndJoinRoomProcess, which changes the channel if need be; like a
 * click in the list, they end in GameRoomJoin. That asks for a code where one is needed and starts
 * a join unless one is running. _joining and _following hold the running tasks, so that a second
 * request doesn't start beside the first.
 */
#include "client/rooms/hall/VizErodEvazUzidScene.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/avatar/AvatarController.h"
#include "client/avatar/AvatarWindow.h"
#include "client/lobby/BGMPlayer.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/BattleConnection.h"
#include "client/rooms/ChannelNetData.h"
#include "client/rooms/ChannelPacket.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/GameRoomPacket.h"
#include "client/rooms/MainLobbyPacket.h"
#include "client/rooms/RoomListNetData.h"
#include "client/rooms/hall/RoomPassWordPopUp.h"
#include "client/rooms/hall/VizErodEvazUzidUI.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendshipsPacket.h"
#include "client/stages/broadcast/promotion/GradeNews.h"
#include "client/statusbar/StatusBarUI.h"
#include "client/tutorial/TutorialNetData.h"
#include "client/tutorial/TutorialSenario_Dancinghall.h"
#include "client/tutorial/TutorialUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "engine/core/Clock.h"

DESCRIBE(VizErodEvazUzidScene, _appearDisappearUIObjectList, _vizErodEvazUzidUI, _roomPassWordPopUp, _avatar)

using LanguageUtility::GetDescription;

static void ShowMessage(std::string_view key) { MessageBoxUtility::MessageBoxConfirm(GetDescription(key)); }

// ---- The way in

void VizErodEvazUzidScene::Start() {
    SceneBase::Start();
    FadeInOut::Instance()->Cover(); // the Loading scene leaves it open
    StartTask(StartVizErodEvazUzidScene());
}

// Nobody waits long in the dark: if the servers are slow, the hall is seen before its rooms.
Task<> VizErodEvazUzidScene::StartVizErodEvazUzidScene() {
    static constexpr float Patience = 5;
    FadeIn_Before();
    co_await Wait::NextFrame();
    // Entering is a task of its own, so it goes on when the wait below gives up on it.
    const TaskHandle entering = StartTask(EnterHall());
    const double end = Clock::Time() + Patience;
    // Ends with whichever comes first: servers that answer after two seconds open the screen then,
    // slower ones leave it covered for five.
    co_await Wait::Until([=] { return !entering.IsRunning() || Clock::Time() > end; });
    FadeInOut::Instance()->FadeIn();
    co_await Wait::Seconds(FadeInOut::Instance()->FadeDurationTime());
    co_await FadeIn_After();
}

// Runs while the screen is covered, so the chat and the status bar can vanish without animation
// here; FadeIn_After brings them back with one.
void VizErodEvazUzidScene::FadeIn_Before() {
    ForgetTutorialOfRoom();
    SetStatusBar();
    _avatar->Show(NetDataManager::PlayerData().EquipAvatar);
    NetDataManager::RoomListNetData().InitializeFilterInfo();
    _vizErodEvazUzidUI->Initialize();
    _vizErodEvazUzidUI->SetEnableUI(RoomListSceneUIType::RoomList);
    DisConnectSocketAndClearNetData();
}

// The last steps of the tutorial follow in a room, when it counts as done. Who was sent out of there won't see their
// end.
void VizErodEvazUzidScene::ForgetTutorialOfRoom() {
    const auto tutorial = TutorialManager::GetTutorial(TutorialType::Dancinghall);
    if (tutorial && !TutorialUtility::HasTutorial(TutorialType::Dancinghall)) tutorial->Clear();
}

void VizErodEvazUzidScene::SetStatusBar() {
    // The back and home buttons share this action, and both lead to the main scene through
    // BackMove.
    const Action<void()> leave(this, [this] { BackMove(/*checkChannelInfo=*/true); });
    ChatManager& chat = *ChatManager::Instance();
    StatusBarUI& bar = *StatusBarUI::Instance();
    chat.OpenMiniChatUI(MiniChatFormat::OutGame, ChatRoomType::World);
    chat.DisappearAction(/*animated=*/false);
    bar.DisappearAction(/*action=*/false);
    bar.SetStatusBarProfileMode();
    bar.SetGoodsMode(StatusBarGoodsModeType::Default);
    bar.SetStatusBarBackMove("back_roomlist", leave);
    bar.SetHomeMove(/*interactibleHomeButton=*/true, leave);
    bar.RefreshAll(/*request=*/true);
    bar.MenuUI()->SetUIQuickMenuChatting(/*active=*/false, /*interactable=*/false);
    bar.MenuUI()->SetUISubMenuMacBoard(/*interactable=*/true);
}

// Clears the data of the last room and its chat but doesn't end the connection: EnterHall still
// needs it to tell who comes back from a room.
void VizErodEvazUzidScene::DisConnectSocketAndClearNetData() {
    NetDataManager::GameRoomNetData().Clear();
    NetDataManager::ChatNetData().RemoveChatRoom(ChatUtility::GAME_CHAT_ROOM_SEQ, /*isSendRemoveEvent=*/true);
}

// Whose connection has ended finds those again with whom he was.
static int ChannelToEnter(ChannelNetData& channels) {
    // The old entry is taken out, not just read, because BeginTutorial and BackMove take its
    // presence for a connected channel. If that channel is no longer known, the recommended one is
    // used.
    const auto last = std::exchange(channels.ConnectChannelInfo, std::nullopt);
    return last && channels.GetChannelInfo(last->Id) ? last->Id : channels.GetRecommandChannelID();
}

// Who comes back from a room is still in its channel.
Task<> VizErodEvazUzidScene::EnterHall() {
    if (BattleConnection::IsConnected()) {
        // With the connection still there, the channel is kept and its rooms are asked for again.
        co_await PacketManager::GetPacketProc<ChannelPacket>().RequestGetAllRooms().Succeeds();
        _vizErodEvazUzidUI->SetEnableUI(RoomListSceneUIType::RoomList);
    } else {
        co_await PacketManager::GetPacketProc<MainLobbyPacket>().RequestEnterRidUvev().Succeeds();
        // The channel is chosen after the request above has ended, not before, since the choice
        // depends on the channels known by then.
        co_await ChannelSocketConnectProcess(ChannelToEnter(NetDataManager::ChannelNetData()));
    }
    // Set when the attempt is over, whether or not a channel could be entered.
    _isEntered = true;
    BeginTutorial();
}

void VizErodEvazUzidScene::BeginTutorial() {
    if (!TutorialUtility::HasTutorial(TutorialType::Dancinghall)) return;
    // The tutorial takes place in a channel. Without one the player gets a message and is led back
    // to the main scene.
    if (NetDataManager::ChannelNetData().ConnectChannelInfo) {
        TutorialUtility::CheckTutorialStart(TutorialType::Dancinghall,
                                            {TutorialSenario_Dancinghall::PhaseType::ChannelEnter});
        return;
    }
    MessageBoxUtility::SceneChangeMessageBoxConfirm(GetDescription("pop_tutorial_dancinghall_channelfull"),
                                                    SceneType::Main);
}

Task<> VizErodEvazUzidScene::FadeIn_After() {
    ChatManager::Instance()->AppearAction(/*animated=*/true);
    StatusBarUI::Instance()->AppearAction(/*action=*/true);
    for (const auto& part : _appearDisappearUIObjectList) part->AppearAction();
    TellWhyPlayerIsBack();
    BGMPlayer::Instance()->ExitInGamePlayBGM();
    co_await Wait::NextFrame();
    StatusBarUI::Instance()->CheckConditionFreeItem();
    // The queue of popups is kept from players who are still in the first tutorial. For the others
    // it has to run to its end before the check below.
    if (NetDataManager::Tutorial().IsComplete_NewPlayer()) {
        CheckAddSequencePopUpGroup();
        co_await StartSequencePopUp();
    }
    NetDataManager::PlayerData().CheckUseApItem();
}

// An empty key means that there is nothing to tell. Reasons without a text of their own get the
// general one.
static std::string_view TextKey(GameRoomKickReason reason) {
    using enum GameRoomKickReason;
    switch (reason) {
    case None: return "";
    case NoStart: return "riduvev_kicked_minute";
    case ObservingPermissionDenied: return "riduvev_kicked_watch";
    case IngameStartTimeout:
    case IngameResultTimeout: return "riduvev_kicked_packet";
    default: return "riduvev_kicked_msg";
    }
}

// Unlike the reasons for a kick, one that isn't named here stays silent.
static std::string_view TextKey(GameRoomRemovedReason reason) {
    using enum GameRoomRemovedReason;
    switch (reason) {
    case AllLeaved:
    case NotPlayerOnPlaying: return "riduvev_pop_player_out";
    case RemoveByGm: return "msg_gm_tool_gameroom_close";
    case NotCoupleOnPlaying: return "msg_wedding_disconnected";
    default: return "";
    }
}

void VizErodEvazUzidScene::TellWhyPlayerIsBack() {
    GameRoomNetData& room = NetDataManager::GameRoomNetData();
    // Both reasons are taken out before the scene is checked, so one that isn't shown now can't
    // turn up on a later visit.
    const std::string_view kicked = TextKey(std::exchange(room.KickReason, {}));
    const std::string_view removed = TextKey(std::exchange(room.GameRoomRemoveReason, {}));
    const SceneType before = GameManager::SceneCtr().PrevGeneralScene();
    // The messages make sense just for a player who comes from a room or a game.
    if (before != SceneType::ZivOzozEzudUvud && before != SceneType::InGame) return;
    if (!kicked.empty()) SnackMessageUtility::SetSnackMessage(GetDescription(kicked));
    if (!removed.empty()) ShowMessage(removed);
}

void VizErodEvazUzidScene::CheckAddSequencePopUpGroup() {
    // Emptying the queue first keeps news from an earlier call from being shown twice.
    RemoveAllSequencePopUp();
    GradeNews::Queue(*this);
}

// ---- From channel to channel, and into a room

void VizErodEvazUzidScene::ConnectChannel(int channelID) { StartTask(ChannelSocketConnectProcess(channelID)); }

Task<> VizErodEvazUzidScene::ChannelSocketConnectProcess(int channelID) {
    co_await _connector.Enter(channelID, /*isFollow=*/false);
    // The list is shown even if the channel couldn't be entered.
    _vizErodEvazUzidUI->SetEnableUI(RoomListSceneUIType::RoomList);
}

// The list names only those who dance: he may be one of those who watch.
static bool MayBeIn(int roomID, int64_t user) {
    const Messages::RoomSimpleInfo* room = NetDataManager::RoomListNetData().GetRoomInfo(roomID);
    // One observer is enough for a yes, whoever is asked about, as observers are merely counted.
    // Without observers the user has to be among the dancers.
    return room && (room->ObserverCount > 0 ||
                    std::ranges::any_of(room->Dancers, [user](const Messages::RoomUserSimple& dancer) {
                        return dancer.UserInfo.UserSeq == user;
                    }));
}

Task<> VizErodEvazUzidScene::ChannelConnectAndJoinRoomProcess(int channelID, int roomID, std::string password,
                                                              int64_t host) {
    // Who is in the right channel already skips the change and goes straight to the room.
    if (!ChannelConnector::IsIn(channelID)) {
        // An unknown channel is refused before the present one is given up.
        if (!NetDataManager::ChannelNetData().GetChannelInfo(channelID)) co_return ShowMessage("not_exist_channel");
        const bool hasEntered = co_await _connector.Enter(channelID, /*isFollow=*/true);
        _vizErodEvazUzidUI->SetEnableUI(RoomListSceneUIType::RoomList);
        if (!hasEntered) co_return;
    }
    // A host of 0 skips this test. It follows the change of channel, because the room is looked up
    // in the list of the channel the player is in.
    if (host != 0 && !MayBeIn(roomID, host)) co_return ShowMessage("not_exist_gameroom"); // others have its number now
    GameRoomJoin(roomID, std::move(password));
    // GameRoomJoin returns at once, so this wait keeps the task alive while the code is typed or
    // the join runs. The handle from InviteGameRoom and the check on _following thereby cover the
    // whole way.
    co_await Wait::Until([this] { return !_roomPassWordPopUp->IsOpen() && !_joining.IsRunning(); });
}

TaskHandle VizErodEvazUzidScene::InviteGameRoom(int channelIndex, int roomIndex, int64_t host) {
    return StartTask(ChannelConnectAndJoinRoomProcess(channelIndex, roomIndex, "", host));
}

void VizErodEvazUzidScene::FollowFriendRoom(int64_t friendUserSeq) {
    // A further request is dropped while the player is still on his way to a friend.
    if (!_following.IsRunning()) _following = StartTask(FollowFriendRoomProcess(friendUserSeq));
}

// He may have gone on since the player was told where he is.
Task<> VizErodEvazUzidScene::FollowFriendRoomProcess(int64_t friendUserSeq) {
    // The friends' whereabouts are asked for anew, and the entry is looked up after the answer,
    // not before.
    if (!co_await PacketManager::GetPacketProc<FriendshipsPacket>().RequestFollowFriendConnectInfoList().Succeeds())
        co_return;
    const Messages::UserFriendInfo* user = NetDataManager::FriendNetData().GetFriendInfo(friendUserSeq);
    if (!user || user->Session.Type != SessionLocationType::GameRoom) {
        // Shows the list of friends again, so that the player can choose another.
        _vizErodEvazUzidUI->SetEnableUI(RoomListSceneUIType::FriendRoomList);
        co_return ShowMessage("not_exist_gameroom");
    }
    // The session holds the channel in Value and the room in Value2. Both are passed as numbers,
    // so the pointer into the store isn't used once the task waits.
    co_await ChannelConnectAndJoinRoomProcess(user->Session.Value, user->Session.Value2, "");
}

// A room's number is its id.
void VizErodEvazUzidScene::SearchRoom(int channelIndex, int roomIndex, std::string password) {
    // Players know a channel by its number, while the rest of the way works with its id; a room
    // needs no such step.
    const Messages::ChannelSimpleInfo* channel = NetDataManager::ChannelNetData().GetChannelInfoByNumber(channelIndex);
    if (!channel) return ShowMessage("not_exist_channel");
    StartTask(ChannelConnectAndJoinRoomProcess(channel->Id, roomIndex, std::move(password)));
}

void VizErodEvazUzidScene::GameRoomJoin(int joinRoomID, std::string password) {
    const Messages::RoomSimpleInfo* room = NetDataManager::RoomListNetData().GetRoomInfo(joinRoomID);
    if (!room) return ShowMessage("not_exist_gameroom");
    const auto join = [this, joinRoomID](const std::string& code) {
        // While a join is running, a further one is dropped, so two quick clicks don't send two
        // requests.
        if (!_joining.IsRunning()) _joining = StartTask(GameRoomJoinProcess(joinRoomID, code));
    };
    // A code that came along, as from the search, is sent without asking. The prompt opens just
    // for a private room with no code given.
    if (room->SettingsInfo.AccessLevel != RoomAccessLevel::Private || !password.empty()) return join(password);
    // The callback holds a copy of join, which itself holds the room's id, so it doesn't depend on
    // this call having returned long ago.
    _roomPassWordPopUp->OpenPop({this, [join](bool isConfirm, const std::string& code) {
                                     if (isConfirm) join(code);
                                 }});
}

// The code is taken by value, because the task outlives the string of the popup or caller it came
// from.
Task<> VizErodEvazUzidScene::GameRoomJoinProcess(int roomID, std::string accessSecurityCode) {
    // Looked up a second time, as the room may have closed while the player typed the code.
    if (!NetDataManager::RoomListNetData().GetRoomInfo(roomID)) co_return ShowMessage("not_exist_gameroom");
    auto& packet = PacketManager::GetPacketProc<GameRoomPacket>();
    // The scene changes after a successful answer; otherwise the player stays in the hall and can
    // try another room.
    if (co_await packet.RequestEnterGameRoom(roomID, accessSecurityCode).Succeeds())
        SceneLoader::SceneLoad(SceneType::ZivOzozEzudUvud);
}

// ---- The way out

void VizErodEvazUzidScene::BackMove(bool checkChannelInfo) {
    // While the tutorial of the hall is being played, the back and home buttons do nothing.
    if (TutorialUtility::HasTutorial(TutorialType::Dancinghall, /*checkPlay=*/true)) return;
    PacketManager::GetPacketProc<MainLobbyPacket>().RequestLeaveRidUvev();
    // With the check, the channel is left just if one is connected; without it, the request is
    // sent in any case. Neither request is waited for, so the way out doesn't hang on a slow
    // server.
    if (!checkChannelInfo || NetDataManager::ChannelNetData().ConnectChannelInfo)
        PacketManager::GetPacketProc<ChannelPacket>().RequestLeaveGameChannel();
    SceneLoader::SceneLoad(SceneType::Main);
}

void VizErodEvazUzidScene::SceneExit() {
    SceneBase::SceneExit();
    // The avatar and the small chat window were opened by this scene in FadeIn_Before, so it puts
    // them away itself.
    _avatar->Hide();
    ChatManager::Instance()->CloseMiniChatUI();
}

void VizErodEvazUzidScene::OnNetworkDisconnectError(NetServiceType serviceType, ProtocolType protocolType) {
    SceneBase::OnNetworkDisconnectError(serviceType, protocolType);
    // Losing another service is left to the base class; the loss of the battle connection also
    // names the main scene as the place to go.
    if (serviceType == NetServiceType::Battle) BattleConnection::OnLost(SceneType::Main);
}
