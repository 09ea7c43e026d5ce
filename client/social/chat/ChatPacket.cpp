/*
 * Talks to the chat server: sends the player's requests and turns answers and notices into changes
 * of ChatNetData, messages on the screen and ChatEvents. RequestChatConnect comes first; its
 * answer brings the key for what follows, the rooms and the emoticon settings. A private chat
 * begins in a temporary room that only the client knows, until TakeMadeRoom puts the server's in
 * its place, be it after an answer, a notice or a new connection. Handlers change the store before
 * they raise their events, because listeners look things up there.
 */
#include "client/social/chat/ChatPacket.h"

#include "client/app/GameManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/player/AccountInfoNetData.h"
#include "client/rooms/GameRoomChat.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatRoomData.h"
#include "client/social/chat/ChatUtility.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "engine/task/TaskRunner.h"

using namespace Messages;

ChatPacket::ChatPacket() : BasePacket(MAJOR::Chat) {
    Receive(&ChatPacket::RecvChatConnect, &ChatPacket::RecvCreateUserChatRoom, &ChatPacket::RecvInviteUserChatRoom,
            &ChatPacket::RecvLeaveChatRoom, &ChatPacket::RecvGetChatMessages, &ChatPacket::RecvSetFavoriteChatRoom,
            &ChatPacket::RecvSendChatMessage, &ChatPacket::RecvSetChatRoomReadInfo,
            &ChatPacket::RecvSetFavoriteChatEmoticon, &ChatPacket::RecvNTFUserChatRoomEntered,
            &ChatPacket::RecvNTFChatRoomLeaved, &ChatPacket::RecvNTFUserChatRoomInvited,
            &ChatPacket::RecvNTFChatMessageReceived, &ChatPacket::RecvNTFChatUserChanged,
            &ChatPacket::RecvNTFFamChatRoomInvited, &ChatPacket::RecvNTFCoupleChatRoomInvited,
            &ChatPacket::RecvNTFUserChatRoomCreated);
}

// Counts as not connected until RecvChatConnect says otherwise. The default key has to be set
// before the request goes out; the answer brings another one for the rest of the connection.
PendingRequest ChatPacket::RequestChatConnect(int64_t userSeq, LanguageType languageType) {
    _isChatConnected = false;
    NetworkUtility::SetEncryptKey(NetServiceType::Chatting, NetDataManager::AccountInfoNetData().TCPDefaultEncryptKey);
    return RequestPacket(ConnectChatReq{.UserSeq = userSeq, .Language = languageType},
                         {.useLoading = false, .closesOnTimeout = true});
}

// The first message travels with the request. RecvCreateUserChatRoom stores the room that comes
// back and lets it take the place of the temporary one.
PendingRequest ChatPacket::RequestCreateUserChatRoom(const std::string& name, const std::vector<int64_t>& inviteUsers,
                                                     const SendChatMessageData& messageData) {
    return RequestChange(CreateUserChatRoomReq{.Name = name, .InviteUsers = inviteUsers, .MessageData = messageData},
                         {.closesOnTimeout = true, .keepsScreens = true});
}
PendingRequest ChatPacket::RequestInviteUserChatRoom(int64_t roomSeq, const std::vector<int64_t>& inviteUsers) {
    return RequestChange(InviteUserChatRoomReq{.RoomSeq = roomSeq, .InviteUsers = inviteUsers},
                         {.closesOnTimeout = true});
}
PendingRequest ChatPacket::RequestLeaveChatRoom(int64_t roomSeq) {
    return RequestChange(LeaveChatRoomReq{.RoomSeq = roomSeq}, {.closesOnTimeout = true});
}
PendingRequest ChatPacket::RequestGetChatMessages(int64_t roomSeq, int64_t lastMessageSeq, int count) {
    return RequestPacket(GetChatMessagesReq{.RoomSeq = roomSeq, .LastMessageSeq = lastMessageSeq, .Count = count});
}
PendingRequest ChatPacket::RequestSetFavoriteChatRoom(int64_t roomSeq, bool isFavorite) {
    return RequestChange(SetFavoriteChatRoomReq{.RoomSeq = roomSeq, .IsFavorite = isFavorite},
                         {.closesOnTimeout = true});
}
PendingRequest ChatPacket::RequestSendChatMessage(int64_t roomSeq, const SendChatMessageData& messageData) {
    return RequestPacket(SendChatMessageReq{.RoomSeq = roomSeq, .MessageData = messageData});
}
// Refusals come back for single rooms, in RecvSetChatRoomReadInfo.
PendingRequest ChatPacket::RequestSetChatRoomReadInfo(const std::vector<ChatRoomReadInfo>& readInfos) {
    return RequestPacket(SetChatRoomReadInfoReq{.ReadInfos = readInfos});
}
PendingRequest ChatPacket::RequestSetFavoriteChatEmoticon(int64_t emoticonIndex, bool isFavorite) {
    return RequestChange(
        SetFavoriteChatEmoticonReq{.EmoticonId = static_cast<int>(emoticonIndex), .IsFavorite = isFavorite},
        {.closesOnTimeout = true});
}

