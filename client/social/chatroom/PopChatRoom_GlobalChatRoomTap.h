#pragma once

#include "client/social/chatroom/PopChatRoom_ChatRoomTap.h"
#include "protocol/Enums.h"

class CanvasGroup;

// One of the rooms of which a player has at most one of each kind. The template says which kind it is, with its name
// and its icon.
class PopChatRoom_GlobalChatRoomTap : public PopChatRoom_ChatRoomTap {
    COMPONENT(PopChatRoom_GlobalChatRoomTap, PopChatRoom_ChatRoomTap)
public:
    ::ChatRoomType ChatRoomType() const { return _chatRoomType; }

protected:
    std::string LineOf(const ChatMessageInfo& info) const override; // with who says it
    void SetTabUI(const ChatRoomInfo& chatRoomInfo) override;
    bool IsUsable() const override; // nobody writes to the world during a dance

private:
    ::ChatRoomType _chatRoomType{};
    Ref<CanvasGroup> _canvasGroup; // fades while it can't be used
};
