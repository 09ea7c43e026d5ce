/*
 * Answers what a player asks about himself and others: profile, blocks, reports, condition, buffs,
 * coupons and VIP rewards. Most of it lives in the Player record of the account, which GetData
 * sends as a whole; reports and used coupons have records of their own. The handlers check first
 * and change afterwards, so a refused request leaves things as they were. The two profile requests
 * end with an announcement that lets other parts of the server add to the answer. Gifts from here
 * are sent by mail and reach the bag only when they are taken there.
 */
#include "protocol/Player.h"
#include "client/data/tables/PlayerTables.h"
#include "engine/core/Text.h"
#include "protocol/Limits.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Buffs.h"
#include "server/Calendar.h"
#include "server/Condition.h"
#include "server/Listeners.h"
#include "server/Mail.h"
#include "server/Missions.h"
#include "server/Presence.h"
#include "server/Profile.h"
#include "server/Vip.h"

using namespace Messages;

// The public face

static void GetData(Caller& caller, const GetPlayerDataReq&, GetPlayerDataRes& answer) {
    for (UserBlock& block : caller.Account().Player.UserBlocks) Calendar::SetBack(block.BlockTime, caller.Now());
    // A copy, so the names and faces renewed below go into the answer while the stored blocks keep
    // the old ones.
    answer = caller.Account().Player;
    for (UserBlock& block : answer.UserBlocks) // they may have other names and faces by now
        block.UserSimple = std::as_const(caller.World).Account(block.UserSimple.UserSeq).Simple();
    // Must stay last: the listeners write straight into the answer, and the assignment above would
    // wipe out what they added.
    caller.Announce(PlayerDataAsked{answer});
}

static void GetTargetUserData(Caller& caller, const GetTargetUserDataReq& request, GetTargetUserDataRes& answer) {
    // Asked before the account is fetched, as the number comes from the request and may belong to
    // nobody.
    Require(caller.World.Accounts().contains(request.TargetUserSeq), TargetUserResult::NotFound);
    const UserAccount& user = caller.World.Account(request.TargetUserSeq);
    const GetPlayerDataRes& player = user.Player;
    answer.UserInfo = player.userInfo;
    answer.Gender = player.avatarGender;
    answer.AvatarInfo = user.Avatar();
    answer.ShoppingMallGrade = static_cast<int>(player.ShoppingMallGradeInfo.Grade);
    answer.TrainingInfo = player.TrainingInfo;
    answer.Location = Presence::LocationOf(caller, request.TargetUserSeq);
    answer.ConnectTime = Presence::ConnectTimeOf(caller, request.TargetUserSeq);
    // The answer is complete by now; listeners such as the one of the magazine add their own
    // fields to it.
    caller.Announce(ProfileAsked{request.TargetUserSeq, answer});
}

static void SetComment(Caller& caller, const SetCommentReq& request, SetCommentRes&) {
    Require(Text::Length(request.Comment) <= Limits::Comment, SetCommentResult::TooLong);
    // Counts the breaks and not the lines, hence less than: with a limit of 3, two breaks pass and
    // a third does not.
    Require(std::ranges::count(request.Comment, '\n') < Limits::CommentLines, SetCommentResult::TooManyLines);
    caller.Account().Player.userInfo.Comment = request.Comment;
}

static void SetPlayerOptions(Caller& caller, const SetPlayerOptionsReq& request, SetPlayerOptionsRes& answer) {
    answer.Options = caller.Account().Player.Option = request.Options;
}

// Other users

static void AddBlockUser(Caller& caller, const AddBlockUserReq& request, AddBlockUserRes& answer) {
    Require(request.userSeq != caller.UserSeq && caller.World.Accounts().contains(request.userSeq),
            AddBlockUserResult::NotFound);
    std::vector<UserBlock>& blocks = caller.Account().Player.UserBlocks;
    // Blocking somebody again replaces the old entry, so each user is in the list once, with the
    // latest time and at the end.
    std::erase_if(blocks, [&](const UserBlock& block) { return block.UserSimple.UserSeq == request.userSeq; });
    answer.UserBlock = {caller.Now().ticks, caller.World.Account(request.userSeq).Simple()};
    blocks.push_back(answer.UserBlock);
    caller.Announce(UserBlocked{request.userSeq});
}

static void RemoveBlockUser(Caller& caller, const RemoveBlockUserReq& request, RemoveBlockUserRes& answer) {
    auto removed = std::erase_if(caller.Account().Player.UserBlocks,
                                 [&](const UserBlock& block) { return block.UserSimple.UserSeq == request.userSeq; });
    // The number of removed entries; zero means that the user was not blocked.
    Require(removed, ResultCode::NotFound);
    answer.userSeq = request.userSeq;
}

namespace {

struct Reports { // of the day
    RECORD(Reports)
    int64_t Day = 0;
    std::vector<int64_t> Users;
};
DESCRIBE(Reports, Day, Users)

struct UsedCoupons {
    RECORD(UsedCoupons)
    std::vector<std::string> Codes;
};
DESCRIBE(UsedCoupons, Codes)

} // namespace

