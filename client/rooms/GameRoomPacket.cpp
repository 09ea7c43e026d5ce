/*
 * Sends the player's wishes about a game room to the server and brings what the server says back
 * into the client. A request only fills a message and sends it; its answer comes later to the
 * handler registered in the constructor. Answers mainly explain refusals or deliver data that was
 * asked for, while changes to the room arrive as notices. Those go on to GameRoomChanges,
 * GameRoomChat or GameRoomExit, or straight into the one GameRoomNetData behind Room(), which
 * answers and notices share. Handlers that start an exit store the reason there first.
 */
#include "client/rooms/GameRoomPacket.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/data/ItemDefine.h"
#include "client/items/UserInventory.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomChanges.h"
#include "client/rooms/GameRoomChat.h"
#include "client/rooms/GameRoomExit.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/legendcrew/LegendCrewUtility.h"
#include "client/shop/PopStore.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "protocol/PacketHeaderTable.h"

using namespace Messages;
using NetworkUtility::ShowRefusal;

// Receive is given nothing but handlers, so the message a handler gets follows from its parameter
// type. That is why the templates are named with their message here, and why changing a handler's
// parameter also changes what it listens to.
GameRoomPacket::GameRoomPacket() : BasePacket(MAJOR::GameRoom) {
    // Answers to the requests. Those under RecvNothing have a matching notice further down that
    // carries the effect: SetReadyGameRoomUserRes, for example, is dropped because
    // SetReadyGameRoomUserNtf reports the new state.
    Receive(&GameRoomPacket::RecvEnterGameRoom, &GameRoomPacket::RecvLeaveGameRoom,
            &GameRoomPacket::RecvGiveGameRoomMaster, &GameRoomPacket::RecvKickGameRoomDancer,
            &GameRoomPacket::RecvKickGameRoomObserver, &GameRoomPacket::RecvChangeGameRoomOption,
            &GameRoomPacket::RecvNothing<SetGameRoomTeamColorRes>, &GameRoomPacket::RecvGameRoomDancerToObserver,
            &GameRoomPacket::RecvGameRoomObserverToDancer, &GameRoomPacket::RecvNothing<SetGameRoomDancerSlotStateRes>,
            &GameRoomPacket::RecvNothing<SetReadyGameRoomUserRes>, &GameRoomPacket::RecvPreStartGameRoom,
            &GameRoomPacket::RecvPreStartInterrupt, &GameRoomPacket::RecvSendChatMessage,
            &GameRoomPacket::RecvSendGameRoomPromotion, &GameRoomPacket::RecvSendGameRoomInvite,
            &GameRoomPacket::RecvGetWeddingPartyInfo, &GameRoomPacket::RecvGetLovePartyInfo,
            &GameRoomPacket::RecvObjectInteractStart, &GameRoomPacket::RecvObjectInteractEnd,
            &GameRoomPacket::RecvNothing<GameRoomUserMoveRes>, &GameRoomPacket::RecvNothing<SetRoomUserReverseLevelRes>,
            &GameRoomPacket::RecvGetLegendCrewInfo, &GameRoomPacket::RecvNothing<SetLegendCrewInfoRes>);

    // Notices that need more than the common treatment of room changes. The two kick notices stand
    // here because they must also find out whether the local player is the one who has to go.
    Receive(&GameRoomPacket::RecvNothing<ChangedGameRoomMasterNtf>, &GameRoomPacket::RecvNTFAcquireGameRoomMaster,
            &GameRoomPacket::RecvNTFKickGameRoomDancer, &GameRoomPacket::RecvNTFKickGameRoomObserver,
            &GameRoomPacket::RecvNTFGameRoomRemoved, &GameRoomPacket::RecvNTFPreStartGameRoom,
            &GameRoomPacket::RecvNTFUserChanged<ChangePlayerCoupleDataNtf>,
            &GameRoomPacket::RecvNTFUserChanged<ChangePlayerFamDataNtf>, &GameRoomPacket::RecvNTFChatMessageReceived,
            &GameRoomPacket::RecvNtfWeddingPartyInfoChanged, &GameRoomPacket::RecvNtfLovePartyInfoChanged,
            &GameRoomPacket::RecvNtfLegendCrewInfoChanged);
    // Notices handled purely as lists of room changes. A type added here needs a
    // ChangeInfo.Changes member and an entry in PacketHeaderTable, because RecvNTFRoomChanged
    // reads both.
    ReceiveRoomChanges<EnterGameRoomDancerNtf, EnterGameRoomObserverNtf, LeaveGameRoomDancerNtf,
                       LeaveGameRoomObserverNtf, GiveGameRoomMasterNtf, ChangeGameRoomOptionNtf,
                       SetGameRoomTeamColorNtf, GameRoomDancerToObserverNtf, GameRoomObserverToDancerNtf,
                       SetGameRoomDancerSlotStateNtf, SetReadyGameRoomUserNtf, PlayStartGameRoomNtf, PlayEndGameRoomNtf,
                       GameRoomUserInfoChangedNtf, GameRoomUserInteractObjectStartNtf, GameRoomUserInteractObjectEndNtf,
                       GameRoomUserMoveNtf, ChangeReverseLevelNtf>();
}

