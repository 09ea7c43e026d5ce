/*
 * Declares the traffic with the chat server: connecting, making and leaving rooms, inviting,
 * reading and sending messages, and setting favorites. A public request returns a PendingRequest
 * at once, so its outcome comes later, and the private Recv methods take the typed answers. The
 * RecvNTF methods take data that has no request of its own here, such as a message or an
 * invitation from somebody else. ChatSender calls the requests that create a room, invite a user
 * and send a message.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Chat.h"

// The chat, over a server of its own. What is said in the room of a dance goes through the GameRoomPacket instead.
class ChatPacket : public BasePacket {
public:
    ChatPacket();
    // The first request of a connection. ChatUtility::Connect does all of it.
    PendingRequest RequestChatConnect(int64_t userSeq, LanguageType languageType);
    bool IsChatConnected() const { return _isChatConnected; } // the last connection got its rooms

    // The first message travels inside the request, so making the room and speaking in it are one
    // step. ChatSender passes an empty name.
    PendingRequest RequestCreateUserChatRoom(const std::string& name, const std::vector<int64_t>& inviteUsers,
                                             const Messages::SendChatMessageData& messageData);
    // ChatSender::InviteBack calls this with a single user, the last one who left the room.
    PendingRequest RequestInviteUserChatRoom(int64_t roomSeq, const std::vector<int64_t>& inviteUsers);
    PendingRequest RequestLeaveChatRoom(int64_t roomSeq);
    PendingRequest RequestGetChatMessages(int64_t roomSeq, int64_t lastMessageSeq, int count);
    PendingRequest RequestSetFavoriteChatRoom(int64_t roomSeq, bool isFavorite);
    // Meant for a room that the server already has: for a temp room ChatSender calls
    // RequestCreateUserChatRoom instead.
    PendingRequest RequestSendChatMessage(int64_t roomSeq, const Messages::SendChatMessageData& messageData);
    PendingRequest RequestSetChatRoomReadInfo(const std::vector<Messages::ChatRoomReadInfo>& readInfos);
    PendingRequest RequestSetFavoriteChatEmoticon(int64_t emoticonIndex, bool isFavorite);

private:
    void RecvChatConnect(int result, const Messages::ConnectChatRes& data);
    void RecvCreateUserChatRoom(Messages::CreateUserChatRoomResult result, const Messages::CreateUserChatRoomRes& data);
    void RecvInviteUserChatRoom(Messages::InviteUserChatRoomResult result, const Messages::InviteUserChatRoomRes& data);
    void RecvLeaveChatRoom(Messages::ChatRoomResult result, const Messages::LeaveChatRoomRes& data);
    void RecvGetChatMessages(Messages::ChatRoomResult result, const Messages::GetChatMessagesRes& data);
    void RecvSetFavoriteChatRoom(Messages::SetFavoriteChatRoomResult result,
                                 const Messages::SetFavoriteChatRoomRes& data);
    void RecvSendChatMessage(Messages::SendChatMessageResult result, const Messages::SendChatMessageRes& data);
    // Unlike the other answers to requests, this one carries no result, only data.
    void RecvSetChatRoomReadInfo(const Messages::SetChatRoomReadInfoRes& data);
    void RecvSetFavoriteChatEmoticon(Messages::SetFavoriteChatEmoticonResult result,
                                     const Messages::SetFavoriteChatEmoticonRes& data);

    void RecvNTFUserChatRoomEntered(const Messages::UserChatRoomEnteredNtf& data);
    void RecvNTFChatRoomLeaved(const Messages::ChatRoomLeavedNtf& data);
    void RecvNTFUserChatRoomInvited(const Messages::UserChatRoomInvitedNtf& data);
    // The only notification here that comes with a result beside its data.
    void RecvNTFChatMessageReceived(Messages::ChatMessageReceivedResult result,
                                    const Messages::ChatMessageReceivedNtf& data);
    void RecvNTFChatUserChanged(const Messages::ChatUserChangedNtf& data);
    void RecvNTFFamChatRoomInvited(const Messages::FamChatRoomInvitedNtf& data);
    void RecvNTFCoupleChatRoomInvited(const Messages::CoupleChatRoomInvitedNtf& data);
    void RecvNTFUserChatRoomCreated(const Messages::UserChatRoomCreatedNtf& data);

    // Starts false, so a fresh object doesn't count as connected.
    bool _isChatConnected = false;
};
