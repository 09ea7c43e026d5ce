// The machines that hand out costumes, and the box of presents.
#include "client/data/ItemDefine.h"
#include "client/mall/gacha/GachaPrices.h"
#include "protocol/ShoppingMall.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Draw.h"
#include "server/Listeners.h"
#include "server/Mail.h"

using namespace Messages;
using CostumeGachaUtility::CostumeGachaBuyType, CostumeGachaUtility::CostumeGachaRewardType;
using MasterRow = TableRow<CostumeGachaMasterCSVData>;
using RewardRow = TableRow<CostumeGachaProbRewardCSVData>;

namespace {

constexpr int64_t TicketId = 15, PresentPoint = 4;
constexpr double ReOpenDays = 7, CarnivalDays = 3;
constexpr int SeasonDays = 28;

// A machine that stands open for this player in a way of its own.
struct OpenGacha : CostumeGacha {
    // CarnivalToDt is in ticks. Prices look at IsCarnival alone, and TellGachas is what compares
    // this end with the clock and clears the flag.
    RECORD(OpenGacha, CostumeGacha)
    int64_t CarnivalToDt = 0;
};
// Open has one record for a machine at most, since OpenRecord looks for an old one before it adds
// another.
struct CostumeGachas {
    RECORD(CostumeGachas)
    std::vector<OpenGacha> Open;
    // Machines whose final reward has been taken. Owning the costumes does not put a machine here;
    // CompleteReward does.
    std::vector<int64_t> Completes;
};
DESCRIBE(OpenGacha, CarnivalToDt)
DESCRIBE(CostumeGachas, Open, Completes)

OpenGacha* FindOpen(Caller& caller, int64_t machine) {
    // The pointer goes into the vector itself, so it must not be kept across anything that adds or
    // erases records.
    std::vector<OpenGacha>& open = caller.Own<CostumeGachas>().Open;
    auto found = std::ranges::find(open, machine, &OpenGacha::CostumeGachaIdx);
    return found == open.end() ? nullptr : &*found;
}

// A machine that stays for years has its seasons: players are told the end of this one.
DateTime SeasonEnd(Caller& caller, const CostumeGachaMasterCSVData& machine) {
    // Seasons are counted from FrDt. On day 40 the sum is floor(40 / 28) + 1 = 2, so the season
    // ends 56 days after FrDt, or at ToDt if that is earlier. On day 28 exactly the second season
    // has already begun.
    const double days = (caller.Now() - machine.FrDt).TotalDays();
    return std::min(machine.ToDt, machine.FrDt.AddDays((std::floor(days / SeasonDays) + 1) * SeasonDays));
}

// A record that exists comes back as it is, even when its end has passed; who needs a later end
// must set it. The reference holds until the next record is added or erased.
OpenGacha& OpenRecord(Caller& caller, const CostumeGachaMasterCSVData& machine) {
    if (OpenGacha* open = FindOpen(caller, machine.MasterIndex)) return *open;
    OpenGacha& open = caller.Own<CostumeGachas>().Open.emplace_back();
    open.CostumeGachaIdx = machine.MasterIndex;
    open.ToDt = SeasonEnd(caller, machine).ticks;
    return open;
}

// Refuses an index that the table does not have, so that callers can use the row without a test of
// their own.
MasterRow MachineOf(Caller& caller, int64_t index) {
    MasterRow machine = caller.Tables.Rows<CostumeGachaMasterCSVData>().First(
        [index](const auto& row) { return row.MasterIndex == index; });
    Require(machine, ResultCode::CostumeGachaNotActive);
    return machine;
}

// Both ends belong to the season, and the player's own record plays no part.
bool IsInSeason(Caller& caller, const CostumeGachaMasterCSVData& machine) {
    return machine.FrDt <= caller.Now() && caller.Now() <= machine.ToDt;
}

// To the end that the player sees.
bool IsOpen(Caller& caller, const CostumeGachaMasterCSVData& machine) {
    // The player's record goes before the table, in both directions. A machine opened again stays
    // open after its ToDt, and one whose told season is over stays closed until TellGachas renews
    // it, although the table says that it still runs.
    const OpenGacha* open = FindOpen(caller, machine.MasterIndex);
    return open ? open->ToDt >= caller.Now().ticks : IsInSeason(caller, machine);
}

bool IsCompleted(Caller& caller, int64_t machine) {
    return std::ranges::count(caller.Own<CostumeGachas>().Completes, machine) > 0;
}

std::vector<RewardRow> RewardsOf(Caller& caller, int64_t machine, CostumeGachaRewardType type) {
    // Drawing and the test for completeness both use this list, so a player is never asked for a
    // costume that he could not have drawn because of his gender.
    const GenderType gender = caller.Account().Gender();
    return caller.Tables.Rows<CostumeGachaProbRewardCSVData>().Where([=](const CostumeGachaProbRewardCSVData& row) {
        return row.CostumeGachaMasterIndex == machine && row.RewardType == type &&
               CostumeGachaUtility::IsValidGender(row.Gender, gender);
    });
}

bool HasAllCostumes(Caller& caller, int64_t machine) {
    // Other kinds of reward do not count towards completeness. The test for an empty list is
    // needed because all_of is true for one, and a machine without costumes would otherwise be
    // complete from the start.
    std::vector<RewardRow> rows = RewardsOf(caller, machine, CostumeGachaRewardType::Normal);
    std::erase_if(rows, [](const RewardRow& row) { return row->ObtainType != ObtainType::Costume; });
    return !rows.empty() && std::ranges::all_of(rows, [&](const RewardRow& row) {
        return Bag(caller).HasForGood(row->ObtainType, row->ObtainId);
    });
}

// ---- Drawing

// The price that the player sees: tickets pay for draws, and money for the rest of them. A carnival makes that cheaper,
// five draws as a whole.
void PayDraws(Caller& caller, const CostumeGachaMasterCSVData& machine, CostumeGachaBuyType type, bool usesTickets) {
    const int draws = CostumeGachaUtility::DrawsOf(type);
    Bag bag(caller);
    // Never more tickets than draws. Of five draws with three tickets in the bag, three are paid
    // by ticket and two remain for money.
    const int tickets = usesTickets ? std::min(draws, bag.Count(ObtainType::Item_Global_Functional, TicketId)) : 0;
    // Who asks to pay with tickets and has none is refused, rather than charged the full price in
    // money without having agreed to it.
    Require(!usesTickets || tickets > 0, ResultCode::CostumeGachaNotEnoughCost);
    bag.Take(ObtainType::Item_Global_Functional, TicketId, tickets);

    // A player may have no record of a machine that is open by the table alone. He then pays the
    // price without a carnival.
    const OpenGacha* open = FindOpen(caller, machine.MasterIndex);
    const int rest = draws - tickets;
    auto price = [&](CostumeGachaBuyType of) {
        return CostumeGachaUtility::PriceOf(machine, of, open && open->IsCarnival);
    };
    // Once a ticket is used the rest is charged draw by draw at the Buy1 price: two left over cost
    // twice that. Without tickets the price of the whole type applies. When tickets cover the
    // draws, no money is taken.
    if (rest > 0)
        bag.Pay(machine.PriceType, tickets > 0 ? rest * price(CostumeGachaBuyType::Buy1) : price(type),
                ResultCode::CostumeGachaNotEnoughCost);
}

// Who has a costume for good gets something else instead.
RewardRow DrawOne(Caller& caller, int64_t machine) {
    RewardRow drawn = Draw(caller, RewardsOf(caller, machine, CostumeGachaRewardType::Normal));
    Require(drawn, ResultCode::CostumeGachaBuyNotFound);
    if (drawn->ObtainType != ObtainType::Costume || !Bag(caller).HasForGood(drawn->ObtainType, drawn->ObtainId))
        return drawn;
    // The second draw is not tested against the bag again. If the machine has nothing to replace
    // the costume with, the first result stands.
    RewardRow instead = Draw(caller, RewardsOf(caller, machine, CostumeGachaRewardType::Replace));
    return instead ? instead : drawn;
}

CostumeGachaBuyType BuyTypeOf(SharedDefine_Store::StoreItemBuyType buyCountType) {
    // The two enums are matched by number, so any value can arrive here. After this check DrawsOf
    // and the prices have just two types to deal with.
    const auto type = static_cast<CostumeGachaBuyType>(buyCountType);
    Require(type == CostumeGachaBuyType::Buy1 || type == CostumeGachaBuyType::Buy2, ResultCode::InvalidParameter);
    return type;
}

} // namespace

