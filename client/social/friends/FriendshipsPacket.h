/*
 * Declares the exchange with the server about friends and friend requests. A caller uses a Request
 * method and gets a PendingRequest back; the data itself does not come that way, but is written by
 * the private Recv methods into the friend store that NetDataManager holds. The constructor
 * registers those methods, so nobody calls them directly.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Friendships.h"

// Friends, and those who want to become some. The login asks for the three lists; screens only for where people are.
class FriendshipsPacket : public BasePacket {
public:
    FriendshipsPacket();
    PendingRequest RequestFriendsList();
    // The ConnectInfo requests refresh users who are in the lists already and add nobody, so the
    // matching list has to be loaded before they are of use.
    PendingRequest RequestFriendConnectInfoList();
    PendingRequest RequestFollowFriendConnectInfoList();
    PendingRequest RequestFriendRequestSendList();
    PendingRequest RequestFriendRequestSendConnectInfoList();
    PendingRequest RequestFriendRequestReceiveList();
    PendingRequest RequestFriendRequestReceiveConnectInfoList();

    PendingRequest RequestAddFriendRequest(int64_t userSeq);
    PendingRequest RequestAcceptFriendRequest(int64_t userSeq);
    PendingRequest RequestAcceptAllFriendRequest();
    PendingRequest RequestRejectFriendRequest(int64_t userSeq);
    PendingRequest RequestRejectAllFriendRequest();
    // Takes several users for one request; a single friend is sent as a list of one.
    PendingRequest RequestDeleteFriend(std::vector<int64_t> users);
    PendingRequest RequestFindFriend(std::string nickname);
    // The flag is the state that is wanted, not a switch of the present one.
    PendingRequest RequestSetFriendFavorite(int64_t userSeq, bool isFavorite);

private:
    void RecvFriendList(const Messages::FriendListRes& data);
    void RecvFriendConnectInfoList(const Messages::FriendConnectInfoListRes& data);
    void RecvFollowFriendConnectInfoList(const Messages::FollowFriendConnectInfoListRes& data);
    void RecvFriendRequestSendList(const Messages::FriendRequestSendListRes& data);
    void RecvFriendRequestSendConnectInfoList(const Messages::FriendRequestSendConnectInfoListRes& data);
    void RecvFriendRequestReceiveList(const Messages::FriendRequestReceiveListRes& data);
    void RecvFriendRequestReceiveConnectInfoList(const Messages::FriendRequestReceiveConnectInfoListRes& data);

    // This answer and the next come with their result, because their failures have texts of their
    // own; the other handlers take the data alone.
    void RecvAddFriendRequest(Messages::AddFriendRequestResult result, const Messages::AddFriendRequestRes& data);
    void RecvAcceptFriendRequest(Messages::AcceptFriendRequestResult result,
                                 const Messages::AcceptFriendRequestRes& data);
    void RecvAcceptAllFriendRequest(const Messages::AcceptAllFriendRequestRes& data);
    void RecvRejectFriendRequest(const Messages::RejectFriendRequestRes& data);
    void RecvRejectAllFriendRequest(const Messages::RejectAllFriendRequestRes& data);
    void RecvDeleteFriend(const Messages::DeleteFriendRes& data);
    void RecvFindFriend(const Messages::FindFriendRes& data);
    void RecvSetFriendFavorite(const Messages::SetFriendFavoriteRes& data);

    // These come without a request from this player, when another user has acted or a friendship
    // has come about, so they may arrive while other answers are still awaited.
    void RecvNTFAddFriendRequest(const Messages::AddFriendRequestNtf& data);
    void RecvNTFAcceptFriendRequest(const Messages::AcceptFriendRequestNtf& data);
    void RecvNTFRejectFriendRequest(const Messages::RejectFriendRequestNtf& data);
    void RecvNTFDeleteFriend(const Messages::DeleteFriendNtf& data);
};
