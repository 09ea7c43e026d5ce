/*
 * Declares the data that client and servers exchange about friends: lists, requests to become
 * friends, their acceptance or rejection, deletion, search and favorites. What a client asks
 * derives from RequestBase, the answer from ResponseBase, and what is told unasked from NtfBase.
 * Adding, accepting, rejecting and deleting have all three; the others are plain pairs of request
 * and answer. Scalar members start at zero or false, so a message that is not filled in has
 * defined values.
 */
#pragma once

#include "protocol/Message.h"
#include "protocol/Models.h"

namespace Messages {

// A user together with the flags of the friendship. It is part of answers and notifications and is
// no message itself, which is why its base is UserSimpleInfo.
struct UserFriendInfo : UserSimpleInfo {
    RECORD(UserFriendInfo, UserSimpleInfo)
    FriendFlags Flags{};
};

struct FriendListReq : RequestBase {
    RECORD(FriendListReq, RequestBase)
};
struct FriendListRes : ResponseBase {
    RECORD(FriendListRes, ResponseBase)
    std::vector<UserFriendInfo> Results;
};

// Asks for the same element type as FriendListReq does, UserFriendInfo, but is a type of its own
// because each request has its own number and path.
struct FriendConnectInfoListReq : RequestBase {
    RECORD(FriendConnectInfoListReq, RequestBase)
};
struct FriendConnectInfoListRes : ResponseBase {
    RECORD(FriendConnectInfoListRes, ResponseBase)
    std::vector<UserFriendInfo> Results;
};

struct FollowFriendConnectInfoListReq : RequestBase {
    RECORD(FollowFriendConnectInfoListReq, RequestBase)
};
struct FollowFriendConnectInfoListRes : ResponseBase {
    RECORD(FollowFriendConnectInfoListRes, ResponseBase)
    std::vector<UserFriendInfo> Results;
};

// Requests that are still open are answered with UserSimpleInfo, without FriendFlags, unlike the
// lists of friends above.
struct FriendRequestSendListReq : RequestBase {
    RECORD(FriendRequestSendListReq, RequestBase)
};
struct FriendRequestSendListRes : ResponseBase {
    RECORD(FriendRequestSendListRes, ResponseBase)
    std::vector<UserSimpleInfo> Results;
};

struct FriendRequestSendConnectInfoListReq : RequestBase {
    RECORD(FriendRequestSendConnectInfoListReq, RequestBase)
};
struct FriendRequestSendConnectInfoListRes : ResponseBase {
    RECORD(FriendRequestSendConnectInfoListRes, ResponseBase)
    std::vector<UserSimpleInfo> Results;
};

struct FriendRequestReceiveListReq : RequestBase {
    RECORD(FriendRequestReceiveListReq, RequestBase)
};
struct FriendRequestReceiveListRes : ResponseBase {
    RECORD(FriendRequestReceiveListRes, ResponseBase)
    std::vector<UserSimpleInfo> Results;
};

struct FriendRequestReceiveConnectInfoListReq : RequestBase {
    RECORD(FriendRequestReceiveConnectInfoListReq, RequestBase)
};
struct FriendRequestReceiveConnectInfoListRes : ResponseBase {
    RECORD(FriendRequestReceiveConnectInfoListRes, ResponseBase)
    std::vector<UserSimpleInfo> Results;
};

struct AddFriendRequestReq : RequestBase {
    RECORD(AddFriendRequestReq, RequestBase)
    int64_t UserSeq = 0;
};
// Values count up from 0, so AlreadyFriend is 3 and Blocked is 7. One put in the middle would
// shift all after it, and both ends must agree on the numbers.
enum class AddFriendRequestResult : int {
    Success,
    UserNotFound,
    AlreadySent,
    AlreadyFriend,
    TooManyFriends,
    OtherHasTooManyFriends,
    OtherHasTooManyRequests,
    Blocked // by the player himself
};
struct AddFriendRequestRes : ResponseBase {
    RECORD(AddFriendRequestRes, ResponseBase)
    bool IsFriend = false;
    // The type is qualified because the member has the same name and hides it within the struct.
    Messages::UserSimpleInfo UserSimpleInfo;
};
struct AddFriendRequestNtf : NtfBase {
    RECORD(AddFriendRequestNtf, NtfBase)
    Messages::UserSimpleInfo UserSimpleInfo;
};

struct AcceptFriendRequestReq : RequestBase {
    RECORD(AcceptFriendRequestReq, RequestBase)
    int64_t UserSeq = 0;
};
// Numbered apart from AddFriendRequestResult: 1 is NoRequest here but UserNotFound there, so a
// number has a meaning only with the request it answers.
enum class AcceptFriendRequestResult : int {
    Success,
    NoRequest,
    UserNotFound,
    AlreadyFriend,
    TooManyFriends,
    OtherHasTooManyFriends
};
struct AcceptFriendRequestRes : ResponseBase {
    RECORD(AcceptFriendRequestRes, ResponseBase)
    UserFriendInfo Result;
};

struct AcceptAllFriendRequestReq : RequestBase {
    RECORD(AcceptAllFriendRequestReq, RequestBase)
};
// Gives ids alone, where the answer to a single acceptance holds a whole UserFriendInfo.
struct AcceptAllFriendRequestRes : ResponseBase {
    RECORD(AcceptAllFriendRequestRes, ResponseBase)
    std::vector<int64_t> AcceptUsers;
};

struct AcceptFriendRequestNtf : NtfBase {
    RECORD(AcceptFriendRequestNtf, NtfBase)
    UserFriendInfo Result;
};

struct RejectFriendRequestReq : RequestBase {
    RECORD(RejectFriendRequestReq, RequestBase)
    int64_t UserSeq = 0;
};
struct RejectFriendRequestRes : ResponseBase {
    RECORD(RejectFriendRequestRes, ResponseBase)
    int64_t RejectedUser = 0;
};

struct RejectAllFriendRequestReq : RequestBase {
    RECORD(RejectAllFriendRequestReq, RequestBase)
};
struct RejectAllFriendRequestRes : ResponseBase {
    RECORD(RejectAllFriendRequestRes, ResponseBase)
    std::vector<int64_t> RejectedUsers;
};

struct RejectFriendRequestNtf : NtfBase {
    RECORD(RejectFriendRequestNtf, NtfBase)
    int64_t UserSeq = 0;
};

struct DeleteFriendReq : RequestBase {
    RECORD(DeleteFriendReq, RequestBase)
    std::vector<int64_t> Users;
};
// Has a list of its own instead of relying on the one in the request, so the answer can name fewer
// users than were asked for.
struct DeleteFriendRes : ResponseBase {
    RECORD(DeleteFriendRes, ResponseBase)
    std::vector<int64_t> DeletedUsers;
};
struct DeleteFriendNtf : NtfBase {
    RECORD(DeleteFriendNtf, NtfBase)
    int64_t UserSeq = 0;
};

struct FindFriendReq : RequestBase {
    RECORD(FindFriendReq, RequestBase)
    std::string SearchNick;
};
struct FindFriendRes : ResponseBase {
    RECORD(FindFriendRes, ResponseBase)
    UserSimpleInfo Result;
};

struct SetFriendFavoriteReq : RequestBase {
    RECORD(SetFriendFavoriteReq, RequestBase)
    int64_t UserSeq = 0;
    bool IsFavorite = false;
};
// Returns the whole set of flags, not just the favorite bit that was asked for, so a client can
// replace what it holds.
struct SetFriendFavoriteRes : ResponseBase {
    RECORD(SetFriendFavoriteRes, ResponseBase)
    int64_t UserSeq = 0;
    FriendFlags Flags{};
};

} // namespace Messages
