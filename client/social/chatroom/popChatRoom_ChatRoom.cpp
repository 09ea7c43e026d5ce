/*
 * Runs one room of the large chat, from connecting and fetching its history to sending lines and
 * keeping its title, unread badge and alert up to date. An opening goes through OpenUI,
 * StartOpening and OpenUIProcess, which fills the screen once the first page has been asked for.
 * Clicks and chat events work on the room that _currentChatRoomSeq names, and Room() looks it up
 * anew. What the player types is kept in the room's data, so it is still there when he comes back.
 * The opening and the writing countdown are tasks of which a new start stops the old one.
 */
#include "client/social/chatroom/popChatRoom_ChatRoom.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/CostumeInventoryInfo.h"
#include "client/data/StringFilterUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "client/social/chat/ChatRoomData.h"
#include "client/social/chat/ChatSender.h"
#include "client/social/chat/ChatUserMessageInfo.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/ChattingScrollController.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_ChatListTap.h"
#include "client/social/chatroom/PopChatRoom_ChatMenu.h"
#include "client/social/emoticons/ChatEmoticon.h"
#include "client/social/minichat/ChatMacro.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "client/ui/widgets/CommonInputField.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Image.h"
#include "protocol/Limits.h"

using Filter = StringFilterUtility::FilterType;

DESCRIBE(popChatRoom_ChatRoom, _uiGroup, _chatMenu, _chatRoomTitleText, _chatRoomTitleInputField,
         _unreadChatAlertObject, _unreadChatAlertNumText, _chatRoomAlertImage, _chatRoomAlertOnSprite,
         _chatRoomAlertOffSprite, _chatRoomMenuButton, _chattingScrollController, _chatMacro, _chatEmoticon,
         _sendButton, _sendMessageInputField, _placeHolderText, _inputGroup, _chatNoticeObject, OnValueChangedMessage,
         OnEndEditMessage, OnEndEditTitle, OnClickSendMessage, OnClickMacro, OnClickEmoticon, OnClickChatRoomMenu,
         OnClickChatListTap, OnClickChatRoomAlert, OnClickClose)

static ChatManager& Manager() { return *ChatManager::Instance(); }
static PopChatRoom_ChatListTap& RoomList() { return Manager().PopChatRoom()->ChatListTap(); }

// The subscriptions last as long as the component is enabled, which includes times when _uiGroup
// is hidden. Handlers that must not work on a hidden room therefore ask IsOpen themselves.
void popChatRoom_ChatRoom::OnEnabled() {
    CommonBehaviour::OnEnabled();
    using Self = popChatRoom_ChatRoom;
    _events.Add(ChatEvents::OnRemoveChatRoom, this, &Self::Event_RemoveChatRoom);
    _events.Add(ChatEvents::OnReplaceChatRoom, this, &Self::Event_ReplaceChatRoom);
    _events.Add(ChatEvents::OnUpdateUnreadChat, this, &Self::Event_UpdateUnreadChat);
    // Who is in a private room decides whether its title can be edited, so arrivals and departures
    // both lead to SetTitleUI.
    _events.Add(ChatEvents::OnEnterChatRoomUser, this, &Self::SetTitleUI);
    _events.Add(ChatEvents::OnLeaveChatRoomUser, this, &Self::Event_LeaveChatRoomUser);
    _events.Add(ChatEvents::OnChatUserChanged, this, &Self::Event_ChatUserChanged);
    _events.Add(ChatEvents::OnSendDelayTime, this, &Self::StartSendDelay);
    _events.Add(ChatEvents::OnReloadedChatRoomTitle, this, &Self::SetTitleUI);
    _events.Add(ChatEvents::OnSendMacro, this, &Self::Event_SendMacro);
}

void popChatRoom_ChatRoom::OnDisabled() {
    _events.Clear();
    CommonBehaviour::OnDisabled();
}

bool popChatRoom_ChatRoom::IsOpen() const { return _uiGroup->IsActiveSelf(); }
// Null when the chat data has no room of this number, so callers check before they use it.
ChatRoomInfoPtr popChatRoom_ChatRoom::Room() const {
    return NetDataManager::ChatNetData().GetChatRoomInfo(_currentChatRoomSeq);
}

void popChatRoom_ChatRoom::OpenUI(int64_t chatRoomSeq, Action<void()> onCompletePacket) {
    if (ChatUtility::IsConnected()) return StartOpening(chatRoomSeq, std::move(onCompletePacket));
    // The callback holds its own copies of the number and the action, because it may run after
    // this call has returned.
    ChatUtility::OfferConnection(
        {this, [this, chatRoomSeq, onCompletePacket] { StartOpening(chatRoomSeq, onCompletePacket); }});
}

