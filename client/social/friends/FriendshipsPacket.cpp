/*
 * Sends the player's wishes about friends to the server and writes the answers into the shared
 * friend store. Request methods change nothing locally; the store follows when the matching Recv
 * method runs, so a refused request leaves it as it was. Notices that the server sends unasked,
 * the NTF methods, work on the same lists. Failures with a text of their own are shown in a
 * message box, and most successes of the player's own actions in a short snack message.
 */
#include "client/social/friends/FriendshipsPacket.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/NetDataManager.h"
#include "client/net/NetworkUtility.h"
#include "client/social/chat/ChatEvents.h"
#include "client/social/friends/FriendNetData.h"
#include "client/social/friends/FriendUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"
#include "protocol/Limits.h"

using namespace Messages;
using LanguageUtility::GetDescription;
using LanguageUtility::GetDescriptionFormat;

FriendshipsPacket::FriendshipsPacket() : BasePacket(MAJOR::Friendships) {
    // A method that takes an answer or a notice has to be named here besides being declared, since
    // this is where the handlers are handed to the base class.
    Receive(&FriendshipsPacket::RecvFriendList, &FriendshipsPacket::RecvFriendConnectInfoList,
            &FriendshipsPacket::RecvFollowFriendConnectInfoList, &FriendshipsPacket::RecvFriendRequestSendList,
            &FriendshipsPacket::RecvFriendRequestSendConnectInfoList, &FriendshipsPacket::RecvFriendRequestReceiveList,
            &FriendshipsPacket::RecvFriendRequestReceiveConnectInfoList, &FriendshipsPacket::RecvAddFriendRequest,
            &FriendshipsPacket::RecvAcceptFriendRequest, &FriendshipsPacket::RecvAcceptAllFriendRequest,
            &FriendshipsPacket::RecvRejectFriendRequest, &FriendshipsPacket::RecvRejectAllFriendRequest,
            &FriendshipsPacket::RecvDeleteFriend, &FriendshipsPacket::RecvFindFriend,
            &FriendshipsPacket::RecvSetFriendFavorite, &FriendshipsPacket::RecvNTFAddFriendRequest,
            &FriendshipsPacket::RecvNTFAcceptFriendRequest, &FriendshipsPacket::RecvNTFRejectFriendRequest,
            &FriendshipsPacket::RecvNTFDeleteFriend);
}

// Questions, the search among them, go out by RequestPacket; whatever changes a friendship, a
// request or a favorite goes by RequestChange.
PendingRequest FriendshipsPacket::RequestFriendsList() { return RequestPacket(FriendListReq()); }
PendingRequest FriendshipsPacket::RequestFriendConnectInfoList() { return RequestPacket(FriendConnectInfoListReq()); }
PendingRequest FriendshipsPacket::RequestFollowFriendConnectInfoList() {
    return RequestPacket(FollowFriendConnectInfoListReq());
}
PendingRequest FriendshipsPacket::RequestFriendRequestSendList() { return RequestPacket(FriendRequestSendListReq()); }
PendingRequest FriendshipsPacket::RequestFriendRequestSendConnectInfoList() {
    return RequestPacket(FriendRequestSendConnectInfoListReq());
}
PendingRequest FriendshipsPacket::RequestFriendRequestReceiveList() {
    return RequestPacket(FriendRequestReceiveListReq());
}
PendingRequest FriendshipsPacket::RequestFriendRequestReceiveConnectInfoList() {
    return RequestPacket(FriendRequestReceiveConnectInfoListReq());
}

PendingRequest FriendshipsPacket::RequestAddFriendRequest(int64_t userSeq) {
    return RequestChange(AddFriendRequestReq{.UserSeq = userSeq});
}
PendingRequest FriendshipsPacket::RequestAcceptFriendRequest(int64_t userSeq) {
    return RequestChange(AcceptFriendRequestReq{.UserSeq = userSeq});
}
PendingRequest FriendshipsPacket::RequestAcceptAllFriendRequest() { return RequestChange(AcceptAllFriendRequestReq()); }
PendingRequest FriendshipsPacket::RequestRejectFriendRequest(int64_t userSeq) {
    return RequestChange(RejectFriendRequestReq{.UserSeq = userSeq});
}
PendingRequest FriendshipsPacket::RequestRejectAllFriendRequest() { return RequestChange(RejectAllFriendRequestReq()); }
PendingRequest FriendshipsPacket::RequestDeleteFriend(std::vector<int64_t> users) {
    return RequestChange(DeleteFriendReq{.Users = std::move(users)});
}
PendingRequest FriendshipsPacket::RequestFindFriend(std::string nickname) {
    return RequestPacket(FindFriendReq{.SearchNick = std::move(nickname)});
}
PendingRequest FriendshipsPacket::RequestSetFriendFavorite(int64_t userSeq, bool isFavorite) {
    return RequestChange(SetFriendFavoriteReq{.UserSeq = userSeq, .IsFavorite = isFavorite});
}

