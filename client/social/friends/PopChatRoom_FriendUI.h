#pragma once

#include "client/base/CommonBehaviour.h"

enum class FriendUIType : int { Friend = 1, CreateChatRoom = 2, ChatInvite = 4 };
DESCRIBED_ENUM(FriendUIType)

// The player's friends, in the place of a chat room.
class PopChatRoom_FriendUI : public CommonBehaviour {
    COMPONENT(PopChatRoom_FriendUI, CommonBehaviour)
public:
    void OpenUI(FriendUIType friendUIType) {}
    void CloseUI() {}
};
