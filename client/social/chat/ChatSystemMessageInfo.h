#pragma once

#include "client/social/chat/ChatMessageInfo.h"

#include <optional>

// What the system says. The base has what all three kinds share: it looks the same in every list.
class ChatSystemMessageInfo : public ChatMessageInfo {
public:
    using ChatMessageInfo::ChatMessageInfo;
    virtual std::string Message() const = 0;
    std::string GetMiniChat() const override { return Message(); }
    std::string TapMessage() const override { return Message(); }
    std::string NickName() const override;
    int ColorIndex() const override { return _colorIndex; }

protected:
    int _colorIndex = 0;
};

class ChatMessageInfo_SystemText : public ChatSystemMessageInfo {
public:
    ChatMessageInfo_SystemText(int64_t chatRoomSeq, const Messages::ChatMessage& message);
    std::string Message() const override { return _message; }

private:
    std::string _message;
};

class ChatMessageInfo_SystemTextKey : public ChatSystemMessageInfo {
public:
    ChatMessageInfo_SystemTextKey(int64_t chatRoomSeq, const Messages::ChatMessage& message);
    std::string Message() const override;

private:
    std::string _systemTextKey;
};

// With one value, or two.
class ChatMessageInfo_SystemTextKeyValue : public ChatSystemMessageInfo {
public:
    ChatMessageInfo_SystemTextKeyValue(int64_t chatRoomSeq, const Messages::ChatMessage& message);
    std::string Message() const override;
    int64_t UserSeq() const override { return _userSeq; } // whom it is about, where that matters
    const std::string& SystemTextKey() const { return _systemTextKey; }
    // Who has left a private room.
    const std::optional<Messages::ChatUserData>& LastedUserData() const { return _chatUserData; }

private:
    std::string _systemTextKey, _systemTextValue, _systemTextValue2;
    std::optional<Messages::ChatUserData> _chatUserData;
    int64_t _userSeq = 0;
};