// Entries are keyed by user number: one who is there already is overwritten, and of two entries
// with the same number the later stays.
template <class User> static void AddAll(OrderedMap<int64_t, User>& map, const std::vector<User>& users) {
    for (const User& user : users) map[user.UserSeq] = user;
}

void FriendshipsPacket::RecvFriendList(const FriendListRes& data) {
    // Cleared first, so the answer replaces the list and somebody who is no longer a friend does
    // not linger.
    NetDataManager::FriendNetData().FrienduserList.Clear();
    AddAll(NetDataManager::FriendNetData().FrienduserList, data.Results);
}
void FriendshipsPacket::RecvFriendRequestSendList(const FriendRequestSendListRes& data) {
    AddAll(NetDataManager::FriendNetData().FriendRequestList, data.Results);
}
void FriendshipsPacket::RecvFriendRequestReceiveList(const FriendRequestReceiveListRes& data) {
    AddAll(NetDataManager::FriendNetData().FriendResponseList, data.Results);
}

// Of those who are known already; nobody is added.
template <class User> static void Update(OrderedMap<int64_t, User>& known, const std::vector<User>& users) {
    // The whole entry is replaced, not just the place where the user is, so these answers must
    // carry complete users. One who left the list between question and answer is skipped and does
    // not come back through it.
    for (const User& user : users)
        if (User* old = known.Find(user.UserSeq)) *old = user;
}

void FriendshipsPacket::RecvFriendConnectInfoList(const FriendConnectInfoListRes& data) {
    Update(NetDataManager::FriendNetData().FrienduserList, data.Results);
}
void FriendshipsPacket::RecvFollowFriendConnectInfoList(const FollowFriendConnectInfoListRes& data) {
    // Followed friends are kept in the same list as the other friends, so this answer refreshes
    // just the part of it that it names.
    Update(NetDataManager::FriendNetData().FrienduserList, data.Results);
}
void FriendshipsPacket::RecvFriendRequestSendConnectInfoList(const FriendRequestSendConnectInfoListRes& data) {
    Update(NetDataManager::FriendNetData().FriendRequestList, data.Results);
}
void FriendshipsPacket::RecvFriendRequestReceiveConnectInfoList(const FriendRequestReceiveConnectInfoListRes& data) {
    Update(NetDataManager::FriendNetData().FriendResponseList, data.Results);
}

// Texts for the refusals that have one. The remaining results, Success among them, fall to the
// default and are told apart by the caller.
static std::string TextOf(AddFriendRequestResult result) {
    using enum AddFriendRequestResult;
    switch (result) {
    case UserNotFound: return GetDescription("friend_request_fail_1");
    case AlreadySent: return GetDescription("riduvev_friend_alreadysend");
    case AlreadyFriend: return GetDescription("riduvev_friendrequest_fail");
    case TooManyFriends: return GetDescription("friend_request_fail_2");
    case OtherHasTooManyFriends: return GetDescription("friend_request_fail_3");
    case OtherHasTooManyRequests: return GetDescription("friend_request_fail_4");
    default: return "";
    }
}

void FriendshipsPacket::RecvAddFriendRequest(AddFriendRequestResult result, const AddFriendRequestRes& data) {
    using enum AddFriendRequestResult;
    // Tested first, because TextOf has no case for it and it would otherwise end as a general
    // error below.
    if (result == Blocked) return; // by the player himself: his screen offers to end that
    if (std::string failure = TextOf(result); !failure.empty()) return MessageBoxUtility::MessageBoxConfirm(failure);
    if (result != Success)
        return NetworkUtility::RecvPacketResultError(FRIENDSHIPS_MINOR::AddFriendRequest, ResultNumber(result));

    const UserSimpleInfo& user = data.UserSimpleInfo;
    // The answer can say that the two are friends at once. Then nobody is left to wait for, so the
    // user is not put among the sent requests, and the notice speaks of an accepted request
    // instead of a sent one.
    if (!data.IsFriend) NetDataManager::FriendNetData().FriendRequestList[user.UserSeq] = user;
    SnackMessageUtility::SetSnackMessage(GetDescriptionFormat(
        data.IsFriend ? "riduvev_friendrequest_accept" : "riduvev_friendrequest_send", user.UserNick));
}

// Meant for failures: a result without its own case, even Success, gets the general text that
// accepting failed. Callers therefore handle success before they ask.
static std::string TextOf(AcceptFriendRequestResult result) {
    using enum AcceptFriendRequestResult;
    switch (result) {
    case UserNotFound: return GetDescription("error_user_not_found");
    case AlreadyFriend: return GetDescription("friend_fail_already_friend");
    case TooManyFriends: return GetDescription("friend_fail_slot_me");
    case OtherHasTooManyFriends: return GetDescription("friend_fail_slot_opponent");
    default: return GetDescription("friend_fail_accept");
    }
}

