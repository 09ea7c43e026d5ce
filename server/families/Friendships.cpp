/*
 * Keeps the friends, favourites and open requests of each user and answers the client's messages
 * about them. Friendships and requests are stored with both users, so a change has to be made on
 * both sides; Befriend, Part and CloseRequests do that. A request stands in the sender's Sent and
 * the receiver's Received until it is accepted, rejected, met by one in the other direction or
 * ended by a block. Notices tell the other side about new friends, requests, rejections and
 * deletions. The other people take part by sending the same requests as a client, after a delay.
 */
#include "protocol/Friendships.h"
#include "protocol/Limits.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Friends.h"
#include "server/Listeners.h"
#include "server/Missions.h"
#include "server/People.h"
#include "server/Person.h"
#include "server/Presence.h"
#include "server/Profile.h"

using namespace Messages;

namespace {

// Friends is mutual: if a has b, b has a. Favorites is one's own affair, and the other side isn't
// told.
struct Friendships {
    RECORD(Friendships)
    std::vector<int64_t> Friends, Favorites; // favourites are friends, too
    // These two mirror each other: b stands in the Sent of a exactly when a stands in the Received
    // of b. Changing one side alone would leave a request that one user sees and the other
    // doesn't.
    std::vector<int64_t> Sent, Received;     // requests that are still open
};
DESCRIBE(Friendships, Friends, Favorites, Sent, Received)

bool Has(const std::vector<int64_t>& users, int64_t user) { return std::ranges::find(users, user) != users.end(); }

FriendFlags FlagsOf(bool isFavorite) { return isFavorite ? FriendFlags::IsFavorite : FriendFlags::None; }

// Whether the user is a favourite is read from the owner's list, not the caller's, since
// TellOfFriend builds the info for somebody else.
UserFriendInfo FriendInfo(Caller& caller, int64_t owner, int64_t user) {
    UserFriendInfo info;
    // Fills only the part inherited from UserSimpleInfo, so Flags has to be set separately.
    static_cast<UserSimpleInfo&>(info) = Presence::InfoOf(caller, user);
    info.Flags = FlagsOf(Has(caller.World.Of<Friendships>(owner).Favorites, user));
    return info;
}

std::vector<UserFriendInfo> FriendsOf(Caller& caller) {
    std::vector<UserFriendInfo> infos;
    for (int64_t user : caller.Own<Friendships>().Friends) infos.push_back(FriendInfo(caller, caller.UserSeq, user));
    return infos;
}
std::vector<UserSimpleInfo> InfosOf(Caller& caller, const std::vector<int64_t>& users) {
    std::vector<UserSimpleInfo> infos;
    for (int64_t user : users) infos.push_back(Presence::InfoOf(caller, user));
    return infos;
}

// Clears requests in both directions, so callers needn't know who asked whom. Where there is none,
// erase does nothing.
void CloseRequests(Caller& caller, int64_t a, int64_t b) {
    for (auto [one, other] : {std::pair(a, b), std::pair(b, a)}) {
        std::erase(caller.World.Of<Friendships>(one).Sent, other);
        std::erase(caller.World.Of<Friendships>(one).Received, other);
    }
}

// Tests neither for an existing friendship nor for the limits; AddRequest, Accept and AcceptAll
// look at that first. Called twice for the same pair, it would enter both users twice.
void Befriend(Caller& caller, int64_t a, int64_t b) {
    CloseRequests(caller, a, b);
    caller.World.Of<Friendships>(a).Friends.push_back(b);
    caller.World.Of<Friendships>(b).Friends.push_back(a);
    // Both have made a friend, so the mission is counted once for each, with a Caller in his own
    // name.
    for (auto [one, other] : {std::pair(a, b), std::pair(b, a)}) {
        Caller friendOfOther = caller.For(one);
        Missions::Count(friendOfOther, {.Type = MissionType::MakeFriends, .With = other});
    }
}

// The favourites go as well, as a favourite has to be a friend. Nobody is notified here; DeleteOne
// adds that.
void Part(Caller& caller, int64_t a, int64_t b) {
    for (auto [one, lost] : {std::pair(a, b), std::pair(b, a)}) {
        std::erase(caller.World.Of<Friendships>(one).Friends, lost);
        std::erase(caller.World.Of<Friendships>(one).Favorites, lost);
    }
}

// The client takes a new friend from this notice only.
void TellOfFriend(Caller& caller, int64_t user, int64_t newFriend) {
    caller.Notify(user, AcceptFriendRequestNtf{.Result = FriendInfo(caller, user, newFriend)});
}

} // namespace

