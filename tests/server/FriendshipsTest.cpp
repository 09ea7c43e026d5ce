/*
 * Follows friendships between signed-in players from request to answer, favourite, deletion and
 * block. Each step is sent as a request by one side, then checked in that side's answer and in the
 * notices or lists of the other. Taking notices empties them, so a later check sees only what has
 * arrived since. Ana and Ben are played by the tests; Mina, Jun and the rest answer by themselves
 * only after a test has ended the quiet.
 */
#include "protocol/Friendships.h"
#include "protocol/Player.h"
#include "server/Profile.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using testing::ElementsAre;
using testing::IsEmpty;

class FriendshipsOnServers : public ServersFixture {
protected:
    // Otherwise requests from the other people could turn up among the notices and lists that are
    // compared exactly.
    FriendshipsOnServers() { servers->Tell("set IsQuiet true"); }
    // Keeps the order of the servers' list, which ElementsAre compares as well.
    std::vector<int64_t> FriendsOf(int64_t user) {
        std::vector<int64_t> friends;
        for (const UserFriendInfo& info : Ask<FriendListRes>(user, FriendListReq()).Results)
            friends.push_back(info.UserSeq);
        return friends;
    }
    // Works for any notice whose Result has a UserSeq. The notices are used up, so a second call
    // returns only newer ones.
    template <class Ntf> std::vector<int64_t> NewFriendsTold(int64_t user) {
        std::vector<int64_t> friends;
        for (const Ntf& notice : TakeNotices<Ntf>(user)) friends.push_back(notice.Result.UserSeq);
        return friends;
    }
    int64_t ana = SignIn("ana"), ben = SignIn("ben");
};

TEST_F(FriendshipsOnServers, BothSidesLearnOfEveryStep) {
    // A request alone makes no friends; that takes the other side's acceptance.
    EXPECT_FALSE(Ask<AddFriendRequestRes>(ana, AddFriendRequestReq{.UserSeq = ben}).IsFriend);
    EXPECT_EQ(TakeNotices<AddFriendRequestNtf>(ben).at(0).UserSimpleInfo.UserSeq, ana);
    EXPECT_EQ(Ask<AcceptFriendRequestRes>(ben, AcceptFriendRequestReq{.UserSeq = ana}).Result.UserSeq, ana);
    EXPECT_THAT(NewFriendsTold<AcceptFriendRequestNtf>(ana), ElementsAre(ben));
    EXPECT_THAT(FriendsOf(ana), ElementsAre(ben));
    EXPECT_THAT(FriendsOf(ben), ElementsAre(ana));

    EXPECT_EQ(Ask<SetFriendFavoriteRes>(ana, SetFriendFavoriteReq{.UserSeq = ben, .IsFavorite = true}).Flags,
              FriendFlags::IsFavorite);
    // The flag is read again from the list, which shows that it was kept and not just answered.
    EXPECT_EQ(Ask<FriendListRes>(ana, FriendListReq()).Results.at(0).Flags, FriendFlags::IsFavorite);

    // Ben ends what Ana began: either side can delete, and the other one is told.
    Ask<DeleteFriendRes>(ben, DeleteFriendReq{.Users = {ana}});
    EXPECT_EQ(TakeNotices<DeleteFriendNtf>(ana).at(0).UserSeq, ben);
    EXPECT_THAT(FriendsOf(ana), IsEmpty());
}

// The client takes new friends from notices only.
TEST_F(FriendshipsOnServers, WhoAskEachOtherAreFriendsAtOnce) {
    Ask<AddFriendRequestRes>(ana, AddFriendRequestReq{.UserSeq = ben});
    // Ben's request counts as the answer to Ana's. Both get the notice, even Ben, whose own
    // request made them friends.
    EXPECT_TRUE(Ask<AddFriendRequestRes>(ben, AddFriendRequestReq{.UserSeq = ana}).IsFriend);
    EXPECT_THAT(NewFriendsTold<AcceptFriendRequestNtf>(ana), ElementsAre(ben));
    EXPECT_THAT(NewFriendsTold<AcceptFriendRequestNtf>(ben), ElementsAre(ana));

    for (int64_t person : {Mina, Jun}) Send(person, AddFriendRequestReq{.UserSeq = ana});
    EXPECT_THAT(Ask<AcceptAllFriendRequestRes>(ana, AcceptAllFriendRequestReq()).AcceptUsers, ElementsAre(Mina, Jun));
    // Ben is missing here because his notice was taken above.
    EXPECT_THAT(NewFriendsTold<AcceptFriendRequestNtf>(ana), ElementsAre(Mina, Jun));
    EXPECT_THAT(Ask<FriendRequestReceiveListRes>(ana, FriendRequestReceiveListReq()).Results, IsEmpty());
}

