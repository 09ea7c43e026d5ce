// Using what players own. Pieces of decorations are combined in Wardrobe.cpp.
#include "protocol/Inventory.h"
#include "client/data/tables/ItemTables.h"
#include "client/items/HadOnce.h"
#include "protocol/Limits.h"
#include "server/Answers.h"
#include "server/Bag.h"
#include "server/Buffs.h"
#include "server/Condition.h"
#include "server/DancerGrades.h"
#include "server/Draw.h"
#include "server/Fams.h"
#include "server/Listeners.h"
#include "server/Profile.h"
#include "server/Vip.h"

using namespace Messages;

namespace {

// Confirms that the item in the request really is of the kind the handler is meant for, since the
// client chooses which item it sends. Without the type check any functional item could be used up
// as any other. The row goes back to the caller, because what its Value means depends on the type.
TableRow<ItemGlobalFunctionalCSVData> Functional(Caller& caller, const ItemInfo& item, ItemGlobalFuncType type) {
    auto row = caller.Tables.RowOf<ItemGlobalFunctionalCSVData>(item);
    Require(row && row->ItemGlobalFuncType == type, ResultCode::InvalidParameter);
    return row;
}

// For answers that only carry what is left of the used stack.
ItemInfo TakeAlone(Caller& caller, const ItemInfo& item, int count,
                   Refusal tooFew = ResultCode::InventoryItemNotFound) {
    // The changes are collected and dropped here, because these answers have no field for them.
    // The rest of the stack, as Take returned it, is all the client hears of.
    Bag bag(caller);
    ItemInfo rest = bag.Take(item, count, tooFew);
    bag.TakeChanges();
    return rest;
}

} // namespace

// The row is looked up before anything is taken, so an item without a buff is refused and stays in
// the bag. The points are read last, after the buff has been added.
static void UseBuffItem(Caller& caller, const UseBuffItemReq& request, UseBuffItemRes& answer) {
    auto row = caller.Tables.RowOf<ItemGlobalBuffCSVData>(request.ItemInfo);
    Require(row, ResultCode::InvalidParameter);
    answer.ItemInfo = TakeAlone(caller, request.ItemInfo, 1);
    answer.UserBuffInfo = Buffs(caller).Add(*row);
    answer.Ap = Condition(caller).Points();
    answer.ApRemainSec = Condition(caller).RemainSec();
}

static void UseApRecoveryItem(Caller& caller, const UseApRecoveryItemReq& request, UseApRecoveryItemRes& answer) {
    auto row = Functional(caller, request.ItemInfo, ItemGlobalFuncType::Condition_Add);
    Condition condition(caller);
    // Only the points before use are checked. Somebody just below Full may still use several at
    // once, and the number isn't cut down to what is missing.
    Require(condition.Points() < Condition::Full, UseApRecoveryItemResult::IsFull);
    // A bigger stack isn't refused but cut to the limit, and the same count is then taken and
    // credited. With a Value of 10 and a count of 3, three items go and 30 points are added.
    const int count = std::min(request.ItemInfo.ItemQty, Limits::ItemsAtOnce);
    answer.ItemInfo = TakeAlone(caller, request.ItemInfo, count);
    condition.Add(row->Value * count);
    answer.Ap = condition.Points();
    answer.ApRemainSec = condition.RemainSec();
}

static void UseLevelResetItem(Caller& caller, const UseLevelResetItemReq& request, UseLevelResetItemRes& answer) {
    Functional(caller, request.ItemInfo, ItemGlobalFuncType::Item_Level_Initialization);
    Messages::UserInfo& user = caller.Account().Player.userInfo;
    // At level 1 there is nothing to reset, so the item isn't spent for nothing.
    Require(user.Level > 1, ResultCode::InvalidParameter);
    answer.ItemInfo = TakeAlone(caller, request.ItemInfo, 1);
    user.Level = 1;
    user.LevelExp = 0;
    // Announced after level and experience are set, so that whoever listens finds the new level
    // already in the account.
    caller.Announce(FaceChanged());
}