// ---- Requests

static uint8_t Slot(int slotIndex) { return static_cast<uint8_t>(slotIndex); }

PendingRequest GameRoomPacket::RequestEnterGameRoom(int roomID, const std::string& accessSecurityCode) {
    // Entering and leaving are the two requests that go through RequestChange with
    // closesOnTimeout; the others in this class use RequestPacket.
    return RequestChange(EnterGameRoomReq{.RoomId = roomID, .AccessCode = accessSecurityCode},
                         {.closesOnTimeout = true});
}
PendingRequest GameRoomPacket::RequestLeaveGameRoom() {
    return RequestChange(LeaveGameRoomReq(), {.closesOnTimeout = true});
}

// Slot keeps only the low eight bits, so the index must lie between 0 and 255: 3 goes out as 3,
// but 256 would go out as 0 and name another slot. The same holds for the other requests that take
// a slot index.
PendingRequest GameRoomPacket::RequestCGiveGameRoomMaster(int slotIndex) {
    return RequestPacket(GiveGameRoomMasterReq{.DancerSlotIndex = Slot(slotIndex)});
}
PendingRequest GameRoomPacket::RequestKickGameRoomDancer(int slotIndex) {
    return RequestPacket(KickGameRoomDancerReq{.DancerSlotIndex = Slot(slotIndex)});
}
// Observers are named by their user number, not by a slot as dancers are.
PendingRequest GameRoomPacket::RequestKickGameRoomObserver(int64_t observerUserSeq) {
    return RequestPacket(KickGameRoomObserverReq{.ObserverUserSeq = observerUserSeq});
}
// The options are taken by value, so the correction below does not reach the caller's copy and the
// result can be moved into the message.
PendingRequest GameRoomPacket::RequestChangeGameRoomOption(RoomSettingOptions option,
                                                           const std::string& accessSecurityCode) {
    // Stage index 0 means a random stage. The flag is derived here whatever the caller put in it,
    // so the two cannot disagree: index 0 sends true, index 4 sends false.
    option.StageRandom = option.StageIndex == 0;
    return RequestPacket(ChangeGameRoomOptionReq{.Option = std::move(option), .AccessCode = accessSecurityCode});
}
PendingRequest GameRoomPacket::RequestChangeRoomSlotState(int slotIndex, RoomSlotFlags slotState) {
    return RequestPacket(SetGameRoomDancerSlotStateReq{.DancerSlotIndex = Slot(slotIndex), .SlotState = slotState});
}
// A successful answer does nothing by itself. The music, stage and seed come with
// PreStartGameRoomNtf, which RecvNTFPreStartGameRoom stores.
PendingRequest GameRoomPacket::RequestPreStartGameRoom() { return RequestPacket(PreStartGameRoomReq()); }
PendingRequest GameRoomPacket::RequestSendGameRoomPromotion(const std::string& message) {
    return RequestPacket(SendGameRoomPromotionReq{.Message = message});
}
PendingRequest GameRoomPacket::RequestSendGameRoomInvite(int64_t chatRoomSeq, int64_t userSeq,
                                                         const std::string& message) {
    return RequestPacket(SendGameRoomInviteReq{.ChatRoomSeq = chatRoomSeq, .UserSeq = userSeq, .Message = message});
}