static void BuyGacha(Caller& caller, const CostumeGachaBuyReq& request, CostumeGachaBuyRes& answer) {
    const MasterRow machine = MachineOf(caller, request.CostumeGachaIdx);
    Require(IsOpen(caller, *machine), ResultCode::CostumeGachaNotActive);
    // These refusals come before PayDraws, so that nothing is taken for a machine that has nothing
    // more to give.
    Require(!IsCompleted(caller, machine->MasterIndex) && !HasAllCostumes(caller, machine->MasterIndex),
            ResultCode::CostumeGachaComplete);
    const CostumeGachaBuyType type = BuyTypeOf(request.BuyCountType);
    PayDraws(caller, *machine, type, request.UseTicket);
    Bag bag(caller);
    for (int i = 0; i < CostumeGachaUtility::DrawsOf(type); ++i) {
        // Each result is granted before the next draw. A costume won in the first draw therefore
        // already counts as owned in the second, which then looks for a replacement.
        const RewardRow drawn = DrawOne(caller, machine->MasterIndex);
        answer.ObtainList.push_back(bag.Grant(drawn->ObtainType, drawn->ObtainId, drawn->Qty));
    }
    answer.RefreshInventoryInfo = bag.TakeChanges();
}

// It waits for as long as he likes, and its machine may have closed.
static void CompleteReward(Caller& caller, const GachaCompleteRewardReq& request, GachaCompleteRewardRes& answer) {
    const MasterRow machine = MachineOf(caller, request.CostumeGachaIdx);
    Require(!IsCompleted(caller, machine->MasterIndex), ResultCode::CostumeGachaCompleteReward);
    Require(HasAllCostumes(caller, machine->MasterIndex), ResultCode::CostumeGachaNotComplete);
    Bag bag(caller);
    // Nothing is drawn here: the player gets every row of this machine that fits his gender.
    for (TableRow<CostumeGachaCompleteRewardCSVData> row : caller.Tables.Rows<CostumeGachaCompleteRewardCSVData>())
        if (row->CostumeGachaMasterIndex == machine->MasterIndex && row->IsValidGender(caller.Account().Gender()))
            answer.GiftInfos.push_back(bag.Grant(row->ObtainType, row->ObtainId, row->Qty, row->PeriodMin));
    // From here on the reward cannot be taken again, and buying, a carnival and opening again are
    // refused for this machine too.
    caller.Own<CostumeGachas>().Completes.push_back(machine->MasterIndex);
    // TellGachas erases records that have ended, so for a closed machine there may be none. The
    // reply then takes the machine's own end from the table.
    if (const OpenGacha* open = FindOpen(caller, machine->MasterIndex))
        answer.GachaInfo = *open;
    else
        answer.GachaInfo = {.CostumeGachaIdx = machine->MasterIndex, .ToDt = machine->ToDt.ticks};
    answer.RefreshInfo = bag.TakeChanges();
}

