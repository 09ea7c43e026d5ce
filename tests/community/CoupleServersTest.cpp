/*
 * Plays both partners against the servers: one account asks, the other accepts, and the replies,
 * the pushed notices and the later state are compared. The fixture signs in a woman and a man for
 * each test, and Join sends her request before his acceptance, because an acceptance without an
 * open request is refused. Ask hands back the typed answer, while Send gives the bare result
 * number, 0 for success. Notices are taken out of a member's queue, so a test empties the queue
 * before the step whose notices it counts.
 */
#include "protocol/Couple.h"
#include "protocol/CoupleResults.h"
#include "protocol/Inventory.h"
#include "protocol/Session.h"
#include "server/Accounts.h"
#include "server/Bag.h"
#include "tests/server/ServersFixture.h"

namespace {

using namespace Messages;

class CoupleServers : public ServersFixture {
protected:
    // The initialisers run in this order after the base fixture is built, so the servers are there
    // for both calls.
    int64_t woman = SignIn("Newcomer"), other = SignInMan();

    // Leo has no account yet, so the servers act for number 0 to make one, and he signs in by that
    // name afterwards. He is made as a man because she could not join another woman.
    int64_t SignInMan() {
        Act(0, [](Caller& caller) { Accounts::Make(caller, {Provider::Guest, "Leo", GenderType::M}); });
        return SignIn("Leo");
    }

