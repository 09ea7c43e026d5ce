#pragma once

#include "client/base/CommonBehaviour.h"

// Who is in a private room, and what can be done with it.
class PopChatRoom_ChatMenu : public CommonBehaviour {
    COMPONENT(PopChatRoom_ChatMenu, CommonBehaviour)
public:
    void OpenUI(int64_t chatRoomSeq) {}
    void CloseUI() {}
    bool IsOpen() const { return false; }
};
