/*
 * Routes messages to the list of rooms, the small chat, the large chat and, for a dance, the
 * speech bubbles, and opens and closes the chat windows. _currentRoomSeq and _currMiniChatFormat
 * hold the room and the small chat that are meant, and the large chat and the macros start from
 * that room too. What takes time runs as a task: connecting, the pause between messages and the
 * wait for the screen to turn. A small chat opens only once the connection stands, since the rooms
 * come with it.
 */
#include "client/social/chat/ChatManager.h"

#include "client/app/scenes/SceneBase.h"
#include "client/app/screen/CustomSafeArea.h"
#include "client/app/screen/ScreenOrientationUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "client/social/chat/ChatUserMessageInfo.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chat/IChatBubbles.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_ChatListTap.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/emoticons/ChatEmoticon.h"
#include "client/social/emoticons/ChatInGameEmoticon.h"
#include "client/social/minichat/ChatMacro.h"
#include "client/social/minichat/MiniChatCoupleAccessUI.h"
#include "client/social/minichat/MiniChatUI_OutGame.h"
#include "client/ui/motion/AppearDisappearMoveObject.h"
#include "engine/core/Clock.h"
#include "engine/ui/CanvasScaler.h"

DESCRIBE(ChatManager, _appearDisappearUIObjectList, _miniChats, _popChatRoom, _popChatMacro, _popChatEmoticon,
         _popChatIngameEmoticon, _chatRoomCanvasScaler, _customSafeArea, _portraitFilter, _miniChatCoupleAccessUI,
         OnClickMiniChat)

void ChatManager::Start() {
    DontDestroyOnLoadObject::Start();
    AddPacketBaseCallback();
    DeactivaAllChat();
    RefreshCoupleAccessUI();
    // A room that goes away mustn't stay the small chat's: Event_RemoveChatRoom puts the world's
    // in its place.
    OnRemoveChatRoom.Add(this, &ChatManager::Event_RemoveChatRoom);
}

void ChatManager::OnDestroyed() {
    RemovePacketBaseCallback();
    DontDestroyOnLoadObject::OnDestroyed();
}

// A blocked speaker still moves the list of rooms, but neither the small nor the large chat shows
// his line. Null is let through without effect.
void ChatManager::PushChat(const ChatMessageInfoPtr& info) {
    if (!info) return;
    _popChatRoom->PushChatTap(info); // the list says that there is something, whoever said it
    if (ChatUtility::IsBlocked(*info)) return;
    MiniChat(_currMiniChatFormat)->PushChat(info->ChatRoomSeq(), info->GetMiniChat(), info->ColorIndex());
    _popChatRoom->PushChat(info);
    if (info->ChatRoomSeq() == ChatUtility::GAME_CHAT_ROOM_SEQ) SpeechBubbleMotionProcess(*info);
}

// Shows what is said over the dancer who says it. Nothing happens when he has no slot in the
// dance, or when the current scene isn't an IChatBubbles and the cast gives null.
void ChatManager::SpeechBubbleMotionProcess(const ChatMessageInfo& info) {
    const Messages::RoomUserDancer* dancer = NetDataManager::GameRoomNetData().GetPlayUserSlot(info.UserSeq());
    auto* scene = dynamic_cast<IChatBubbles*>(SceneBase::Current().Get());
    if (!dancer || !scene) return;
    const int slot = dancer->SlotIndex;
    // MotionText is tried before Text: if it is a Text as well, the later branch would show its
    // words without the motion.
    if (auto* emoticon = dynamic_cast<const ChatMessageInfo_Emoticon*>(&info))
        scene->PushChatEmoticon(slot, emoticon->EmoticonId());
    else if (auto* motion = dynamic_cast<const ChatMessageInfo_MotionText*>(&info))
        scene->PushChatMotion(slot, motion->Message(), motion->MotionIndex());
    else if (auto* text = dynamic_cast<const ChatMessageInfo_Text*>(&info))
        scene->PushChatMessage(slot, text->Message());
}

// Stops an opening that still waits for the connection, so that of two calls in a row only the
// last one opens its chat.
void ChatManager::OpenMiniChatUI(MiniChatFormat miniChatFormat, ChatRoomType chatRoomType) {
    _miniChatProcess.Stop();
    _miniChatProcess = StartTask(MiniChatProcess(miniChatFormat, chatRoomType));
}