static void ReportUser(Caller& caller, const ReportUserReq& request, ReportUserRes&) {
    using enum ReportUserResult;
    constexpr size_t ReportsOfADay = 5;
    Require(request.UserSeq != caller.UserSeq && caller.World.Accounts().contains(request.UserSeq), NotFound);
    Require(Text::Length(request.Reason) <= Limits::ReportReason, TooLong);
    Reports& reports = caller.Own<Reports>();
    const int64_t today = Calendar::DayOf(caller.Now());
    // Naming only the day leaves the list of users empty, so a new day starts with all reports
    // free. The reset happens on the first report of the day and needs no timer.
    if (reports.Day != today) reports = {today};
    // Comes before the count, so a repeated report is answered with SameUser even when the five of
    // the day are used up.
    Require(!std::ranges::count(reports.Users, request.UserSeq), SameUser);
    Require(reports.Users.size() < ReportsOfADay, TooManyToday);
    reports.Users.push_back(request.UserSeq);
}

// Condition and buffs

static void UseAp(Caller& caller, const UseApPacketReq& request, UseApPacketRes& answer) {
    // A negative amount must not reach Spend, where it could turn spending into gaining.
    Require(request.UsedAp > 0, ResultCode::InvalidParameter);
    Condition condition(caller);
    condition.Spend(request.UsedAp);
    answer = {.CurrentAp = condition.Points(), .RemainSec = condition.RemainSec()};
}

static void ChargeAp(Caller& caller, const ChargeApReq&, ChargeApRes& answer) {
    constexpr int Price = 1000;
    Condition condition(caller);
    // Checked before paying, so that nobody loses Ruby for a condition that is already full. The
    // payment in turn comes before Add, so a lack of Ruby leaves the condition alone.
    Require(condition.Points() < Condition::Full, ChargeApResult::Full);
    answer.Ruby = Bag(caller).Pay(MonetaryType::Ruby, Price, ChargeApResult::NotEnoughRuby).Amount;
    condition.Add(Condition::Full);
    answer.Ap = condition.Points();
    answer.ApRemainSec = condition.RemainSec();
}

static void GetUserBuffInfo(Caller& caller, const GetUserBuffInfoReq&, GetUserBuffInfoRes& answer) {
    answer.UserBuffs = Buffs(caller).List();
}

// Coupons and VIP: their gifts go by mail.

namespace {

struct Coupon {
    // Has to be in capitals, because UseCoupon turns the input into capitals before it compares.
    const char* Code;
    bool IsExpired;
    GiftItemInfo Gift;
};

constexpr auto Money = ObtainType::Monetary_Money;
constexpr auto Functional = ObtainType::Item_Global_Functional;
const Coupon Coupons[] = {{"WELCOME", false, {Money, 1, 100}},
                          {"FIRSTSTEP", false, {Functional, 1, 5}},
                          {"LASTYEAR", true, {Money, 2, 5000}}};

} // namespace

static void UseCoupon(Caller& caller, const UseCouponReq& request, UseCouponRes& answer) {
    // "welcome" and "Welcome" both find WELCOME. The input is a string object, so the comparison
    // goes by content and not by pointer.
    const Coupon* coupon = std::ranges::find(Coupons, Text::ToUpper(request.coupon), &Coupon::Code);
    Require(coupon != std::end(Coupons), ResultCode::CouponNotFound);
    Require(!coupon->IsExpired, ResultCode::CouponExpired);
    std::vector<std::string>& used = caller.Own<UsedCoupons>().Codes;
    Require(!std::ranges::count(used, coupon->Code), ResultCode::CouponUsed);
    // Stores the code from the table and not what was typed, so another spelling of the same code
    // counts as used.
    used.push_back(coupon->Code);
    answer.ObtainList = {coupon->Gift};
    SendGifts(caller, "mail_coupon_gift", answer.ObtainList);
}

static void VipEnter(Caller& caller, const VipEnterReq&, VipEnterRes& answer) {
    const GetPlayerDataRes& player = caller.Account().Player;
    answer = {.Vip = player.userInfo.Vip,
              .VipPoint = caller.Own<VipPoints>().Points,
              .RewardPossibleVips = player.RewardPossibleVips};
}

static void VipReward(Caller& caller, const VipRewardReq& request, VipRewardRes& answer) {
    GetPlayerDataRes& player = caller.Account().Player;
    auto grade = caller.Tables.Rows<VIPMasterCSVData>().First([&](const auto& row) { return row.Vip == request.Vip; });
    // The order matters: an unknown grade stops before anything is erased. The erase is both test
    // and change: it takes the reward off the list, and a second request for the same grade finds
    // nothing and fails.
    Require(grade && std::erase(player.RewardPossibleVips, request.Vip), VipRewardResult::First);
    std::vector<GiftItemInfo> gifts;
    // A grade can have several gifts: all rows of its reward group go into one mail.
    for (TableRow<VIPRewardCSVData> row : caller.Tables.Rows<VIPRewardCSVData>())
        if (row->Vip_RewardGroupId == grade->Vip_RewardGroupId)
            gifts.push_back({row->obtainType, row->obtainId, row->qty, row->period_min});
    SendGifts(caller, "mail_vip_gift", std::move(gifts));
    answer.RewardPossibleVips = player.RewardPossibleVips;
}

static void EnrichVeteran(Caller& caller) {
    // Goes through AddVipPoints and does not just set the number, since rewards have to become
    // ready along with the points.
    AddVipPoints(caller, 2'750); // some rewards wait
    caller.Account().Player.userInfo.LevelExp = 9'000;
    Condition(caller).Spend(45);
}

static const Answers answers(&GetData, &GetTargetUserData, &SetComment, &SetPlayerOptions, &AddBlockUser,
                             &RemoveBlockUser, &ReportUser, &UseAp, &ChargeAp, &GetUserBuffInfo, &UseCoupon, &VipEnter,
                             &VipReward);
static const Given given("Veteran", &EnrichVeteran);
