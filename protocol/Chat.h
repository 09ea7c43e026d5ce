#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

struct ChatMessageReq : RequestBase {
    RECORD(ChatMessageReq, RequestBase)
    int64_t roomId = 0;
    std::string sender;
    std::string message;
};
struct ChatMessageRes : ResponseBase {
    RECORD(ChatMessageRes, ResponseBase)
    int64_t roomId = 0;
    std::string sender;
    std::string message;
};

struct ChatRoom {
    RECORD(ChatRoom)
    int64_t ChatRoomSeq = 0;
    uint8_t Type = 0; // ChatRoomType
    std::string Name;
};

constexpr bool IsGroupChat(ChatRoomType type) {
    return type == ChatRoomType::FamChat || type == ChatRoomType::CoupleChat;
}

struct ChatUserData {
    RECORD(ChatUserData)
    int64_t UserSeq = 0;
    std::string Name;
    uint8_t Gender = 0; // GenderType
    ProfileInfo Profile;
    int Level = 0;
};

struct ChatUser {
    RECORD(ChatUser)
    ChatUserData Data;
    uint8_t Flags = 0; // ChatUserFlags
    int ReadMessageCount = 0;
};

struct ChatMessageData {
    RECORD(ChatMessageData)
    uint8_t Type = 0; // ChatMessageType
    std::string Data;
    bool IsIncludeProfile = false;
    ProfileInfo Profile;
    uint8_t Gender = 0; // GenderType
    int Level = 0;
};

struct ChatMessage {
    RECORD(ChatMessage)
    int64_t MessageSeq = 0;
    ChatMessageData Data;
    int64_t CreateTime = 0;
};

struct UserChatRoom : ChatRoom {
    RECORD(UserChatRoom, ChatRoom)
    std::vector<ChatUser> Users;
    ChatMessage RecentMessage;
    int MessageCount = 0; // in the whole room
};

struct GroupChatRoom : UserChatRoom {
    RECORD(GroupChatRoom, UserChatRoom)
};

struct FamChatRoom : GroupChatRoom {
    RECORD(FamChatRoom, GroupChatRoom)
};
struct CoupleChatRoom : GroupChatRoom {
    RECORD(CoupleChatRoom, GroupChatRoom)
};

struct ChatEmoticonSetting {
    RECORD(ChatEmoticonSetting)
    int EmoticonId = 0;
    int64_t FavoriteTime = 0; // 0: no favourite
};

struct ChatSettings {
    RECORD(ChatSettings)
    std::vector<ChatEmoticonSetting> EmoticonSettings;
};

struct ConnectChatReq : RequestBase {
    RECORD(ConnectChatReq, RequestBase)
    int64_t UserSeq = 0;
    uint8_t Language = 0; // LanguageType
};
struct ConnectChatRes : ResponseBase {
    RECORD(ConnectChatRes, ResponseBase)
    ChatRoom WorldChatRoom;
    ChatRoom PromotionChatRoom;
    std::vector<UserChatRoom> UserChatRooms; // private ones
    Messages::FamChatRoom FamChatRoom;
    Messages::CoupleChatRoom CoupleChatRoom;
    Messages::ChatSettings ChatSettings;
    std::string EncryptKey; // from now on, on this socket
};

struct SendChatMessageData {
    RECORD(SendChatMessageData)
    uint8_t Type = 0; // ChatMessageType
    std::string Data;
};

struct CreateUserChatRoomReq : RequestBase {
    RECORD(CreateUserChatRoomReq, RequestBase)
    std::string Name;
    std::vector<int64_t> InviteUsers;
    SendChatMessageData MessageData;
};
struct CreateUserChatRoomRes : ResponseBase {
    RECORD(CreateUserChatRoomRes, ResponseBase)
    UserChatRoom CreatedChatRoom;
    std::vector<ChatMessage> Messages;
};

struct InviteUserChatRoomReq : RequestBase {
    RECORD(InviteUserChatRoomReq, RequestBase)
    int64_t RoomSeq = 0;
    std::vector<int64_t> InviteUsers;
};
struct InviteUserChatRoomRes : ResponseBase {
    RECORD(InviteUserChatRoomRes, ResponseBase)
};

struct LeaveChatRoomReq : RequestBase {
    RECORD(LeaveChatRoomReq, RequestBase)
    int64_t RoomSeq = 0;
};
struct LeaveChatRoomRes : ResponseBase {
    RECORD(LeaveChatRoomRes, ResponseBase)
    int64_t RoomSeq = 0;
};