// Uses up the whole quantity named in the request in one go, and the points are counted from that
// same quantity.
static void UseVipPointItem(Caller& caller, const UseVipPointItemReq& request, UseVipPointItemRes& answer) {
    auto row = Functional(caller, request.UseItemInfo, ItemGlobalFuncType::Item_VIP_Point);
    Bag bag(caller);
    bag.Take(request.UseItemInfo, request.UseItemInfo.ItemQty, UseVipPointItemResult::NoSuchItem);
    // The Value is widened before the multiplication, so the product is made in 64 bits. A Value
    // of 50 and 20 items give 1000 points.
    AddVipPoints(caller, int64_t{row->Value} * request.UseItemInfo.ItemQty);
    answer.RefreshInfo = bag.TakeChanges();
}

// Boxes

namespace {

using Reward = TableRow<ItemEventBoxRewardCSVData>;

// Decides three things about a box: which reward table is read, whether the box comes from the
// fam's storage or the player's bag, and how the answer reports what is left.
bool IsOfFam(const ItemEventBoxCSVData& box) { return box.ObtainType == ObtainType::Item_Fam_Event_Box; }

// Rewards belong to a box by their group, so several boxes can share one. Those not meant for the
// player's gender are left out here, before any draw or choice, so they can neither be drawn nor
// picked.
std::vector<Reward> RewardsOf(Caller& caller, const ItemEventBoxCSVData& box, ItemEventBoxRewardType type) {
    return caller.Tables
        .Rows<ItemEventBoxRewardCSVData>(IsOfFam(box) ? "Item_Fam_Event_Box_Reward.csv" : "Item_Event_Box_Reward.csv")
        .Where([&, gender = caller.Account().Gender()](const ItemEventBoxRewardCSVData& row) {
            return row.RewardGroupId == box.RewardGroupId && row.BoxRewardType == type && row.IsValidGender(gender);
        });
}

// Who has a thing for good gets something else instead.
Reward DrawFrom(Caller& caller, const ItemEventBoxCSVData& box) {
    Reward drawn = Draw(caller, RewardsOf(caller, box, ItemEventBoxRewardType::Normal));
    // Without a single fitting Normal reward the box is refused rather than opened for nothing.
    Require(drawn, UseEventBoxResult::CantBeOpened);
    if (!Bag(caller).IsUseless(drawn->ObtainType, drawn->ObtainId)) return drawn;
    Reward instead = Draw(caller, RewardsOf(caller, box, ItemEventBoxRewardType::Replace));
    // A group without Replace rewards still gives what was drawn first, even if the player has no
    // use for it.
    return instead ? instead : drawn;
}

// Checks the player's own choice: exactly MaxRewardCount different rewards, all of this box.
std::vector<Reward> ChosenFrom(Caller& caller, const ItemEventBoxCSVData& box, const std::vector<int64_t>& indices) {
    std::vector<Reward> chosen = RewardsOf(caller, box, ItemEventBoxRewardType::Normal);
    // An index named twice counts as 2 and loses its reward, so the sizes no longer agree below.
    // With a MaxRewardCount of 2, the choice {4, 4} leaves nothing and {4, 99}, where 99 isn't in
    // the box, leaves one; both are refused.
    std::erase_if(chosen, [&](const Reward& reward) { return std::ranges::count(indices, reward->Index) != 1; });
    Require(std::ssize(chosen) == box.MaxRewardCount && chosen.size() == indices.size(),
            UseEventBoxResult::CantBeOpened);
    return chosen;
}

// Gives the rewards of a single box. Select takes the player's choice, Fix gives everything that
// fits, and other types draw MaxRewardCount times, where the same reward may come up again. Only
// Select looks at the indices.
std::vector<Reward> OpenOne(Caller& caller, const ItemEventBoxCSVData& box, const std::vector<int64_t>& indices) {
    if (box.EventBoxType == ItemEventBoxType::Select) return ChosenFrom(caller, box, indices);
    if (box.EventBoxType == ItemEventBoxType::Fix) return RewardsOf(caller, box, ItemEventBoxRewardType::Normal);
    std::vector<Reward> drawn;
    for (int i = 0; i < box.MaxRewardCount; ++i) drawn.push_back(DrawFrom(caller, box));
    return drawn;
}

// Many boxes at once bring many of the same: they stand in one line. What is had once is had for longer.
void AddGift(Caller& caller, std::vector<GiftItemInfo>& gifts, const GiftItemInfo& gift) {
    const auto item = caller.Tables.FindItem(gift.ObtainType, gift.ItemId);
    // Time adds up only for things that are had once and come with a period. Two gifts of 1440
    // minutes then become one line of 2880, and ItemQty stays as it was. Anything else merges only
    // with a line of the same period, and the quantities are added.
    const bool addsTime = gift.PeriodMin > 0 && item && IsHadOnce(*item);
    auto same = std::ranges::find_if(gifts, [&](const GiftItemInfo& other) {
        return other.ObtainType == gift.ObtainType && other.ItemId == gift.ItemId &&
               (addsTime ? other.PeriodMin > 0 : other.PeriodMin == gift.PeriodMin);
    });
    if (same == gifts.end())
        gifts.push_back(gift);
    else if (addsTime)
        same->PeriodMin += gift.PeriodMin;
    else
        same->ItemQty += gift.ItemQty;
}

} // namespace