PendingRequest GameRoomPacket::RequestSetGameRoomTeamColor(TeamColor teamColor) {
    return RequestPacket(SetGameRoomTeamColorReq{.TeamColor = teamColor});
}
PendingRequest GameRoomPacket::RequestChangeGameReadyState(ReadyState readyState) {
    // The message carries a plain bool, so every state other than Ready is sent as not ready.
    return RequestPacket(SetReadyGameRoomUserReq{.IsReady = readyState == ReadyState::Ready});
}
PendingRequest GameRoomPacket::RequestSendGameRoomUserReverseChange(int reverseNoteLevel) {
    // The level travels as one byte and has to lie between 0 and 255 to arrive unchanged.
    return RequestPacket(SetRoomUserReverseLevelReq{.ReverseLevel = static_cast<uint8_t>(reverseNoteLevel)});
}
PendingRequest GameRoomPacket::RequestGameRoomDancerToObserver() {
    return RequestPacket(GameRoomDancerToObserverReq());
}
PendingRequest GameRoomPacket::RequestGameRoomObserverToDancer() {
    return RequestPacket(GameRoomObserverToDancerReq());
}
// The answer brings the settings of the running game, and RecvPreStartInterrupt stores them as an
// observer's entrance.
PendingRequest GameRoomPacket::RequestPreStartInterrupt() { return RequestPacket(PreStartInterruptReq()); }
PendingRequest GameRoomPacket::RequestSendChatMessage(const SendChatMessageData& messageData) {
    // Chat is the one request here that turns useLoading off.
    return RequestPacket(GameRoomSendChatMessageReq{.MessageData = messageData}, {.useLoading = false});
}

// The answers to these three fill the shared room state; the PendingRequest returned here does not
// carry the data in this class's code.
PendingRequest GameRoomPacket::RequestGetWeddingPartyInfo() { return RequestPacket(GetWeddingPartyInfoReq()); }
PendingRequest GameRoomPacket::RequestGetLovePartyInfo() { return RequestPacket(GetLovePartyInfoReq()); }
PendingRequest GameRoomPacket::RequestGetLegendCrewInfo() { return RequestPacket(GetLegendCrewInfoReq()); }
// The answer is ignored. The new index is stored when LegendCrewInfoChangedNtf arrives, so Room()
// still holds the old crew right after this call.
PendingRequest GameRoomPacket::RequestSetLegendCrewInfo(int64_t index) {
    return RequestPacket(SetLegendCrewInfoReq{.LegendCrewIndex = index});
}

static UserPosition Place(int64_t userSeq, float posX, float posZ, float rotateY) {
    UserPosition position{.PosX = posX, .PosZ = posZ, .RotateY = rotateY};
    // The initializer above covers only the coordinates and the rotation; the user is filled in
    // here, before the position goes into a message.
    position.UserSeq = userSeq;
    return position;
}
// Leaves Position at its default. That is how the start of an interaction is sent, while the end
// of one adds a real position.
static UserSocialObject Use(int64_t userSeq, int64_t objectIndex) {
    UserSocialObject use{.ObjectIndex = objectIndex};
    use.UserSeq = userSeq;
    return use;
}
PendingRequest GameRoomPacket::RequestSendGameRoomObjectInteractStart(int64_t userSeq, int64_t objectIndex) {
    return RequestPacket(GameRoomUserInteractObjectStartReq{.UserData = Use(userSeq, objectIndex)});
}
PendingRequest GameRoomPacket::RequestSendGameRoomObjectInteractEnd(int64_t userSeq, int64_t objectIndex, float posX,
                                                                    float posZ, float rotateY) {
    GameRoomUserInteractObjectEndReq request{.UserData = Use(userSeq, objectIndex)};
    // Ending the use of an object also tells where the user stands afterwards. The user number is
    // sent twice, in UserData and inside its Position, and both come from the same argument.
    request.UserData.Position = Place(userSeq, posX, posZ, rotateY);
    return RequestPacket(request);
}
PendingRequest GameRoomPacket::RequestSendGameRoomUserMove(int64_t userSeq, float posX, float posZ, float rotateY) {
    return RequestPacket(GameRoomUserMoveReq{.UserPosition = Place(userSeq, posX, posZ, rotateY)});
}

// ---- Answers