Task<> ChatManager::MiniChatProcess(MiniChatFormat miniChatFormat, ChatRoomType chatRoomType) {
    // Every refusal shows a message, which mustn't follow the player about: each pause is longer than the one before.
    float pause = ChatUtility::CHAT_SERVER_RECONNECT_DELAY;
    // If the first pause were 2 seconds, the waits would be 2, 4, 8 and so on until Connect
    // succeeds.
    for (; !co_await ChatUtility::Connect(); pause *= 2) co_await Wait::Seconds(pause);
    // Looked up only now, because the answer to the connection fills ChatNetData. Without such a
    // room, and for UserChat, which GetChatRoomInfo refuses, nothing opens and the current room
    // stays.
    ChatRoomInfoPtr room = NetDataManager::ChatNetData().GetChatRoomInfo(chatRoomType);
    if (!room) co_return;
    MiniChat(miniChatFormat)->OpenUI(room->ChatRoomSeq());
    MiniChatOutGame()->ActiveButtonGroup(miniChatFormat == MiniChatFormat::OutGame &&
                                         chatRoomType == ChatRoomType::GameRoom);
    // Changed only here, after the wait; until then PushChat goes on feeding the former small
    // chat.
    _currMiniChatFormat = miniChatFormat;
    _currentRoomSeq = room->ChatRoomSeq();
    RefreshCoupleAccessUI();
}

// The task has to be stopped too, or a chat that still waits for its connection would open after
// this.
void ChatManager::CloseMiniChatUI() {
    _miniChatProcess.Stop();
    CloseMiniChatInGame();
    CloseMiniChatOutGame();
}
void ChatManager::CloseMiniChatInGame() { MiniChat(MiniChatFormat::InGame)->CloseUI(); }
void ChatManager::CloseMiniChatOutGame() {
    MiniChat(MiniChatFormat::OutGame)->CloseUI();
    // Comes after CloseUI, because it asks whether that chat is open.
    RefreshCoupleAccessUI();
}

// Remembers the room even while the small chat is closed, since OnClickMiniChat and the macros use
// it. An open one is opened again with the number, which is also how RefreshMiniChat brings the
// same room up to date.
void ChatManager::SetCurrentMiniChat(int64_t chatRoomSeq) {
    _currentRoomSeq = chatRoomSeq;
    if (MiniChat(_currMiniChatFormat)->IsOpen()) MiniChat(_currMiniChatFormat)->OpenUI(chatRoomSeq);
}

void ChatManager::RefreshMiniChat(int64_t chatRoomSeq) {
    if (chatRoomSeq == _currentRoomSeq) SetCurrentMiniChat(chatRoomSeq);
}

// The room has already left ChatNetData when this is called. The small chat falls back to the
// world's room, whose number is 0 when there is none.
void ChatManager::Event_RemoveChatRoom(int64_t chatRoomSeq) {
    if (chatRoomSeq == _currentRoomSeq) SetCurrentMiniChat(NetDataManager::ChatNetData().WorldChatRoomSeq());
}

void ChatManager::InitMiniChatVoiceChatUI(MiniChatFormat miniChatFormat) {
    MiniChat(miniChatFormat)->InitVoiceChatUI();
}
Ref<MiniChatUI_OutGame> ChatManager::MiniChatOutGame() const {
    return MiniChat(MiniChatFormat::OutGame).As<MiniChatUI_OutGame>();
}

void ChatManager::OnClickMiniChat() {
    SetScreenOrientation(/*isForceLandscape=*/true);
    _popChatRoom->OpenPop(_currentRoomSeq);
}

// A room opened for a private chat has a number that only the client knows. Once the server has
// made the real one, the small chat moves to its number; if it shows another room, it stays there.
void ChatManager::RefreshUIFocus(int64_t chatRoomSeq) {
    if (_currentRoomSeq == ChatUtility::TEMP_CHAT_ROOM_SEQ) SetCurrentMiniChat(chatRoomSeq);
    _popChatRoom->RefreshUIFocus(chatRoomSeq);
}
void ChatManager::ClosePopChatRoom() { _popChatRoom->ClosePopUp(/*isUnconditional=*/false); }

void ChatManager::SetActivePopChatMacro(bool active) {
    if (active)
        _popChatMacro->OpenUI(_currentRoomSeq);
    else
        _popChatMacro->CloseUI();
}
void ChatManager::SetActivePopChatEmoticon(bool active) {
    if (active)
        _popChatEmoticon->OpenUI(/*isInGameMiniPop=*/true);
    else
        _popChatEmoticon->CloseUI();
}
void ChatManager::SetActivePopChatInGameEmoticon(bool active, Action<void()> onTouchEmoticon) {
    if (active)
        _popChatIngameEmoticon->OpenUI(std::move(onTouchEmoticon));
    else
        _popChatIngameEmoticon->CloseUI();
}

void ChatManager::DeactivaAllChat() {
    CloseMiniChatInGame();
    CloseMiniChatOutGame();
    ClosePopChatRoom();
    SetActivePopChatMacro(/*active=*/false);
    SetActivePopChatEmoticon(/*active=*/false);
    SetActivePopChatInGameEmoticon(/*active=*/false, nullptr);
}

// A 0 puts the parts in place at once, a -1 lets them slide.
void ChatManager::AppearAction(bool animated) {
    for (const auto& part : _appearDisappearUIObjectList) part->AppearAction(animated ? -1 : 0);
}
void ChatManager::DisappearAction(bool animated) {
    for (const auto& part : _appearDisappearUIObjectList) part->DisAppearAction(animated ? -1 : 0);
}

