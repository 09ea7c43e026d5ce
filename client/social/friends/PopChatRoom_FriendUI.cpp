#include "client/social/friends/PopChatRoom_FriendUI.h"

DESCRIBE_ENUM(FriendUIType, Friend, CreateChatRoom, ChatInvite)
DESCRIBE(PopChatRoom_FriendUI)