struct GetChatMessagesReq : RequestBase {
    RECORD(GetChatMessagesReq, RequestBase)
    int64_t RoomSeq = 0;
    int64_t LastMessageSeq = 0; // the messages before this one
    int Count = 0;
};
struct GetChatMessagesRes : ResponseBase {
    RECORD(GetChatMessagesRes, ResponseBase)
    int64_t RoomSeq = 0;
    std::vector<ChatMessage> Messages;
    bool IsAvailableNext = false; // there are older ones
};

struct SetFavoriteChatRoomReq : RequestBase {
    RECORD(SetFavoriteChatRoomReq, RequestBase)
    int64_t RoomSeq = 0;
    bool IsFavorite = false;
};
struct SetFavoriteChatRoomRes : ResponseBase {
    RECORD(SetFavoriteChatRoomRes, ResponseBase)
    int64_t RoomSeq = 0;
    bool IsFavorite = false;
};

struct SendChatMessageReq : RequestBase {
    RECORD(SendChatMessageReq, RequestBase)
    int64_t RoomSeq = 0;
    SendChatMessageData MessageData;
};
struct SendChatMessageRes : ResponseBase {
    RECORD(SendChatMessageRes, ResponseBase)
};

struct ChatRoomReadInfo {
    RECORD(ChatRoomReadInfo)
    int64_t RoomSeq = 0;
    int ReadCount = 0;
};

struct ChatRoomReadInfoFailedResult {
    RECORD(ChatRoomReadInfoFailedResult)
    int64_t RoomSeq = 0;
    int Result = 0; // ResultCode
};

struct SetChatRoomReadInfoReq : RequestBase {
    RECORD(SetChatRoomReadInfoReq, RequestBase)
    std::vector<ChatRoomReadInfo> ReadInfos;
};
struct SetChatRoomReadInfoRes : ResponseBase {
    RECORD(SetChatRoomReadInfoRes, ResponseBase)
    std::vector<ChatRoomReadInfoFailedResult> FailedResults;
};

struct UserChatRoomEnteredNtf : NtfBase {
    RECORD(UserChatRoomEnteredNtf, NtfBase)
    int64_t RoomSeq = 0;
    std::vector<ChatUser> ChatUsers;
};

struct ChatRoomLeavedNtf : NtfBase {
    RECORD(ChatRoomLeavedNtf, NtfBase)
    int64_t RoomSeq = 0;
    int64_t UserSeq = 0;
};

struct UserChatRoomInvitedNtf : NtfBase {
    RECORD(UserChatRoomInvitedNtf, NtfBase)
    int64_t UserSeq = 0;
    Messages::UserChatRoom UserChatRoom;
    std::vector<ChatMessage> Messages;
};

struct ChatMessageReceivedNtf : NtfBase {
    RECORD(ChatMessageReceivedNtf, NtfBase)
    int64_t RoomSeq = 0;
    ChatMessage Message;
};

struct ChatUserChangedNtf : NtfBase {
    RECORD(ChatUserChangedNtf, NtfBase)
    int64_t RoomSeq = 0;
    Messages::ChatUser ChatUser;
};

struct SetFavoriteChatEmoticonReq : RequestBase {
    RECORD(SetFavoriteChatEmoticonReq, RequestBase)
    int EmoticonId = 0;
    bool IsFavorite = false;
};
struct SetFavoriteChatEmoticonRes : ResponseBase {
    RECORD(SetFavoriteChatEmoticonRes, ResponseBase)
    ChatEmoticonSetting EmoticonSetting;
};

struct FamChatRoomInvitedNtf : NtfBase {
    RECORD(FamChatRoomInvitedNtf, NtfBase)
    Messages::FamChatRoom FamChatRoom;
    std::vector<ChatMessage> Messages;
};

struct CoupleChatRoomInvitedNtf : NtfBase {
    RECORD(CoupleChatRoomInvitedNtf, NtfBase)
    Messages::CoupleChatRoom CoupleChatRoom;
    std::vector<ChatMessage> Messages;
};

struct UserChatRoomCreatedNtf : NtfBase {
    RECORD(UserChatRoomCreatedNtf, NtfBase)
    Messages::UserChatRoom UserChatRoom;
    std::vector<ChatMessage> Messages;
};

} // namespace Messages
