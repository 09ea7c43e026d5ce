/*
 * Takes fams from their founding to the leaving of their last member: who may join, who may
 * manage, what lies in the storage and who is told. Three newcomers play against each other
 * through requests, and the notices they receive are checked along with the answers. Other tests
 * switch on the people run by the servers and let time pass to see whom they join, what they open
 * and what they leave alone. The last test checks the counting of points without any servers.
 */
#include "protocol/Fam.h"
#include "protocol/Inventory.h"
#include "protocol/Player.h"
#include "server/Bag.h"
#include "server/Fams.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;
using enum SharedDefine_Fam::FamPosition;

using SharedDefine_Fam::FamJoinType;
constexpr auto Free = FamJoinType::Free, Approval = FamJoinType::Approval;

class FamServers : public ServersFixture {
protected:
    // Keeps the people run by the servers from acting, so that members and notices come from the
    // test alone. Tests about those people set it to false and then let time pass.
    FamServers() { servers->Tell("set IsQuiet true"); }

    int64_t Found(int64_t master, const std::string& name, FamJoinType joinType) {
        return Ask<CreateFamRes>(master, CreateFamReq{.FamName = name, .JoinType = joinType}).FamInfo.FamSeq;
    }
    JoinFamRes Join(int64_t user, int64_t fam, FamJoinType joinType) {
        return Ask<JoinFamRes>(user, JoinFamReq{.FamSeq = fam, .JoinType = joinType});
    }
    // The member asks for his own fam, so he has to be in one. The order is that of the answer,
    // and tests compare it too.
    std::vector<std::pair<int64_t, SharedDefine_Fam::FamPosition>> PositionsOf(int64_t member) {
        std::vector<std::pair<int64_t, SharedDefine_Fam::FamPosition>> positions;
        for (const FamUserInfo& info : Ask<FamUserInfoRes>(member, FamUserInfoReq()).FamUsers)
            positions.emplace_back(info.UserInfo.UserSeq, info.Position);
        return positions;
    }
    int SetPosition(int64_t master, int64_t user, SharedDefine_Fam::FamPosition position) {
        return Send(master, ChangeFamPositionReq{.ChangeUserSeq = user, .ChangePosition = position});
    }

    int64_t ana = SignIn("ana"), ben = SignIn("ben"), cai = SignIn("cai");
};

TEST_F(FamServers, FoundingHasItsPriceAndItsRules) {
    const int rubies = Ask<GetPlayerDataRes>(ana, GetPlayerDataReq()).ruby;
    // A name of twelve letters is refused as a bad parameter, before any of the rules for
    // founding.
    EXPECT_EQ(Send(ana, CreateFamReq{.FamName = "TooLongAName", .JoinType = Free}),
              ResultNumber(ResultCode::InvalidParameter));
    EXPECT_EQ(Send(ana, CreateFamReq{.FamName = "softshoes", .JoinType = Free}),
              ResultNumber(CreateFamResult::NameTaken));
    const auto founded = Ask<CreateFamRes>(ana, CreateFamReq{.FamName = "Crew", .JoinType = Free, .Comment = "Hi"});
    // The price is 100 rubies. The two refused attempts before must not have cost anything.
    EXPECT_EQ(founded.ChangeMonetary.Amount, rubies - 100);
    EXPECT_EQ(founded.FamInfo.MasterInfo.UserSeq, ana);
    EXPECT_EQ(Ask<GetPlayerDataRes>(ana, GetPlayerDataReq()).FamInfo.FamName, "Crew");
    // The name is free, so what refuses this is that she already has a fam.
    EXPECT_EQ(Send(ana, CreateFamReq{.FamName = "Crew2", .JoinType = Free}),
              ResultNumber(CreateFamResult::AlreadyInFam));

    // Leaves him less than the 100 rubies a fam costs.
    Act(ben, [](Caller& caller) { Bag(caller).Pay(MonetaryType::Ruby, 950); });
    EXPECT_EQ(Send(ben, CreateFamReq{.FamName = "Poor", .JoinType = Free}),
              ResultNumber(CreateFamResult::NotEnoughMoney));
    EXPECT_FALSE(Ask<FamEnterRes>(ben, FamEnterReq()).IsJoined);
}

