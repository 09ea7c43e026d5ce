#pragma once

#include "client/base/CommonBehaviour.h"

// The last lines of one room, on the screen of a scene.
class MiniChatUI : public CommonBehaviour {
    COMPONENT(MiniChatUI, CommonBehaviour)
public:
    virtual void OpenUI(int64_t chatRoomSeq) {}
    void CloseUI() {}
    bool IsOpen() const { return false; }
    void PushChat(int64_t chatRoomSeq, const std::string& message, int colorIndex) {}
    void InitVoiceChatUI() {}
};