TEST_F(FriendshipsOnServers, RefuseWhatMakesNoSense) {
    // Turns the plain number into the enum, so that failures can be compared by reason.
    auto ask = [&](int64_t from, int64_t to) {
        return static_cast<AddFriendRequestResult>(Send(from, AddFriendRequestReq{.UserSeq = to}));
    };
    using enum AddFriendRequestResult;
    EXPECT_EQ(ask(ana, 999'999), UserNotFound);
    EXPECT_EQ(ask(ana, ana), UserNotFound);
    // The order matters: the first request has to succeed for the second to be AlreadySent.
    EXPECT_EQ(ask(ana, ben), Success);
    EXPECT_EQ(ask(ana, ben), AlreadySent);
    EXPECT_EQ(Send(ben, RejectFriendRequestReq{.UserSeq = ana}), 0);
    EXPECT_EQ(TakeNotices<RejectFriendRequestNtf>(ana).at(0).UserSeq, ben);
    // A refusal removes the request, so it can't be accepted afterwards.
    EXPECT_TRUE(IsResult(Send(ben, AcceptFriendRequestReq{.UserSeq = ana}), AcceptFriendRequestResult::NoRequest));

    // Writes the block straight into Ana's account, without the event that the tests below
    // announce, so only the check made when asking is tested.
    Act(ana, [&](Caller& caller) {
        caller.Account().Player.UserBlocks.push_back({.UserSimple = caller.World.Account(ben).Simple()});
    });
    // Here the one who asks is the one who blocked.
    EXPECT_EQ(ask(ana, ben), Blocked);
    EXPECT_EQ(Ask<FindFriendRes>(ana, FindFriendReq{.SearchNick = "Nobody"}).Result.UserSeq, 0) << "and no refusal";
    EXPECT_EQ(Ask<FindFriendRes>(ana, FindFriendReq{.SearchNick = "Mina"}).Result.UserSeq, Mina);
}

// Nobody is told that he is blocked.
TEST_F(FriendshipsOnServers, WhoIsBlockedCanRefuseWhatHeWasAskedBefore) {
    Ask<AddFriendRequestRes>(ana, AddFriendRequestReq{.UserSeq = ben});
    // The request is older than the block. Ben must get the usual answer to his refusal, since an
    // error would give the block away.
    Act(ana, [&](Caller& caller) { caller.Announce(UserBlocked{ben}); });
    EXPECT_EQ(Ask<RejectFriendRequestRes>(ben, RejectFriendRequestReq{.UserSeq = ana}).RejectedUser, ana);
}

TEST_F(FriendshipsOnServers, WhoIsBlockedIsNoFriendAnyMore) {
    Ask<AddFriendRequestRes>(ana, AddFriendRequestReq{.UserSeq = ben});
    Ask<AddFriendRequestRes>(ben, AddFriendRequestReq{.UserSeq = ana});
    Act(ana, [&](Caller& caller) { caller.Announce(UserBlocked{ben}); });
    EXPECT_THAT(FriendsOf(ana), IsEmpty());
    EXPECT_THAT(FriendsOf(ben), IsEmpty());
    // Exactly one notice, so that Ben's client drops her once.
    EXPECT_EQ(TakeNotices<DeleteFriendNtf>(ben).size(), 1);
}

// Nobody can ask twice, so an answer that never comes would stand in the way for good.
TEST_F(FriendshipsOnServers, PeopleAnswerWhatTheyWereAskedBeforeARestart) {
    // Mina is quiet, so the request is still unanswered at the restart and has to survive it.
    EXPECT_EQ(Send(ana, AddFriendRequestReq{.UserSeq = Mina}), 0);
    Restart();
    servers->Tell("set IsQuiet false");
    Pass(10);
    EXPECT_THAT(FriendsOf(ana), ElementsAre(Mina));
}

TEST_F(FriendshipsOnServers, PeopleAnswerAndAskThemselves) {
    servers->Tell("set IsQuiet false");
    // Twelve people with consecutive ids are asked. Some may refuse, so more than five friends are
    // enough, but none may leave the request open.
    for (int64_t person = Mina; person < Mina + 12; ++person) Send(ana, AddFriendRequestReq{.UserSeq = person});
    Pass(10);
    EXPECT_GT(FriendsOf(ana).size(), 5);
    EXPECT_THAT(Ask<FriendRequestSendListRes>(ana, FriendRequestSendListReq()).Results, IsEmpty());

    // Ben loads his data first, then gets one request from the others in 125 seconds, neither none
    // nor a flood.
    Ask<GetPlayerDataRes>(ben, GetPlayerDataReq());
    Pass(125);
    EXPECT_EQ(TakeNotices<AddFriendRequestNtf>(ben).size(), 1);
}

} // namespace