static void FriendList(Caller& caller, const FriendListReq&, FriendListRes& answer) {
    answer.Results = FriendsOf(caller);
}
static void ConnectInfoList(Caller& caller, const FriendConnectInfoListReq&, FriendConnectInfoListRes& answer) {
    answer.Results = FriendsOf(caller);
}
static void FollowInfoList(Caller& caller, const FollowFriendConnectInfoListReq&,
                           FollowFriendConnectInfoListRes& answer) {
    answer.Results = FriendsOf(caller);
}
static void SendList(Caller& caller, const FriendRequestSendListReq&, FriendRequestSendListRes& answer) {
    answer.Results = InfosOf(caller, caller.Own<Friendships>().Sent);
}
static void SendInfoList(Caller& caller, const FriendRequestSendConnectInfoListReq&,
                         FriendRequestSendConnectInfoListRes& answer) {
    answer.Results = InfosOf(caller, caller.Own<Friendships>().Sent);
}
static void ReceiveList(Caller& caller, const FriendRequestReceiveListReq&, FriendRequestReceiveListRes& answer) {
    answer.Results = InfosOf(caller, caller.Own<Friendships>().Received);
}
static void ReceiveInfoList(Caller& caller, const FriendRequestReceiveConnectInfoListReq&,
                            FriendRequestReceiveConnectInfoListRes& answer) {
    answer.Results = InfosOf(caller, caller.Own<Friendships>().Received);
}

// One side is enough to look at, since Befriend and Part change both.
bool Friends::Are(const World& world, int64_t userSeq, int64_t other) {
    return Has(world.Of<Friendships>(userSeq).Friends, other);
}
// Goes one way only: whether userSeq has blocked other, not the reverse.
bool Friends::HasBlocked(const World& world, int64_t userSeq, int64_t other) {
    return std::ranges::any_of(world.Account(userSeq).Player.UserBlocks,
                               [=](const UserBlock& block) { return block.UserSimple.UserSeq == other; });
}

static void AddRequest(Caller& caller, const AddFriendRequestReq& request, AddFriendRequestRes& answer) {
    using enum AddFriendRequestResult;
    const int64_t me = caller.UserSeq, other = request.UserSeq;
    Require(other != me && caller.World.Accounts().contains(other), UserNotFound);
    Friendships &mine = caller.Own<Friendships>(), &theirs = caller.World.Of<Friendships>(other);
    Require(!Has(mine.Friends, other), AlreadyFriend);
    Require(!Has(mine.Sent, other), AlreadySent);
    // Only a block by the asker himself refuses. If the other has blocked him, the request is
    // stored all the same, and AcceptAll passes it over.
    Require(!Friends::HasBlocked(caller.World, me, other), Blocked);
    Require(mine.Friends.size() < Limits::Friends, TooManyFriends);
    Require(theirs.Friends.size() < Limits::Friends, OtherHasTooManyFriends);

    answer.UserSimpleInfo = Presence::InfoOf(caller, other);
    // Read before Befriend, which closes the requests; afterwards it would be false even when both
    // have asked.
    answer.IsFriend = Has(mine.Received, other); // both want it
    if (answer.IsFriend) {
        Befriend(caller, me, other);
        TellOfFriend(caller, me, other);
        TellOfFriend(caller, other, me);
        return;
    }
    // Tested only when the request is going to stay open. If the other has asked already, a full
    // list of his doesn't stand in the way of the friendship.
    Require(theirs.Received.size() < Limits::FriendRequests, OtherHasTooManyRequests);
    mine.Sent.push_back(other);
    theirs.Received.push_back(me);
    caller.Notify(other, AddFriendRequestNtf{.UserSimpleInfo = Presence::InfoOf(caller, me)});
}

static void Accept(Caller& caller, const AcceptFriendRequestReq& request, AcceptFriendRequestRes& answer) {
    using enum AcceptFriendRequestResult;
    const int64_t me = caller.UserSeq, other = request.UserSeq;
    Require(caller.World.Accounts().contains(other), UserNotFound);
    Friendships& mine = caller.Own<Friendships>();
    Require(!Has(mine.Friends, other), AlreadyFriend);
    // The consent of the other: without an open request from him, a client could make friends with
    // anybody by sending this message.
    Require(Has(mine.Received, other), NoRequest);
    Require(mine.Friends.size() < Limits::Friends, TooManyFriends);
    Require(caller.World.Of<Friendships>(other).Friends.size() < Limits::Friends, OtherHasTooManyFriends);
    Befriend(caller, me, other);
    answer.Result = FriendInfo(caller, me, other);
    // Only the other is notified, as the caller has the new friend in his answer.
    TellOfFriend(caller, other, me);
}

