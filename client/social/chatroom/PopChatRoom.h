#pragma once

#include "client/app/scenes/IPopUp.h"
#include "client/base/CommonBehaviour.h"
#include "engine/task/Task.h"

class ChatMessageInfo;
class PopChatRoom_ChatListTap;
class PopChatRoom_Window;
class SortingLayerController;
struct InviteUserData;

// The large chat: the list of rooms on the left, beside it one of them, or the player's friends. There is one for the
// whole run, and any scene can show it:
//
//     ChatManager::Instance()->PopChatRoom()->OpenPop(NetDataManager::ChatNetData().WorldChatRoomSeq());
class PopChatRoom : public CommonBehaviour, public IPopUp {
    COMPONENT(PopChatRoom, CommonBehaviour)
public:
    // Connects first where that is needed. In the place of a room that is gone comes the world.
    void OpenPop(int64_t roomSeq, Action<void()> onOpened = {});
    void OpenPrivateChat(const InviteUserData& user);
    void ClosePopUp(bool isUnconditional) override;
    void ClosePop();
    bool IsOpen() const;

    PopChatRoom_ChatListTap& ChatListTap() const { return *_chatListTap; }
    PopChatRoom_Window& ChatRoomWindow() const { return *_window; }

    void PushChatTap(const std::shared_ptr<ChatMessageInfo>& info); // for the list of rooms
    void PushChat(const std::shared_ptr<ChatMessageInfo>& info);    // for the room
    void RefreshUIFocus(int64_t chatRoomSeq);

private:
    void StartOpening(int64_t roomSeq, Action<void()> onOpened);
    Task<> OpenProcess(int64_t roomSeq, Action<void()> onOpened);

    Ref<SceneObject> _uiGroup;
    Ref<PopChatRoom_ChatListTap> _chatListTap;
    Ref<PopChatRoom_Window> _window;
    Ref<SortingLayerController> _sortingLayerController;
    TaskHandle _openProcessCor;
};