static ChatNetData& Store() { return NetDataManager::ChatNetData(); }
static void ShowBox(const char* key) { MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription(key)); }
static void ShowSnack(const char* key, float duration = 0) {
    // Earlier messages are dropped, so that the new one doesn't have to share the place with them.
    SnackMessageUtility::SnackMessageClear();
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription(key), duration);
}

// A room that greets whoever enters it.
static void AddOpenRoom(const ChatRoom& room, ChatSystemType greeting) {
    // The number 0 means that the server has no such room for the player.
    if (room.ChatRoomSeq == 0) return;
    std::vector<ChatMessage> messages;
    // Without a row in the table the room is added all the same, but greets nobody.
    if (auto row = ChatUtility::GetSystemMessageTableData(greeting))
        messages.push_back(ChatUtility::CreateSystemMessage(row->ChatMessageColorIndex, row->LanguageKey));
    // Does nothing for a known room, so the greeting isn't repeated after a new connection.
    Store().InitializeChatRoom(room, messages);
}

// Adds the room of the couple or the fam with its latest message only, passed as a span of one. A
// known room is replaced, but its draft stays.
static void AddGroupRoom(const UserChatRoom& room) {
    if (room.ChatRoomSeq == 0) return; // the player has none
    Store().InitializeChatRoom(room, std::span(&room.RecentMessage, 1), /*isTempChatRoom=*/false);
}

// Another server fills it, so what is there outlasts this connection.
static void AddDanceRoom() {
    // RemoveChatRoom only empties this room, so it can still be here on a new connection. Making
    // it again would replace it with one that has no messages.
    if (Store().HasChatRoom(ChatUtility::GAME_CHAT_ROOM_SEQ)) return;
    UserChatRoom dance;
    dance.ChatRoomSeq = ChatUtility::GAME_CHAT_ROOM_SEQ;
    dance.Type = ChatRoomType::GameRoom;
    Store().InitializeChatRoom(dance, {}, /*isTempChatRoom=*/false);
    GameRoomChat::SetUsers(); // the player may be in one already
}

// An emoticon leaves what he types.
static bool HasTakenDraft(const UserChatRoom& room) {
    // True means that the room's latest message was the text that stood in the input field, so the
    // draft mustn't appear there again.
    return room.RecentMessage.Data.Type != ChatMessageType::Emoticon;
}