// As many as there is room for, and nobody whom the player has blocked: he doesn't see that they ask. They stay open.
static void AcceptAll(Caller& caller, const AcceptAllFriendRequestReq&, AcceptAllFriendRequestRes& answer) {
    const int64_t me = caller.UserSeq;
    // Runs over a copy, because Befriend erases from Received and would upset the loop.
    for (int64_t other : std::vector(caller.Own<Friendships>().Received)) {
        // Asked anew for each request, as the caller's list grows on the way. With room for two
        // and five waiting, two at most are accepted and the others stay open.
        const bool hasRoom = caller.Own<Friendships>().Friends.size() < Limits::Friends &&
                             caller.World.Of<Friendships>(other).Friends.size() < Limits::Friends;
        // Goes on instead of stopping, since the next one may have room and not be blocked.
        if (!hasRoom || Friends::HasBlocked(caller.World, me, other)) continue;
        Befriend(caller, me, other);
        answer.AcceptUsers.push_back(other);
        TellOfFriend(caller, me, other);
        TellOfFriend(caller, other, me);
    }
}

static void RejectOne(Caller& caller, int64_t other) {
    CloseRequests(caller, caller.UserSeq, other);
    caller.Notify(other, RejectFriendRequestNtf{.UserSeq = caller.UserSeq});
}
// Who has asked may have blocked him since, of which he hasn't heard.
static void Reject(Caller& caller, const RejectFriendRequestReq& request, RejectFriendRequestRes& answer) {
    // A request that is gone is no error: nothing is changed and nobody notified, yet the answer
    // still names the user.
    if (Has(caller.Own<Friendships>().Received, request.UserSeq)) RejectOne(caller, request.UserSeq);
    answer.RejectedUser = request.UserSeq;
}
static void RejectAll(Caller& caller, const RejectAllFriendRequestReq&, RejectAllFriendRequestRes& answer) {
    // The copy in the answer also serves the loop, since RejectOne empties the caller's own list
    // bit by bit.
    answer.RejectedUsers = caller.Own<Friendships>().Received;
    for (int64_t other : answer.RejectedUsers) RejectOne(caller, other);
}

static void DeleteOne(Caller& caller, int64_t other) {
    Part(caller, caller.UserSeq, other);
    caller.Notify(other, DeleteFriendNtf{.UserSeq = caller.UserSeq});
}
static void Delete(Caller& caller, const DeleteFriendReq& request, DeleteFriendRes& answer) {
    // Friendship is tested again for each entry, so a user named twice gives NotFound the second
    // time, when he is no longer a friend.
    for (int64_t other : request.Users) {
        Require(Has(caller.Own<Friendships>().Friends, other), ResultCode::NotFound);
        DeleteOne(caller, other);
    }
    answer.DeletedUsers = request.Users;
}

// Nobody by that name is a success without a user.
static void Find(Caller& caller, const FindFriendReq& request, FindFriendRes& answer) {
    if (const UserAccount* found = caller.World.FindByNick(request.SearchNick))
        answer.Result = Presence::InfoOf(caller, found->UserSeq());
}

static void SetFavorite(Caller& caller, const SetFriendFavoriteReq& request, SetFriendFavoriteRes& answer) {
    Friendships& mine = caller.Own<Friendships>();
    Require(Has(mine.Friends, request.UserSeq), ResultCode::NotFound);
    // Erased in either case, so that marking a favourite again doesn't enter him twice.
    std::erase(mine.Favorites, request.UserSeq);
    if (request.IsFavorite) mine.Favorites.push_back(request.UserSeq);
    Require(std::ssize(mine.Favorites) <= Limits::FavoriteFriends, ResultCode::Fail);
    answer.UserSeq = request.UserSeq;
    answer.Flags = FlagsOf(request.IsFavorite);
}

static const Answers answers(&FriendList, &ConnectInfoList, &FollowInfoList, &SendList, &SendInfoList, &ReceiveList,
                             &ReceiveInfoList, &AddRequest, &Accept, &AcceptAll, &Reject, &RejectAll, &Delete, &Find,
                             &SetFavorite);

