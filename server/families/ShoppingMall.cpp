// The costume mall: what it sells, the cart, and the grades that its customers earn. The couple store has its own file.
#include "protocol/ShoppingMall.h"
#include "client/mall/MallPrices.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "server/Mail.h"
#include "server/Missions.h"
#include "server/People.h"

using namespace Messages;

namespace {

using Grade = ShoppingMallGradeType;
using Period = ShoppingMallUtility::PeriodType;

// ---- Grades

ShoppingMallGradeInfo& GradeOf(Caller& caller) { return caller.Account().Player.ShoppingMallGradeInfo; }
// The grade as stored, even if its time is over. Whoever decides something by it should call
// RefreshGrade first.
Grade CurrentGrade(Caller& caller) { return static_cast<Grade>(GradeOf(caller).Grade); }

// They follow each other, month by month, and end a second before the next one.
TableRow<ShoppingMallGradeScheduleCSVData> SeasonAt(Caller& caller, DateTime time) {
    return caller.Tables.Rows<ShoppingMallGradeScheduleCSVData>().First(
        [time](const ShoppingMallGradeScheduleCSVData& season) {
            // If a season ends at 23:59:59, the added second keeps the last fraction of that day
            // in it, and no gap remains before the next one.
            return season.StartDateTime <= time && time < season.EndDateTime.AddSeconds(1);
        });
}
TableRow<ShoppingMallGradeScheduleCSVData> RunningSeason(Caller& caller) { return SeasonAt(caller, caller.Now()); }

// The highest one whose conditions are all met. Nobody is ranked here.
Grade EarnedGrade(Caller& caller, int points) {
    TableRow<ShoppingMallGradeScheduleCSVData> season = RunningSeason(caller);
    // Says for each grade whether the conditions read so far are met. Welcome needs none to begin
    // with.
    std::map<Grade, bool> isEarned{{Grade::Welcome, true}};
    for (TableRow<ShoppingMallGradeConditionCSVData> row : caller.Tables.Rows<ShoppingMallGradeConditionCSVData>()) {
        // Without a running season no condition is read, and the result is Welcome.
        if (!season || row->GroupId != season->ConditionGroupId) continue;
        // Other types of condition count as not met, so a grade that has one can't be earned by
        // points.
        const bool isMet = row->ConditionType == ShoppingMallGradeConditionType::ShoppingPoint && points >= row->Value;
        // try_emplace keeps an entry that is there already, so one failed condition rules the
        // grade out. With 300 points and conditions of 100 and 500, it goes from true to false.
        isEarned.try_emplace(row->ShoppingMallGradeType, true).first->second &= isMet;
    }
    // The map is ordered by grade, so going backwards finds the highest. Lower grades needn't be
    // met for it.
    auto highest = std::find_if(isEarned.rbegin(), isEarned.rend(), [](const auto& grade) { return grade.second; });
    return highest == isEarned.rend() ? Grade::Welcome : highest->first;
}

// What a grade promises for each month comes by mail.
void SendBenefits(Caller& caller) {
    // Reads the stored grade, so a new grade has to be written before this is called, as SetGrade
    // does.
    TableRow<ShoppingMallGradeScheduleCSVData> season = RunningSeason(caller);
    if (!season || caller.Account().IsPerson()) return;
    std::vector<GiftItemInfo> gifts;
    for (TableRow<ShoppingMallGradeBenefitCSVData> row : caller.Tables.Rows<ShoppingMallGradeBenefitCSVData>())
        if (row->GroupId == season->BenefitGroupId && row->ShoppingMallGradeType == CurrentGrade(caller) &&
            row->ShoppingMallGradeBenefitType == ShoppingMallGradeBenefitType::Reward)
            gifts.push_back({row->ObtainType, row->ObtainId, row->Qty, row->Period});
    if (!gifts.empty()) SendGifts(caller, "mail_grade_benefits", std::move(gifts));
}

// To the end of a season: of this one, or of the one in which so many days are over.
void SetGrade(Caller& caller, Grade grade, int days = 0) {
    const DateTime end = caller.Now().AddDays(days);
    // With monthly seasons, 30 days from 10 May lead to 9 June, and the grade holds to the end of
    // June. With 0 days it is the running season. If there is none at that time, the grade ends
    // with the moment itself.
    TableRow<ShoppingMallGradeScheduleCSVData> season = SeasonAt(caller, end);
    ShoppingMallGradeInfo& info = GradeOf(caller);
    info.Grade = grade;
    info.GradeFrDt = caller.Now().ticks;
    info.GradeToDt = (season ? season->EndDateTime : end).ticks; // the last second, so that its date is the last day
    SendBenefits(caller);
}

// With every season the points count anew. A membership may hold longer.
ShoppingMallGradeInfo& RefreshGrade(Caller& caller) {
    ShoppingMallGradeInfo& info = GradeOf(caller);
    TableRow<ShoppingMallGradeScheduleCSVData> season = RunningSeason(caller);
    // 0 stands for the time between seasons, so that entering such a gap counts as a change too.
    const int64_t seasonId = season ? season->Index : 0;
    // GradeToDt is the last second that still counts, hence the one added.
    const bool isHeld = DateTime(info.GradeToDt).AddSeconds(1) > caller.Now();
    if (info.ScheduleId == seasonId && isHeld) return info;
    // Has to come before the points are cleared: what was gathered in the old season decides the
    // grade for the new one.
    const Grade earned = EarnedGrade(caller, info.SeasonPoint);
    // The points go only if the season has changed. If just the grade has run out, they stay.
    if (std::exchange(info.ScheduleId, seasonId) != seasonId) info.SeasonPoint = 0;
    // Here the season has changed but the grade outlasts it, for instance a Black membership that
    // runs on while the points make Welcome. Its dates stay, and the new season's benefits are
    // mailed. SetGrade mails them itself, so there is one mail either way.
    if (isHeld && earned <= CurrentGrade(caller))
        SendBenefits(caller);
    else
        SetGrade(caller, earned);
    return info;
}

// With which the next season begins: one that outlasts this season stays.
Grade NextGrade(Caller& caller) {
    const ShoppingMallGradeInfo& info = GradeOf(caller);
    const TableRow<ShoppingMallGradeScheduleCSVData> season = RunningSeason(caller);
    // A grade set for this season ends exactly with it and doesn't stay on; one set through a
    // membership may end with a later season.
    const bool staysOn = season && DateTime(info.GradeToDt) > season->EndDateTime;
    return std::max(EarnedGrade(caller, info.SeasonPoint), staysOn ? info.Grade : Grade::None);
}

// A grade that has been earned holds at once.
void AddSeasonPoints(Caller& caller, int points) {
    // Refreshed first, so that the points go to the running season and aren't wiped by a reset
    // that was still due.
    ShoppingMallGradeInfo& info = RefreshGrade(caller);
    info.SeasonPoint += points;
    // Points can raise the grade but not lower it, so a membership isn't cut short by a smaller
    // earned grade.
    if (const Grade earned = EarnedGrade(caller, info.SeasonPoint); earned > CurrentGrade(caller))
        SetGrade(caller, earned);
}

std::vector<TodayBlackInfo> BlackMembers(Caller& caller) {
    std::vector<TodayBlackInfo> members;
    for (int64_t person : People::All(caller.World)) {
        const UserAccount& account = caller.World.Account(person);
        const Grade grade = account.Player.ShoppingMallGradeInfo.Grade;
        // Black and whatever ranks above it. The grades are read as stored, without a refresh for
        // each person.
        if (grade >= Grade::Black) members.push_back({account.Simple(), static_cast<int>(grade)});
    }
    return members;
}

// Gives a new account its first grade, along with its benefits, on the same path as later
// refreshes.
void BeginInMall(Caller& caller, const AccountMade&) { RefreshGrade(caller); }
void GreetInMall(Caller& caller, const PlayerDataAsked& news) {
    news.Data.ShoppingMallGradeInfo = RefreshGrade(caller);
}

void MakeBlackMember(Caller& caller, const PersonMade& made) {
    constexpr int Others = 5; // between two of them
    // True for places 4, 9, 14 and so on.
    if (made.Place % Others == Others - 1) SetGrade(caller, Grade::Black);
}

// ---- Memberships

struct MembershipSales { // of the month
    RECORD(MembershipSales)
    int64_t Month = 0;
    // Holds for Month alone; in another month it counts as 0.
    int Sold = 0;
};
DESCRIBE(MembershipSales, Month, Sold)

constexpr int MembershipsOfMonth = 100, MembershipPrice = 990, DaysOfMonth = 30;

ShoppingMallEventMembership BlackMembership(Caller& caller) {
    // Not a calendar month but a block of 30 days, counted from tick 0. Day 65 lies in block 2,
    // which runs from day 60 up to day 90. The number also serves as the id of the offer.
    const int64_t month = caller.Now().ticks / TimeSpan::FromDays(DaysOfMonth).ticks;
    const MembershipSales& sales = std::as_const(caller.World).Common<MembershipSales>();
    const DateTime start(TimeSpan::FromDays(DaysOfMonth).ticks * month);
    return {.IsEnable = true,
            .MembershipScheduleId = month,
            .ItemShopFuncType = static_cast<uint8_t>(ItemShopFuncType::BlackMembership),
            .LimitQty = MembershipsOfMonth - (sales.Month == month ? sales.Sold : 0),
            .PriceType = MonetaryType::Ruby,
            .Price = MembershipPrice,
            .FrDt = start.ticks,
            .ToDt = start.AddDays(DaysOfMonth).ticks};
}

void BuyMembership(Caller& caller, const ShoppingmallMembershipBuyReq& request, ShoppingmallMembershipBuyRes& answer) {
    using enum MembershipBuyResult;
    const ShoppingMallEventMembership offer = BlackMembership(caller);
    // The client sends the id that it was shown, so an offer from a month that has ended meanwhile
    // is refused before anything is paid.
    Require(request.MembershipScheduleId == offer.MembershipScheduleId, NotOnSale);
    Require(offer.LimitQty > 0, SoldOut);
    auto item = caller.Tables.Rows<ItemShoppingMallFunctionalCSVData>().First(
        [&](const auto& row) { return static_cast<uint8_t>(row.FuncType) == offer.ItemShopFuncType; });
    Require(item, ResultCode::InvalidCsvIndex);

    answer.RefreshMonetaryInfo = Bag(caller).Pay(offer.PriceType, offer.Price, TooLittleMoney);
    answer.ObtainList = {{item->ObtainType, item->Index, 1}};
    SendBought(caller, "mail_membership", answer.ObtainList);
    auto& sales = caller.World.Common<MembershipSales>();
    // With 97 left, 100 - 97 + 1 makes 4 sold. The first sale of a month finds 100 left and writes
    // 1, which also replaces the count of the month before.
    sales = {offer.MembershipScheduleId, MembershipsOfMonth - offer.LimitQty + 1};
}

void UseMembership(Caller& caller, const ShoppingmallMembershipUseReq& request, ShoppingmallMembershipUseRes& answer) {
    using enum MembershipUseResult;
    auto item = caller.Tables.RowOf<ItemShoppingMallFunctionalCSVData>(request.UseItemInfo);
    Require(item && item->FuncType != ItemShopFuncType::None, NotUsable);
    const auto grade = static_cast<Grade>(item->FuncType); // they are numbered alike
    // A grade whose time is over mustn't stand in the way of the membership, so it is renewed
    // before the comparison.
    RefreshGrade(caller);
    // Checked before Take, so that an item which would bring nothing isn't used up.
    Require(grade > CurrentGrade(caller), GradeHeld);
    Bag bag(caller);
    answer.UseItemInfo = bag.Take(request.UseItemInfo, 1, NotFound);
    // The answer already carries the used item, so the collected changes are dropped.
    bag.TakeChanges();
    SetGrade(caller, grade, DaysOfMonth);
    answer.ShoppingMallGradeInfo = GradeOf(caller);
    // Read after SetGrade: a membership that reaches into the next season shows up here too.
    answer.NextGrade = NextGrade(caller);
}

// ---- The cart

std::vector<int64_t>& Cart(Caller& caller) { return caller.Account().Player.CostumeCarts; }

void AddRemoveCart(Caller& caller, const AddRemoveCartReq& request, AddRemoveCartRes& answer) {
    std::vector<int64_t>& cart = Cart(caller);
    for (int64_t costume : request.CartCostumes) {
        // Removed even when it is to be added, so a costume is in the cart once at most, and
        // adding it again moves it to the end.
        std::erase(cart, costume);
        // Removal has no conditions: a costume that has left the store can still be taken out.
        if (!request.Add) continue;
        auto row = caller.Tables.Find<CostumeCSVData>(costume);
        // A rented costume may go into the cart; one owned for good may not.
        Require(row && row->IsStoreView() && !row->IsDefaultCostume() &&
                    !Bag(caller).HasForGood(ObtainType::Costume, costume),
                AddRemoveCartResult::NotPossible);
        cart.push_back(costume);
    }
    answer.CartCostumes = cart;
}

// ---- Purchases

MallPrices Prices(Caller& caller) {
    return {caller.Tables.Rows<CostumeStoreBadgeCSVData>(), caller.Tables.Rows<CostumeStoreSaleCSVData>()};
}

int MinutesOf(Period period) {
    constexpr int Day = 24 * 60;
    switch (period) {
    case Period::Day1: return Day;
    case Period::Day7: return 7 * Day;
    case Period::Day30: return 30 * Day;
    case Period::Day90: return 90 * Day;
    // Whatever isn't a number of days is for good. Checked has refused periods that aren't offered
    // before one gets here.
    default: return Bag::ForGood;
    }
}

// A line as the player has seen it; a refusal where it isn't so any more.
MallPrices::Line Checked(Caller& caller, const MallPrices& prices, const BuyCostume& line) {
    using enum CostumeBuyResult;
    auto costume = caller.Tables.Find<CostumeCSVData>(line.Index);
    const auto period = static_cast<Period>(line.Period);
    Require(costume && costume->IsStoreView(), NotOnSale);
    Require(costume->IsValidGender(caller.Account().Gender()), ResultCode::InvalidParameter);
    Require(!Bag(caller).HasForGood(ObtainType::Costume, line.Index), OwnedForGood);
    // The period is a plain number from the client, so the cast above may give a value that
    // doesn't exist. It has to be among those that the costume's badge offers.
    Require(std::ranges::count(MallPrices::PeriodsFor(prices.BadgeOf(line.Index)), period), PeriodNotOffered);
    auto sale = prices.SaleOf(*costume);
    // The client says whether it showed a sale. If one has begun or ended since, the purchase is
    // refused instead of going through at another price. A sale of 0 counts as none.
    Require(line.Sale == (sale && sale->SaleValue > 0), PriceChanged);
    return {costume, period};
}

void PayWithTicket(Caller& caller, const CostumeBuyReq& request, const std::vector<MallPrices::Line>& lines) {
    using enum CostumeBuyResult;
    // A ticket pays for one costume outside the cart. The lines below rely on there being exactly
    // one.
    Require(!request.Cart && lines.size() == 1, TicketForCart);
    auto ticket = caller.Tables.RowOf<ItemShoppingMallTicketCSVData>(request.TicketInfo);
    const CostumeCSVData& costume = *lines.front().Costume;
    Require(ticket && ticket->IsValidTicket(costume.CostumeGrade, costume.CostumeSlot, lines.front().Period),
            TicketDoesNotFit);
    Require(request.TicketInfo.isInfinity || request.TicketInfo.ToDt > caller.Now().ticks, TicketExpired);
    Bag(caller).Take(request.TicketInfo, 1, TicketGone);
}

void PayWithMoney(Caller& caller, const CostumeBuyReq& request, const MallPrices& prices,
                  const std::vector<MallPrices::Line>& lines) {
    using enum CostumeBuyResult;
    // Costumes may have different currencies, so each one is summed and paid by itself.
    std::map<MonetaryType, int64_t> total;
    for (const MallPrices::Line& line : lines)
        total[line.Costume->PriceType] += prices.PriceOf(*line.Costume, line.Period);
    if (request.UseCoupon) {
        auto coupon = caller.Tables.RowOf<ItemShoppingMallCouponCSVData>(request.CouponInfo);
        // Empty if the coupon is unknown or doesn't fit these lines and this grade; both end in
        // the same refusal.
        std::optional<int> discount = coupon ? prices.DiscountOn(lines, *coupon, CurrentGrade(caller)) : std::nullopt;
        Require(discount, FirstCouponRefusal);
        Bag(caller).Take(request.CouponInfo, 1, LastCouponRefusal);
        int64_t& reduced = total[coupon->TargetPriceType()];
        // The coupon lowers the sum of its own currency, but not below zero: 500 off a total of
        // 300 leaves 0, and the rest is lost.
        reduced = std::max<int64_t>(0, reduced - *discount);
    }
    for (auto [money, price] : total) Bag(caller).Pay(money, price, TooLittleMoney);
}

// For the prices before a sale, however they are paid.
std::vector<GiftItemInfo> GivePoints(Caller& caller, const MallPrices& prices,
                                     const std::vector<MallPrices::Line>& lines) {
    auto point = caller.Tables.Rows<MonetaryPointCSVData>().First(
        [](const MonetaryPointCSVData& row) { return row.PointType == MonetaryPointType::ShoppingPoint; });
    TableRow<ShoppingMallGradeScheduleCSVData> season = RunningSeason(caller);
    if (!point || !season) return {};
    auto isForPoint = [&](const auto& row) {
        return row.ObtainType == point->ObtainType && row.ObtainId == point->Index;
    };
    // Looked up before the points are added, so a grade that this purchase brings doesn't raise
    // the points for the same purchase.
    auto bonus = caller.Tables.Rows<ShoppingMallGradeBenefitCSVData>().First([&](const auto& row) {
        return row.GroupId == season->BenefitGroupId && row.ShoppingMallGradeType == CurrentGrade(caller) &&
               isForPoint(row);
    });
    int points = 0;
    for (const auto& [costume, period] : lines) {
        auto save = caller.Tables.Rows<ShoppingMallGradeSaveCSVData>().First(
            [&](const auto& row) { return row.CostumeGradeType == costume->CostumeGrade && isForPoint(row); });
        const int price = MallPrices::PriceBeforeSale(costume->Price, period, prices.BadgeOf(costume->Index));
        // Qty is a percentage: 5 becomes 0.05. A costume whose grade has no save row brings no
        // points.
        if (save) points += MallPrices::PointsFor(*save, costume->PriceType, price, bonus ? bonus->Qty * 0.01f : 0);
    }
    if (points < 1) return {};
    // The same number counts twice over: here towards the grade, and below as points in the bag.
    AddSeasonPoints(caller, points);
    return {Bag(caller).Grant(point->ObtainType, point->Index, points)};
}

void BuyCostumes(Caller& caller, const CostumeBuyReq& request, CostumeBuyRes& answer) {
    using enum CostumeBuyResult;
    constexpr size_t MostLines = 500;
    Require(!request.BuyCostumes.empty() && request.BuyCostumes.size() <= MostLines, ResultCode::InvalidParameter);
    RefreshGrade(caller);
    Require(CurrentGrade(caller) > Grade::None, GradeTooLow);
    const MallPrices prices = Prices(caller);
    std::vector<MallPrices::Line> lines;
    for (const BuyCostume& line : request.BuyCostumes) {
        // Twice the same costume would be paid twice, and the limit of 500 lines also bounds this
        // comparison of each line with the whole list.
        Require(std::ranges::count(request.BuyCostumes, line.Index, &BuyCostume::Index) == 1,
                ResultCode::InvalidParameter);
        lines.push_back(Checked(caller, prices, line));
    }
    // Reached when all lines have passed their checks, so a refused line costs nothing.
    request.UseTicket ? PayWithTicket(caller, request, lines) : PayWithMoney(caller, request, prices, lines);

    Bag bag(caller);
    for (const auto& [costume, period] : lines) {
        bag.Grant(ObtainType::Costume, costume->Index, 1, MinutesOf(period));
        // What is rented is bought for a while: of some kinds there is nothing else to buy any more.
        Missions::Count(caller, {.Type = MissionType::BuyCostume, .Slot = costume->CostumeSlot});
        if (period != Period::Infinity)
            Missions::Count(caller, {.Type = MissionType::RentCostume, .Slot = costume->CostumeSlot});
        // Bought from the cart, a costume leaves it in either case. Bought directly, it leaves
        // only if it is now owned for good; a costume rented this way may wait there for a later
        // purchase.
        if (request.Cart || period == Period::Infinity) std::erase(Cart(caller), costume->Index);
    }
    answer.ObtainList = GivePoints(caller, prices, lines);
    // Comes after the last grant, since the lists of the answer are filled from what was collected
    // up to here.
    RefreshInventoryInfo changes = bag.TakeChanges();
    answer.Monetaries = std::move(changes.MoneyList);
    answer.BuyCostumeInfos = std::move(changes.CostumeList);
    answer.ItemList = std::move(changes.ItemList);
    // The answer has no list for points, so they go among the items, without an end date.
    for (const PointInfo& point : changes.PointList)
        answer.ItemList.push_back({.ItemType = ObtainType::Monetary_Point,
                                   .ItemId = point.Index,
                                   .ItemQty = point.Amount,
                                   .isInfinity = true});
    answer.CartList = Cart(caller);
    // Read at the end, because GivePoints may have raised the grade.
    answer.ShoppingMallGradeInfo = GradeOf(caller);
}

// ---- The rest

void EnterMall(Caller& caller, const ShoppingMallEnterReq&, ShoppingMallEnterRes& answer) {
    answer.ShoppingMallGradeInfo = RefreshGrade(caller);
    // Needs the refreshed grade and points from the line above; before that they could still
    // belong to the past season.
    answer.NextGrade = NextGrade(caller);
    answer.TodayBlacks = BlackMembers(caller);
    answer.EventMembershipList = {BlackMembership(caller)};
}

void GradeInfo(Caller& caller, const ShoppingMallGradeInfoReq&, ShoppingMallGradeInfoRes& answer) {
    answer.ShoppingMallGradeInfo = RefreshGrade(caller);
    answer.NextGrade = NextGrade(caller);
}

void MembershipInfo(Caller& caller, const ShoppingMallMembershipInfoReq&, ShoppingMallMembershipInfoRes& answer) {
    answer.EventMembershipList = {BlackMembership(caller)};
}

const Answers answers(&EnterMall, &BuyCostumes, &AddRemoveCart, &GradeInfo, &BuyMembership, &UseMembership,
                      &MembershipInfo);
// The first two keep the grade current for new accounts and for the player data that clients ask
// for; the third gives some of the world's people a high grade, which BlackMembers can then show.
const Listeners listeners(&BeginInMall, &GreetInMall, &MakeBlackMember);

} // namespace