// One opening runs at a time. Without the stop, a slow answer for an earlier room could still fill
// the screen after the player has chosen another; the action of a stopped opening is not called
// any more.
void popChatRoom_ChatRoom::StartOpening(int64_t chatRoomSeq, Action<void()> onCompletePacket) {
    _openUIProcess.Stop();
    _openUIProcess = StartTask(OpenUIProcess(chatRoomSeq, std::move(onCompletePacket)));
}

Task<> popChatRoom_ChatRoom::OpenUIProcess(int64_t chatRoomSeq, Action<void()> onCompletePacket) {
    // Needed although OpenUI has checked the connection, since Event_ReplaceChatRoom comes
    // straight to StartOpening. A failure here, or an unknown room below, leaves the screen and
    // the current room as they were.
    if (!co_await ChatUtility::Connect()) co_return;
    ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(chatRoomSeq);
    if (!room) co_return;
    // Set before the wait for the first page, so that events arriving meanwhile are compared with
    // the new room and not with the one just left.
    _currentChatRoomSeq = chatRoomSeq;
    _uiGroup->SetActive(true);
    // Off until SetChatRoomUI ends with RefreshSendButton, which decides by the new room's draft.
    _sendButton->SetInteractable(/*isInteractable=*/false);
    // The shared pointer keeps the room alive during the wait, even if the chat data lets go of
    // it.
    co_await GetFirstPage(room);

    onCompletePacket();
    // Comes before SetChatRoomUI: closing the emoticon panel drops the chosen emoticon, which
    // would otherwise count as something to send in the new room.
    ClosePanels();
    SetChatRoomUI(*room);
    MarkRead();
    Manager().SetChatRoomReadInfo();
    RoomList().SetFocus(chatRoomSeq); // the list may have begun anew on the way, with the last one
}

// Rooms that last have a history on the server. Without it the player can write all the same; the next visit asks
// again.
Task<> popChatRoom_ChatRoom::GetFirstPage(ChatRoomInfoPtr room) {
    const bool lasts = room->ChatRoomType() == ChatRoomType::UserChat || Messages::IsGroupChat(room->ChatRoomType());
    if (!lasts || room->ChatRoomSeq() == ChatUtility::TEMP_CHAT_ROOM_SEQ || !room->IsFirstLoadChatRoom()) co_return;
    const auto& held = room->OriginalChatMessageInfoList();
    // Asks from the first message already held. With messages 120 to 135 in the list it passes
    // 120, with an empty list 0. A failed request is only shown; the opening goes on.
    RequestResult result = co_await PacketManager::GetPacketProc<ChatPacket>().RequestGetChatMessages(
        room->ChatRoomSeq(), held.empty() ? 0 : held.front()->MessageSeq(), Limits::ChatPage);
    result.ShowLoss();
    Manager().RefreshMiniChat(room->ChatRoomSeq());
}

void popChatRoom_ChatRoom::SetChatRoomUI(ChatRoomInfo& room) {
    _chattingScrollController->Initialize(_currentChatRoomSeq);
    SetTitleUI(_currentChatRoomSeq);
    SetAlertUI();
    // The menu is for private rooms; elsewhere the button can't be pressed.
    _chatRoomMenuButton->SetInteractable(room.ChatRoomType() == ChatRoomType::UserChat);
    // Promotion rooms can only be read, so the notice takes the place of the input line.
    const bool isReadOnly = room.ChatRoomType() == ChatRoomType::Promotion;
    _chatNoticeObject->SetActive(isReadOnly);
    _inputGroup->SetActive(!isReadOnly);

    _sendMessageInputField->SetCharacterLimit(Limits::ChatLine);
    // Brings back the draft that SetDraft left in the room. Nobody is notified, as
    // OnValueChangedMessage would merely write the same text back.
    _sendMessageInputField->SetTextWithoutNotify(room.ChatDoneHistory());
    // Called for every kind of room: it also stops a countdown left over from the world and makes
    // the field usable again.
    StartSendDelay(Manager().SendMessageDelay());
    RefreshSendButton();
}

// An opening still under way has to stop first, or it would go on to set up a room that has been
// closed. _currentChatRoomSeq keeps its value.
void popChatRoom_ChatRoom::CloseUI() {
    _openUIProcess.Stop();
    _sendMessageDelayProcess.Stop();
    _uiGroup->SetActive(false);
    ClosePanels();
}