TEST_F(FamServers, WhoAsksWaitsUntilAManagerLetsHimIn) {
    const int64_t fam = Found(ana, "Crew", Approval);
    // The request carries the join type the client has seen. If the fam has another one by now it
    // is refused, so nobody waits where he expected to be let in at once.
    EXPECT_EQ(Send(ben, JoinFamReq{.FamSeq = fam, .JoinType = Free}), ResultNumber(JoinFamResult::JoinTypeChanged));
    EXPECT_FALSE(Join(ben, fam, Approval).Immediately);
    EXPECT_THAT(Ask<FamEnterRes>(ben, FamEnterReq()).JoinRequestFams, ElementsAre(fam));
    EXPECT_THAT(TakeNotices<FamNoticeNtf>(ana), SizeIs(1));
    EXPECT_THAT(Ask<GetPlayerDataRes>(ana, GetPlayerDataReq()).FamNotice.NoticeList,
                SizeIs(1)); // also after a new login

    // Looking at who waits is what removes the notice; until then the player's data keep it.
    EXPECT_THAT(Ask<FamJoinWaitUserRes>(ana, FamJoinWaitUserReq()).WaitUsers, SizeIs(1));
    EXPECT_THAT(Ask<GetPlayerDataRes>(ana, GetPlayerDataReq()).FamNotice.NoticeList, IsEmpty());
    EXPECT_EQ(Ask<FamJoinAcceptRes>(ana, FamJoinAcceptReq{.UserSeq = ben}).AcceptUserInfo.UserInfo.UserSeq, ben);
    EXPECT_EQ(TakeNotices<JoinFamCompleteNtf>(ben).at(0).FamInfo.FamSeq, fam);
    EXPECT_THAT(PositionsOf(ben), ElementsAre(std::pair(ana, Master), std::pair(ben, Normal)));
}

// The client takes him off its list by what the refusal carries.
TEST_F(FamServers, RefusalsCarryWhoHasGoneElsewhere) {
    const int64_t fam = Found(ana, "Crew", Approval), other = Found(cai, "Other", Free);
    Join(ben, fam, Approval);
    // He asks the first fam, but a second one lets him in at once. The first one's list of waiting
    // people may still show him.
    Join(ben, other, Free);
    // Ask would expect success, so the whole reply is taken here: a result that refuses, together
    // with a body to read.
    Realm::Reply reply = Send(ana, AnyValue::Of(FamJoinAcceptReq{.UserSeq = ben}));
    EXPECT_EQ(reply.result, ResultNumber(FamJoinAcceptResult::InOtherFam));
    EXPECT_EQ(Json::Read<FamJoinAcceptRes>(reply.body).UserSeq, ben);
    reply = Send(ana, AnyValue::Of(FamKickUserReq{.KickUserSeq = ben}));
    EXPECT_EQ(reply.result, ResultNumber(FamKickUserResult::NotInFam));
    EXPECT_EQ(Json::Read<FamKickUserRes>(reply.body).KickUserSeq, ben);
}

TEST_F(FamServers, OnlyWhoStandsHigherManages) {
    const int64_t fam = Found(ana, "Crew", Free);
    for (int64_t user : {ben, cai}) Join(user, fam, Free);
    EXPECT_EQ(Send(ben, FamKickUserReq{.KickUserSeq = cai}), ResultNumber(FamKickUserResult::NoRight));
    // As a deputy he may remove an ordinary member, but not the master, and may neither appoint
    // another deputy nor change how people join.
    EXPECT_EQ(SetPosition(ana, ben, SubMaster), 0);
    EXPECT_EQ(Send(ben, FamKickUserReq{.KickUserSeq = ana}), ResultNumber(FamKickUserResult::NoRight));
    EXPECT_EQ(SetPosition(ben, cai, SubMaster), ResultNumber(ChangeFamPositionResult::NoRight));
    EXPECT_EQ(Send(ben, ChangeFamSettingReq{.JoinType = Approval, .ChangeJoinType = true}),
              ResultNumber(ChangeFamSettingResult::NoRight));
    EXPECT_EQ(Send(cai, ChangeFamCommentReq{.Comment = "Mine"}), ResultNumber(FamRightResult::NoRight));
    // The very request that was refused at the start. His position is all that has changed.
    EXPECT_EQ(Send(ben, FamKickUserReq{.KickUserSeq = cai}), 0);
    EXPECT_THAT(TakeNotices<FamKickOutNtf>(cai), SizeIs(1));
}

