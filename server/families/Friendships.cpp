#include "protocol/Friendships.h"
#include "server/Answers.h"

using namespace Messages;

// Whoever plays alone has no friends here yet.
static void FriendList(Caller&, const FriendListReq&, FriendListRes&) {}
static void RequestSendList(Caller&, const FriendRequestSendListReq&, FriendRequestSendListRes&) {}
static void RequestReceiveList(Caller&, const FriendRequestReceiveListReq&, FriendRequestReceiveListRes&) {}

static const Answers answers(&FriendList, &RequestSendList, &RequestReceiveList);