// Closing the emoticon panel also clears the emoticon chosen in it, so nothing chosen survives a
// change of panel or room.
void popChatRoom_ChatRoom::ClosePanels() {
    _chatMenu->CloseUI();
    _chatMacro->CloseUI();
    _chatEmoticon->CloseUI();
}

void popChatRoom_ChatRoom::PushChat(const ChatMessageInfoPtr& info) {
    // Lines for another room, or for a hidden one, are not drawn here and not marked as read.
    if (!IsOpen() || info->ChatRoomSeq() != _currentChatRoomSeq) return;
    _chattingScrollController->PushChat(info);
    MarkRead();
    if (auto* said = dynamic_cast<ChatUserMessageInfo*>(info.get()); said && said->IsMe())
        Manager().SetChatRoomReadInfo();
}

// The server learns of it when the player writes, opens a room or closes the chat.
void popChatRoom_ChatRoom::MarkRead() {
    SetUnreadCountUI();
    if (UserChatRoomInfoPtr room = NetDataManager::ChatNetData().FindUserChatRoomInfo(_currentChatRoomSeq))
        room->SetReadChatCount();
}

// The line in which the player writes

bool popChatRoom_ChatRoom::IsWorldPause() const {
    // The pause holds for the world alone. A player who must wait there can still write in a
    // private room.
    ChatRoomInfoPtr room = Room();
    return room && room->ChatRoomType() == ChatRoomType::World && Manager().SendMessageDelay() > 0;
}

// Text that passes the filter or a chosen emoticon is enough. With an empty field and emoticon 501
// chosen the button is on; during the world's pause it is off whatever there is to send.
void popChatRoom_ChatRoom::RefreshSendButton() {
    const bool hasText = StringFilterUtility::IsValidString(Filter::Chat, _sendMessageInputField->Text());
    _sendButton->SetInteractable(!IsWorldPause() && (hasText || _chatEmoticon->CurrentEmoticonIndex() != 0));
}
void popChatRoom_ChatRoom::SetDraft(const std::string& text) {
    if (ChatRoomInfoPtr room = Room()) room->SetChatDoneHistory(text);
}

// The draft goes together with the field; if it stayed, the line already sent would reappear at
// the next opening.
void popChatRoom_ChatRoom::ClearInput() {
    _sendMessageInputField->SetTextWithoutNotify("");
    SetDraft("");
    RefreshSendButton();
}

void popChatRoom_ChatRoom::OnValueChangedMessage(const std::string& text) {
    SetDraft(text);
    RefreshSendButton();
}

// Called when editing ends for whatever reason, so WasSubmitted tells sending from merely leaving
// the field. Text that the filter refuses is wiped along with the draft; other text is replaced by
// its filtered form.
void popChatRoom_ChatRoom::OnEndEditMessage(const std::string& text) {
    std::string filtered;
    if (!StringFilterUtility::IsValidString(Filter::Chat, text, filtered)) return ClearInput();
    _sendMessageInputField->SetTextWithoutNotify(filtered);
    SetDraft(filtered);
    RefreshSendButton();
    if (!_sendMessageInputField->WasSubmitted()) return;
    OnClickSendMessage();
    // An empty field means that the line went out and ClearInput ran. After a refused send, an
    // emoticon or the first line of a temporary room the text is still there, and the focus is not
    // brought back.
    if (_sendMessageInputField->Text().empty()) StartTask(WriteOn());
}

// Whoever has sent with the keyboard goes on writing.
Task<> popChatRoom_ChatRoom::WriteOn() {
    co_await Wait::NextFrame();
    // The world's countdown may have turned the field off by now.
    if (_sendMessageInputField->IsInteractable()) _sendMessageInputField->Focus();
}

// A chosen emoticon goes before typed text, and one click sends one of the two.
void popChatRoom_ChatRoom::OnClickSendMessage() {
    Messages::SendChatMessageData message;
    std::string text;
    const int64_t emoticon = _chatEmoticon->CurrentEmoticonIndex();
    // The emoticon may have left the inventory since it was chosen, so ownership is checked at the
    // moment of sending.
    if (emoticon != 0 && !NetDataManager::PlayerData().CostumeInventoryInfo().Contains(emoticon)) {
        SnackMessageUtility::SnackMessageClear();
        return SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("msg_snack_chat_emot_expired"));
    }
    if (emoticon != 0)
        message = Messages::SendChatMessageData::CreateEmoticonData(static_cast<int>(emoticon));
    else if (StringFilterUtility::IsValidString(Filter::Chat, _sendMessageInputField->Text(), text))
        message = Messages::SendChatMessageData::CreateTextData(text);
    else
        return;
    // A refused message leaves text and emoticon in place for another try.
    if (!ChatSender::Send(_currentChatRoomSeq, message)) return;
    const bool isRoomMade = _currentChatRoomSeq != ChatUtility::TEMP_CHAT_ROOM_SEQ; // its first line may get lost
    if (emoticon == 0 && isRoomMade) ClearInput(); // what was typed can still be sent after an emoticon
    // Clears the chosen emoticon too, so the next click doesn't send it again.
    _chatEmoticon->CloseUI();
}

