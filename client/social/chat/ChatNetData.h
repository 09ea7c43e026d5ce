#pragma once

#include "client/social/chat/UserChatRoomInfo.h"
#include "engine/core/OrderedMap.h"

using ChatRoomInfoPtr = std::shared_ptr<ChatRoomInfo>;
using UserChatRoomInfoPtr = std::shared_ptr<UserChatRoomInfo>;

// Every room in which the player can talk, and which emoticons he likes best.
struct ChatNetData {
    std::string Host; // of the chat server
    int Port = 0;
    void SetServer(std::string host, int port);
    void Clear(); // the address stays

    // Numbers are the server's, but for two rooms that only the client knows: ChatUtility has theirs.
    ChatRoomInfoPtr GetChatRoomInfo(int64_t chatRoomSeq) const;          // none when there is none
    ChatRoomInfoPtr GetChatRoomInfo(ChatRoomType type) const;            // none for private rooms: there are many
    UserChatRoomInfoPtr FindUserChatRoomInfo(int64_t chatRoomSeq) const; // none for a room that doesn't know its people
    bool HasChatRoom(int64_t chatRoomSeq) const { return _chatRoomInfoDic.Contains(chatRoomSeq); }
    int64_t WorldChatRoomSeq() const { return SeqOf(ChatRoomType::World); } // these are 0 when there is none
    int64_t FamChatRoomSeq() const { return SeqOf(ChatRoomType::FamChat); }
    int64_t CoupleChatRoomSeq() const { return SeqOf(ChatRoomType::CoupleChat); }
    int64_t PromotionChatRoomSeq() const { return SeqOf(ChatRoomType::Promotion); }

    std::vector<UserChatRoomInfoPtr> GetUserChatRoomInfo() const; // the private ones, favourites first
    std::vector<UserChatRoomInfoPtr> GetChatRoomInfo() const;     // those whose read messages are counted, likewise
    int GetUserChatRoomCountIgnoreTemp() const;
    UserChatRoomInfoPtr GetTempChatRoomInfo() const;
    int TotalUnReadCount() const; // of the rooms that shall call the player

    // A room without a list of its people stays as it is when it is known already.
    void InitializeChatRoom(const Messages::ChatRoom& chatRoom,
                            std::span<const Messages::ChatMessage> initChatMessages);
    // All private ones. A known one is only replaced when something has happened there that the player couldn't hear.
    void InitializeChatRoom(const std::vector<Messages::UserChatRoom>& chatRooms);
    // Replaces the room when it is known already; what the player was typing there stays.
    UserChatRoomInfoPtr InitializeChatRoom(const Messages::UserChatRoom& chatRoom,
                                           std::span<const Messages::ChatMessage> initChatMessages,
                                           bool isTempChatRoom);
    // The room of a dance is only emptied.
    void RemoveChatRoom(int64_t removedChatRoomSeq, bool isSendRemoveEvent);
    void RemoveChatRoomUser(int64_t chatRoomSeq, int64_t removeUserSeq);
    // None when there is no such room, or when the message can't be understood.
    ChatMessageInfoPtr AddChatRoomMessage(int64_t chatRoomSeq, const Messages::ChatMessage& message);
    void AddPreviousChatRoomMessage(int64_t chatRoomSeq, std::span<const Messages::ChatMessage> newestFirst,
                                    bool isAvailableNext);

    void InitializeEmoticonData(const Messages::ChatSettings& settings);
    void SetFavoriteEmoticon(const Messages::ChatEmoticonSetting& setting);
    bool IsFavoriteEmoticon(int64_t emoticonIndex) const { return GetEmoticonFavoriteTime(emoticonIndex) != 0; }
    int64_t GetEmoticonFavoriteTime(int64_t emoticonIndex) const; // 0: no favourite

private:
    int64_t SeqOf(ChatRoomType type) const;
    template <class F> std::vector<UserChatRoomInfoPtr> FavoritesFirst(F isWanted) const;

    OrderedMap<int64_t, ChatRoomInfoPtr> _chatRoomInfoDic;
    OrderedMap<int64_t, int64_t> _chatEmoticonDataDic; // since when each is a favourite
};
