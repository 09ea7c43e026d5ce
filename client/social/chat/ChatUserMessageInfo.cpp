/*
 * Unpacks what players say and finds the face to show beside it. Each constructor first reads its
 * kind of data, which sets _userSeq, and then calls CheckProfile, which searches for the speaker
 * by that number. The short chat takes its text from TapMessage(), which the emoticon and the
 * picture override.
 */
#include "client/social/chat/ChatUserMessageInfo.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/social/chat/ChatNetData.h"
#include "client/social/chat/UserChatRoomInfo.h"
#include "client/social/emoticons/EmoticonUtility.h"

using namespace Messages;

// TapMessage() is virtual, so an emoticon or a picture gets its own wording here. Ann's "hello"
// becomes "[Ann] : hello".
std::string ChatUserMessageInfo::GetMiniChat() const { return "[" + _nickName + "] : " + TapMessage(); }
bool ChatUserMessageInfo::IsMe() const { return _userSeq == NetDataManager::PlayerData().UserSeq; }
bool ChatUserMessageInfo::IsObserver() const {
    return NetDataManager::GameRoomNetData().ObserverUserData.Contains(_userSeq);
}

void ChatUserMessageInfo::SetChatUserData(const ChatUserData& user) {
    _profileInfo = user.Profile;
    _level = user.Level;
    _gender = user.Gender;
}

// Uses the first face that it finds: the one in the message if it is marked as included, then that
// of the user who has left the room, then the room's list. The caller's list counts only if the
// room isn't a known UserChatRoomInfo.
void ChatUserMessageInfo::CheckProfile(const ChatMessageData& message, const std::vector<ChatUser>* userList) {
    // Set even when no profile is included, so that a speaker who is found nowhere still has the
    // message's own values.
    SetChatUserData({.Gender = message.Gender, .Profile = message.Profile, .Level = message.Level});
    if (message.IsIncludeProfile) return;
    auto room =
        std::dynamic_pointer_cast<UserChatRoomInfo>(NetDataManager::ChatNetData().GetChatRoomInfo(ChatRoomSeq()));
    // Whoever has left may be missing from the user list, so he is looked for here first.
    if (room && room->LastedUserData() && room->LastedUserData()->UserSeq == _userSeq)
        return SetChatUserData(*room->LastedUserData());
    // A known room's list replaces the caller's, even when it is empty.
    if (room) userList = &room->GetUserList();
    if (!userList) return;
    auto sender = std::ranges::find(*userList, _userSeq, [](const ChatUser& user) { return user.Data.UserSeq; });
    if (sender != userList->end()) SetChatUserData(sender->Data);
}

ChatMessageInfo_Text::ChatMessageInfo_Text(int64_t chatRoomSeq, const ChatMessage& message,
                                           const std::vector<ChatUser>* userList)
    : ChatUserMessageInfo(chatRoomSeq, message) {
    message.Data.ReadTextData(_userSeq, _nickName, _message);
    CheckProfile(message.Data, userList);
}

ChatMessageInfo_Emoticon::ChatMessageInfo_Emoticon(int64_t chatRoomSeq, const ChatMessage& message,
                                                   const std::vector<ChatUser>* userList)
    : ChatUserMessageInfo(chatRoomSeq, message) {
    message.Data.ReadEmoticonData(_userSeq, _nickName, _emoticonId);
    CheckProfile(message.Data, userList);
}

std::string ChatMessageInfo_Emoticon::TapMessage() const {
    TableRow<EmoticonCSVData> emoticon = EmoticonUtility::GetEmoticonTableData(_emoticonId);
    // The row or its costume may be missing; the name is then empty and the sentence is still
    // formatted.
    const bool isKnown = emoticon && emoticon->CostumeTableData;
    return LanguageUtility::GetDescriptionFormat("chat_talk_mini_emot",
                                                 isKnown ? emoticon->CostumeTableData->ItemName() : std::string());
}

ChatMessageInfo_Image::ChatMessageInfo_Image(int64_t chatRoomSeq, const ChatMessage& message,
                                             const std::vector<ChatUser>* userList)
    : ChatUserMessageInfo(chatRoomSeq, message) {
    message.Data.ReadImageData(_userSeq, _nickName, _hashKey, _url);
    CheckProfile(message.Data, userList);
}

ChatMessageInfo_MotionText::ChatMessageInfo_MotionText(int64_t chatRoomSeq, const ChatMessage& message,
                                                       const std::vector<ChatUser>* userList)
    : ChatUserMessageInfo(chatRoomSeq, message) {
    message.Data.ReadMotionTextData(_userSeq, _nickName, _motionIndex, _message);
    CheckProfile(message.Data, userList);
}

ChatMessageInfo_GameRoomInvite::ChatMessageInfo_GameRoomInvite(int64_t chatRoomSeq, const ChatMessage& message,
                                                               const std::vector<ChatUser>* userList)
    : ChatUserMessageInfo(chatRoomSeq, message) {
    message.Data.ReadGameRoomInviteChatData(_userSeq, _nickName, _inviteData, _message);
    CheckProfile(message.Data, userList);
}