// The room that the player has opened for a private chat is one of the server's now. What he types goes along, unless
// that was its first line.
static void TakeMadeRoom(int64_t chatRoomSeq, bool isDraftSent) {
    // Both are looked up before the temporary room is removed below, and the made one has to be in
    // the store by now. If either is missing nothing is carried over, but the screens still move
    // to the new number.
    const UserChatRoomInfoPtr opened = Store().GetTempChatRoomInfo(), made = Store().FindUserChatRoomInfo(chatRoomSeq);
    if (opened && made) {
        // Only a bell that is on is carried over; one that is off leaves the made room's own
        // setting as it is.
        if (opened->IsAlert()) made->SetAlert(/*isAlert=*/true, /*isOffLineDataSave=*/true);
        if (!isDraftSent) made->SetChatDoneHistory(opened->ChatDoneHistory());
    }
    // Without the event on purpose: on hearing it ChatManager would send the small chat to the
    // world's room, and RefreshUIFocus, which looks for the temporary number, would no longer move
    // it to the new one.
    Store().RemoveChatRoom(ChatUtility::TEMP_CHAT_ROOM_SEQ, /*isSendRemoveEvent=*/false);
    if (ChatManager::Instance()) ChatManager::Instance()->RefreshUIFocus(chatRoomSeq);
}

// Does nothing when Connect fails. Its arguments are plain values, so it doesn't lean on the
// answer they were read from, which needn't last as long as the wait.
static Task<> TakeMadeRoomOnceConnected(int64_t chatRoomSeq, bool isDraftSent) {
    if (co_await ChatUtility::Connect()) TakeMadeRoom(chatRoomSeq, isDraftSent);
}

// It may have been made although the answer to its first line got lost, or the other one was the first to write.
static bool IsOpenedRoom(const UserChatRoom& room) {
    // Has to be asked before the room is stored: one that the store knows already can't be the new
    // one, so afterwards the result is always false.
    const UserChatRoomInfoPtr opened = Store().GetTempChatRoomInfo();
    if (!opened || Store().HasChatRoom(room.ChatRoomSeq)) return false;
    const std::vector<ChatUser> others = opened->GetOtherUserList();
    // The people must be the same, with the player as the one extra. Opened with 7 and 9, it fits
    // a room of the player, 7 and 9, as 2 + 1 is 3; a fourth person, or 8 instead of 9, makes it
    // another room.
    return others.size() + 1 == room.Users.size() && std::ranges::all_of(others, [&](const ChatUser& other) {
               return std::ranges::any_of(
                   room.Users, [&](const ChatUser& user) { return user.Data.UserSeq == other.Data.UserSeq; });
           });
}

void ChatPacket::RecvChatConnect(int result, const ConnectChatRes& data) {
    if (!Succeeded(result)) {
        // _isChatConnected is still false from the request, so only the connection has to be given
        // up.
        NetworkUtility::DisConnectService(NetServiceType::Chatting, ProtocolType::Tcp);
        if (GameManager::SceneCtr().CurrentScene() != SceneType::InGame) // he hears of it after the dance
            MessageBoxUtility::MessageBoxConfirm(
                LanguageUtility::GetDescriptionFormat("fail_connect_chatting", result));
        return;
    }
    _isChatConnected = true;
    // The answer has been read with the default key; from here on the server's own is used.
    NetworkUtility::SetEncryptKey(NetServiceType::Chatting, data.EncryptKey);
    AddOpenRoom(data.WorldChatRoom, ChatSystemType::entrance_world);
    AddGroupRoom(data.CoupleChatRoom);
    AddGroupRoom(data.FamChatRoom);
    AddOpenRoom(data.PromotionChatRoom, ChatSystemType::entrance_promotion);
    // Searched before the rooms are stored, because IsOpenedRoom refuses those that the store
    // knows.
    const auto made = std::ranges::find_if(data.UserChatRooms, &IsOpenedRoom);
    Store().InitializeChatRoom(data.UserChatRooms);
    if (made != data.UserChatRooms.end()) {
        // Of a chat that the other one has begun he has read nothing, and more of one into which he is called back.
        const bool hasBegunIt = Store().FindUserChatRoomInfo(made->ChatRoomSeq)->ReadChatCount() == 1;
        // Runs as a task of its own, since it waits for the connection whose answer is being
        // handled here.
        StartGlobalTask(TakeMadeRoomOnceConnected(made->ChatRoomSeq, hasBegunIt && HasTakenDraft(*made)));
    }
    AddDanceRoom();
    Store().InitializeEmoticonData(data.ChatSettings);
    // Comes last, when all rooms of this answer are in the store.
    OffLineDataManager::ChatRoomData.UpdateRoomData(Store());
}