TEST_F(FamServers, AFamIsHandedOnAndEndsWithItsLastMember) {
    const int64_t fam = Found(ana, "Crew", Free);
    for (int64_t user : {ben, cai}) Join(user, fam, Free);
    EXPECT_EQ(SetPosition(ana, cai, Master), 0);
    std::vector<std::pair<int64_t, SharedDefine_Fam::FamPosition>> told;
    // There is one master at a time, so a handover changes two people, and a third member is told
    // of both: the new master first, then the old one.
    for (const ChangeFamPositionNtf& notice : TakeNotices<ChangeFamPositionNtf>(ben))
        told.emplace_back(notice.UserSeq, notice.FamPosition);
    EXPECT_THAT(told, ElementsAre(std::pair(cai, Master), std::pair(ana, Normal)));

    EXPECT_EQ(SetPosition(cai, ben, SubMaster), 0);
    EXPECT_EQ(Send(cai, LeaveFamReq()), 0);
    // The deputy becomes master although he stands behind the other in the list, so position
    // counts before order.
    EXPECT_THAT(PositionsOf(ana), ElementsAre(std::pair(ana, Normal), std::pair(ben, Master))); // the highest follows
    EXPECT_EQ(Send(cai, JoinFamReq{.FamSeq = fam, .JoinType = Free}), ResultNumber(JoinFamResult::TooSoon));
    servers->Tell("skip 1d");
    EXPECT_TRUE(Join(cai, fam, Free).Immediately);

    // The last to leave ends the fam. It can then be found neither by its name nor by its number.
    for (int64_t user : {ana, ben, cai}) EXPECT_EQ(Send(user, LeaveFamReq()), 0);
    EXPECT_EQ(Send(ana, SearchFamReq{.SearchFamName = "Crew"}), ResultNumber(SearchFamResult::NotFound));
    EXPECT_EQ(Send(ana, FamInfoReq{.FamSeq = fam}), ResultNumber(ResultCode::FamNotFound));
}

TEST_F(FamServers, BoxesLieInTheStorageAndOpenForManagersOnly) {
    const int64_t fam = Found(ana, "Crew", Free);
    Join(ben, fam, Free);
    constexpr int64_t PartyChest = 2; // always brings 100 coins
    // Boxes granted to a member land in the fam's storage, where the master sees them. Two of a
    // kind lie there as one stack.
    Act(ben, [](Caller& caller) { Bag(caller).Grant(ObtainType::Item_Fam_Event_Box, PartyChest, 2); });
    const std::vector<ItemInfo> storage = Ask<FamStorageRes>(ana, FamStorageReq()).RefreshInfo.ItemList;
    ASSERT_THAT(storage, SizeIs(1));
    const UseEventBoxReq open{.UseItem = storage[0], .UseItemCount = 1};
    // Two different refusals: one for a member without the right and one for somebody outside.
    // Neither may use up a box, as the master then opens one and one is left.
    EXPECT_EQ(Send(ben, open), ResultNumber(UseEventBoxResult::NoFamRight));
    EXPECT_EQ(Send(cai, open), ResultNumber(UseEventBoxResult::NotInFam));
    EXPECT_EQ(Ask<UseEventBoxRes>(ana, open).RefreshInfo.ItemList.back().ItemQty, 1);
    EXPECT_EQ(TakeNotices<FamInventoryUpdateNtf>(ben).back().FamInfo.FamCoin, 100);
    const auto lines = Ask<FamCoinTimeLineRes>(ben, FamCoinTimeLineReq{.FamSeq = fam}).TimeLineContainer;
    EXPECT_EQ(lines.at(0).ItemQty, 100);
}

// What it brings the fam buys nothing.
TEST_F(FamServers, EveryChestHasSomethingForWhoeverOpensIt) {
    const int64_t master = SignIn("FamMaster");
    for (int64_t chest : {1, 2}) {
        Act(master, [=](Caller& caller) { Bag(caller).Grant(ObtainType::Item_Fam_Event_Box, chest, 10); });
        // Type and id are enough to name the stack; the number to open is given in the request.
        const ItemInfo stack{.ItemType = ObtainType::Item_Fam_Event_Box, .ItemId = chest};
        const auto gifts = Ask<UseEventBoxRes>(master, UseEventBoxReq{.UseItem = stack, .UseItemCount = 10}).GiftInfos;
        int own = 0;
        Act(master, [&](Caller& caller) {
            // Adds up what isn't meant for the fam. Ten chests have to bring at least ten such
            // things together.
            for (const GiftItemInfo& gift : gifts)
                if (!Bag(caller).IsForFam(gift.ObtainType, gift.ItemId)) own += gift.ItemQty;
        });
        EXPECT_GE(own, 10) << chest;
    }
}