static GameRoomNetData& Room() { return NetDataManager::GameRoomNetData(); }
// Takes a language key, not finished text. It returns void, so handlers can write "return
// ShowSnack(...)" to show a message and stop in one step.
static void ShowSnack(std::string_view languageKey) {
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(languageKey));
}
// Who has one needs no advice.
static void ShowMissingTicket(const ItemDefine::Item& ticket, std::string_view languageKey) {
    // The ticket is looked up by its kind and its index together. If the player owns it, the
    // function ends without showing a message.
    const bool hasIt = NetDataManager::PlayerData().ItemInventoryInfo().ContainsItem(ticket.ObtainType, ticket.Index);
    if (hasIt) return;
    // Captures nothing, so the message box can keep it and call it after this function has
    // returned.
    auto openStore = [] {
        PopStore::CreatePopupAndOpenStore(PopStore::StoreCategory::Item, ItemStore_TabGroup::Ticket);
    };
    MessageBoxUtility::MessageBoxConfirmCancel(LanguageUtility::GetDescription(languageKey), openStore);
}

// Stores the room on success. Each refusal returns from inside the switch, so the room state stays
// as it was when the player is not let in.
void GameRoomPacket::RecvEnterGameRoom(EnterGameRoomResult result, const EnterGameRoomRes& data) {
    using enum EnterGameRoomResult;
    switch (result) {
    // The only case that reaches the code after the switch.
    case Success: break;
    case IsWeddingOver: return ShowSnack("wedding_ingame_complete");
    case NoWeddingTicket: return ShowMissingTicket(ItemDefine::WEDDING_TICKET, "wedding_ingame_need_item");
    case NoLovePartyTicket: return ShowMissingTicket(ItemDefine::LOVEPARTY_TICKET, "loveparty_ingame_need_item");
    default:
        // Pairs results with language keys; the two results that ask for a code share one text. A
        // result missing from the table is still passed to ShowRefusal, together with the number
        // of the request.
        return ShowRefusal(GAMEROOM_MINOR::EnterGameRoom, result,
                           {{NotAvailable, "riduvev_error_stance"},
                            {CodeNeeded, "riduvev_error_pw"},
                            {CodeNeededToObserve, "riduvev_error_pw"},
                            {AlreadyInRoom, "riduvev_error_inroom"},
                            {WrongCode, "riduvev_secretnum_notcorrect"},
                            {NoObservers, "riduvev_error_watch_option_master"}});
    }
    // The detail has to be stored first: SetUsers gets no arguments, so what it needs to know
    // about the room must already be in the shared state.
    Room().SetRoomDetail(data.RoomDetail);
    GameRoomChat::SetUsers();
}

// Runs the same exit as a kick or a removed room, but writes no reason into the room state.
void GameRoomPacket::RecvLeaveGameRoom(const LeaveGameRoomRes&) { GameRoomExit::LeaveRoomProcess(); }

static void ShowMasterRefusal(GAMEROOM_MINOR request, GameRoomMasterResult result) {
    // Success stays silent, because the change itself reaches everybody, the master too, as a
    // notice.
    if (result != GameRoomMasterResult::Success)
        ShowRefusal(request, result, {{GameRoomMasterResult::NotMaster, "riduvev_error_most"}});
}
void GameRoomPacket::RecvGiveGameRoomMaster(GameRoomMasterResult result, const GiveGameRoomMasterRes&) {
    ShowMasterRefusal(GAMEROOM_MINOR::GiveGameRoomMaster, result);
}
// The dancer disappears from the room through KickGameRoomDancerNtf, not through this answer.
void GameRoomPacket::RecvKickGameRoomDancer(GameRoomMasterResult result, const KickGameRoomDancerRes&) {
    ShowMasterRefusal(GAMEROOM_MINOR::KickGameRoomDancer, result);
}
void GameRoomPacket::RecvKickGameRoomObserver(GameRoomMasterResult result, const KickGameRoomObserverRes&) {
    ShowMasterRefusal(GAMEROOM_MINOR::KickGameRoomObserver, result);
}

// Keeps only the access code from the answer. The changed options come to the room with
// ChangeGameRoomOptionNtf.
void GameRoomPacket::RecvChangeGameRoomOption(const ChangeGameRoomOptionRes& data) {
    Room().AccessSecurityCode = data.AccessCode;
}

