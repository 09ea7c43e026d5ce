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
    ChatRoomType Type{};
    std::string Name;
};

constexpr bool IsGroupChat(ChatRoomType type) {
    return type == ChatRoomType::FamChat || type == ChatRoomType::CoupleChat;
}

struct ChatUserData {
    RECORD(ChatUserData)
    int64_t UserSeq = 0;
    std::string Name;
    GenderType Gender{};
    ProfileInfo Profile;
    int Level = 0;
};

struct ChatUser {
    RECORD(ChatUser)
    ChatUserData Data;
    ChatUserFlags Flags{};
    int ReadMessageCount = 0;
};

// Where a player dances who looks for company, and what.
struct ChatGameRoomInviteData {
    Messages::SessionLocation SessionLocation;
    GameCategory Category{};
    Gamemode GameMode{};
    ::TeamSetting TeamSetting{};
    int MusicIndex = 0;
    ::BpmType BpmType{};
};

// The text of a message doesn't fit its type.
struct ChatFormatError : std::invalid_argument {
    using std::invalid_argument::invalid_argument;
};

// What a message says. Data holds the parts that its type has, divided by "|"; only the last one may contain a "|"
// itself. Each Create… has its Read…, which raises a ChatFormatError where the text doesn't fit.
struct ChatMessageData {
    RECORD(ChatMessageData)
    ChatMessageType Type{};
    std::string Data;
    bool IsIncludeProfile = false; // the next three are the sender's
    ProfileInfo Profile;
    GenderType Gender{};
    int Level = 0;

    static constexpr const char* Separator = "|";

    static ChatMessageData CreateTextData(int64_t userSeq, const std::string& name, const std::string& text);
    static ChatMessageData CreateEmoticonData(int64_t userSeq, const std::string& name, int emoticonId);
    static ChatMessageData CreateMotionTextData(int64_t userSeq, const std::string& name, int64_t motionIndex,
                                                const std::string& text);
    static ChatMessageData CreateGameRoomInviteChatData(int64_t userSeq, const std::string& name,
                                                        const ChatGameRoomInviteData& invite,
                                                        const std::string& message);
    // The same for people who don't know the sender.
    static ChatMessageData CreateGameRoomPromotionChatData(const ChatUserData& sender,
                                                           const ChatGameRoomInviteData& invite,
                                                           const std::string& message);
    static ChatMessageData CreateSystemLeavePrivateChatData(int colorIndex, const std::string& key,
                                                            const std::string& value, const ChatUserData& user);
    static ChatMessageData CreateSystemTextKeyData(int colorIndex, const std::string& key);
    static ChatMessageData CreateSystemTextKeyValueData(int colorIndex, const std::string& key,
                                                        const std::string& value);

    void ReadTextData(int64_t& userSeq, std::string& name, std::string& text) const;
    void ReadEmoticonData(int64_t& userSeq, std::string& name, int& emoticonId) const;
    void ReadImageData(int64_t& userSeq, std::string& name, std::string& hashKey, std::string& url) const;
    void ReadMotionTextData(int64_t& userSeq, std::string& name, int64_t& motionIndex, std::string& text) const;
    void ReadGameRoomInviteChatData(int64_t& userSeq, std::string& name, ChatGameRoomInviteData& invite,
                                    std::string& message) const;
    void ReadSystemLeavePrivateChatData(int& colorIndex, std::string& key, std::string& value,
                                        ChatUserData& user) const;
    void ReadSystemTextData(int& colorIndex, std::string& text) const;
    void ReadSystemTextKeyData(int& colorIndex, std::string& key) const;
    void ReadSystemTextKeyValueData(int& colorIndex, std::string& key, std::string& value) const;
    void ReadSystemTextKeyValue2Data(int& colorIndex, std::string& key, std::string& value, std::string& value2) const;
    void ReadSystemTextKeyValueWithUserSeqData(int64_t& userSeq, int& colorIndex, std::string& key,
                                               std::string& value) const;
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
    LanguageType Language{};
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

// What a player sends; the server adds who he is. A text that doesn't fit its type is read as false.
struct SendChatMessageData {
    RECORD(SendChatMessageData)
    ChatMessageType Type{};
    std::string Data;

    static SendChatMessageData CreateTextData(const std::string& text);
    static SendChatMessageData CreateEmoticonData(int emoticonId);
    static SendChatMessageData CreateMotionTextData(int64_t motionIndex, const std::string& text);

    bool ReadTextData(std::string& text) const;
    bool ReadEmoticonData(int& emoticonId) const;
    bool ReadImageData(std::string& hashKey, std::string& url) const;
    bool ReadMotionTextData(int64_t& motionIndex, std::string& text) const;
};

// What follows success: 1 to 3 differ only for those who keep the servers.
enum class CreateUserChatRoomResult : int {
    Success,
    InvalidData,
    InvalidDataLast = 3,
    UserNotAvailable,
    TooManyUsers,
    TooManyRooms,
    UserHasTooManyRooms,
    EmoticonNotAvailable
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

enum class InviteUserChatRoomResult : int { Success, NoRoom, UserNotAvailable, TooManyUsers, UserHasTooManyRooms };
struct InviteUserChatRoomReq : RequestBase {
    RECORD(InviteUserChatRoomReq, RequestBase)
    int64_t RoomSeq = 0;
    std::vector<int64_t> InviteUsers;
};
struct InviteUserChatRoomRes : ResponseBase {
    RECORD(InviteUserChatRoomRes, ResponseBase)
};

enum class ChatRoomResult : int { Success, NoRoom }; // of leaving one, and of asking for its messages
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

enum class SetFavoriteChatRoomResult : int { Success, NoRoom, InvalidRoom };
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

enum class SendChatMessageResult : int {
    Success,
    NoRoom,
    InvalidData,
    TooLong,
    TooSoon,
    EmptyRoom,
    EmoticonNotAvailable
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

enum class ChatRoomReadResult : int { Success, InvalidData, Overlap, AlreadyRead };
DESCRIBED_ENUM(ChatRoomReadResult)
struct ChatRoomReadInfoFailedResult {
    RECORD(ChatRoomReadInfoFailedResult)
    int64_t RoomSeq = 0;
    ChatRoomReadResult Result{};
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

enum class ChatMessageReceivedResult : int { Success, TooSoon = 4 };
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

enum class SetFavoriteChatEmoticonResult : int { Success, EmoticonNotAvailable };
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