void ChatPacket::RecvCreateUserChatRoom(CreateUserChatRoomResult result, const CreateUserChatRoomRes& data) {
    using enum CreateUserChatRoomResult;
    // A whole range of results means invalid data, so it is checked before the switch. The message
    // names the number, which tells them apart.
    if (result >= InvalidData && result <= InvalidDataLast)
        return MessageBoxUtility::MessageBoxConfirm(
            LanguageUtility::GetDescriptionFormat("create_chat_room_error_invalid_data", ResultNumber(result)));
    switch (result) {
    case Success: break;
    case UserNotAvailable: return ShowSnack("msg_snack_chat_invite_fail1");
    case TooManyUsers: return ShowBox("chat_room_people_max");
    case TooManyRooms: return ShowBox("chat_room_max");
    case UserHasTooManyRooms: return ShowBox("chat_room_error_target_room_max");
    case EmoticonNotAvailable: return ShowBox("chat_pop_emot_empty_touch");
    default: return NetworkUtility::RecvPacketResultError(CHAT_MINOR::CreateUserChatRoom, result);
    }
    // Stored first, because TakeMadeRoom looks the new room up by its number.
    Store().InitializeChatRoom(data.CreatedChatRoom, data.Messages, /*isTempChatRoom=*/false);
    TakeMadeRoom(data.CreatedChatRoom.ChatRoomSeq, HasTakenDraft(data.CreatedChatRoom));
}

// Success changes nothing here; people who come in are added by RecvNTFUserChatRoomEntered.
void ChatPacket::RecvInviteUserChatRoom(InviteUserChatRoomResult result, const InviteUserChatRoomRes&) {
    using enum InviteUserChatRoomResult;
    switch (result) {
    case Success: return;
    case NoRoom: return ShowBox("chat_room_error1");
    case UserNotAvailable: return ShowSnack("msg_snack_chat_invite_fail1");
    case TooManyUsers: return ShowBox("chat_room_people_max");
    case UserHasTooManyRooms: return ShowBox("chat_room_error_target_room_max");
    default: NetworkUtility::RecvPacketResultError(CHAT_MINOR::InviteUserChatRoom, result);
    }
}

// Of a request that has no other refusal than that there is no such room.
static bool IsDone(ChatRoomResult result, CHAT_MINOR request) {
    // Shows the refusal itself, so callers only have to stop on false.
    if (result == ChatRoomResult::NoRoom)
        ShowBox("chat_room_error1");
    else if (result != ChatRoomResult::Success)
        NetworkUtility::RecvPacketResultError(request, result);
    return result == ChatRoomResult::Success;
}

// The event is wanted here: it lets the small chat fall back to the world's room if it showed this
// one.
void ChatPacket::RecvLeaveChatRoom(ChatRoomResult result, const LeaveChatRoomRes& data) {
    if (IsDone(result, CHAT_MINOR::LeaveChatRoom)) Store().RemoveChatRoom(data.RoomSeq, /*isSendRemoveEvent=*/true);
}

void ChatPacket::RecvGetChatMessages(ChatRoomResult result, const GetChatMessagesRes& data) {
    if (!IsDone(result, CHAT_MINOR::GetChatMessages)) return;
    // The messages come newest first, and IsAvailableNext tells whether there are older ones
    // still.
    Store().AddPreviousChatRoomMessage(data.RoomSeq, data.Messages, data.IsAvailableNext);
    // Only rooms that know their people keep this mark; for others, such as the world's, the
    // lookup gives null.
    if (UserChatRoomInfoPtr room = Store().FindUserChatRoomInfo(data.RoomSeq)) room->SetFirstLoadChatRoom(false);
}

