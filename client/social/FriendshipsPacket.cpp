/*
 * Asks the server for the player's friends and for the friend requests he has sent and received.
 * The constructor binds a handler to each answer, and each handler puts its list, keyed by user
 * number, into the shared FriendNetData.
 */
#include "client/social/FriendshipsPacket.h"

#include "client/net/NetDataManager.h"
#include "client/social/FriendNetData.h"

using namespace Messages;

FriendshipsPacket::FriendshipsPacket() : BasePacket(MAJOR::Friendships) {
    Receive(&FriendshipsPacket::RecvFriendList);
    Receive(&FriendshipsPacket::RecvFriendRequestSendList);
    Receive(&FriendshipsPacket::RecvFriendRequestReceiveList);
}

PendingRequest FriendshipsPacket::RequestFriendsList() { return RequestPacket(FriendListReq()); }
PendingRequest FriendshipsPacket::RequestFriendRequestSendList() { return RequestPacket(FriendRequestSendListReq()); }
PendingRequest FriendshipsPacket::RequestFriendRequestReceiveList() {
    return RequestPacket(FriendRequestReceiveListReq());
}

// Keys the users by UserSeq. Of two entries with the same number the later one stays, and an empty
// answer gives an empty map, which clears the stored list.
template <class User> static OrderedMap<int64_t, User> ByUser(const std::vector<User>& users) {
    OrderedMap<int64_t, User> map;
    for (const User& user : users) map[user.UserSeq] = user;
    return map;
}

void FriendshipsPacket::RecvFriendList(const FriendListRes& data) {
    NetDataManager::FriendNetData().FrienduserList = ByUser(data.Results);
}

void FriendshipsPacket::RecvFriendRequestSendList(const FriendRequestSendListRes& data) {
    NetDataManager::FriendNetData().FriendRequestList = ByUser(data.Results);
}

void FriendshipsPacket::RecvFriendRequestReceiveList(const FriendRequestReceiveListRes& data) {
    NetDataManager::FriendNetData().FriendResponseList = ByUser(data.Results);
}
