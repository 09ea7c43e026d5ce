#pragma once

#include <cstdint>
#include <string>

// A scene whose dancers say what their players write.
struct IChatBubbles {
    virtual ~IChatBubbles() = default;
    virtual void PushChatMessage(int slotIndex, const std::string& message) = 0;
    virtual void PushChatEmoticon(int slotIndex, int64_t emoticonId) = 0;
    // With a motion, where the dancer is free to do it.
    virtual void PushChatMotion(int slotIndex, const std::string& message, int64_t motionIndex) {
        PushChatMessage(slotIndex, message);
    }
};
