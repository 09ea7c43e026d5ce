/*
 * Turns a message's ticks into the time and day that the screens show, in the player's own time
 * zone.
 */
#include "client/social/chat/ChatMessageInfo.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "engine/core/Format.h"

ChatMessageInfo::ChatMessageInfo(int64_t chatRoomSeq, const Messages::ChatMessage& message)
    : _chatRoomSeq(chatRoomSeq),
      _chatMessageType(message.Data.Type),
      _messageSeq(message.MessageSeq),
      _createTime(message.CreateTime) {
    // Without a creation time _chatTime keeps its default, and MessageDay gives no day.
    if (_createTime >= 1) _chatTime = NetworkUtility::ToDateTime(_createTime).ToLocalTime();
}

std::string ChatMessageInfo::MessageTime() const {
    return Format("{0:D2}:{1:D2}", _chatTime.Hour(), _chatTime.Minute());
}

std::string ChatMessageInfo::MessageDay() const {
    // Both dates are local, so the day changes at the player's midnight.
    if (_createTime < 1 || _chatTime.Date() == NetDataManager::ServerTime().ToLocalTime().Date()) return "";
    return LanguageUtility::GetDescriptionFormat("chat_message_day", _chatTime);
}