// Those of a fam lie in its storage, and not everybody may open them.
static ItemInfo TakeBox(Caller& caller, const ItemEventBoxCSVData& box, const UseEventBoxReq& request) {
    if (!IsOfFam(box)) return Bag(caller).Take(request.UseItem, request.UseItemCount, UseEventBoxResult::NoSuchItem);
    // Membership comes first, then the position, then the stock, so each refusal has its own
    // result.
    Fams::Of(caller, UseEventBoxResult::NotInFam);
    Require(Fams::HasPosition(caller, Fams::FamPosition::SubMaster), UseEventBoxResult::NoFamRight);
    return Fams::TakeFromStorage(caller, request.UseItem, request.UseItemCount, UseEventBoxResult::NoSuchItem);
}

static void UseEventBox(Caller& caller, const UseEventBoxReq& request, UseEventBoxRes& answer) {
    auto box = caller.Tables.RowOf<ItemEventBoxCSVData>(request.UseItem);
    Require(box, ResultCode::InvalidParameter);
    // The count also sets how often the loop below runs, so it is limited at both ends before
    // anything is taken.
    Require(request.UseItemCount >= 1 && request.UseItemCount <= Limits::ItemsAtOnce, ResultCode::InvalidParameter);
    Bag bag(caller);
    // The boxes are taken before the rewards are granted. If there are too few, the request ends
    // here.
    const ItemInfo rest = TakeBox(caller, *box, request);
    // Each box is opened by itself, so random ones are drawn anew. For a Select box the same
    // choice holds for every box of the request.
    for (int i = 0; i < request.UseItemCount; ++i)
        for (const Reward& reward : OpenOne(caller, *box, request.SelectRewardIndexList))
            AddGift(caller, answer.GiftInfos,
                    bag.Grant(reward->ObtainType, reward->ObtainId, reward->Qty, reward->Period_Min));
    Require(!answer.GiftInfos.empty(), UseEventBoxResult::CantBeOpened);
    answer.RefreshInfo = bag.TakeChanges();
    // A fam's box comes from the storage and not from the bag, so what is left of it is added to
    // the answer by hand.
    if (IsOfFam(*box)) answer.RefreshInfo.ItemList.push_back(rest);
}