    // UserSeq names the partner in both messages, so the two calls carry opposite numbers. What
    // comes back is his answer, with the couple as it is right after joining.
    AcceptCoupleRequestRes Join() {
        Ask<AddCoupleRequestRes>(woman, AddCoupleRequestReq{.UserSeq = other});
        return Ask<AcceptCoupleRequestRes>(other, AcceptCoupleRequestReq{.UserSeq = woman});
    }
};

TEST_F(CoupleServers, JoinWhoWasAskedWithWhoAsked) {
    EXPECT_NE(Send(other, AcceptCoupleRequestReq{.UserSeq = woman}), 0); // she hasn't asked
    Ask<AddCoupleRequestRes>(woman, AddCoupleRequestReq{.UserSeq = other});
    // Three days end her request, so the same acceptance fails again and Join below has to ask
    // anew.
    servers->Tell("skip 3d");
    EXPECT_NE(Send(other, AcceptCoupleRequestReq{.UserSeq = woman}), 0); // too late
    const int64_t couple = Join().CoupleInfo.CoupleSeq;
    // He has the couple in his own answer; she learns of it by one notice with the same number.
    const auto notices = TakeNotices<AcceptCoupleRequestNtf>(woman);
    ASSERT_EQ(notices.size(), 1);
    EXPECT_EQ(notices[0].CoupleInfo.CoupleSeq, couple);
    // The result tells which side isn't free: HasCouple if it is the one who asks, IsTaken if it
    // is the one who is asked. Mina gets IsTaken although two women couldn't join anyway.
    EXPECT_EQ(Send(woman, AddCoupleRequestReq{.UserSeq = Mina}), ResultNumber(AddCoupleRequestResult::HasCouple));
    EXPECT_EQ(Send(Mina, AddCoupleRequestReq{.UserSeq = woman}), ResultNumber(AddCoupleRequestResult::IsTaken));
    EXPECT_TRUE(Ask<GetCoupleInitInfoRes>(other, GetCoupleInitInfoReq()).Requests.empty());

    constexpr int HeartRing = 5;
    for (int64_t member : {woman, other})
        Act(member, [](Caller& caller) { Bag(caller).Grant(ObtainType::Couple_Costume, HeartRing, 1); });
    // Throws away what the grant has sent him, so that the single change counted below comes from
    // the parting.
    TakeNotices<ChangedItemInfoNtf>(other);
    Ask<DeleteCoupleRes>(woman, DeleteCoupleReq{.CoupleSeq = couple});
    for (int64_t member : {woman, other}) // what they wore together is gone for both
        EXPECT_EQ(Count(member, ObtainType::Couple_Costume, HeartRing), 0);
    EXPECT_EQ(TakeNotices<DeleteCoupleNtf>(other).size(), 1);
    const std::vector<ChangedItemInfoNtf> changes = TakeNotices<ChangedItemInfoNtf>(other);
    ASSERT_EQ(changes.size(), 1) << "his bag and his collections follow";
    EXPECT_EQ(changes[0].ChangedItems.at(0).ItemId, HeartRing);
    EXPECT_FALSE(Ask<GetCoupleInitInfoRes>(other, GetCoupleInitInfoReq()).HasCoupleData);
    // The number of a couple that has parted leads nowhere, even for one who belonged to it.
    EXPECT_NE(Send(woman, CoupleDetailInfoReq{.CoupleSeq = couple}), 0);
}

TEST_F(CoupleServers, LetBothSayTheSameAtOnce) {
    // He asks first and Join adds her request, so both have asked before anybody accepts.
    Ask<AddCoupleRequestRes>(other, AddCoupleRequestReq{.UserSeq = woman});
    const int64_t couple = Join().CoupleInfo.CoupleSeq;
    // The couple exists by now. Her late yes gets the number of that couple instead of an error or
    // a second couple, and he isn't told twice.
    EXPECT_EQ(Ask<AcceptCoupleRequestRes>(woman, AcceptCoupleRequestReq{.UserSeq = other}).CoupleInfo.CoupleSeq,
              couple);
    EXPECT_TRUE(TakeNotices<AcceptCoupleRequestNtf>(other).empty());
    // Her call parts them and his finds nothing left, yet it has to succeed as well, without a
    // notice to her.
    for (int64_t member : {woman, other}) Ask<DeleteCoupleRes>(member, DeleteCoupleReq{.CoupleSeq = couple});
    EXPECT_TRUE(TakeNotices<DeleteCoupleNtf>(woman).empty());
}

// Those that somebody has bought or won before he had a partner, and those that he hasn't brought to this one.
TEST_F(CoupleServers, LoseNobodysPoints) {
    constexpr int64_t CouplePoint = 1;
    // Puts the points into the member's own bag and leaves the couple's sum alone until somebody
    // joins or looks.
    const auto win = [&](int64_t member, int points) {
        Act(member, [&](Caller& caller) { Bag(caller).Grant(ObtainType::Monetary_Point, CouplePoint, points); });
    };
    win(woman, 200);
    win(other, 50);
    const auto couple = Join().CoupleInfo;
    // Joining brings in what both had: 200 + 50.
    EXPECT_EQ(couple.Exp, 250);
    // His 30 come in when she reads the couple, 250 + 30. His own look right after must not add
    // them again.
    win(other, 30);
    EXPECT_EQ(Ask<GetCoupleInitInfoRes>(woman, GetCoupleInitInfoReq()).CoupleInfo.Exp, 280); // whoever looks first
    EXPECT_EQ(Ask<GetCoupleInitInfoRes>(other, GetCoupleInitInfoReq()).CoupleInfo.Exp, 280);
    // Nobody looks between this win and the parting, so these 40 are still hers. The new couple
    // starts with them, while the 280 have gone with the old one.
    win(woman, 40);
    Ask<DeleteCoupleRes>(woman, DeleteCoupleReq{.CoupleSeq = couple.CoupleSeq});
    EXPECT_EQ(Join().CoupleInfo.Exp, 40);
}

// So that neither of them reads that the other one is away.
TEST_F(CoupleServers, SayThatANewPartnerIsThere) {
    Join();
    // Both get exactly one such notice, he too, though he has just sent the acceptance himself.
    const auto notices = TakeNotices<ChangedCoupleConnectionNtf>(woman);
    ASSERT_EQ(notices.size(), 1);
    EXPECT_TRUE(notices[0].IsConnected);
    EXPECT_EQ(TakeNotices<ChangedCoupleConnectionNtf>(other).size(), 1);
}

// Who is asked has a yes in mind, which ends with the servers. Who comes too late with it mustn't keep it for later.
TEST_F(CoupleServers, AnswerWhoHasAskedBeforeARestart) {
    constexpr int64_t Theo = Mina + 3;
    // Both requests are open at the same time, Jun's being the earlier one.
    for (int64_t man : {Jun, Theo}) Ask<AddCoupleRequestRes>(woman, AddCoupleRequestReq{.UserSeq = man});
    // After the restart she has to connect again, and time must pass for the men to answer before
    // she looks.
    const auto comeBack = [this] {
        Restart();
        Ask<ConnectSessionRes>(woman, ConnectSessionReq{.UserSeq = woman});
        Pass(25);
        return Ask<GetCoupleInitInfoRes>(woman, GetCoupleInitInfoReq());
    };
    const GetCoupleInitInfoRes couple = comeBack();
    // Jun was asked first and gets her; Theo comes too late.
    EXPECT_EQ(couple.MaleInfo.UserInfo.UserSeq, Jun);
    Ask<DeleteCoupleRes>(woman, DeleteCoupleReq{.CoupleSeq = couple.CoupleInfo.CoupleSeq});
    // With Jun gone and the servers started once more, a yes that Theo had kept would show up here
    // as a new couple.
    EXPECT_FALSE(comeBack().HasCoupleData);
}

TEST_F(CoupleServers, ShowThePartnerAsHeIsNow) {
    Join();
    // Changes his account after the joining, so her view is right only if it is made from his
    // present data and not from a copy of that day.
    Act(other, [](Caller& caller) {
        caller.Account().Player.userInfo.Nick = "Leonard";
        caller.Account().Player.skinColor = "8D5A3B";
    });
    const UserCoupleInfo partner = Ask<GetPlayerDataRes>(woman, GetPlayerDataReq()).OtherUserInfo;
    EXPECT_EQ(partner.UserInfo.UserNick, "Leonard");
    EXPECT_EQ(partner.CurrentAvatarInfo.AvatarSkinColor, "8D5A3B");
}

TEST_F(CoupleServers, JoinAManAndAWomanOnly) {
    EXPECT_NE(Send(woman, AddCoupleRequestReq{.UserSeq = Mina}), 0);
    EXPECT_NE(Send(woman, AddCoupleRequestReq{.UserSeq = woman}), 0);
    // This request stays open while Join asks another man, so a pending one doesn't stop the next.
    EXPECT_EQ(Send(woman, AddCoupleRequestReq{.UserSeq = Jun}), 0);
    const AcceptCoupleRequestRes couple = Join();
    // The places go by gender and not by who asked.
    EXPECT_EQ(couple.MaleInfo.UserInfo.UserSeq, other);
    EXPECT_EQ(couple.FemaleInfo.UserInfo.UserSeq, woman);
}

TEST_F(CoupleServers, ForgetAProposalAfterThreeDays) {
    // The list holds what others have asked of her, so he sends this one and she reads it.
    Ask<AddCoupleRequestRes>(other, AddCoupleRequestReq{.UserSeq = woman});
    EXPECT_EQ(Ask<CoupleRequestListRes>(woman, CoupleRequestListReq()).Requests.size(), 1);
    servers->Tell("skip 3d");
    EXPECT_TRUE(Ask<CoupleRequestListRes>(woman, CoupleRequestListReq()).Requests.empty());
}

TEST_F(CoupleServers, TakeATicketForANameThatNoOtherCoupleHas) {
    const int64_t couple = Join().CoupleInfo.CoupleSeq;
    const UpdateCoupleNickNameReq change{.CoupleSeq = couple, .CoupleNick = "Sunday"};
    // A new account may own some of these already. They are all taken away first, or the change
    // would succeed at once instead of ending in NoItem.
    Act(woman, [](Caller& caller) {
        const int owned = Bag(caller).Count(ObtainType::Item_Global_Functional, 7);
        if (owned > 0) Bag(caller).Take(ObtainType::Item_Global_Functional, 7, owned);
    });
    EXPECT_EQ(Send(woman, change), ResultNumber(UpdateCoupleNickNameResult::NoItem));
    // One ticket makes the difference: the very same request goes through now, and the partner
    // hears the new name.
    Act(woman, [](Caller& caller) { Bag(caller).Grant(ObtainType::Item_Global_Functional, 7, 1); });
    EXPECT_EQ(Ask<UpdateCoupleNickNameRes>(woman, change).CoupleNick, "Sunday");
    EXPECT_EQ(TakeNotices<ChangedCoupleNickNtf>(other).at(0).CoupleNick, "Sunday");
    // The couple's present name is reported as Equal. Mina belongs to no couple here, so she can't
    // even check a name for this one.
    EXPECT_EQ(Send(other, VerifyCoupleNickNameReq{.CoupleSeq = couple, .CoupleNick = "Sunday"}),
              ResultNumber(VerifyCoupleNickNameResult::Equal));
    EXPECT_NE(Send(Mina, VerifyCoupleNickNameReq{.CoupleSeq = couple, .CoupleNick = "Monday"}), 0);
}

} // namespace
