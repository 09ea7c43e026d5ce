/*
 * Follows mails through the servers: presents are sent, loaded by category, fetched, archived,
 * deleted or left to expire, and letters between players are delivered or refused. SendMoney
 * writes a mail from inside the servers, while Load and the requests go the way a client's would.
 * The lists come newest first and a page holds 20 mails, and the ids of the first and last mail
 * seen tell the servers how far a request reaches. Time is moved by commands to the servers
 * instead of waiting.
 */
#include "protocol/Event.h"
#include "protocol/MailBox.h"
#include "protocol/Purchase.h"
#include "protocol/SeasonPass.h"
#include "protocol/ShoppingMall.h"
#include "server/Mail.h"
#include "server/Missions.h"
#include "tests/server/ServersFixture.h"

#include <gmock/gmock.h>

namespace {

using namespace Messages;
using testing::IsEmpty;
using testing::SizeIs;
using testing::UnorderedElementsAre;

class MailServers : public ServersFixture {
protected:
    // A new account isn't empty: two mails are waiting for it, which the counts below include.
    int64_t user = SignIn("Newcomer");

    // Gives the first page with its marks for more and for unread mails.
    CategoryMailInfo Load(int64_t owner, MailCategory category) {
        return Ask<EnterCategoryMailRes>(owner, EnterCategoryMailReq{.Category = category}).CategoryInfo;
    }
    void SendMoney(int amount) {
        Act(user,
            [=](Caller& caller) { SendGifts(caller, "mail_vip_gift", {{ObtainType::Monetary_Money, 2, amount, 0}}); });
    }
};

TEST_F(MailServers, GivesEachPresentOnce) {
    SendMoney(100);
    SendMoney(20);
    const std::vector<MailInfo> mails = Load(user, MailCategory::System).MailInfos; // the newest first
    ASSERT_EQ(mails.size(), 4);
    EXPECT_FALSE(mails[0].Message.empty());
    // The newest mail is the one sent last, hence 20 and not 100.
    EXPECT_EQ(Ask<ReceiveGiftsRes>(user, ReceiveGiftsReq{.MailId = mails[0].UniqueId}).GiftInfos.front().ItemQty, 20);
    EXPECT_EQ(Send(user, ReceiveGiftsReq{.MailId = mails[0].UniqueId}), ResultNumber(ReceiveGiftsResult::NotFound));
    // The id is that of the newest mail the player has seen. The present of 20 is already fetched
    // and isn't among the four.
    const auto all = Ask<ReceiveGiftsRes>(user, ReceiveGiftsReq{.IsAll = true, .MailId = mails[0].UniqueId});
    EXPECT_EQ(all.GiftInfos.size(), 4); // of the welcome and the shopping grade, too
    EXPECT_FALSE(all.HasUnread);
    // The same request again succeeds but gives nothing.
    EXPECT_TRUE(
        Ask<ReceiveGiftsRes>(user, ReceiveGiftsReq{.IsAll = true, .MailId = mails[0].UniqueId}).GiftInfos.empty());
    Ask<DeleteAllReadMailRes>(user,
                              DeleteAllReadMailReq{.TopMailId = mails[0].UniqueId, .LastMailId = mails[3].UniqueId});
    EXPECT_TRUE(Load(user, MailCategory::System).MailInfos.empty());
}

// Money counts for missions, and with the first one of a new round comes by mail what was left of the last.
TEST_F(MailServers, GiveAllPresentsThoughTheseBringNewMails) {
    // Fills the current round, so that something is left of it when the 28 days below have started
    // a new one.
    Act(user, [](Caller& caller) { Missions::Count(caller, {MissionType::UseDen, 1'000'000}); });
    servers->Tell("skip 28d");
    SendMoney(100);
    SendMoney(20);
    const std::vector<MailInfo> mails = Load(user, MailCategory::System).MailInfos;
    // Read before the fetch, so that only what the mails bring is compared.
    const int den = Count(user, MonetaryType::Den);
    Ask<ReceiveGiftsRes>(user, ReceiveGiftsReq{.IsAll = true, .MailId = mails.at(0).UniqueId});
    EXPECT_EQ(Count(user, MonetaryType::Den), den + 3'120);
    // Fetched mails stay in the list, so it grows by those that arrive during the fetch.
    EXPECT_GT(Load(user, MailCategory::System).MailInfos.size(), mails.size());
}

TEST_F(MailServers, TurnsPagesAndFillsUpAfterDeletions) {
    // These 30 and the two from the start make 32: a page of 20, then 2 to fill up, then the last
    // 10.
    for (int i = 0; i < 30; ++i) SendMoney(1);
    const CategoryMailInfo first = Load(user, MailCategory::System);
    ASSERT_EQ(first.MailInfos.size(), 20);
    EXPECT_TRUE(first.HasMoreMail);
    const MailUniqueId last = first.MailInfos.back().UniqueId;
    // The answer brings as many mails from behind the last one as were deleted, so the player's
    // page stays full. The next page has to start after these.
    const auto deleted = Ask<DeleteMailRes>(
        user, DeleteMailReq{.MailIds = {first.MailInfos[0].UniqueId, first.MailInfos[1].UniqueId}, .LastMailId = last});
    ASSERT_EQ(deleted.MailInfos.size(), 2);
    const auto rest = Ask<GetMailPageRes>(user, GetMailPageReq{.LastMailId = deleted.MailInfos.back().UniqueId});
    EXPECT_EQ(rest.MailInfos.size(), 10);
    EXPECT_FALSE(rest.HasMoreMail);
}

TEST_F(MailServers, KeepsMailsBeyondTheirTime) {
    const MailInfo welcome = Load(user, MailCategory::System).MailInfos.front();
    // The mail leaves its category for the archive, which is why the answer calls its id deleted.
    EXPECT_EQ(Ask<ArchiveMailRes>(user, ArchiveMailReq{.MailId = welcome.UniqueId}).DeletedMailId, welcome.UniqueId);
    SendMoney(5);
    // 40 days are beyond the time of an ordinary mail, the present just sent included. The
    // archived one stays, with its gifts.
    servers->Tell("skip 40d");
    EXPECT_TRUE(Load(user, MailCategory::System).MailInfos.empty());
    const std::vector<MailInfo> kept = Load(user, MailCategory::Archived).MailInfos;
    ASSERT_EQ(kept.size(), 1);
    EXPECT_EQ(kept[0].GiftItems, welcome.GiftItems);
}

TEST_F(MailServers, KeepWhatWasPaidForUntilItIsFetched) {
    constexpr int PremiumAttendance = 15;
    // Takes the place of the new account, since SendMoney and the lambda below work on this
    // member.
    user = SignIn("Veteran");
    const auto offers = Ask<ShoppingMallMembershipInfoRes>(user, ShoppingMallMembershipInfoReq()).EventMembershipList;
    Ask<ShoppingmallMembershipBuyRes>(
        user, ShoppingmallMembershipBuyReq{.MembershipScheduleId = offers.at(0).MembershipScheduleId});
    Ask<PresentGachaBuyRes>(user, PresentGachaBuyReq{.BuyCountType = SharedDefine_Store::StoreItemBuyType::Qty_1});
    Ask<ReceiveSeasonPassRewardRes>(user, ReceiveSeasonPassRewardReq{.SeasonPassIndex = 1, .Indexes = {9}});
    Ask<PurchaseEventPremiumAttendanceRes>(user, PurchaseEventPremiumAttendanceReq{.EventIndex = PremiumAttendance});
    Ask<ReceiveEventPremiumAttendanceRewardRes>(
        user, ReceiveEventPremiumAttendanceRewardReq{
                  .EventIndex = PremiumAttendance, .SlotType = EventPremiumType::Paid, .AttendanceIndex = 1});
    // Taken after the last purchase, so that mails which arrive during the skipped days don't get
    // into the comparison.
    const int64_t then = servers->Clock().Now().ticks;
    auto kept = [&] {
        std::vector<std::string> keys;
        for (const MailInfo& mail : Load(user, MailCategory::System).MailInfos)
            if (mail.UniqueId.CreationTimeTicks <= then) keys.push_back(mail.MessageLangKey);
        return keys;
    };
    // An ordinary mail would be gone after this time; these four hold something paid for that
    // nobody has fetched.
    servers->Tell("skip 31d");
    EXPECT_THAT(kept(), UnorderedElementsAre("mail_membership", "mail_present_gacha", "mail_season_rewards",
                                             "mail_event_reward"));

    const MailUniqueId newest = Load(user, MailCategory::System).MailInfos[0].UniqueId;
    Ask<ReceiveGiftsRes>(user, ReceiveGiftsReq{.IsAll = true, .MailId = newest});
    // Fetching doesn't remove them at once, it only lets their time begin to count.
    EXPECT_THAT(kept(), SizeIs(4));
    servers->Tell("skip 31d");
    EXPECT_THAT(kept(), IsEmpty()) << "once fetched they end like any other mail";
}

TEST_F(MailServers, HidesWhoWritesWithoutAName) {
    const int64_t other = SignIn("Veteran");
    const SendMailInfo letter{
        .Title = "Hello", .Message = "Who am I?", .IconType = MailIconType::Anonymous, .Targets = {other}};
    Ask<SendMailRes>(user, SendMailReq{.MailInfo = letter});
    const MailInfo mail = Load(other, MailCategory::UserRecv).MailInfos.front();
    EXPECT_EQ(mail.SenderUsers.at(0).UserSeq, user); // for an answer
    EXPECT_TRUE(mail.SenderUsers[0].UserNick.empty());
    // The contact isn't remembered for the writer either.
    EXPECT_TRUE(Ask<GetRecentContactsRes>(user, GetRecentContactsReq()).RecentContacts.RecentUserSimpleInfos.empty());
}

TEST_F(MailServers, RefusesWhatNobodyCanGet) {
    // Turns the bare number into the enum, so that a failure can be compared by name.
    auto send = [this](const SendMailInfo& mail) {
        return static_cast<SendMailResult>(Send(user, SendMailReq{.MailInfo = mail}));
    };
    EXPECT_EQ(send({.Title = "Hi", .Message = "You!", .TargetUserNick = "Nobody at all"}), SendMailResult::NoUser);
    // A title may have 20 characters and a message 150. One more of either is refused, and the
    // last case below passes with exactly these lengths.
    EXPECT_EQ(send({.Title = std::string(21, 'a'), .Message = "You!", .Targets = {Mina}}), SendMailResult::Title);
    EXPECT_EQ(send({.Title = "Hi", .Message = std::string(151, 'a'), .Targets = {Mina}}), SendMailResult::Message);
    // The writer has blocked her himself, and that is enough to stop his letter. The last one
    // therefore goes to somebody else.
    Ask<AddBlockUserRes>(user, AddBlockUserReq{.userSeq = Mina});
    EXPECT_EQ(send({.Title = "Hi", .Message = "You!", .Targets = {Mina}}), SendMailResult::Blocked);
    EXPECT_EQ(send({.Title = std::string(20, 'a'), .Message = std::string(150, 'a'), .Targets = {Mina + 1}}),
              SendMailResult::Success);
}

} // namespace
