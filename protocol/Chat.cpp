#include "protocol/Chat.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

DESCRIBE(ChatMessageReq, roomId, sender, message)
DESCRIBE(ChatMessageRes, roomId, sender, message)
DESCRIBE(ChatRoom, ChatRoomSeq, Type, Name)
DESCRIBE(ChatUserData, UserSeq, Name, Gender, Profile, Level)
DESCRIBE(ChatUser, Data, Flags, ReadMessageCount)
DESCRIBE(ChatMessageData, Type, Data, IsIncludeProfile, Profile, Gender, Level)
DESCRIBE(ChatMessage, MessageSeq, Data, CreateTime)
DESCRIBE(UserChatRoom, Users, RecentMessage, MessageCount)
DESCRIBE(GroupChatRoom)
DESCRIBE(FamChatRoom)
DESCRIBE(CoupleChatRoom)
DESCRIBE(ChatEmoticonSetting, EmoticonId, FavoriteTime)
DESCRIBE(ChatSettings, EmoticonSettings)
DESCRIBE(ConnectChatReq, UserSeq, Language)
DESCRIBE(ConnectChatRes, WorldChatRoom, PromotionChatRoom, UserChatRooms, FamChatRoom, CoupleChatRoom, ChatSettings,
         EncryptKey)
DESCRIBE(SendChatMessageData, Type, Data)
DESCRIBE(CreateUserChatRoomReq, Name, InviteUsers, MessageData)
DESCRIBE(CreateUserChatRoomRes, CreatedChatRoom, Messages)
DESCRIBE(InviteUserChatRoomReq, RoomSeq, InviteUsers)
DESCRIBE(InviteUserChatRoomRes)
DESCRIBE(LeaveChatRoomReq, RoomSeq)
DESCRIBE(LeaveChatRoomRes, RoomSeq)
DESCRIBE(GetChatMessagesReq, RoomSeq, LastMessageSeq, Count)
DESCRIBE(GetChatMessagesRes, RoomSeq, Messages, IsAvailableNext)
DESCRIBE(SetFavoriteChatRoomReq, RoomSeq, IsFavorite)
DESCRIBE(SetFavoriteChatRoomRes, RoomSeq, IsFavorite)
DESCRIBE(SendChatMessageReq, RoomSeq, MessageData)
DESCRIBE(SendChatMessageRes)
DESCRIBE(ChatRoomReadInfo, RoomSeq, ReadCount)
DESCRIBE_ENUM(ChatRoomReadResult, Success, InvalidData, Overlap, AlreadyRead)
DESCRIBE(ChatRoomReadInfoFailedResult, RoomSeq, Result)
DESCRIBE(SetChatRoomReadInfoReq, ReadInfos)
DESCRIBE(SetChatRoomReadInfoRes, FailedResults)
DESCRIBE(UserChatRoomEnteredNtf, RoomSeq, ChatUsers)
DESCRIBE(ChatRoomLeavedNtf, RoomSeq, UserSeq)
DESCRIBE(UserChatRoomInvitedNtf, UserSeq, UserChatRoom, Messages)
DESCRIBE(ChatMessageReceivedNtf, RoomSeq, Message)
DESCRIBE(ChatUserChangedNtf, RoomSeq, ChatUser)
DESCRIBE(SetFavoriteChatEmoticonReq, EmoticonId, IsFavorite)
DESCRIBE(SetFavoriteChatEmoticonRes, EmoticonSetting)
DESCRIBE(FamChatRoomInvitedNtf, FamChatRoom, Messages)
DESCRIBE(CoupleChatRoomInvitedNtf, CoupleChatRoom, Messages)
DESCRIBE(UserChatRoomCreatedNtf, UserChatRoom, Messages)

using enum NetServiceType;
static const MessageList messages{
    {CHAT_MINOR::Echo, ChatMessageReq::StaticType, Chatting},
    {CHAT_MINOR::Connect, ConnectChatReq::StaticType, Chatting},
    {CHAT_MINOR::CreateUserChatRoom, CreateUserChatRoomReq::StaticType, Chatting},
    {CHAT_MINOR::InviteUserChatRoom, InviteUserChatRoomReq::StaticType, Chatting},
    {CHAT_MINOR::LeaveChatRoom, LeaveChatRoomReq::StaticType, Chatting},
    {CHAT_MINOR::GetChatMessages, GetChatMessagesReq::StaticType, Chatting},
    {CHAT_MINOR::SetFavoriteChatRoom, SetFavoriteChatRoomReq::StaticType, Chatting},
    {CHAT_MINOR::SendChatMessage, SendChatMessageReq::StaticType, Chatting},
    {CHAT_MINOR::SetChatRoomReadInfo, SetChatRoomReadInfoReq::StaticType, Chatting},
    {CHAT_MINOR::NTFUserChatRoomEntered, UserChatRoomEnteredNtf::StaticType, Chatting},
    {CHAT_MINOR::NTFChatRoomLeaved, ChatRoomLeavedNtf::StaticType, Chatting},
    {CHAT_MINOR::NTFUserChatRoomInvited, UserChatRoomInvitedNtf::StaticType, Chatting},
    {CHAT_MINOR::NTFChatMessageReceived, ChatMessageReceivedNtf::StaticType, Chatting},
    {CHAT_MINOR::NTFChatUserChanged, ChatUserChangedNtf::StaticType, Chatting},
    {CHAT_MINOR::SetFavoriteChatEmoticon, SetFavoriteChatEmoticonReq::StaticType, Chatting},
    {CHAT_MINOR::NTFFamChatRoomInvited, FamChatRoomInvitedNtf::StaticType, Chatting},
    {CHAT_MINOR::NTFCoupleChatRoomInvited, CoupleChatRoomInvitedNtf::StaticType, Chatting},
    {CHAT_MINOR::NTFUserChatRoomCreated, UserChatRoomCreatedNtf::StaticType, Chatting},
};

} // namespace Messages