void ChatPacket::RecvSetFavoriteChatRoom(SetFavoriteChatRoomResult result, const SetFavoriteChatRoomRes& data) {
    using enum SetFavoriteChatRoomResult;
    switch (result) {
    case Success: break;
    case NoRoom: return ShowBox("chat_room_error1");
    case InvalidRoom: return ShowBox("favorite_chat_room_error_invalid_chat_room");
    default: return NetworkUtility::RecvPacketResultError(CHAT_MINOR::SetFavoriteChatRoom, result);
    }
    ShowSnack(data.IsFavorite ? "msg_snack_chat_room_favorite_on" : "msg_snack_chat_room_favorite_off");
    // Set before the event, so that a list built on hearing it already has the room in its new
    // place among the favourites.
    if (UserChatRoomInfoPtr room = Store().FindUserChatRoomInfo(data.RoomSeq)) room->SetFavorite(data.IsFavorite);
    ChatEvents::OnSetFavoriteChatRoom(data.RoomSeq, data.IsFavorite);
}

// The message itself comes as a notice, to its sender as well.
void ChatPacket::RecvSendChatMessage(SendChatMessageResult result, const SendChatMessageRes&) {
    using enum SendChatMessageResult;
    switch (result) {
    case Success: return;
    case NoRoom: return ShowBox("chat_room_error1");
    case InvalidData: return ShowBox("send_chat_error_invalid_data");
    case TooLong: return ShowBox("chat_pop_chat_string_exceed");
    case TooSoon: return ShowSnack("send_chat_error_cooltime");
    case EmptyRoom: return ShowBox("send_chat_error_emptyroom");
    case EmoticonNotAvailable: return ShowBox("chat_pop_emot_empty_touch");
    default: NetworkUtility::RecvPacketResultError(CHAT_MINOR::SendChatMessage, result);
    }
}

// Lists only the rooms that were refused; an empty list means there is nothing to do, as
// ChatManager has noted the counts on sending.
void ChatPacket::RecvSetChatRoomReadInfo(const SetChatRoomReadInfoRes& data) {
    using enum ChatRoomReadResult;
    for (const ChatRoomReadInfoFailedResult& failed : data.FailedResults) {
        switch (failed.Result) {
        case AlreadyRead:
            // The server has this count already, so it is noted as told and SetChatRoomReadInfo
            // skips the room until more is read.
            if (UserChatRoomInfoPtr room = Store().FindUserChatRoomInfo(failed.RoomSeq))
                room->SetOriginReadCount(room->ReadChatCount());
            break;
        case Overlap: ShowBox("chat_room_read_error_overlap"); break;
        case InvalidData: ShowBox("chat_room_read_error_invalid_data"); break;
        // An unknown result ends the loop, and the refusals after it aren't looked at.
        default: return NetworkUtility::RecvPacketResultError(CHAT_MINOR::SetChatRoomReadInfo, failed.Result);
        }
    }
}

void ChatPacket::RecvSetFavoriteChatEmoticon(SetFavoriteChatEmoticonResult result,
                                             const SetFavoriteChatEmoticonRes& data) {
    if (result == SetFavoriteChatEmoticonResult::EmoticonNotAvailable) return ShowBox("chat_pop_emot_empty_touch");
    if (result != SetFavoriteChatEmoticonResult::Success)
        return NetworkUtility::RecvPacketResultError(CHAT_MINOR::SetFavoriteChatEmoticon, result);
    Store().SetFavoriteEmoticon(data.EmoticonSetting);
    // A favourite time of 0 means that the emoticon is no favourite any more.
    ChatEvents::OnSetFavoriteEmoticon(data.EmoticonSetting.EmoticonId, data.EmoticonSetting.FavoriteTime != 0);
}

void ChatPacket::RecvNTFUserChatRoomEntered(const UserChatRoomEnteredNtf& data) {
    ChatRoomInfoPtr room = Store().GetChatRoomInfo(data.RoomSeq);
    // Without the room there is nobody to add to, and no listener is told.
    if (!room) return;
    room->EnterChatRoomUser(data.ChatUsers);
    ChatEvents::OnEnterChatRoomUser(data.RoomSeq);
    ChatEvents::OnChatUserChanged(data.RoomSeq);
}