void GameRoomPacket::RecvGameRoomDancerToObserver(DancerToObserverResult result, const GameRoomDancerToObserverRes&) {
    using enum DancerToObserverResult;
    // Nothing moves here on success; GameRoomDancerToObserverNtf reports the new place to the
    // whole room.
    if (result != Success)
        ShowRefusal(GAMEROOM_MINOR::GameRoomDancerToObserver, result,
                    {{IsFull, "riduvev_error_watch_full"},
                     {WrongCode, "riduvev_secretnum_notcorrect"},
                     {NoObservers, "riduvev_error_watch_option_master"},
                     {OnlyDancer, "riduvev_error_watch_only_one"}});
}
void GameRoomPacket::RecvGameRoomObserverToDancer(ObserverToDancerResult result, const GameRoomObserverToDancerRes&) {
    using enum ObserverToDancerResult;
    // As in the other direction, the move itself comes as a notice, here
    // GameRoomObserverToDancerNtf.
    if (result != Success)
        ShowRefusal(GAMEROOM_MINOR::GameRoomObserverToDancer, result, {{IsFull, "riduvev_error_playerfull"}});
}

// Deals only with refusals, in three ways: a short snack message, an offer to open the store when
// a ticket is missing, or the table of texts at the end.
void GameRoomPacket::RecvPreStartGameRoom(PreStartGameRoomResult result, const PreStartGameRoomRes&) {
    using enum PreStartGameRoomResult;
    switch (result) {
    case Success: return; // the game begins with its notice
    case NoMusicOfTempo: return ShowSnack("riduvev_error_not_bpm");
    case IsWeddingOver: return ShowSnack("wedding_ingame_complete");
    case IsLovePartyOver: return ShowSnack("loveparty_ingame_complete");
    case NoWeddingTicket: return ShowMissingTicket(ItemDefine::WEDDING_TICKET, "wedding_ingame_need_item");
    case NoLovePartyTicket: return ShowMissingTicket(ItemDefine::LOVEPARTY_TICKET, "loveparty_ingame_need_item");
    // Catches whatever has no case above, including results that the table does not list.
    default:
        ShowRefusal(GAMEROOM_MINOR::PreStartGameRoom, result,
                    {{NotReady, "riduvev_error_ready"},
                     {UnequalTeams, "riduvev_error_ratio"},
                     {NoSuchMusic, "riduvev_error_music"},
                     {WeddingWithoutCouple, "wedding_ingame_need_item_couple"},
                     {LovePartyWithoutCouple, "loveparty_ingame_need_item_couple"},
                     {WrongNumberOfDancers, "riduvev_error_person"},
                     {NoLegendCrewTicket, "riduvev_legendcrew_msg_not_ticket"}});
    }
}

// The notice of a start and the answer to who joins a running game say the same.
static void SetInagemPlayInfo(const auto& game, bool isObserverEntrance) {
    // The parameter is const auto&, so PreStartGameRoomNtf and PreStartInterruptRes both fit as
    // long as they share these four field names. The seed is taken from the message and never made
    // up here, so a late observer works with the one the server sent.
    Room().IngameTeamFormationType = game.TeamFormation;
    Room().IngameMusicIndex = game.MusicIndex;
    Room().IngameRandomSeed = game.RandomSeed;
    Room().IngameStageIndex = game.StageIndex;
    // Written at both entrances, so a value left over from an earlier game cannot survive: the
    // notice of a start sets false, the answer to a late observer sets true.
    Room().IsObserverEntranceInGame = isObserverEntrance;
}

void GameRoomPacket::RecvPreStartInterrupt(PreStartInterruptResult result, const PreStartInterruptRes& data) {
    using enum PreStartInterruptResult;
    // Returns before anything is stored, so a refusal leaves the Ingame values as they were.
    if (result != Success)
        return ShowRefusal(GAMEROOM_MINOR::PreStartInterrupt, result,
                           {{NotObserver, "riduvev_error_not_watch"},
                            {NotPlaying, "riduvev_error_gameroom"},
                            {EndsSoon, "riduvev_error_watch_10"},
                            {NotStarted, "riduvev_error_watch_early"}});
    SetInagemPlayInfo(data, /*isObserverEntrance=*/true);
}

void GameRoomPacket::RecvSendChatMessage(GameRoomChatResult result, const GameRoomSendChatMessageRes&) {
    using enum GameRoomChatResult;
    // A delivered message needs no reaction here; what is said in the room reaches GameRoomChat
    // through RecvNTFChatMessageReceived.
    if (result != Success)
        ShowRefusal(GAMEROOM_MINOR::SendChatMessage, result,
                    {{NoRoom, "chat_room_error1"},
                     {EmoticonNotAvailable, "chat_pop_emot_empty_touch"},
                     {TooLong, "chat_pop_chat_string_exceed"}});
}

