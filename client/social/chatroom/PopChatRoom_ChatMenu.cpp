#include "client/social/chatroom/PopChatRoom_ChatMenu.h"

DESCRIBE(PopChatRoom_ChatMenu)
