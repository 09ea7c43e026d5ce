/*
 * Reads and changes what one user owns, whether it is kept as a balance, a costume or an item.
 * Stacks gathers these into one sorted list of what hasn't expired, and Store writes a changed
 * stack back to where it belongs. Grant, Pay and the Take methods work out new totals from the
 * first and hand them to the second, which also notes them in UntoldChanges and announces
 * BagChanged. TakeChanges moves one owner's notes into an answer, and TellChanges sends what is
 * left as notices, so it has to run last.
 */
#include "server/Bag.h"

#include "client/data/tables/ItemTables.h"
#include "client/data/tables/PlayerTables.h"
#include "client/items/HadOnce.h"
#include "protocol/Inventory.h"
#include "server/Missions.h"

#include <climits>

using namespace Messages;

// Here everything that is owned is a stack, as in the client's bag. Only the player's data and the answers sort it into
// balances, costumes and items.
namespace {

// Holds the latest total of each changed stack, not the difference, so that several changes to one
// stack become a single line.
struct UntoldChanges {
    RECORD(UntoldChanges)
    std::map<int64_t, std::vector<ItemInfo>> Stacks; // by their owners
};
DESCRIBE(UntoldChanges)

bool IsCostume(ObtainType type) { return type == ObtainType::Costume || type == ObtainType::Couple_Costume; }
// What is had for good ends at INT64_MAX, so it never counts as expired and sorts behind
// everything with a date.
int64_t EndOf(const ItemInfo& stack) { return stack.isInfinity ? INT64_MAX : stack.ToDt; }
int Limited(int64_t count) { return static_cast<int>(std::min<int64_t>(count, INT_MAX)); }

ItemInfo Stack(ObtainType type, int64_t id, int count) {
    return {.ItemType = type, .ItemId = id, .ItemQty = count, .isInfinity = true};
}

// Type, id and key name a stack; its quantity and end don't. Increased puts the end into the key,
// which keeps items with different ends apart.
bool IsSameStack(const ItemInfo& a, const ItemInfo& b) {
    return a.ItemType == b.ItemType && a.ItemId == b.ItemId && a.UniqueKey == b.UniqueKey;
}

void Replace(std::vector<ItemInfo>& stacks, const ItemInfo& stack) {
    auto found = std::ranges::find_if(stacks, [&](const ItemInfo& other) { return IsSameStack(other, stack); });
    (found == stacks.end() ? stacks.emplace_back() : *found) = stack;
}

auto FindCostume(GetPlayerDataRes& player, ObtainType type, int64_t id) {
    return std::ranges::find_if(player.OwnedCostumes, [&](const CostumeInfo& costume) {
        return costume.CostumeSimple.Type == type && costume.CostumeId() == id;
    });
}

// A quantity below 1 removes the costume. It must then leave the equipped parts too, or the avatar
// would go on wearing what is no longer owned.
void StoreCostume(GetPlayerDataRes& player, const ItemInfo& stack) {
    auto found = FindCostume(player, stack.ItemType, stack.ItemId);
    if (found == player.OwnedCostumes.end())
        found = player.OwnedCostumes.insert(found, {.CostumeSimple = {stack.ItemType, stack.ItemId}});
    found->isInfinity = stack.isInfinity;
    found->toDt = stack.ToDt;
    if (stack.ItemQty > 0) return;
    player.OwnedCostumes.erase(found);
    std::erase_if(player.CurrentEquips.Parts, [&](const CostumeSimple& part) {
        return part.Type == stack.ItemType && part.CostumeId == stack.ItemId;
    });
    // Motion is a bare id without a type, so a couple costume of the same number must not clear
    // it.
    if (stack.ItemType == ObtainType::Costume && player.CurrentEquips.Motion == stack.ItemId)
        player.CurrentEquips.Motion = 0;
}

MonetaryType MoneyOf(Caller& owner, ObtainType type, int64_t id) {
    auto row = type == ObtainType::Monetary_Money ? owner.Tables.Find<MonetaryMoneyCSVData>(id) : nullptr;
    return row ? row->MoneyType : MonetaryType::None;
}

MonetaryPointType PointOf(Caller& owner, ObtainType type, int64_t id) {
    auto row = type == ObtainType::Monetary_Point ? owner.Tables.Find<MonetaryPointCSVData>(id) : nullptr;
    return row ? row->PointType : MonetaryPointType::None;
}

// Refuses when no row has this kind of money, so callers can use the index at once.
int64_t IndexOf(Caller& owner, MonetaryType money) {
    auto row =
        owner.Tables.Rows<MonetaryMoneyCSVData>().First([money](const auto& row) { return row.MoneyType == money; });
    Require(row, ResultCode::InvalidParameter);
    return row->Index;
}

// None for what the player's data lists among the items, as it does the other points.
int* BalanceOf(Caller& owner, ObtainType type, int64_t id) {
    GetPlayerDataRes& player = owner.Account().Player;
    if (MoneyOf(owner, type, id) == MonetaryType::Ruby) return &player.ruby;
    if (MoneyOf(owner, type, id) == MonetaryType::Den) return &player.den;
    if (PointOf(owner, type, id) == MonetaryPointType::StarCoin) return &player.StarCoin;
    if (PointOf(owner, type, id) == MonetaryPointType::CostumeGacha_Point) return &player.GachaPoint;
    return nullptr;
}

// Den, Ruby and points each set the type of the step; for a gift that sets none, no mission is
// told.
void CountGain(Caller& owner, const GiftItemInfo& gift, Bag::Gain gain) {
    const MonetaryType money = MoneyOf(owner, gift.ObtainType, gift.ItemId);
    MissionStep step{.Count = gift.ItemQty,
                     .Point = PointOf(owner, gift.ObtainType, gift.ItemId),
                     .IsFromDuel = gain == Bag::Gain::Duel};
    if (money == MonetaryType::Den) step.Type = MissionType::AddDen;
    if (money == MonetaryType::Ruby) step.Type = MissionType::AddRuby;
    if (step.Point != MonetaryPointType::None) step.Type = MissionType::AddPoint;
    if (step.Type != MissionType::None) Missions::Count(owner, step);
}

void CountSpending(Caller& owner, ObtainType type, int64_t id, int64_t count) {
    const MonetaryType money = MoneyOf(owner, type, id);
    if (money == MonetaryType::Den) Missions::Count(owner, {MissionType::UseDen, Limited(count)});
    if (money == MonetaryType::Ruby) Missions::Count(owner, {MissionType::UseRuby, Limited(count)});
}

// What a gift makes of something that is had only once.
ItemInfo Prolonged(const std::vector<ItemInfo>& held, const GiftItemInfo& gift, DateTime now) {
    ItemInfo stack = Stack(gift.ObtainType, gift.ItemId, 1);
    // If either the gift or what is held is for good, the result is too, so a timed gift never
    // shortens anything.
    stack.isInfinity = gift.IsInfinity() || (!held.empty() && held.front().isInfinity);
    DateTime from = held.empty() ? now : DateTime(held.front().ToDt);
    // Time is added to the end of what is held, or to now when nothing is. With 10 days left, a
    // gift of quantity 2 and 1440 minutes makes it 12 days. The product is a double because two
    // ints could overflow.
    if (!stack.isInfinity) stack.ToDt = from.AddMinutes(static_cast<double>(gift.PeriodMin) * gift.ItemQty).ticks;
    return stack;
}

// Gives the new total of the one stack that the gift joins, ready for Store, not the total of all
// that is held.
ItemInfo Increased(const std::vector<ItemInfo>& held, const GiftItemInfo& gift, DateTime now) {
    ObtainType type = gift.ObtainType;
    ItemInfo stack = Stack(type, gift.ItemId, gift.ItemQty);
    if (!gift.IsInfinity() && type != ObtainType::Monetary_Money && type != ObtainType::Monetary_Point) {
        stack.isInfinity = false;
        stack.ToDt = now.AddMinutes(gift.PeriodMin).ticks;
        // The end serves as the key: two gifts of 60 minutes granted at the same tick share a
        // stack, while one granted a minute later gets its own. Money, points and gifts for good
        // keep an empty key and so add up in a single stack.
        stack.UniqueKey = std::to_string(stack.ToDt);
    }
    // Added in 64 bits and then capped: 2'000'000'000 held and 500'000'000 more give 2'147'483'647
    // instead of overflowing.
    for (const ItemInfo& other : held)
        if (IsSameStack(other, stack)) stack.ItemQty = Limited(int64_t{stack.ItemQty} + other.ItemQty);
    return stack;
}

} // namespace

