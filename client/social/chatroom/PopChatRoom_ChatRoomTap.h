#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Subscriptions.h"

class ChatMessageInfo;
class ChatRoomInfo;
class TextLabel;

// A room in the list of rooms: who said what there last, and how much of it the player hasn't seen.
class PopChatRoom_ChatRoomTap : public CommonBehaviour {
    COMPONENT(PopChatRoom_ChatRoomTap, CommonBehaviour)
public:
    void Initialize(const ChatRoomInfo& chatRoomInfo, Action<void(int64_t)> onClickTapCallback);
    int64_t ChatRoomSeq() const { return _chatRoomSeq; }

    void OnOffTap(bool isOn); // whether it is the room that is open
    void PushChat(const ChatMessageInfo& info);

protected:
    virtual void SetTabUI(const ChatRoomInfo& chatRoomInfo) {}
    virtual std::string LineOf(const ChatMessageInfo& info) const;
    virtual bool IsUsable() const { return true; } // in the present scene

    void OnEnabled() override;
    void OnDisabled() override;

    Ref<TextLabel> _messageText;

private:
    void OnClickChatRoomTap();
    void SetUnreadChat();
    void Event_LeaveChatRoomUser();

    Ref<SceneObject> _bgObj; // around the room that is open
    Ref<TextLabel> _messageTimeText;
    Ref<SceneObject> _alertObject;
    Ref<TextLabel> _alertNumText;

    int64_t _chatRoomSeq = 0;
    Action<void(int64_t)> _onClickTapCallback;
    bool _isFocusTap = false;
    Subscriptions _events;
};
