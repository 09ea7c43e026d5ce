/*
 * Declares the requests for three lists: the friends, the friend requests sent and those received.
 * Their answers come to the private handlers, one for each list.
 */
#pragma once

#include "client/net/BasePacket.h"
#include "protocol/Friendships.h"

// Friends, and those who want to become some.
class FriendshipsPacket : public BasePacket {
public:
    FriendshipsPacket();
    PendingRequest RequestFriendsList();
    PendingRequest RequestFriendRequestSendList();
    PendingRequest RequestFriendRequestReceiveList();

private:
    void RecvFriendList(const Messages::FriendListRes& data);
    void RecvFriendRequestSendList(const Messages::FriendRequestSendListRes& data);
    void RecvFriendRequestReceiveList(const Messages::FriendRequestReceiveListRes& data);
};
