#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Chat.h"

// A message as the screens show it. What a player says is a ChatUserMessageInfo, what the system says a
// ChatMessageInfo_System…; ChatUtility::ConvertMessageInfo makes the right one.
class ChatMessageInfo {
public:
    ChatMessageInfo(int64_t chatRoomSeq, const Messages::ChatMessage& message);
    virtual ~ChatMessageInfo() = default;

    virtual std::string GetMiniChat() const { return ""; } // its line in a mini chat
    virtual int64_t UserSeq() const { return 0; }          // who says it; 0: the system
    virtual std::string TapMessage() const { return ""; }  // its line in the list of rooms
    virtual std::string NickName() const { return ""; }
    virtual int ColorIndex() const { return 0; }

    int64_t ChatRoomSeq() const { return _chatRoomSeq; }
    ::ChatMessageType ChatMessageType() const { return _chatMessageType; }
    int64_t MessageSeq() const { return _messageSeq; } // 0: the client said it
    int64_t CreateTime() const { return _createTime; } // in ticks of UTC
    std::string MessageTime() const;                   // 09:05 where the player is
    std::string MessageDay() const;                    // 11-23 there; none when that is today

    // As the list of messages has measured it; 0: not yet.
    float CellHeight() const { return _cellHeight; }
    void SetCellHeight(float height) { _cellHeight = height; }

private:
    int64_t _chatRoomSeq;
    ::ChatMessageType _chatMessageType;
    int64_t _messageSeq;
    DateTime _chatTime;
    int64_t _createTime;
    float _cellHeight = 0;
};