// However long the other people have been there.
TEST_F(FamServers, LeaveAPlayersChestsToHim) {
    const int64_t master = SignIn("FamMaster");
    auto chests = [&] { return Ask<FamStorageRes>(master, FamStorageReq()).RefreshInfo.ItemList.size(); };
    ASSERT_GT(chests(), 0);
    servers->Tell("set IsQuiet false");
    // Gives the other members an occasion to act, which is when they might open chests. The master
    // is a player, so they have to leave his storage as it is.
    Act(master, [](Caller& caller) { Fams::AddPoints(caller, 7); }); // all members hear of it
    Pass(1);
    servers->Tell("skip 10m");
    Pass(1);
    EXPECT_GT(chests(), 0);
}

// The timers of the other people end with the servers.
TEST_F(FamServers, LetInWhoHadAskedForThatBeforeARestart) {
    const int64_t fam = Ask<SearchFamRes>(ana, SearchFamReq{.SearchFamName = "FastFeet"}).SearchFam.FamSeq;
    // She is still waiting when the servers stop. Her request is kept, but what would have
    // answered it has to be started anew.
    EXPECT_FALSE(Join(ana, fam, Approval).Immediately);
    Restart();
    servers->Tell("set IsQuiet false");
    Pass(1);
    servers->Tell("skip 1m");
    Pass(1);
    EXPECT_TRUE(Ask<FamEnterRes>(ana, FamEnterReq()).IsJoined);
}

// Its chests, and who asks to join.
TEST_F(FamServers, AreLookedAfterByWhoeverBecomesTheirMaster) {
    const int64_t master = SignIn("FamMaster");
    servers->Tell("set IsQuiet false");
    Pass(1);
    const int64_t deputy = PositionsOf(master).at(1).first;
    // Hands a player's fam to one of the other people. From then on its chests are opened and its
    // waiting list is answered without him.
    EXPECT_EQ(SetPosition(master, deputy, Master), 0);
    Pass(1);
    servers->Tell("skip 1m");
    Pass(1);
    // The former master is still a member, so the fam can be reached through him.
    Act(master, [](Caller& caller) {
        EXPECT_THAT(Fams::Of(caller).Storage, IsEmpty());
        EXPECT_THAT(Fams::Of(caller).WaitUsers, IsEmpty());
    });
}

// All who were free are in his first one, and stay there without him.
TEST_F(FamServers, FindMembersForAPlayersSecondOne) {
    servers->Tell("set IsQuiet false");
    const auto live = [&](const std::string& time) {
        servers->Tell("skip " + time);
        Pass(1);
    };
    // Without herself, as she is in the list too.
    const auto people = [&] { return PositionsOf(ana).size() - 1; };
    Found(ana, "First", Free);
    live("10m");
    const size_t first = people();
    EXPECT_GT(first, 2);
    EXPECT_EQ(Send(ana, LeaveFamReq()), 0);
    // She has left a fam herself and must wait a day before she can found the next.
    live("1d");
    Found(ana, "Second", Free);
    live("10m");
    EXPECT_LT(people(), first) << "whoever leaves a fam pauses for a day";
    Restart();
    servers->Tell("set IsQuiet false");
    // With the ten minutes before, 1420 of a day's 1440 minutes have passed since the second
    // founding. She signs in then; 11 minutes more make 1431, and the hour after that goes past
    // the end of the day.
    live("1410m");
    Ask<GetPlayerDataRes>(ana, GetPlayerDataReq()); // she comes back a little before that is over
    live("11m");
    live("1h");
    EXPECT_GT(people(), 3);
    // Her new members must not have emptied one of the game's own fams.
    EXPECT_GT(Ask<SearchFamRes>(ana, SearchFamReq{.SearchFamName = "FastFeet"}).SearchFam.CurrUser, 5);
}