// ---- Machines that open again, and carnivals

static void ReOpenGacha(Caller& caller, const ReOpenGachaReq& request, ReOpenGachaRes& answer) {
    const MasterRow machine = MachineOf(caller, request.CostumeGachaIdx);
    // The machine must have begun already, so one that is still to come cannot be opened early
    // this way.
    Require(machine->ReOpen && machine->CostumeGachaBookView && machine->FrDt <= caller.Now(),
            ResultCode::CostumeGachaNotReOpen);
    // Both tests are needed. A player's season can be over while the machine still runs by the
    // table, and the next sign-in opens that one for him at no cost.
    Require(!IsOpen(caller, *machine) && !IsInSeason(caller, *machine), ResultCode::CostumeGachaActiveSeason);
    Require(!IsCompleted(caller, machine->MasterIndex), ResultCode::CostumeGachaCompleteReward);
    Require(!HasAllCostumes(caller, machine->MasterIndex), ResultCode::CostumeGachaComplete);

    constexpr ItemDefine::Item Item = ItemDefine::COSTUMEGACHA_REOPEN;
    Bag bag(caller);
    // Having none of the item and having too few of it give different results: with one in the bag
    // and a ReOpen_ItemQty of two, this passes and the next line refuses.
    Require(bag.Count(Item.ObtainType, Item.Index) > 0, ResultCode::InventoryItemNotFound);
    bag.Take(Item.ObtainType, Item.Index, machine->ReOpen_ItemQty, ResultCode::InventoryItemNotEnough);
    answer.RefreshMonetaryInfo =
        bag.Pay(machine->ReOpen_PriceType, machine->ReOpen_PriceQty, ResultCode::CostumeGachaNotEnoughCost);
    // This may be an old record that no sign-in has cleared yet, or a new one whose end lies in
    // the past with the machine's. That is why the flags and the end are set in either case, and
    // an old carnival does not lower the price.
    OpenGacha& open = OpenRecord(caller, *machine);
    open.IsReOpen = true;
    open.IsCarnival = false;
    open.ToDt = caller.Now().AddDays(ReOpenDays).ticks;
    answer.GachaInfo = open;
    // The reply has room for one item only, and front needs a list that is not empty.
    if (RefreshInventoryInfo changes = bag.TakeChanges(); !changes.ItemList.empty())
        answer.RefreshItemInfo = changes.ItemList.front();
}

