/*
 * Keeps the scrolling list of one chat room in step with the messages the room holds. Initialize
 * chooses the room and rebuilds `_tableData` from it. After that, new messages wait in
 * `_pushChatQueue` until PushChatProc appends them, one a frame, while a pull beyond the top
 * fetches an older page and rebuilds the list around it. A message has to be measured before
 * UpdateContents, because the cell heights are read from the messages. `_askedMessageSeq` and
 * `_getOlderMessages` together keep the same page from being asked for twice.
 */
#include "client/social/chatroom/ChattingScrollController.h"

#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatPacket.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/ChattingScrollItem.h"
#include "client/social/chatroom/PopChatRoom.h"
#include "client/social/chatroom/PopChatRoom_ChatListTap.h"
#include "engine/ui/ScrollView.h"
#include "protocol/Limits.h"

DESCRIBE(ChattingScrollController, _lowestButtonObject, _tempItem, _scrollPrevAfterCheckRate, OnClickLowest)

static ChatRoomInfoPtr RoomOf(int64_t chatRoomSeq) {
    return NetDataManager::ChatNetData().GetChatRoomInfo(chatRoomSeq);
}

void ChattingScrollController::OnEnabled() {
    TableViewController::OnEnabled();
    AddPacketBaseCallback();
    _pushChatProc = StartTask(PushChatProc());
}

void ChattingScrollController::OnDisabled() {
    RemovePacketBaseCallback();
    _pushChatProc.Stop();
    TableViewController::OnDisabled();
}

void ChattingScrollController::Initialize(int64_t chatRoomSeq) {
    // A request that is stopped here no longer reaches its own line that unlocks scrolling, so the
    // next line does it. For the same room a running request goes on, and the list stays locked
    // until its answer.
    if (chatRoomSeq != _currentChatRoomSeq) _getOlderMessages.Stop();
    CachedScrollRect().SetVertical(!_getOlderMessages.IsRunning());
    _currentChatRoomSeq = chatRoomSeq;
    _askedMessageSeq = 0;
    UpdateChattingScroll(/*isInitContentPos=*/true);
    ScrollToNewest();
}

void ChattingScrollController::UpdateChattingScroll(bool isInitContentPos) {
    ChatRoomInfoPtr room = RoomOf(_currentChatRoomSeq);
    _pushChatQueue.clear(); // the room has these, too
    _tableData = room ? room->ChatMessageInfoList() : std::vector<ChatMessageInfoPtr>();
    // Cuts from the front, so the newest stay: 130 messages under a limit of 100 would lose the
    // first 30.
    if (std::ssize(_tableData) > ChatUtility::WORLD_CHAT_LIMIT_COUNT)
        _tableData.erase(_tableData.begin(), _tableData.end() - ChatUtility::WORLD_CHAT_LIMIT_COUNT);
    for (const ChatMessageInfoPtr& message : _tableData) Measure(message);
    if (isInitContentPos) CachedScrollRect().Content()->SetAnchoredPosition({});
    UpdateContents();
    CheckActiveLowestButton();
    // Where everything was said by people whom the player has blocked, there may be something older.
    if (_tableData.empty() && room && room->ChatRoomType() == ChatRoomType::UserChat) AskForOlderMessages();
}

// Once for each message: its height doesn't change.
void ChattingScrollController::Measure(const ChatMessageInfoPtr& message) {
    // The height is kept in the message, and zero means that it hasn't been measured yet.
    if (message->CellHeight() > 0) return;
    _tempItem->GetObject().SetActive(true);
    message->SetCellHeight(_tempItem->MeasureHeight(message));
    _tempItem->GetObject().SetActive(false);
}

void ChattingScrollController::PushChat(ChatMessageInfoPtr chatMessageInfo) {
    _pushChatQueue.push_back(std::move(chatMessageInfo));
}

Task<> ChattingScrollController::PushChatProc() {
    while (true) {
        co_await Wait::NextFrame();
        FollowTurns();
        if (_pushChatQueue.empty()) continue;
        ChatMessageInfoPtr message = std::move(_pushChatQueue.front());
        _pushChatQueue.pop_front();
        // Asked before the message is added, as its height would count as distance. A reader 300
        // above the end follows; with a message of 250 already added he would be 550 away, over
        // the limit of 500.
        const bool follows = CheckActiveLowestButton();
        Measure(message);
        _tableData.push_back(std::move(message));
        UpdateContents();
        if (follows) ScrollToNewest();
    }
}

void ChattingScrollController::ScrollToNewest() {
    CachedScrollRect().StopMovement();
    CachedScrollRect().SetVerticalNormalizedPosition(0);
    OnScrollPosChanged({0, -1});
    _lowestButtonObject->SetActive(false);
}
void ChattingScrollController::OnClickLowest() { ScrollToNewest(); }

