#pragma once

#include "client/social/chat/ChatMessageInfo.h"

#include <optional>

using ChatMessageInfoPtr = std::shared_ptr<ChatMessageInfo>;

// A room in which people talk, with what the client knows of its messages. This one has no list of its people: the
// world, and the room where players look for company.
class ChatRoomInfo {
public:
    explicit ChatRoomInfo(const Messages::ChatRoom& chatRoom);
    virtual ~ChatRoomInfo() = default;

    ::ChatRoomType ChatRoomType() const { return _chatRoomType; }
    int64_t ChatRoomSeq() const { return _chatRoomSeq; }
    const std::string& ChatRoomTitleName() const { return _chatRoomTitleName; }

    // The oldest message first. Messages of blocked players are kept, but only the second list has them.
    std::vector<ChatMessageInfoPtr> ChatMessageInfoList() const;
    ChatMessageInfoPtr NewestMessageInfo() const; // of that list; none in an empty room
    const std::vector<ChatMessageInfoPtr>& OriginalChatMessageInfoList() const { return _chatMessageInfoList; }
    ChatMessageInfoPtr AddChatRoomMessage(const Messages::ChatMessage& message); // a new one; none if not understood
    void AddInitialMessages(std::span<const Messages::ChatMessage> messages);
    void AddPreviousMessageInfo(std::span<const Messages::ChatMessage> newestFirst, bool isAvailableNext);
    bool IsAvailableNext() const { return _isAvailableNext; } // the server has older ones

    bool IsFirstLoadChatRoom() const { return _isFirstLoadChatRoom; } // no page of old messages has arrived yet
    void SetFirstLoadChatRoom(bool isFirst) { _isFirstLoadChatRoom = isFirst; }
    int TotalChatCount() const { return _totalChatCount; }
    void SetTotalChatCount(int count) { _totalChatCount = count; }

    int UnreadCount() const { return _unreadCount; }
    void SetUnreadCount(int count);
    void IncreaseUnreadCount();
    void ClearUnreadCount();                  // the player has seen it all
    bool IsAlert() const { return _isAlert; } // whether unread messages shall call the player
    void SetAlert(bool isAlert, bool isOffLineDataSave);

    const std::string& ChatDoneHistory() const { return _chatDoneHistory; } // typed, but not sent yet
    void SetChatDoneHistory(std::string text) { _chatDoneHistory = std::move(text); }

    // The last one who left a private room. The next message invites him again.
    const std::optional<Messages::ChatUserData>& LastedUserData() const { return _lastedUserData; }
    void SetLastedUserData(std::optional<Messages::ChatUserData> user) { _lastedUserData = std::move(user); }

    void ChangeMessageUserData(const Messages::ChatUserData& user); // his messages get his new face

    virtual void EnterChatRoomUser(const std::vector<Messages::ChatUser>& users) {}
    virtual void RemoveUser(int64_t userSeq) {}
    virtual void Clear();

protected:
    virtual const std::vector<Messages::ChatUser>* Users() const { return nullptr; }
    ChatMessageInfoPtr Convert(const Messages::ChatMessage& message) const;

private:
    ::ChatRoomType _chatRoomType;
    int64_t _chatRoomSeq;
    std::string _chatRoomTitleName;
    std::vector<ChatMessageInfoPtr> _chatMessageInfoList;
    bool _isAvailableNext = false;
    bool _isFirstLoadChatRoom = true;
    int _unreadCount = 0;
    int _totalChatCount = 0;
    bool _isAlert = false;
    std::string _chatDoneHistory;
    std::optional<Messages::ChatUserData> _lastedUserData;
};