static void UseCarnival(Caller& caller, const UseCarnivalItemReq& request, UseCarnivalItemRes& answer) {
    const MasterRow machine = MachineOf(caller, request.CostumeGachaIdx);
    Require(IsOpen(caller, *machine), ResultCode::CostumeGachaNotActive);
    Require(!IsCompleted(caller, machine->MasterIndex) && !HasAllCostumes(caller, machine->MasterIndex),
            ResultCode::CostumeGachaComplete);
    OpenGacha& open = OpenRecord(caller, *machine);
    // A carnival cannot be prolonged by a second item, nor added to a machine that was opened
    // again.
    Require(!open.IsCarnival && !open.IsReOpen, ResultCode::CostumeGachaActiveCarnival);
    // Take removes whatever item the request names, so it has to be the carnival item before that.
    Require(ItemDefine::COSTUMEGACHA_CARNIVAL.ItemEquals(request.ItemInfo.ItemType, request.ItemInfo.ItemId),
            ResultCode::InvalidParameter);
    answer.ItemInfo = Bag(caller).Take(request.ItemInfo, 1, ResultCode::InventoryItemNotFound);
    open.IsCarnival = true;
    open.CarnivalToDt = caller.Now().AddDays(CarnivalDays).ticks;
    answer.GachaInfo = open;
}