void FriendshipsPacket::RecvAcceptFriendRequest(AcceptFriendRequestResult result, const AcceptFriendRequestRes& data) {
    // On a refusal the store is left alone, so the request stays in the list and can be answered
    // again.
    if (result != AcceptFriendRequestResult::Success) return MessageBoxUtility::MessageBoxConfirm(TextOf(result));
    NetDataManager::FriendNetData().AddFriendList(data.Result);
    SnackMessageUtility::SetSnackMessage(GetDescriptionFormat("riduvev_friendrequest_accept", data.Result.UserNick));
}

// The new friends come one by one, each with a notice. For the others there was no room.
void FriendshipsPacket::RecvAcceptAllFriendRequest(const AcceptAllFriendRequestRes& data) {
    FriendNetData& store = NetDataManager::FriendNetData();
    // The accepted requests leave the list before the check below, so whatever is still open there
    // was not accepted. Requests from blocked users do not count as open and cause no message.
    for (int64_t user : data.AcceptUsers) store.FriendResponseList.Remove(user);
    if (!FriendUtility::HasOpenRequest()) return;
    // Accepted users may not be in the friend list yet, as they arrive by separate notices.
    // Without counting them a full list would look as if it had room, and the message would blame
    // the other side.
    const size_t coming = std::ranges::count_if(data.AcceptUsers, [&](int64_t user) { return !store.IsFriend(user); });
    // If the limit were 100, 97 stored friends and 3 still coming would make 100, so the player's
    // own list is full; with 2 coming it is 99, and the others' lists are named as the reason.
    const bool isFull = store.FrienduserList.size() + coming >= Limits::Friends;
    MessageBoxUtility::MessageBoxConfirm(
        TextOf(isFull ? AcceptFriendRequestResult::TooManyFriends : AcceptFriendRequestResult::OtherHasTooManyFriends));
}

void FriendshipsPacket::RecvRejectFriendRequest(const RejectFriendRequestRes& data) {
    // The number comes from the answer, not from what was asked, so the list follows what the
    // server did.
    NetDataManager::FriendNetData().FriendResponseList.Remove(data.RejectedUser);
    SnackMessageUtility::SetSnackMessage(GetDescription("friend_reject"));
}

void FriendshipsPacket::RecvRejectAllFriendRequest(const RejectAllFriendRequestRes&) {
    NetDataManager::FriendNetData().FriendResponseList.Clear();
    SnackMessageUtility::SetSnackMessage(GetDescription("friend_reject_all"));
}

void FriendshipsPacket::RecvDeleteFriend(const DeleteFriendRes& data) {
    // The answer names those who were really deleted, and one notice serves for them all.
    for (int64_t user : data.DeletedUsers) NetDataManager::FriendNetData().RemoveFriendList(user);
    SnackMessageUtility::SetSnackMessage(GetDescription("friend_delete"));
}

void FriendshipsPacket::RecvFindFriend(const FindFriendRes& data) {
    // The event must come before the next line, which overwrites the number of the user found
    // earlier.
    ChatEvents::OnPrevFindUser(NetDataManager::FriendNetData().FindFriendInfo.UserSeq);
    NetDataManager::FriendNetData().FindFriendInfo = data.Result;
}

void FriendshipsPacket::RecvSetFriendFavorite(const SetFriendFavoriteRes& data) {
    // Just the flags are taken over; the rest of the entry stays. If the user is no longer a
    // friend, the answer has no effect.
    if (UserFriendInfo* user = NetDataManager::FriendNetData().FrienduserList.Find(data.UserSeq))
        user->Flags = data.Flags;
}

void FriendshipsPacket::RecvNTFAddFriendRequest(const AddFriendRequestNtf& data) {
    // Kept even when the sender is blocked, but then without an alert. Since the block is checked
    // whenever a list is built, the request can show up once the block ends.
    NetDataManager::FriendNetData().FriendResponseList[data.UserSimpleInfo.UserSeq] = data.UserSimpleInfo;
    if (FriendUtility::IsListed(data.UserSimpleInfo)) ChatEvents::OnFriendRequestAlert(true);
}
void FriendshipsPacket::RecvNTFAcceptFriendRequest(const AcceptFriendRequestNtf& data) {
    // Also the way by which friends from an accept-all reach the list, one notice for each.
    NetDataManager::FriendNetData().AddFriendList(data.Result);
}
void FriendshipsPacket::RecvNTFRejectFriendRequest(const RejectFriendRequestNtf& data) {
    // The other user declined, so the player's own request is no longer pending; no message is
    // shown for it.
    NetDataManager::FriendNetData().FriendRequestList.Remove(data.UserSeq);
}
void FriendshipsPacket::RecvNTFDeleteFriend(const DeleteFriendNtf& data) {
    NetDataManager::FriendNetData().RemoveFriendList(data.UserSeq);
}