void ChatPacket::RecvNTFChatRoomLeaved(const ChatRoomLeavedNtf& data) {
    // An unknown room is passed over in silence, but the events go out in either case. Both titles
    // are announced because the one who left may have been named in them.
    Store().RemoveChatRoomUser(data.RoomSeq, data.UserSeq);
    ChatEvents::OnReloadedTapTitle(data.RoomSeq);
    ChatEvents::OnReloadedChatRoomTitle(data.RoomSeq);
    ChatEvents::OnChatUserChanged(data.RoomSeq);
}

static void AddNewRoom(const UserChatRoom& room, const std::vector<ChatMessage>& messages) {
    // The room has to exist before its saved settings can be restored to it, and the invitation is
    // announced after both.
    const UserChatRoomInfoPtr added = Store().InitializeChatRoom(room, messages, /*isTempChatRoom=*/false);
    OffLineDataManager::ChatRoomData.Restore(*added); // he may have been there before, with the bell on
    ChatEvents::OnInviteChatRoom(room.ChatRoomSeq);
}

// It may take the place of the room that the player has opened: there he goes on typing.
static void AddPrivateRoom(const UserChatRoom& room, const std::vector<ChatMessage>& messages) {
    // Asked before AddNewRoom, for once the room is stored IsOpenedRoom says no.
    const bool isOpened = IsOpenedRoom(room);
    AddNewRoom(room, messages);
    // The news comes from the server and not as the answer to the player's first message, so what
    // he is typing counts as unsent and moves along.
    if (isOpened) TakeMadeRoom(room.ChatRoomSeq, /*isDraftSent=*/false);
}

void ChatPacket::RecvNTFUserChatRoomInvited(const UserChatRoomInvitedNtf& data) {
    AddPrivateRoom(data.UserChatRoom, data.Messages);
}

void ChatPacket::RecvNTFChatMessageReceived(ChatMessageReceivedResult result, const ChatMessageReceivedNtf& data) {
    // The player wrote again too early. There is no message to store in this case.
    if (result == ChatMessageReceivedResult::TooSoon) return ShowSnack("msg_snack_chat_send_cooltime", 2);
    if (result != ChatMessageReceivedResult::Success)
        return NetworkUtility::RecvPacketResultError(CHAT_MINOR::NTFChatMessageReceived, result);
    // Stored even while there is no ChatManager, so the room has the line when it is opened later.
    // Null means that the room is unknown or the message can't be understood, and then nothing is
    // shown.
    ChatMessageInfoPtr message = Store().AddChatRoomMessage(data.RoomSeq, data.Message);
    if (message && ChatManager::Instance()) ChatManager::Instance()->PushChat(message);
}

void ChatPacket::RecvNTFChatUserChanged(const ChatUserChangedNtf& data) {
    if (!Store().HasChatRoom(data.RoomSeq)) return;
    if (UserChatRoomInfoPtr room = Store().FindUserChatRoomInfo(data.RoomSeq)) {
        // Changes the person both in the list of people and in the messages already there, so that
        // old lines agree with new ones. A room without such a list, like the world's, only gets
        // the event.
        room->ChangeUserData(data.ChatUser);
        room->ChangeMessageUserData(data.ChatUser.Data);
    }
    ChatEvents::OnChatUserChanged(data.RoomSeq);
}

// Doesn't look for a temporary room, as only private chats begin in one; the same goes for the
// couple's room below.
void ChatPacket::RecvNTFFamChatRoomInvited(const FamChatRoomInvitedNtf& data) {
    AddNewRoom(data.FamChatRoom, data.Messages);
}
void ChatPacket::RecvNTFCoupleChatRoomInvited(const CoupleChatRoomInvitedNtf& data) {
    AddNewRoom(data.CoupleChatRoom, data.Messages);
}
// Handled like an invitation: if the other one has written first, his room may be the very one
// that the player has opened.
void ChatPacket::RecvNTFUserChatRoomCreated(const UserChatRoomCreatedNtf& data) {
    AddPrivateRoom(data.UserChatRoom, data.Messages);
}