// What is over ends with the next sign-in, where also the next season begins. A carnival goes on in that.
static void TellGachas(Caller& caller, const PlayerDataAsked& asked) {
    CostumeGachas& gachas = caller.Own<CostumeGachas>();
    const int64_t now = caller.Now().ticks;
    // The order of these three steps matters. Carnivals are ended first, then running machines get
    // their next season, and what is still over is erased last. Erasing before the renewal would
    // lose a carnival that reaches into the new season.
    for (OpenGacha& open : gachas.Open) open.IsCarnival = open.IsCarnival && open.CarnivalToDt > now;
    for (const MasterRow& machine : caller.Tables.Rows<CostumeGachaMasterCSVData>())
        if (IsInSeason(caller, *machine))
            if (OpenGacha& open = OpenRecord(caller, *machine); open.ToDt < now)
                open.ToDt = SeasonEnd(caller, *machine).ticks;
    // What goes here are machines past their ToDt and those opened again whose days are over.
    std::erase_if(gachas.Open, [now](const OpenGacha& open) { return open.ToDt < now; });
    asked.Data.CostumeGachaInfo = {.CostumeGachaInfos = {gachas.Open.begin(), gachas.Open.end()},
                                   .CostumeGachaCompletes = gachas.Completes};
}

// ---- Presents

static void BuyPresentGacha(Caller& caller, const PresentGachaBuyReq& request, PresentGachaBuyRes& answer) {
    const int draws = CostumeGachaUtility::DrawsOf(BuyTypeOf(request.BuyCountType));
    const GenderType gender = caller.Account().Gender();
    // The gender stays the same during the request, so one list serves for all the draws.
    const auto rewards = caller.Tables.Rows<PresentGachaRewardCSVData>().Where(
        [gender](const PresentGachaRewardCSVData& row) { return row.IsValidGender(gender); });
    Bag bag(caller);
    // Widened to 64 bits before the multiplication, so that the product is not formed as an int.
    bag.Take(ObtainType::Monetary_Point, PresentPoint, int64_t{PresentGachaUtility::GACHA_BUY_PRICE} * draws,
             PresentGachaBuyResult::TooFewPoints);
    for (int i = 0; i < draws; ++i) {
        const TableRow<PresentGachaRewardCSVData> drawn = Draw(caller, rewards);
        Require(drawn, PresentGachaBuyResult::NothingToDraw);
        answer.ObtainList.push_back(bag.Useful({drawn->ObtainType, drawn->ObtainId, drawn->Qty, drawn->Period_Min}));
    }
    // Relies on the payment above, which leaves a change of points behind; front needs at least
    // one.
    answer.PointInfo = bag.TakeChanges().PointList.front();
    // The presents are not granted to this bag. SendBought is handed the whole list after the last
    // draw.
    SendBought(caller, "mail_present_gacha", answer.ObtainList);
}

// ---- Accounts

static void GivePoints(Caller& caller) { Bag(caller).Grant(ObtainType::Monetary_Point, PresentPoint, 8'000); }

// Pays most of his draws with money.
static void MakeDreamer(Caller& caller) {
    constexpr int Tickets = 3;
    Given::Apply(caller, "Veteran");
    Bag bag(caller);
    const int count = bag.Count(ObtainType::Item_Global_Functional, TicketId);
    // Leaves exactly three: of ten tickets seven are taken. It depends on the Veteran account
    // having at least that many.
    bag.Take(ObtainType::Item_Global_Functional, TicketId, count - Tickets);
}

// Has every costume of a machine that is open, and of one that has closed.
static void MakeCollector(Caller& caller) {
    Given::Apply(caller, "Veteran");
    for (int64_t machine : {3, 1})
        for (const RewardRow& row : RewardsOf(caller, machine, CostumeGachaRewardType::Normal))
            if (row->ObtainType == ObtainType::Costume) Bag(caller).Grant(row->ObtainType, row->ObtainId, 1);
}

static const Answers answers(&BuyGacha, &CompleteReward, &ReOpenGacha, &UseCarnival, &BuyPresentGacha);
static const Listeners listeners(&TellGachas);
static const Given veteran("Veteran", &GivePoints), dreamer("Dreamer", &MakeDreamer),
    collector("Collector", &MakeCollector);
