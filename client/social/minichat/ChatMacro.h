#pragma once

#include "client/base/CommonBehaviour.h"

// The ready-made lines, to be sent with one touch.
class ChatMacro : public CommonBehaviour {
    COMPONENT(ChatMacro, CommonBehaviour)
public:
    void OpenUI(int64_t currChatRoomSeq) {}
    void CloseUI() {}
};
