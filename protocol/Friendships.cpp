/*
 * Describes the fields of the friendship messages and lists which service carries each request and
 * notification. A message's struct, its DESCRIBE line and its row in the table work together: the
 * struct holds the data, DESCRIBE names the members, and the row ties a FRIENDSHIPS_MINOR number
 * to the type. Responses are described but have no row of their own, since a row names the
 * request. A change to a member therefore touches the struct and its DESCRIBE line, while a new
 * request or notification needs a row as well.
 */
#include "protocol/Friendships.h"

#include "protocol/PacketHeaderTable.h"

namespace Messages {

// The first argument is the type, the rest are the members it declares itself, in the order of the
// header. Inherited ones are left out: UserFriendInfo names Flags but nothing of UserSimpleInfo. A
// type without members of its own still has its line, with the type alone.
DESCRIBE(UserFriendInfo, Flags)
DESCRIBE(FriendListReq)
DESCRIBE(FriendListRes, Results)
DESCRIBE(FriendConnectInfoListReq)
DESCRIBE(FriendConnectInfoListRes, Results)
DESCRIBE(FollowFriendConnectInfoListReq)
DESCRIBE(FollowFriendConnectInfoListRes, Results)
DESCRIBE(FriendRequestSendListReq)
DESCRIBE(FriendRequestSendListRes, Results)
DESCRIBE(FriendRequestSendConnectInfoListReq)
DESCRIBE(FriendRequestSendConnectInfoListRes, Results)
DESCRIBE(FriendRequestReceiveListReq)
DESCRIBE(FriendRequestReceiveListRes, Results)
DESCRIBE(FriendRequestReceiveConnectInfoListReq)
DESCRIBE(FriendRequestReceiveConnectInfoListRes, Results)
DESCRIBE(AddFriendRequestReq, UserSeq)
DESCRIBE(AddFriendRequestRes, IsFriend, UserSimpleInfo)
DESCRIBE(AddFriendRequestNtf, UserSimpleInfo)
DESCRIBE(AcceptFriendRequestReq, UserSeq)
DESCRIBE(AcceptFriendRequestRes, Result)
DESCRIBE(AcceptAllFriendRequestReq)
DESCRIBE(AcceptAllFriendRequestRes, AcceptUsers)
DESCRIBE(AcceptFriendRequestNtf, Result)
DESCRIBE(RejectFriendRequestReq, UserSeq)
DESCRIBE(RejectFriendRequestRes, RejectedUser)
DESCRIBE(RejectAllFriendRequestReq)
DESCRIBE(RejectAllFriendRequestRes, RejectedUsers)
DESCRIBE(RejectFriendRequestNtf, UserSeq)
DESCRIBE(DeleteFriendReq, Users)
DESCRIBE(DeleteFriendRes, DeletedUsers)
DESCRIBE(DeleteFriendNtf, UserSeq)
DESCRIBE(FindFriendReq, SearchNick)
DESCRIBE(FindFriendRes, Result)
DESCRIBE(SetFriendFavoriteReq, UserSeq, IsFavorite)
DESCRIBE(SetFriendFavoriteRes, UserSeq, Flags)

using enum NetServiceType;
// Nothing here reads this list again and, being static, it can't be named elsewhere, so its work
// is done when it is constructed at static initialization. Rows with Api also give a path; those
// with FrontEnd give none. AddFriendRequest is the one request that goes to FrontEnd, together
// with the four notifications. Paths can't be derived from the names:
// FriendRequestSendConnectInfoList is found at request-connect-info-send-list, with its words in
// another order, so each is spelled out.
static const MessageList messages{
    {FRIENDSHIPS_MINOR::FriendList, FriendListReq::StaticType, Api, "/api/friends/list"},
    {FRIENDSHIPS_MINOR::FriendConnectInfoList, FriendConnectInfoListReq::StaticType, Api,
     "/api/friends/connect-info-list"},
    {FRIENDSHIPS_MINOR::FollowFriendConnectInfoList, FollowFriendConnectInfoListReq::StaticType, Api,
     "/api/friends/follow-connect-info-list"},
    {FRIENDSHIPS_MINOR::FriendRequestSendList, FriendRequestSendListReq::StaticType, Api,
     "/api/friends/request-send-list"},
    {FRIENDSHIPS_MINOR::FriendRequestSendConnectInfoList, FriendRequestSendConnectInfoListReq::StaticType, Api,
     "/api/friends/request-connect-info-send-list"},
    {FRIENDSHIPS_MINOR::FriendRequestReceiveList, FriendRequestReceiveListReq::StaticType, Api,
     "/api/friends/request-receive-list"},
    {FRIENDSHIPS_MINOR::FriendRequestReceiveConnectInfoList, FriendRequestReceiveConnectInfoListReq::StaticType, Api,
     "/api/friends/request-connect-info-receive-list"},
    {FRIENDSHIPS_MINOR::AddFriendRequest, AddFriendRequestReq::StaticType, FrontEnd},
    {FRIENDSHIPS_MINOR::NTFAddFriendRequest, AddFriendRequestNtf::StaticType, FrontEnd},
    {FRIENDSHIPS_MINOR::AcceptFriendRequest, AcceptFriendRequestReq::StaticType, Api, "/api/friends/accept-request"},
    {FRIENDSHIPS_MINOR::AcceptAllFriendRequest, AcceptAllFriendRequestReq::StaticType, Api,
     "/api/friends/accept-all-request"},
    {FRIENDSHIPS_MINOR::NTFAcceptFriendRequest, AcceptFriendRequestNtf::StaticType, FrontEnd},
    {FRIENDSHIPS_MINOR::RejectFriendRequest, RejectFriendRequestReq::StaticType, Api, "/api/friends/reject-request"},
    {FRIENDSHIPS_MINOR::RejectAllFriendRequest, RejectAllFriendRequestReq::StaticType, Api,
     "/api/friends/reject-all-request"},
    {FRIENDSHIPS_MINOR::NTFRejectFriendRequest, RejectFriendRequestNtf::StaticType, FrontEnd},
    {FRIENDSHIPS_MINOR::DeleteFriend, DeleteFriendReq::StaticType, Api, "/api/friends/delete"},
    {FRIENDSHIPS_MINOR::NTFDeleteFriend, DeleteFriendNtf::StaticType, FrontEnd},
    {FRIENDSHIPS_MINOR::FindFriend, FindFriendReq::StaticType, Api, "/api/friends/find"},
    {FRIENDSHIPS_MINOR::SetFriendFavorite, SetFriendFavoriteReq::StaticType, Api, "/api/friends/set-favorite"},
};

} // namespace Messages
