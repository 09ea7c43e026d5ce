/*
 * Keeps who is in a chat room, how much of it the player has read, and who has left him alone
 * there. The constructor takes this from the server's record of the room, and the other methods
 * follow people as they come, change and go. The list of users holds the player too.
 */
#include "client/social/chat/UserChatRoomInfo.h"

#include "client/base/NumberExtensions.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/social/chat/ChatEvents.h"
#include "client/social/chat/ChatSystemMessageInfo.h"

using namespace Messages;

static int64_t UserSeqOf(const ChatUser& user) { return user.Data.UserSeq; }
static int64_t MySeq() { return NetDataManager::PlayerData().UserSeq; }

UserChatRoomInfo::UserChatRoomInfo(const UserChatRoom& chatRoom, std::span<const ChatMessage> initChatMessages,
                                   bool isTempChatRoom)
    : ChatRoomInfo(chatRoom), _userList(chatRoom.Users), _isTempChatRoom(isTempChatRoom) {
    AddInitialMessages(initChatMessages);
    _recentMessageInfo = Convert(chatRoom.RecentMessage);
    auto left = std::dynamic_pointer_cast<ChatMessageInfo_SystemTextKeyValue>(_recentMessageInfo);
    // The departure counts only while the one who left isn't in the list. With no message or one
    // of another kind the cast gives null, and this is skipped.
    if (left && left->LastedUserData() && !GetUser(left->LastedUserData()->UserSeq)) // unless he is back
        SetLastedUserData(left->LastedUserData());
    // Without an entry for the player there is no read count to start from, so the favourite mark
    // and the counts are left as they were.
    if (const ChatUser* me = GetUser(MySeq())) {
        _isFavorite = me->Flags == ChatUserFlags::IsFavorite;
        SetTotalChatCount(chatRoom.MessageCount);
        _originReadCount = _readChatCount = me->ReadMessageCount;
        // With 120 messages and 100 of them read, 20 are unread; the lower limit keeps the count
        // from going below 0.
        SetUnreadCount(std::max(0, NumberExtensions::Difference(chatRoom.MessageCount, me->ReadMessageCount)));
    }
}

std::vector<ChatUser> UserChatRoomInfo::GetOtherUserList() const {
    std::vector<ChatUser> others = _userList;
    std::erase_if(others, [](const ChatUser& user) { return user.Data.UserSeq == MySeq(); });
    return others;
}

ChatUser* UserChatRoomInfo::Find(int64_t userSeq) {
    auto found = std::ranges::find(_userList, userSeq, UserSeqOf);
    return found == _userList.end() ? nullptr : &*found;
}
const ChatUser* UserChatRoomInfo::GetUser(int64_t userSeq) const {
    return const_cast<UserChatRoomInfo*>(this)->Find(userSeq);
}

ChatMessageInfoPtr UserChatRoomInfo::RecentMessageInfo() const {
    // The message that came with the room serves only while the list is empty.
    return OriginalChatMessageInfoList().empty() ? _recentMessageInfo : OriginalChatMessageInfoList().back();
}

void UserChatRoomInfo::AddUser(const ChatUser& user) {
    if (!GetUser(user.Data.UserSeq)) _userList.push_back(user);
}

void UserChatRoomInfo::ChangeUserData(const ChatUser& user) {
    if (ChatUser* known = Find(user.Data.UserSeq)) *known = user;
}

void UserChatRoomInfo::ChangeUserDataAndMessageUserData(const ChatUserData& user) {
    // Flags and read count stay, unlike in ChangeUserData. The messages are changed even if the
    // user is no longer in the list.
    if (ChatUser* known = Find(user.UserSeq)) known->Data = user;
    ChangeMessageUserData(user);
}

void UserChatRoomInfo::EnterChatRoomUser(const std::vector<ChatUser>& users) {
    for (const ChatUser& user : users) AddUser(user);
    SetLastedUserData({}); // the player isn't alone any more
}

void UserChatRoomInfo::RemoveUser(int64_t userSeq) {
    if (auto found = std::ranges::find(_userList, userSeq, UserSeqOf); found != _userList.end()) _userList.erase(found);
    // Raised after the removal, so that listeners find the shorter list, and also when nobody was
    // removed.
    ChatEvents::OnLeaveChatRoomUser();
}

void UserChatRoomInfo::Clear() {
    ChatRoomInfo::Clear();
    _userList.clear();
}
