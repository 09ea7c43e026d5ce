#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Subscriptions.h"
#include "engine/render/Sprite.h"
#include "engine/task/Task.h"

class ChatEmoticon;
class ChatMacro;
class ChatMessageInfo;
class ChatRoomInfo;
class ChattingScrollController;
class CommonInputField;
class CommonText;
class Image;
class PopChatRoom_ChatMenu;
class Selectable;
class TextLabel;

// One room of the large chat: its messages, and the line in which the player writes.
class popChatRoom_ChatRoom : public CommonBehaviour {
    COMPONENT(popChatRoom_ChatRoom, CommonBehaviour)
public:
    // Connects first where that is needed, and fetches the first page of a room that has one. The action is called when
    // the room is seen.
    void OpenUI(int64_t chatRoomSeq, Action<void()> onCompletePacket);
    void CloseUI();
    bool IsOpen() const;
    int64_t CurrentChatRoomSeq() const { return _currentChatRoomSeq; } // also while the friends are in its place
    void SetCurrentChatRoomSeq(int64_t chatRoomSeq) { _currentChatRoomSeq = chatRoomSeq; } // only then

    void PushChat(const std::shared_ptr<ChatMessageInfo>& info);
    void RefreshSendButton(); // whether there is something to send

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void StartOpening(int64_t chatRoomSeq, Action<void()> onCompletePacket);
    Task<> OpenUIProcess(int64_t chatRoomSeq, Action<void()> onCompletePacket);
    Task<> GetFirstPage(std::shared_ptr<ChatRoomInfo> room);
    void SetChatRoomUI(ChatRoomInfo& room);
    void ClosePanels(); // one at a time lies over the messages
    std::shared_ptr<ChatRoomInfo> Room() const;
    void MarkRead(); // the player has seen it all

    void SetTitleUI(int64_t chatRoomSeq);
    void SetUnreadCountUI();
    void SetAlertUI();

    bool IsWorldPause() const; // the player may not write to the world yet
    void SetDraft(const std::string& text);
    void ClearInput();
    void StartSendDelay(float delay);
    Task<> OnProcessSendDelay(float delay);
    Task<> WriteOn();

    void OnValueChangedMessage(const std::string& text);
    void OnEndEditMessage(const std::string& text);
    void OnSelectTitle();
    void OnEndEditTitle(const std::string& text);
    void OnClickSendMessage();
    void OnClickMacro();
    void OnClickEmoticon();
    void OnClickChatRoomMenu();
    void OnClickChatListTap();
    void OnClickChatRoomAlert();
    void OnClickClose();

    void Event_RemoveChatRoom(int64_t chatRoomSeq);
    void Event_ReplaceChatRoom(int64_t chatRoomSeq);
    void Event_UpdateUnreadChat();
    void Event_LeaveChatRoomUser() { SetTitleUI(_currentChatRoomSeq); }
    void Event_ChatUserChanged(int64_t chatRoomSeq);
    void Event_SendMacro(int64_t chatRoomSeq);

    Ref<SceneObject> _uiGroup;
    Ref<PopChatRoom_ChatMenu> _chatMenu;
    Ref<CommonText> _chatRoomTitleText;
    Ref<CommonInputField> _chatRoomTitleInputField;
    Ref<SceneObject> _unreadChatAlertObject; // how much is unread in all rooms
    Ref<TextLabel> _unreadChatAlertNumText;
    Ref<Image> _chatRoomAlertImage;
    Shared<Sprite> _chatRoomAlertOnSprite, _chatRoomAlertOffSprite;
    Ref<Selectable> _chatRoomMenuButton;
    Ref<ChattingScrollController> _chattingScrollController;
    Ref<ChatMacro> _chatMacro;
    Ref<ChatEmoticon> _chatEmoticon;
    Ref<Selectable> _sendButton;
    Ref<CommonInputField> _sendMessageInputField;
    Ref<CommonText> _placeHolderText;
    Ref<SceneObject> _inputGroup;       // the line in which the player writes
    Ref<SceneObject> _chatNoticeObject; // in its place, where he can't

    int64_t _currentChatRoomSeq = 0;
    TaskHandle _openUIProcess, _sendMessageDelayProcess;
    Subscriptions _events;
};