TEST_F(FamServers, FindMembersForEachPlayer) {
    servers->Tell("set IsQuiet false");
    const auto live = [&](const std::string& time) {
        servers->Tell("skip " + time);
        Pass(1);
    };
    const int64_t dan = SignIn("dan"); // who joins one of the game's own fams
    Join(dan, Ask<SearchFamRes>(dan, SearchFamReq{.SearchFamName = "แฟมอาร์ม"}).SearchFam.FamSeq, Approval);
    Found(ana, "First", Free);
    live("10m");
    Ask<GetPlayerDataRes>(ana, GetPlayerDataReq()); // another evening
    live("1h");
    Found(ben, "Second", Free);
    live("10m");
    EXPECT_THAT(PositionsOf(ben), SizeIs(2));
    // Remembered before the third fam looks for people, to show at the end that none were taken
    // from here.
    const auto members = PositionsOf(dan);
    Found(cai, "Third", Free); // now nobody is free
    live("10m");
    EXPECT_THAT(PositionsOf(cai), SizeIs(1));
    live("1d");
    // The day gives somebody the time to become free, so she has one member besides herself.
    EXPECT_THAT(PositionsOf(cai), SizeIs(2));
    EXPECT_EQ(PositionsOf(dan), members) << "nobody leaves a player for another one";
}

// The pinned post is the oldest of all, so it would be the first to go if a full board simply
// dropped its oldest.
TEST_F(FamServers, KeepThePinnedPostOfAFullBoard) {
    const int64_t master = SignIn("FamMaster");
    const auto members = PositionsOf(master);
    const auto first = [&] {
        return Ask<GetFamDocRangeRes>(master, GetFamDocRangeReq{.Page = 0, .Count = 1}).Documents.at(0);
    };
    const auto write = [&](int64_t member, const char* text) {
        return Send(member, WriteFamDocumentReq{.Content = text});
    };
    write(master, "Rules");
    EXPECT_EQ(Send(master, AlarmDocumentReq{.DocSeq = first().DocSeq, .SetOnAlarm = true}), 0);
    for (int day = 0; day < 6; ++day) {
        for (const auto& [member, position] : members)
            while (write(member, "Hello") == 0) {
            }
        servers->Tell("skip 1d");
    }
    EXPECT_EQ(first().Content, "Rules");
}

TEST_F(FamServers, KnowWhatAPlayerHasEarnedBeforeARestart) {
    const int64_t fam = Found(ana, "Crew", Free);
    Act(ana, [](Caller& caller) { Fams::AddPoints(caller, 7); });
    Restart();
    // Asked by somebody outside the fam, so the points come from what the servers kept and not
    // from her signing in again.
    const FamInfo info = Ask<FamInfoRes>(ben, FamInfoReq{.FamSeq = fam}).FamInfo;
    EXPECT_EQ(info.DailyFp, 7);
}

TEST_F(FamServers, WhoHasPointsOfTodayWasHereToday) {
    servers->Tell("skip 23d");
    int dancers = 0;
    for (const FamUserInfo& member : Ask<FamUserInfoRes>(SignIn("Contributor"), FamUserInfoReq()).FamUsers) {
        // Who has no points today may have been away for any time, so he is passed over.
        if (member.DailyFp == 0) continue;
        EXPECT_LT((servers->Clock().Now() - DateTime(member.UserInfo.ConnectTime)).TotalHours(), 1)
            << member.UserInfo.UserNick;
        ++dancers;
    }
    // Makes sure that the check above was made for at least five members and didn't pass on an
    // empty list.
    EXPECT_GT(dancers, 4);
}

TEST_F(FamServers, PointsCountForTheirDayAndWeek) {
    FamPoints points;
    points.Add(10, DateTime(2026, 12, 27, 23)); // a Sunday
    points.Add(5, DateTime(2026, 12, 27, 23, 30));
    EXPECT_EQ(points.OfDay(DateTime(2026, 12, 27, 23, 59)), 15);
    // The week starts on Monday, so the 15 points of Sunday are gone a minute after midnight as
    // well as a day later.
    EXPECT_EQ(points.OfWeek(DateTime(2026, 12, 28)), 0);
    points.Add(7, DateTime(2026, 12, 29));
    EXPECT_EQ(points.OfDay(DateTime(2026, 12, 30)), 0);
    // The 3rd of January is the Sunday of the week that began on the 28th of December. The change
    // of the year doesn't split it, and the 7 points still count.
    EXPECT_EQ(points.OfWeek(DateTime(2027, 1, 3)), 7);
}

} // namespace