void GameRoomPacket::RecvSendGameRoomPromotion(GameRoomPromotionResult result, const SendGameRoomPromotionRes&) {
    using enum GameRoomPromotionResult;
    // Success is confirmed on screen, since none of the notices registered above reports a
    // promotion.
    if (result == Success) return ShowSnack("chat_pitch_complete");
    ShowRefusal(GAMEROOM_MINOR::SendGameRoomPromotion, result,
                {{NoRoom, "chat_pitch_fail_room_not_exist"},
                 {WrongMessage, "chat_pitch_fail_wrong_message"},
                 {NotMaster, "chat_pitch_fail_not_master"},
                 {TooSoon, "chat_pitch_fail_cooltime"}});
}

void GameRoomPacket::RecvSendGameRoomInvite(GameRoomInviteResult result, const SendGameRoomInviteRes&) {
    using enum GameRoomInviteResult;
    if (result == Success) return;
    // The two limits on chat rooms, the player's own and the invited user's, are shown as snack
    // messages and are therefore not in the table below.
    if (result == TooManyRooms) return ShowSnack("chat_room_max");
    if (result == UserHasTooManyRooms) return ShowSnack("chat_room_error_target_room_max");
    ShowRefusal(GAMEROOM_MINOR::SendGameRoomInvite, result,
                {{NoRoom, "chat_pitch_fail_room_not_exist"},
                 {NotMaster, "chat_pitch_fail_not_master"},
                 {WrongMessage, "chat_pitch_fail_wrong_message"},
                 {UserNotFound, "error_user_not_found"},
                 {Blocked, "friend_request_fail_7"}});
}

// Serves weddings and love parties alike, because both answers use the same field names.
static void SetMission(PartyMission& mission, const auto& data) {
    mission.IsClear = data.IsClear;
    mission.CoupleGrade = data.RoomCoupleGrade;
    // Each condition is stored under its type. If a type occurs twice, the later value counts:
    // values 3 and then 5 leave 5. A type that the answer does not mention is not touched.
    for (const RoomMissionConditionModel& condition : data.MissionConditions)
        mission.Conditions[condition.Type] = condition.Value;
}
void GameRoomPacket::RecvGetWeddingPartyInfo(const GetWeddingPartyInfoRes& data) { SetMission(Room().Wedding, data); }
void GameRoomPacket::RecvGetLovePartyInfo(const GetLovePartyInfoRes& data) { SetMission(Room().LoveParty, data); }

void GameRoomPacket::RecvObjectInteractStart(InteractObjectStartResult result,
                                             const GameRoomUserInteractObjectStartRes&) {
    using enum InteractObjectStartResult;
    // IsTaken and NoSuchObject have their own texts. A successful start is seen through
    // GameRoomUserInteractObjectStartNtf.
    if (result != Success)
        ShowRefusal(GAMEROOM_MINOR::SendGameRoomObjectInteractStart, result,
                    {{IsTaken, "gameroom_error_msg_1"}, {NoSuchObject, "gameroom_error_msg_2"}});
}
void GameRoomPacket::RecvObjectInteractEnd(InteractObjectEndResult result, const GameRoomUserInteractObjectEndRes&) {
    using enum InteractObjectEndResult;
    if (result != Success)
        ShowRefusal(GAMEROOM_MINOR::SendGameRoomObjectInteractEnd, result, {{NoSuchObject, "gameroom_error_msg_2"}});
}

// Used by the answer and by the notice, so the index and the difficulty are updated together
// whichever of them arrives.
static void SetLegendCrew(int64_t index) {
    Room().LegendCrewIndex = index;
    // Only an index found in the crew table changes the difficulty. Without a row the index is
    // stored all the same and the difficulty keeps its earlier value.
    if (TableRow<LegendCrewCSVData> crew = LegendCrewUtility::GetLegendCrewData(index))
        Room().LegendCrewRoomDifficulty = crew->Difficulty;
}
void GameRoomPacket::RecvGetLegendCrewInfo(const GetLegendCrewInfoRes& data) { SetLegendCrew(data.LegendCrewIndex); }

// ---- Notices

