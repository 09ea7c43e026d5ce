/*
 * Opens and closes the chat window and passes messages on to its two parts, the list of rooms and
 * the window of the current room. Opening goes through a coroutine that connects first and only
 * then chooses the room, so the window may appear some time after the call. Work that needs the
 * open window belongs in `onOpened`.
 */
#include "client/social/chatroom/PopChatRoom.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneBase.h"
#include "client/app/screen/SortingLayerController.h"
#include "client/net/NetDataManager.h"
#include "client/social/chat/ChatManager.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/ChatUtility.h"
#include "client/social/chatroom/PopChatRoom_ChatListTap.h"
#include "client/social/chatroom/PopChatRoom_Window.h"
#include "client/social/friends/InviteUserData.h"
#include "client/statusbar/StatusBarMenuUI.h"
#include "client/statusbar/StatusBarUI.h"

DESCRIBE(PopChatRoom, _uiGroup, _chatListTap, _window, _sortingLayerController)

bool PopChatRoom::IsOpen() const { return _uiGroup->IsActiveSelf(); }

void PopChatRoom::OpenPop(int64_t roomSeq, Action<void()> onOpened) {
    if (ChatUtility::IsConnected()) return StartOpening(roomSeq, std::move(onOpened));
    ChatUtility::OfferConnection({this, [this, roomSeq, onOpened] { StartOpening(roomSeq, onOpened); }});
}

void PopChatRoom::OpenPrivateChat(const InviteUserData& user) {
    if (IsOpen()) return _window->OpenPrivateChat(user);
    // The window is opened on the world room first; the private chat replaces it once everything
    // is shown. The user is copied, as this may come much later.
    OpenPop(NetDataManager::ChatNetData().WorldChatRoomSeq(), {this, [this, user] { _window->OpenPrivateChat(user); }});
}

void PopChatRoom::StartOpening(int64_t roomSeq, Action<void()> onOpened) {
    // The latest request wins: one that is still connecting is dropped together with its
    // `onOpened`.
    _openProcessCor.Stop();
    _openProcessCor = StartTask(OpenProcess(roomSeq, std::move(onOpened)));
}

Task<> PopChatRoom::OpenProcess(int64_t roomSeq, Action<void()> onOpened) {
    if (!co_await ChatUtility::Connect()) co_return;
    const ChatNetData& chat = NetDataManager::ChatNetData(); // before the first connection it knows no room
    // An unknown room gives way to the world room. If that is unknown too, nothing opens and
    // `onOpened` isn't called.
    if (!chat.HasChatRoom(roomSeq)) roomSeq = chat.WorldChatRoomSeq();
    if (!chat.HasChatRoom(roomSeq)) co_return;
    if (!IsOpen()) ChatManager::Instance()->SetScreenOrientation(/*isForceLandscape=*/true); // fits it to the phone
    _uiGroup->SetActive(true);
    AddPopUpIInterface();
    _sortingLayerController->SetLayer();
    _chatListTap->CloseUI();
    _window->OpenUI(roomSeq, nullptr);
    onOpened();
}

void PopChatRoom::ClosePopUp(bool isUnconditional) {
    // Done while the window is still open. ClosePop by itself leaves the orientation alone.
    if (ChatManager::Instance()->IsPortrait()) ChatManager::Instance()->SetScreenOrientation(/*isForceLandscape=*/true);
    ClosePop();
}

void PopChatRoom::ClosePop() {
    // Comes before the check, because an opening may still be connecting while nothing is visible,
    // and would otherwise show the window after it was closed.
    _openProcessCor.Stop();
    if (!IsOpen()) return;
    _sortingLayerController->RemoveAllSortingLayerInfo();
    RemovePopUpIInterface();
    _chatListTap->CloseUI();
    _window->CloseUI();
    _uiGroup->SetActive(false);
    if (ChatUtility::IsConnected()) ChatManager::Instance()->SetChatRoomReadInfo();
    if (GameManager::SceneCtr().CurrentScene() != SceneType::MacBoard) return;
    // On the board there is no room for the small chat; the status bar opens it.
    StatusBarUI::Instance()->MenuUI()->CloseMiniChat();
}

// The list takes a reference, so `info` must not be null.
void PopChatRoom::PushChatTap(const std::shared_ptr<ChatMessageInfo>& info) { _chatListTap->PushChat(*info); }
void PopChatRoom::PushChat(const std::shared_ptr<ChatMessageInfo>& info) { _window->PushChat(info); }

void PopChatRoom::RefreshUIFocus(int64_t chatRoomSeq) {
    if (!IsOpen()) return;
    const int64_t current = _window->CurrentChatRoomSeq();
    // A temporary room gives way to the real one: if the window shows it and 812 arrives, both
    // list and window go to 812. If the window shows room 40, the list is refreshed for 40 and the
    // window is left alone.
    const bool isThere = current == ChatUtility::TEMP_CHAT_ROOM_SEQ;
    if (_chatListTap->IsOpen()) _chatListTap->InitializeChatTap(isThere ? chatRoomSeq : current);
    if (isThere) _window->RefreshUI(chatRoomSeq);
}
