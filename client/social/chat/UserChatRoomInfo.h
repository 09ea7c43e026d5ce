#pragma once

#include "client/social/chat/ChatRoomInfo.h"

// A room that knows its people: private ones, those of a fam or a couple, and the room of a dance.
class UserChatRoomInfo : public ChatRoomInfo {
public:
    UserChatRoomInfo(const Messages::UserChatRoom& chatRoom, std::span<const Messages::ChatMessage> initChatMessages,
                     bool isTempChatRoom);

    // The player has opened it, but the server makes it with his first message.
    bool IsTempChatRoom() const { return _isTempChatRoom; }
    ChatMessageInfoPtr RecentMessageInfo() const; // the last one, also before any page has arrived
    bool IsFavorite() const { return _isFavorite; }
    void SetFavorite(bool isFavorite) { _isFavorite = isFavorite; }

    // How many messages the player has read, and how many the server knows of.
    int ReadChatCount() const { return _readChatCount; }
    void SetReadChatCount() { _readChatCount = TotalChatCount(); }
    int OriginReadCount() const { return _originReadCount; }
    void SetOriginReadCount(int count) { _originReadCount = count; }

    const std::vector<Messages::ChatUser>& GetUserList() const { return _userList; }
    std::vector<Messages::ChatUser> GetOtherUserList() const; // without the player
    const Messages::ChatUser* GetUser(int64_t userSeq) const;
    void SetUserList(std::vector<Messages::ChatUser> users) { _userList = std::move(users); }
    void AddUser(const Messages::ChatUser& user); // unless he is there
    void ChangeUserData(const Messages::ChatUser& user);
    void ChangeUserDataAndMessageUserData(const Messages::ChatUserData& user);

    void EnterChatRoomUser(const std::vector<Messages::ChatUser>& users) override;
    void RemoveUser(int64_t userSeq) override;
    void Clear() override;

private:
    const std::vector<Messages::ChatUser>* Users() const override { return &_userList; }
    Messages::ChatUser* Find(int64_t userSeq);

    std::vector<Messages::ChatUser> _userList;
    bool _isTempChatRoom;
    ChatMessageInfoPtr _recentMessageInfo;
    bool _isFavorite = false;
    int _originReadCount = 0;
    int _readChatCount = 0;
};