static void MaterialCombine(Caller& caller, const MaterialCombineReq& request, MaterialCombineRes& answer) {
    Require(request.CombineQty >= 1 && request.CombineQty <= Limits::ItemsAtOnce, ResultCode::InvalidParameter);
    // The recipe is found by the piece alone: the first row with this piece decides the product
    // and the price.
    auto recipe = caller.Tables.Rows<MaterialCombineCSVData>().First([&](const MaterialCombineCSVData& row) {
        return row.Piece_ObtainType == request.UseItem.ItemType && row.Piece_ObtainId == request.UseItem.ItemId;
    });
    Require(recipe, ResultCode::InvalidParameter);
    Bag bag(caller);
    // Held in 64 bits, so that the products with the number of pieces and the price don't overflow
    // an int. Three combinations of 10 pieces each take 30 pieces and three times the price.
    const int64_t count = request.CombineQty;
    bag.Take(recipe->Piece_ObtainType, recipe->Piece_ObtainId, count * recipe->Piece_Composite_Num,
             MaterialCombineResult::TooFewMaterials);
    bag.Pay(recipe->MonetaryType, count * recipe->Price, MaterialCombineResult::TooLittleMoney);
    answer.ObtainList.push_back(bag.Grant(recipe->Finish_ObtainType, recipe->Finish_ObtainId, request.CombineQty));
    RefreshInventoryInfo changes = bag.TakeChanges();
    answer.RefreshItems = std::move(changes.ItemList);
    answer.RefreshMoneys = std::move(changes.MoneyList);
}

// Opens a stage of the player's promotion for a day.
static void UsePromotionTicket(Caller& caller, const UsePromotionTicketReq& request, UsePromotionTicketRes& answer) {
    auto stage = DancerGrades::FindStage(caller, request.StageIndex);
    Require(stage, UsePromotionTicketResult::NoSuchStage);
    DancePromotionStageInfo& info = DancerGrades::InfoOf(caller, *stage);
    // A ticket is of use only for a stage that isn't cleared and whose time has run out. One that
    // is still open isn't prolonged.
    Require(!info.IsClear && info.StageExpireDtTicks < caller.Now().ticks, UsePromotionTicketResult::IsOpen);
    info.StageExpireDtTicks = caller.Now().AddDays(1).ticks;

    Functional(caller, request.TicketItemInfo, ItemGlobalFuncType::Item_DancerGrade_Promotion_Ticket);
    Bag bag(caller);
    bag.Take(request.TicketItemInfo, 1, UsePromotionTicketResult::NoTicket);
    answer.OpenStageInfo = info;
    answer.RefreshInfo = bag.TakeChanges();
}

// Enough to try every kind of item.
static void GiveFirstItems(Caller& caller, const AccountMade&) {
    // Runs once an account has been made. The changes aren't collected, as there is no answer to
    // put them in.
    Bag bag(caller);
    // The list holds box numbers, one box for each entry: three of number 1, one each of 2 and 3.
    for (int64_t box : {1, 1, 1, 2, 3}) bag.Grant(ObtainType::Item_Event_Box, box, 1);
    for (int64_t buff : {1, 2, 4}) bag.Grant(ObtainType::Item_Global_Buff, buff, 1);
    bag.Grant(ObtainType::Item_Global_Material, 1, 12);
    using enum ItemGlobalFuncType;
    for (auto [type, count] : std::initializer_list<std::pair<ItemGlobalFuncType, int>>{
             {Condition_Add, 5}, {Item_Self_Nickname, 1}, {Item_Self_Skin, 1}, {Item_VIP_Point, 5}}) {
        // These are looked up by what they do, not by number, and the first row of the type is
        // given. A type without a row is skipped, so the account is still made.
        auto item = caller.Tables.Rows<ItemGlobalFunctionalCSVData>().First(
            [type](const ItemGlobalFunctionalCSVData& row) { return row.ItemGlobalFuncType == type; });
        if (item) bag.Grant(item->ObtainType, item->Index, count);
    }
}

// Fills the condition into the player's data through the news itself, so the code that asks for it
// needn't know of Condition.
static void AddCondition(Caller& caller, const PlayerDataAsked& news) {
    news.Data.ap = Condition(caller).Points();
    news.Data.ApRemainSec = Condition(caller).RemainSec();
}

static const Answers answers(&UseBuffItem, &UseApRecoveryItem, &UseLevelResetItem, &UseVipPointItem, &UseEventBox,
                             &MaterialCombine, &UsePromotionTicket);
static const Listeners listeners(&GiveFirstItems, &AddCondition);