// Always frees the field first, then locks it again through the countdown if the world is open and
// its pause still runs.
void popChatRoom_ChatRoom::StartSendDelay(float delay) {
    _sendMessageDelayProcess.Stop();
    _sendMessageInputField->SetInteractable(/*isInteractable=*/true);
    _placeHolderText->SetLanguage("chat_pop_input_default");
    if (IsWorldPause()) _sendMessageDelayProcess = StartTask(OnProcessSendDelay(delay));
}

// The field is off while this runs, so stopping it midway leaves it off until the next
// StartSendDelay.
Task<> popChatRoom_ChatRoom::OnProcessSendDelay(float delay) {
    co_await Wait::NextFrame();
    _sendMessageInputField->SetInteractable(/*isInteractable=*/false);
    _placeHolderText->SetLanguage("");
    // Counts down in whole seconds: a delay of 3 shows 3, 2 and 1, one of 2.5 shows 2, 1 and 0. It
    // ends early once the manager has no delay left.
    for (; delay > 0 && Manager().SendMessageDelay() > 0; delay -= 1) {
        _placeHolderText->SetText(
            LanguageUtility::GetDescriptionFormat("msg_chat_send_cooltime", static_cast<int>(delay)));
        co_await Wait::Seconds(1);
    }
    _sendMessageInputField->SetInteractable(/*isInteractable=*/true);
    _placeHolderText->SetLanguage("chat_pop_input_default");
    RefreshSendButton();
}

void popChatRoom_ChatRoom::OnClickMacro() {
    if (!Room() || IsWorldPause()) return;
    ClosePanels();
    _chatMacro->OpenUI(_currentChatRoomSeq);
}

void popChatRoom_ChatRoom::OnClickEmoticon() {
    if (!Room() || IsWorldPause()) return;
    // Read before ClosePanels, which would make it false. A click on the button of an open panel
    // thus closes it and doesn't open it again.
    const bool wasOpen = _chatEmoticon->IsOpen();
    ClosePanels();
    if (!wasOpen) _chatEmoticon->OpenUI(/*isInGameMiniPop=*/true);
}

// The head of the room

static UserChatRoomInfoPtr PrivateRoom(int64_t chatRoomSeq) {
    // The type is checked as well, because user rooms can be of other types, and only UserChat has
    // a title of its own.
    UserChatRoomInfoPtr room = NetDataManager::ChatNetData().FindUserChatRoomInfo(chatRoomSeq);
    return room && room->ChatRoomType() == ChatRoomType::UserChat ? room : nullptr;
}

static const char* TitleKey(ChatRoomType type) {
    switch (type) {
    case ChatRoomType::World: return "chat_pop_talk_title_world";
    case ChatRoomType::GameRoom: return "chat_pop_talk_title_pvp";
    case ChatRoomType::FamChat: return "chat_pop_talk_title_fam";
    case ChatRoomType::CoupleChat: return "chat_pop_talk_title_couple";
    // Types without a case, such as Promotion, share this title.
    default: return "chat_pop_talk_title_pitch";
    }
}

// Also ends an edit: it empties the field and shows the label again, undoing OnSelectTitle. Calls
// about rooms other than the open one do nothing.
void popChatRoom_ChatRoom::SetTitleUI(int64_t chatRoomSeq) {
    ChatRoomInfoPtr room = Room();
    if (!room || chatRoomSeq != _currentChatRoomSeq) return;
    // Null for rooms titled by their type. A private room's title can be edited unless the room is
    // temporary or has exactly one other person: with two others it can, with one it can't.
    UserChatRoomInfoPtr own = PrivateRoom(chatRoomSeq);
    _chatRoomTitleInputField->SetTextWithoutNotify("");
    _chatRoomTitleText->GetObject().SetActive(true);
    _chatRoomTitleText->SetLanguage(own ? "" : TitleKey(room->ChatRoomType()));
    if (own) _chatRoomTitleText->SetText(ChatUtility::GetRoomTitle(*own));
    // With one person the room is called after him.
    _chatRoomTitleInputField->SetInteractable(own && !own->IsTempChatRoom() && own->GetOtherUserList().size() != 1);
    _chatRoomTitleInputField->OnSelectInputField = {this, &popChatRoom_ChatRoom::OnSelectTitle};
}