// Returns copies, so callers may call Store while they go through them. A balance yields exactly
// one stack, even at 0.
std::vector<ItemInfo> Bag::Stacks(ObtainType type, int64_t id) {
    GetPlayerDataRes& player = _owner.Account().Player;
    if (int* balance = BalanceOf(_owner, type, id)) return {Stack(type, id, *balance)};
    std::vector<ItemInfo> stacks;
    if (auto costume = FindCostume(player, type, id); costume != player.OwnedCostumes.end())
        stacks.push_back({type, id, "", 1, costume->isInfinity, costume->toDt});
    for (const ItemInfo& stack : player.OwnedItems)
        if (stack.ItemType == type && stack.ItemId == id) stacks.push_back(stack);
    // Drops expired stacks from the copy, not from the player's data. One that ends exactly now
    // has already expired.
    std::erase_if(stacks, [now = _owner.Now().ticks](const ItemInfo& stack) { return EndOf(stack) <= now; });
    std::ranges::sort(stacks, {}, EndOf);
    return stacks;
}

// Takes the complete new state of one stack, never a difference, because it overwrites what was
// there.
void Bag::Store(const ItemInfo& stack) {
    GetPlayerDataRes& player = _owner.Account().Player;
    if (int* balance = BalanceOf(_owner, stack.ItemType, stack.ItemId)) {
        *balance = stack.ItemQty;
    } else if (IsCostume(stack.ItemType)) {
        StoreCostume(player, stack);
    } else {
        Replace(player.OwnedItems, stack);
        // An emptied stack leaves the player's items, but the note below keeps its quantity of 0,
        // which tells the client that it has gone.
        std::erase_if(player.OwnedItems, [](const ItemInfo& item) { return item.ItemQty < 1; });
    }
    Replace(_owner.World.Common<UntoldChanges>().Stacks[_owner.UserSeq], stack);
    // Comes last, so that listeners already find the new total in place.
    _owner.Announce(BagChanged{stack.ItemType, stack.ItemId});
}