// Whoever reads the newest messages still does when the phone has been turned.
void ChattingScrollController::FollowTurns() {
    // The old height decides, because the reader's position belongs to it. With content of 3000 at
    // position 2000, a view of 1000 was at the very end; measured with a new height of 400, it
    // would seem 600 away and not be followed.
    const float before = std::exchange(_viewHeight, CachedRectTransform().Size().y);
    if (before != _viewHeight && IsNearNewest(before)) ScrollToNewest();
}

bool ChattingScrollController::IsNearNewest(float viewHeight) const {
    constexpr float near = 500;
    const RectTransform& content = *CachedScrollRect().Content();
    // What is left below the view: content of 3000 and a view of 1000 leave 400 at position 1600,
    // which is near, and 600 at position 1400, which isn't.
    return content.Size().y - viewHeight - content.AnchoredPosition().y <= near;
}

bool ChattingScrollController::CheckActiveLowestButton() {
    const bool isNear = IsNearNewest(CachedRectTransform().Size().y);
    _lowestButtonObject->SetActive(!isNear);
    return isNear;
}

void ChattingScrollController::OnScrollPosChanged(Vector2 scrollPos) {
    CheckPrevChatHistory();
    TableViewController::OnScrollPosChanged(scrollPos);
    CheckActiveLowestButton();
}

// Older messages

void ChattingScrollController::CheckPrevChatHistory() {
    // The position falls below zero when the list is pulled beyond its top. With a view of 1000
    // and a rate of 0.5 it must pass -500.
    const float pulled = -CachedScrollRect().Content()->AnchoredPosition().y;
    ChatRoomInfoPtr room = RoomOf(_currentChatRoomSeq);
    const bool isFar = pulled > CachedRectTransform().Size().y * _scrollPrevAfterCheckRate;
    if (!_isCheckPrev || !isFar || !room || !room->IsAvailableNext()) return;
    _isCheckPrev = false;
    AskForOlderMessages();
}

void ChattingScrollController::AskForOlderMessages() {
    ChatRoomInfoPtr room = RoomOf(_currentChatRoomSeq);
    if (_getOlderMessages.IsRunning() || room->OriginalChatMessageInfoList().empty()) return;
    const int64_t oldest = room->OriginalChatMessageInfoList().front()->MessageSeq();
    // If 120 was the oldest and the answer brings nothing older, 120 is still in front and the
    // asking ends here. If it brings messages down to 90, the next page may be asked for. This
    // also ends the chain when UpdateChattingScroll keeps finding an empty list.
    if (oldest == _askedMessageSeq) return; // there was no answer to that, or nothing older
    _askedMessageSeq = oldest;
    _getOlderMessages = StartTask(GetOlderMessages(oldest));
}

// The list stands still meanwhile, and then shows what it showed before, with the older ones above it.
Task<> ChattingScrollController::GetOlderMessages(int64_t oldestMessageSeq) {
    const int64_t roomSeq = _currentChatRoomSeq;
    const ChatMessageInfoPtr first = _tableData.empty() ? nullptr : _tableData.front();
    CachedScrollRect().StopMovement();
    CachedScrollRect().SetVertical(/*isVertical=*/false);
    RequestResult result = co_await PacketManager::GetPacketProc<ChatPacket>().RequestGetChatMessages(
        roomSeq, oldestMessageSeq, Limits::ChatPage);
    CachedScrollRect().SetVertical(/*isVertical=*/true);
    result.ShowLoss();
    if (!result.IsSuccess()) _askedMessageSeq = 0; // the next pull tries again
    if (!result.IsSuccess() || roomSeq != _currentChatRoomSeq) co_return;
    // Emptied before the update, which may ask for a further page at once; AskForOlderMessages
    // would refuse while this handle still counts as running.
    _getOlderMessages = {};
    UpdateChattingScroll(/*isInitContentPos=*/false);
    if (first)
        SortingCell(SortingCellType::Start, first);
    else
        ScrollToNewest();
}

// A swipe to the right shows the list of rooms, one to the left hides it.

void ChattingScrollController::OnScroll_BeginDrag(PointerEventData& data) {
    _beginPos = data.position;
    _isCheckPrev = true;
}

void ChattingScrollController::OnScroll_Drag(PointerEventData& data) {
    constexpr float swipe = 240;
    PopChatRoom_ChatListTap& rooms = ChatManager::Instance()->PopChatRoom()->ChatListTap();
    const float way = data.position.x - _beginPos.x;
    // The way is counted from the start of the drag: from 300, reaching 540 opens the rooms, and
    // going back to 60 in the same drag closes them.
    if (way >= swipe && !rooms.IsOpen()) rooms.OpenUI(_currentChatRoomSeq);
    if (way <= -swipe && rooms.IsOpen()) rooms.CloseUI();
}

void ChattingScrollController::PacketResultCallback(PacketHeader, int result) {
    // Blocking or unblocking somebody changes which messages the room gives out, so the list is
    // built anew.
    if (Succeeded(result)) Initialize(_currentChatRoomSeq);
}
