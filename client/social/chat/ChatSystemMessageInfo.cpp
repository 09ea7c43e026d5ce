/*
 * Turns the system's chat messages into lines to show. Each constructor unpacks the message's data
 * once into fields, and Message() builds the text from them; the base class uses that text for
 * both the short chat and the list. Kinds with a key keep only the key and its values, and the
 * text is looked up at every call.
 */
#include "client/social/chat/ChatSystemMessageInfo.h"

#include "client/app/language/LanguageUtility.h"

using namespace Messages;

std::string ChatSystemMessageInfo::NickName() const {
    return LanguageUtility::GetDescription("chat_talk_speaker_system");
}

ChatMessageInfo_SystemText::ChatMessageInfo_SystemText(int64_t chatRoomSeq, const ChatMessage& message)
    : ChatSystemMessageInfo(chatRoomSeq, message) {
    message.Data.ReadSystemTextData(_colorIndex, _message);
}

ChatMessageInfo_SystemTextKey::ChatMessageInfo_SystemTextKey(int64_t chatRoomSeq, const ChatMessage& message)
    : ChatSystemMessageInfo(chatRoomSeq, message) {
    message.Data.ReadSystemTextKeyData(_colorIndex, _systemTextKey);
}

std::string ChatMessageInfo_SystemTextKey::Message() const { return LanguageUtility::GetDescription(_systemTextKey); }

ChatMessageInfo_SystemTextKeyValue::ChatMessageInfo_SystemTextKeyValue(int64_t chatRoomSeq, const ChatMessage& message)
    : ChatSystemMessageInfo(chatRoomSeq, message) {
    const ChatMessageData& data = message.Data;
    switch (ChatMessageType()) {
    case ChatMessageType::SystemLeavePrivateChat:
        // emplace() makes the user data that the read fills. The other cases leave the optional
        // empty, so its presence tells that somebody has left.
        data.ReadSystemLeavePrivateChatData(_colorIndex, _systemTextKey, _systemTextValue, _chatUserData.emplace());
        break;
    case ChatMessageType::SystemTextKeyValue2:
        data.ReadSystemTextKeyValue2Data(_colorIndex, _systemTextKey, _systemTextValue, _systemTextValue2);
        break;
    case ChatMessageType::SystemTextKeyValueWithUserSeq:
        // The only case that sets _userSeq; in the others it stays 0.
        data.ReadSystemTextKeyValueWithUserSeqData(_userSeq, _colorIndex, _systemTextKey, _systemTextValue);
        break;
    default: data.ReadSystemTextKeyValueData(_colorIndex, _systemTextKey, _systemTextValue);
    }
}

std::string ChatMessageInfo_SystemTextKeyValue::Message() const {
    // The second value is read for this kind alone, so the others are formatted with one.
    if (ChatMessageType() == ChatMessageType::SystemTextKeyValue2)
        return LanguageUtility::GetDescriptionFormat(_systemTextKey, _systemTextValue, _systemTextValue2);
    return LanguageUtility::GetDescriptionFormat(_systemTextKey, _systemTextValue);
}