int Bag::Count(ObtainType type, int64_t id) {
    int64_t count = 0;
    for (const ItemInfo& stack : Stacks(type, id)) count += stack.ItemQty;
    return Limited(count);
}

int Bag::Count(MonetaryType money) { return Count(ObtainType::Monetary_Money, IndexOf(_owner, money)); }

bool Bag::HasForGood(ObtainType type, int64_t id) {
    // The quantity is checked as well, since a balance counts as had for good even at 0.
    return std::ranges::any_of(Stacks(type, id),
                               [](const ItemInfo& stack) { return stack.isInfinity && stack.ItemQty > 0; });
}

bool Bag::IsUseless(ObtainType type, int64_t id) {
    const TableRow<IObtainItemTableData> item = _owner.Tables.FindItem(type, id);
    return item && IsHadOnce(*item) && HasForGood(type, id);
}

bool Bag::IsForFam(ObtainType type, int64_t id) {
    return type == ObtainType::Item_Fam_Event_Box || type == ObtainType::Dummy_Point ||
           PointOf(_owner, type, id) == MonetaryPointType::FamCoin;
}

GiftItemInfo Bag::Grant(ObtainType type, int64_t id, int count, int periodMin) {
    return Grant({type, id, count, periodMin});
}

GiftItemInfo Bag::Grant(MonetaryType money, int amount) {
    return Grant(ObtainType::Monetary_Money, IndexOf(_owner, money), amount);
}

// A new account begins with what it is given, however often that names a thing.
GiftItemInfo Bag::Useful(const GiftItemInfo& gift) {
    constexpr int64_t DenInstead = 1'500; // as chests give
    if (!_owner.Account().IsPlayer() || !IsUseless(gift.ObtainType, gift.ItemId)) return gift;
    // A useless gift of quantity 2 becomes 2 times 1'500, so 3'000 den. The product has 64 bits
    // and is capped to fit an int.
    return {ObtainType::Monetary_Money, IndexOf(_owner, MonetaryType::Den), Limited(gift.ItemQty * DenInstead)};
}

// Works on what Useful returns, so a gift turned into den is also stored, counted and returned as
// den. An unknown item or a negative quantity is refused before anything is stored, and a quantity
// of 0 comes back without any change.
GiftItemInfo Bag::Grant(const GiftItemInfo& wanted, Gain gain) {
    const GiftItemInfo gift = Useful(wanted);
    ObtainType type = gift.ObtainType;
    TableRow<IObtainItemTableData> item = _owner.Tables.FindItem(type, gift.ItemId);
    Require(item, ResultCode::InvalidCsvIndex);
    Require(gift.ItemQty >= 0, ResultCode::InvalidParameter);
    if (gift.ItemQty == 0) return gift;
    if (IsForFam(type, gift.ItemId)) {
        // Nothing is stored or counted for missions here; crediting the fam is left to those who
        // listen to this news.
        _owner.Announce(FamGiftGranted{gift});
        return gift;
    }
    if (IsHadOnce(*item))
        Store(Prolonged(Stacks(type, gift.ItemId), gift, _owner.Now()));
    else
        Store(Increased(Stacks(type, gift.ItemId), gift, _owner.Now()));
    CountGain(_owner, gift, gain);
    return gift;
}