// Has an effect, so ask once for each message: a true uses up the permission and starts the pause.
// A false changes nothing, so asking during the pause doesn't lengthen it.
bool ChatManager::IsSendMessage() {
    if (!_isSendMessage) return false;
    _isSendMessage = false;
    // Set before the task starts, because CheckSendMessageTime counts this field down.
    _sendMessageDelay = ChatUtility::CHAT_DELAY_TIME;
    StartTask(CheckSendMessageTime());
    OnSendDelayTime(_sendMessageDelay);
    return true;
}

// Counts frame by frame until the delay is below 0. With a delay of 3 and frames of half a second
// it is exactly 0 after six frames, goes round once more, and frees the player at -0.5.
Task<> ChatManager::CheckSendMessageTime() {
    while (_sendMessageDelay >= 0) {
        co_await Wait::NextFrame();
        _sendMessageDelay -= Clock::DeltaTime();
    }
    _isSendMessage = true;
}

// Sends only what is new. A room read up to 12 of which the server knows 9 is sent with 12; the
// next call finds 12 on both sides and skips it. Nothing is sent when no room is left.
void ChatManager::SetChatRoomReadInfo() {
    std::vector<Messages::ChatRoomReadInfo> read;
    for (const UserChatRoomInfoPtr& room : NetDataManager::ChatNetData().GetChatRoomInfo()) {
        if (room->IsTempChatRoom() || room->ReadChatCount() == 0 || room->ReadChatCount() == room->OriginReadCount())
            continue;
        read.push_back({.RoomSeq = room->ChatRoomSeq(), .ReadCount = room->ReadChatCount()});
        // Noted without waiting for the answer, so that another call in the meantime doesn't send
        // the same count again.
        room->SetOriginReadCount(room->ReadChatCount());
    }
    if (!read.empty()) PacketManager::GetPacketProc<ChatPacket>().RequestSetChatRoomReadInfo(read);
}

// Forced, it always ends in landscape; otherwise each call turns to the other side. Only the
// turning touches the list of rooms: upright there is no place beside the chat, so it closes, and
// it opens again in landscape with the room shown.
void ChatManager::SetScreenOrientation(bool isForceLandscape) {
    const bool wasPortrait = _isPortrait;
    _isPortrait = !isForceLandscape && !_isPortrait;
    if (!isForceLandscape) {
        if (_isPortrait)
            _popChatRoom->ChatListTap().CloseUI();
        else
            _popChatRoom->ChatListTap().OpenUI(_popChatRoom->ChatRoomWindow().CurrentChatRoomSeq());
    }
    // Forcing landscape when it is landscape already mustn't turn the screen again.
    if (_isPortrait != wasPortrait) ScreenOrientationUtility::SetScreenOrientation(_isPortrait);
    using enum CanvasScaler::ScreenMatchMode;
    _chatRoomCanvasScaler->SetReferenceResolution(_isPortrait ? Vector2{720, 1280} : Vector2{1280, 720});
    _chatRoomCanvasScaler->SetScreenMatchMode(_isPortrait ? MatchWidthOrHeight : Expand);
    _chatRoomCanvasScaler->SetMatch(0);
    // An earlier fitting may still be waiting; only the one for the latest turn shall go on.
    _fitScreen.Stop();
    _fitScreen = StartTask(FitScreen());
}

// The phone needs a moment to turn.
Task<> ChatManager::FitScreen() {
    const Vector2 screen = Screen::Size();
    // Waits only while the screen's shape isn't the wanted one: upright wanted on 1280 by 720
    // waits, on 720 by 1280 it doesn't.
    if (_isPortrait != (screen.y > screen.x)) co_await Wait::Seconds(0.2f);
    _customSafeArea->SetCustomSafeArea(_isPortrait ? Screen::Orientation::Portrait : Screen::Orientation::Landscape,
                                       /*useLeft=*/true, /*useRight=*/true, /*useTop=*/true, /*useBottom=*/false);
    _portraitFilter->SetActive(_isPortrait);
}

// Depends on two things, the couple and whether the chat outside the dance is open, so it has to
// be called after either changes.
void ChatManager::RefreshCoupleAccessUI() {
    const CoupleInfo& couple = NetDataManager::PlayerData().Couple;
    const bool isShown = couple.IsCouple() && MiniChatOutGame()->IsOpen(); // it belongs to that chat
    _miniChatCoupleAccessUI->SetEnableCoupleAccessUI(isShown, couple.IsConnectCoupleUser);
}

// Runs for the packets named in PACKET_CALLBACK, which concern the player's data or his couple;
// header and result make no difference.
void ChatManager::PacketResultCallback(PacketHeader, int) { RefreshCoupleAccessUI(); }