template <class Ntf> void GameRoomPacket::RecvNTFRoomChanged(const Ntf& data) {
    // All room change notices share this code, so the minor number from the header table tells
    // GameRoomChanges which one it was. The lookup result is used at once, so each Ntf must have
    // an entry in the table.
    const uint8_t number = PacketHeaderTable::GetHeaderData(TypeOf<Ntf>())->Header.Minor;
    GameRoomChanges::SetChangeGameRoomData(static_cast<GAMEROOM_MINOR>(number), data.ChangeInfo.Changes);
}
template <class Ntf> void GameRoomPacket::RecvNTFUserChanged(const Ntf& data) {
    // Couple and fam data concern a user rather than the room, so they take a separate path that
    // passes no message number.
    GameRoomChanges::SetChangeRoomUserChangeData(data.ChangeInfo.Changes);
}

// A new master gets the access code this way, while a master who changes the options gets it with
// the answer. Both end up in the same field.
void GameRoomPacket::RecvNTFAcquireGameRoomMaster(const AcquireGameRoomMasterNtf& data) {
    Room().AccessSecurityCode = data.AccessCode;
}

void GameRoomPacket::RecvNTFKickGameRoomDancer(const KickGameRoomDancerNtf& data) {
    // The change is applied first and for everybody, so those who stay see the dancer go. Only
    // then is it decided whether the local player was meant.
    RecvNTFRoomChanged(data);
    if (data.KickedDancerUserSeq != NetDataManager::PlayerData().UserSeq) return;
    // Has to be stored before either exit starts, since they get no arguments that could tell them
    // the reason.
    Room().KickReason = data.Reason;
    // An invalid user takes the title exit, other reasons the ordinary way out of the room.
    if (Room().KickReason == GameRoomKickReason::InvalidUser)
        GameRoomExit::KickTitleProcess();
    else
        GameRoomExit::LeaveRoomProcess();
}

void GameRoomPacket::RecvNTFKickGameRoomObserver(const KickGameRoomObserverNtf& data) {
    RecvNTFRoomChanged(data);
    // One notice can remove several observers, hence the search through a list: with 7 and 9 in
    // it, player 9 counts once and leaves, while player 5 counts zero and stays.
    if (std::ranges::count(data.KickedObserverUserSeqList, NetDataManager::PlayerData().UserSeq) == 0) return;
    Room().KickReason = data.Reason;
    GameRoomExit::LeaveRoomProcess();
}

void GameRoomPacket::RecvNTFGameRoomRemoved(const GameRoomRemovedNtf& data) {
    // Kept apart from KickReason, and likewise stored before the exit runs.
    Room().GameRoomRemoveReason = data.Reason;
    GameRoomExit::LeaveRoomProcess();
}

void GameRoomPacket::RecvNTFPreStartGameRoom(const PreStartGameRoomNtf& data) {
    constexpr SceneType RoomScene = SceneType::ZivOzozEzudUvud;
    // True when the start finds the player outside the room scene, or when a load into that scene
    // is still under way, as when the notice overtakes the loading. The flag is only raised here;
    // nothing in this class lowers it again.
    if (GameManager::SceneCtr().CurrentScene() != RoomScene || SceneLoader::LeadingTo() == RoomScene)
        Room().IsGameRoomSceneLoadingIngameChange = true;
    // Stored whether or not the flag was raised, so the settings are there once the scene is
    // ready.
    SetInagemPlayInfo(data, /*isObserverEntrance=*/false);
}

void GameRoomPacket::RecvNTFChatMessageReceived(const GameRoomChatMessageReceivedNtf& data) {
    GameRoomChat::Hear(data.Message);
}

void GameRoomPacket::RecvNtfWeddingPartyInfoChanged(const ChangedWeddingPartyInfoNtf& data) {
    ::CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    // The player's own couple data changes only if the wedding was completed and the notice names
    // the player's couple. IsCouple is asked first, so the partner is not compared for a single
    // player.
    if (data.IsClear && couple.IsCouple() && couple.CoupleUserSeq() == data.CoupleSeq)
        couple.SetWeddingData(/*isWedding=*/true, data.WeddingRegTicks);
    // Applies to everybody in the room, guests included. The grade and the conditions stay as
    // RecvGetWeddingPartyInfo left them.
    Room().Wedding.IsClear = data.IsClear;
}
void GameRoomPacket::RecvNtfLovePartyInfoChanged(const ChangedLovePartyInfoNtf& data) {
    // Unlike a wedding, this leaves the player's couple data alone.
    Room().LoveParty.IsClear = data.IsClear;
}
void GameRoomPacket::RecvNtfLegendCrewInfoChanged(const LegendCrewInfoChangedNtf& data) {
    SetLegendCrew(data.LegendCrewIndex);
}