MonetaryInfo Bag::Pay(MonetaryType money, int64_t price, Refusal tooLittle) {
    if (money == MonetaryType::None && price == 0) return {}; // as tables say "free"
    int64_t index = IndexOf(_owner, money);
    // For a real kind of money at price 0, Take still runs and gives the current balance.
    return {money, index, Take(ObtainType::Monetary_Money, index, price, tooLittle)};
}

MonetaryInfo Bag::PayFor(ContentPayment content, Refusal tooLittle) {
    auto price = _owner.Tables.Rows<ContentPriceCSVData>().First(
        [=](const ContentPriceCSVData& row) { return row.Key == content; });
    Require(price, ResultCode::InvalidCsvIndex);
    return Pay(price->MonetaryType, price->MonetaryValue, tooLittle);
}

// Checks the whole count first and then uses up the stacks in the order of their ends. Taking 4
// from stacks of 3 and 5 takes 3 from the first and 1 from the second, and returns the 4 that are
// left.
int Bag::Take(ObtainType type, int64_t id, int64_t count, Refusal tooFew) {
    Require(count >= 0, ResultCode::InvalidParameter);
    Require(count <= Count(type, id), tooFew);
    CountSpending(_owner, type, id, count);
    for (const ItemInfo& stack : Stacks(type, id)) {
        int64_t taken = std::min<int64_t>(count, stack.ItemQty);
        // Passes over the stacks that remain once enough is taken, since the other Take refuses a
        // count of 0.
        if (taken > 0) Take(stack, taken);
        count -= taken;
    }
    return Count(type, id);
}

ItemInfo Bag::TakeOne(ObtainType type, int64_t id, Refusal none) {
    const std::vector<ItemInfo> stacks = Stacks(type, id);
    Require(!stacks.empty(), none);
    // An empty balance still yields a stack of 0, so Take must be able to refuse with the same
    // reason.
    return Take(stacks.front(), 1, none);
}

// Of what the client says about the stack only its name counts.
ItemInfo Bag::Take(const ItemInfo& stack, int64_t count, Refusal tooFew) {
    Require(count > 0, ResultCode::InvalidParameter);
    for (ItemInfo held : Stacks(stack.ItemType, stack.ItemId)) {
        // One stack has to hold the whole count; the rest is not drawn from others, even if
        // together they would have enough.
        if (!IsSameStack(held, stack) || held.ItemQty < count) continue;
        held.ItemQty -= static_cast<int>(count);
        Store(held);
        return held;
    }
    throw tooFew;
}

RefreshInventoryInfo Bag::TakeChanges() {
    GetPlayerDataRes& player = _owner.Account().Player;
    RefreshInventoryInfo changes;
    // Exchanged for an empty list, so that TellChanges doesn't send the same lines again. The
    // owner's entry stays behind, which is why that method looks for empty lists.
    for (const ItemInfo& stack : std::exchange(_owner.World.Common<UntoldChanges>().Stacks[_owner.UserSeq], {})) {
        ObtainType type = stack.ItemType;
        if (type == ObtainType::Monetary_Money)
            changes.MoneyList.push_back({MoneyOf(_owner, type, stack.ItemId), stack.ItemId, stack.ItemQty});
        else if (type == ObtainType::Monetary_Point)
            changes.PointList.push_back({stack.ItemId, stack.ItemQty});
        else if (IsCostume(type) && stack.ItemQty > 0) // only an item's line can say that a costume has gone
            changes.CostumeList.push_back(*FindCostume(player, type, stack.ItemId));
        else
            changes.ItemList.push_back(stack);
    }
    return changes;
}

// Clears the notes of all owners at once, including users other than the caller whose bags the
// request changed.
void Bag::TellChanges(Caller& caller) {
    for (auto& [owner, stacks] : std::exchange(caller.World.Common<UntoldChanges>().Stacks, {}))
        if (!stacks.empty()) caller.Notify(owner, ChangedItemInfoNtf{.ChangedItems = std::move(stacks)});
}