// Editing starts from the title on show, and the label is hidden so that the two texts don't lie
// over each other.
void popChatRoom_ChatRoom::OnSelectTitle() {
    _chatRoomTitleInputField->SetTextWithoutNotify(_chatRoomTitleText->Text());
    _chatRoomTitleText->GetObject().SetActive(false);
}

void popChatRoom_ChatRoom::OnEndEditTitle(const std::string& text) {
    std::string title;
    // Compared before SetTitleUI resets the label. An unchanged title is neither filtered nor
    // stored.
    const bool isNew = text != _chatRoomTitleText->Text() &&
                       StringFilterUtility::IsValidString(Filter::Title, text, title, {.useErrorMsg = true});
    if (isNew) OffLineDataManager::ChatRoomData.SetChatRoomTitle(_currentChatRoomSeq, title);
    // Runs for a refused title too, and so brings the old one back.
    SetTitleUI(_currentChatRoomSeq);
    if (isNew) ChatEvents::OnChangeChatRoomTitle(_currentChatRoomSeq, title);
}

void popChatRoom_ChatRoom::SetUnreadCountUI() {
    // Cleared before the total is read, so the open room adds nothing to the badge: 3 unread here
    // and 5 elsewhere show 5.
    if (ChatRoomInfoPtr room = Room()) room->ClearUnreadCount();
    const int unread = NetDataManager::ChatNetData().TotalUnReadCount();
    _unreadChatAlertObject->SetActive(unread > 0);
    _unreadChatAlertNumText->SetText(std::to_string(std::min(unread, ChatUtility::CHAT_ALERT_MAX_COUNT)));
}

void popChatRoom_ChatRoom::SetAlertUI() {
    ChatRoomInfoPtr room = Room();
    _chatRoomAlertImage->SetSprite(room && room->IsAlert() ? _chatRoomAlertOnSprite : _chatRoomAlertOffSprite);
}

void popChatRoom_ChatRoom::OnClickChatRoomAlert() {
    // The choice is saved on the device; the picture is then set from the room, not from the
    // click.
    if (ChatRoomInfoPtr room = Room()) room->SetAlert(!room->IsAlert(), /*isOffLineDataSave=*/true);
    SetAlertUI();
}

void popChatRoom_ChatRoom::OnClickChatRoomMenu() {
    // Read before closing, as in OnClickEmoticon.
    const bool wasOpen = _chatMenu->IsOpen();
    ClosePanels();
    if (!wasOpen) _chatMenu->OpenUI(_currentChatRoomSeq);
}

void popChatRoom_ChatRoom::OnClickChatListTap() {
    if (RoomList().IsOpen())
        RoomList().CloseUI();
    else
        RoomList().OpenUI(_currentChatRoomSeq);
}

void popChatRoom_ChatRoom::OnClickClose() { Manager().ClosePopChatRoom(); }

// What the chat tells

void popChatRoom_ChatRoom::Event_RemoveChatRoom(int64_t chatRoomSeq) {
    // The open room is gone, so the player lands in the world room. The removal of another room
    // changes nothing here.
    if (IsOpen() && chatRoomSeq == _currentChatRoomSeq)
        OpenUI(NetDataManager::ChatNetData().WorldChatRoomSeq(), nullptr);
}

// Unless he is on his way to another room: that one may have been waiting for the same connection.
void popChatRoom_ChatRoom::Event_ReplaceChatRoom(int64_t chatRoomSeq) {
    if (IsOpen() && chatRoomSeq == _currentChatRoomSeq && !_openUIProcess.IsRunning())
        StartOpening(chatRoomSeq, nullptr);
}

void popChatRoom_ChatRoom::Event_UpdateUnreadChat() {
    if (IsOpen() && _currentChatRoomSeq != ChatUtility::TEMP_CHAT_ROOM_SEQ) SetUnreadCountUI();
}

void popChatRoom_ChatRoom::Event_ChatUserChanged(int64_t chatRoomSeq) {
    if (IsOpen() && chatRoomSeq == _currentChatRoomSeq)
        _chattingScrollController->UpdateChattingScroll(/*isInitContentPos=*/false); // whoever reads older ones goes on
}

void popChatRoom_ChatRoom::Event_SendMacro(int64_t chatRoomSeq) {
    // A macro that went out in this room also clears what was typed, draft included.
    if (chatRoomSeq == _currentChatRoomSeq) ClearInput();
}