// Most say yes after a moment; the same few never do.
static void AnswerSoon(Person& me, int64_t from) {
    // Depends on the number alone, so a person keeps to his habit: 1003 leaves 1 and says no, 1004
    // leaves 2 and says yes.
    const bool isShy = me.UserSeq % 6 == 1;
    // After 3 to 7. Both values are captured by copy, as the notice is gone by then. If the
    // request has been closed meanwhile, Accept refuses and Reject does nothing.
    me.After(3 + me.Random(5), [from, isShy](Person& me) {
        if (isShy)
            me.Send(RejectFriendRequestReq{.UserSeq = from});
        else
            me.Send(AcceptFriendRequestReq{.UserSeq = from});
    });
}
static void HearRequest(Person& me, const AddFriendRequestNtf& notice) {
    AnswerSoon(me, notice.UserSimpleInfo.UserSeq);
}
// The servers may have ended before that moment.
static void WakeUp(Person& me, const Woke&) {
    // AnswerSoon only plans the answers, so Received doesn't change during the loop.
    for (int64_t from : me.World.Of<Friendships>(me.UserSeq).Received) AnswerSoon(me, from);
}
static const Behaviour behaviour(&HearRequest, &WakeUp);

// Now and then somebody wants to know who has come.
static void SendVisitors(Caller& caller, const PlayerDataAsked&) {
    if (caller.Account().IsPerson()) return;
    const std::vector<int64_t> people = People::All(caller.World);
    // Three visits, the first after 60 to 119 seconds, the last after 1200 to 1259. The same
    // person may be drawn twice or be a friend already; AddRequest then refuses him.
    for (int minutes : {1, 6, 20}) {
        const int64_t visitor = people[caller.Random(static_cast<int>(people.size()))];
        caller.Prompt(visitor, minutes * 60 + caller.Random(60),
                      [user = caller.UserSeq](Person& me) { me.Send(AddFriendRequestReq{.UserSeq = user}); });
    }
}

// The caller is the one who blocks. Open requests vanish in both directions without a notice,
// while a friend is told that the friendship has ended; the test keeps that notice from going to
// somebody who wasn't one.
static void EndFriendship(Caller& caller, const UserBlocked& block) {
    CloseRequests(caller, caller.UserSeq, block.UserSeq);
    if (Has(caller.Own<Friendships>().Friends, block.UserSeq)) DeleteOne(caller, block.UserSeq);
}

static void LeaveForGood(Caller& caller, const AccountForgotten&) {
    // A copy, as the three loops erase from the live lists. Friends and askers are notified;
    // requests he has sent himself are withdrawn silently. Afterwards he stands in none of these
    // users' lists.
    const Friendships before = caller.Own<Friendships>();
    for (int64_t other : before.Friends) DeleteOne(caller, other);
    for (int64_t other : before.Received) RejectOne(caller, other);
    for (int64_t other : before.Sent) CloseRequests(caller, caller.UserSeq, other);
}
static const Listeners listeners(&SendVisitors, &EndFriendship, &LeaveForGood);

static void MakeOldFriend(Caller& caller) {
    // The account is made once and found from then on, so later veterans become friends of the
    // same one.
    if (const UserAccount* known = caller.World.Find(Provider::Guest, "Pia"))
        return Befriend(caller, caller.UserSeq, known->UserSeq());
    Caller away = Accounts::Make(caller, {.provider = Provider::Guest, .id = "Pia", .gender = GenderType::F});
    away.Account().Player.userInfo.Nick = "Pia";
    Accounts::SetLevel(away, 14);
    Accounts::Dress(away, 41);
    Presence::SetLastSeen(away, away.UserSeq, caller.Now().AddDays(-2));
    Befriend(caller, caller.UserSeq, away.UserSeq);
}

static void AddFriends(Caller& caller) {
    const std::vector<int64_t> people = People::All(caller.World);
    // Needs at least 14 people, as the highest place is 13. Befriend is called directly, so the
    // limits aren't tested.
    for (int place : {0, 1, 2, 4, 5, 8, 10, 13}) Befriend(caller, caller.UserSeq, people[place]);
    // Both places are among the friends above, as favourites have to be.
    caller.Own<Friendships>().Favorites = {people[0], people[5]};
    MakeOldFriend(caller);
    // None of these is among the friends above, so nobody is a friend and an asker at once. Both
    // sides are written by hand, since going round AddRequest leaves the mirroring to this loop.
    for (int place : {3, 6, 11}) {
        caller.Own<Friendships>().Received.push_back(people[place]);
        caller.World.Of<Friendships>(people[place]).Sent.push_back(caller.UserSeq);
    }
}
static const Given veteran("Veteran", &AddFriends);
