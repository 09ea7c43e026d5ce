/*
 * Gathers the rewards and weights of a draw and shows them in a PopObtainProbInfo. The Open
 * functions follow one path: they look up the table rows or event data, turn them into
 * ObtainProbItemInfo lines, group these into categories and hand them to PopOpen. Most categories
 * carry raw weights, while rock-scissor-paper works out percentages itself, because its prizes
 * depend on winning first. Nothing is stored between calls, so each popup reflects the tables and
 * the player data at the moment it is opened.
 */
#include "client/items/obtain/ObtainProbUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/data/tables/GachaTables.h"
#include "client/events/EventNetData.h"
#include "client/events/dengacha/EventDenGachaUtility.h"
#include "client/events/roulette/EventRouletteUtility.h"
#include "client/items/boxes/EventBoxUtility.h"
#include "client/items/obtain/PopObtainProbInfo.h"
#include "client/mall/gacha/CostumeGachaUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

using ProbType = ObtainProbCategoryInfo::ProbType;

// The total is left out where a list is a draw of its own, and given where the list is only a part
// of a larger draw.
static ObtainProbCategoryInfo ByWeight(std::string_view title, const std::vector<ObtainProbItemInfo>& items,
                                       std::optional<double> totalWeight = {}) {
    return {title, ProbType::Weight, items, totalWeight};
}

// P and None both count as open and give way to the gender in the player data; another gender is
// kept as it was passed.
static GenderType GenderOrOwn(GenderType gender) {
    bool isOpen = gender == GenderType::P || gender == GenderType::None;
    return isOpen ? NetDataManager::PlayerData().Gender : gender;
}

// The lines of a table in which each row is something to draw.
template <class Row> static std::vector<ObtainProbItemInfo> Weigh(const std::vector<TableRow<Row>>& rows) {
    std::vector<ObtainProbItemInfo> items;
    for (const TableRow<Row>& row : rows) {
        // Row types without a Period_Min column keep 0. The check happens at compile time, so one
        // template serves both kinds of row.
        int period = 0;
        if constexpr (requires { row->Period_Min; }) period = row->Period_Min;
        items.push_back({{row->ObtainType, row->ObtainId, row->Qty, period}, static_cast<double>(row->ProbWeight)});
    }
    return items;
}

void ObtainProbUtility::PopOpen(const std::string& subTitle, std::vector<ObtainProbCategoryInfo> categories) {
    // Creating the popup may yield nothing, and then the call ends without showing anything.
    if (Ref<PopObtainProbInfo> popup = PopObtainProbInfo::CreatePopup())
        popup->Open(LanguageUtility::GetDescription(subTitle), categories);
}

std::vector<ObtainProbCategoryInfo> ObtainProbUtility::CostumeGachaOdds(int64_t costumeGachaMasterIndex,
                                                                        GenderType gender) {
    using CostumeGachaUtility::CostumeGachaRewardType;
    // The index is the order on screen: 0 for normal rewards with a collection group, 1 for normal
    // rewards without one, 2 for the replacements.
    std::vector<ObtainProbItemInfo> sections[3];
    // Normal rewards add to one sum and the replacements to another, since the two aren't drawn
    // from the same pool.
    double drawn = 0, replaced = 0;
    for (const auto& row : CostumeGachaUtility::GetCostumeGachaProbAllRewardList(costumeGachaMasterIndex, gender)) {
        const bool isNormal = row->RewardType == CostumeGachaRewardType::Normal;
        // The comparison gives the index: a CollectionGroupId of 0 makes it true, so section 1,
        // and another id makes it false, so section 0.
        const int section = isNormal ? row->CollectionGroupId == 0 : 2;
        sections[section].push_back({{row->ObtainType, row->ObtainId, row->Qty}, static_cast<double>(row->ProbWeight)});
        (isNormal ? drawn : replaced) += row->ProbWeight;
    }
    // The first two sections get the same total. With weights of 30 in the first and 70 in the
    // second, both carry 100, so an item of weight 10 is measured against 100 and not against 30
    // or 70.
    return {ByWeight("costumegacha_popup_prob_info_category1", sections[0], drawn),
            ByWeight("costumegacha_popup_prob_info_category2", sections[1], drawn),
            ByWeight("costumegacha_popup_prob_info_category3", sections[2], replaced)};
}

void ObtainProbUtility::OpenCostumeGacha(int64_t costumeGachaMasterIndex, GenderType gender) {
    const auto master = CostumeGachaUtility::GetCostumeGachaMasterTableData(costumeGachaMasterIndex);
    // This is safe to call before the master row is checked, as only the index and the gender go
    // in. The result has three categories even if no reward was found, so back() below is the
    // replacement section.
    std::vector<ObtainProbCategoryInfo> categories = CostumeGachaOdds(costumeGachaMasterIndex, GenderOrOwn(gender));
    auto isEmpty = [](const ObtainProbCategoryInfo& category) { return category.ItemList.empty(); };
    if (!master || std::ranges::all_of(categories, isEmpty)) return;
    // Only the replacement section is dropped when it is empty. The first two stay, even if one of
    // them has no items.
    if (isEmpty(categories.back())) categories.pop_back();
    PopOpen(LanguageUtility::GetDescriptionFormat("costumegacha_popup_prob_info_gachainfo", master->Title()),
            std::move(categories));
}

void ObtainProbUtility::OpenPresentGacha() {
    // Rows for another gender are left out before weighing, so their weights don't count towards
    // the lines shown.
    auto rows = CSVDataManager::PRESENTGACHA_REWARD.Where(
        [](const PresentGachaRewardCSVData& row) { return row.IsValidGender(NetDataManager::PlayerData().Gender); });
    PopOpen("popup_prob_info_subtitle_presentgacha", {ByWeight("popup_prob_info_category_presentgacha1", Weigh(rows))});
}

void ObtainProbUtility::OpenEventBox(const ItemEventBoxCSVData& tableData, GenderType gender) {
    // Boxes of the other types have no odds to show.
    if (tableData.EventBoxType != ItemEventBoxType::Random) return;
    // Captures by reference, which holds because it is called only while this function runs.
    auto rewards = [&](ItemEventBoxRewardType type) {
        return Weigh(EventBoxUtility::GetItemEventBoxRewardGroup(tableData, GenderOrOwn(gender), type));
    };
    std::vector categories{ByWeight(tableData.ItemName(), rewards(ItemEventBoxRewardType::Normal))};
    // Replacements form a separate category without a shared total, so their weights stay apart
    // from those of the normal rewards. A box without them shows one category.
    if (auto replaced = rewards(ItemEventBoxRewardType::Replace); !replaced.empty())
        categories.push_back(ByWeight("popup_prob_info_category_ebox1", replaced));
    PopOpen("popup_prob_info_subtitle_ebox", std::move(categories));
}

// Events

void ObtainProbUtility::OpenEventDenGacha(int eventIndex) {
    const auto row = EventDenGachaUtility::GetDenGachaEventInfo(eventIndex);
    // Both are needed: the row of the event in the tables and an entry for it in the player's
    // event data.
    if (!row || !NetDataManager::EventData().EventDenGacha.Contains(eventIndex)) return;
    const std::vector<EventRewardInfo> rewards = row->RewardInfoList();
    std::vector<ObtainProbItemInfo> items;
    // Rewards and weights are parallel lists matched by position. The shorter one sets the end:
    // five rewards with four weights give four lines.
    for (size_t i = 0; i < std::min(rewards.size(), row->RewardDenWeightArray.size()); ++i)
        items.push_back({rewards[i], static_cast<double>(row->RewardDenWeightArray[i])});
    PopOpen("popup_prob_info_subtitle_dengacha", {ByWeight("popup_prob_info_category_dengacha1", items)});
}

void ObtainProbUtility::OpenEventRoulette(int eventIndex) {
    if (!NetDataManager::EventData().EventRouletteDic.Contains(eventIndex)) return;
    std::vector<ObtainProbItemInfo> items;
    for (const auto& row : EventRouletteUtility::GetEventRouletteRewardList(eventIndex))
        items.push_back({{row->RewardType, row->RewardId, row->RewardQty}, static_cast<double>(row->ProbWeight)});
    PopOpen("popup_prob_info_subtitle_roulette", {ByWeight("popup_prob_info_category_roulette1", items)});
}

// Who wins gets one of the prizes: they share the chance to win.
static std::vector<ObtainProbItemInfo> PrizesOf(const GetEventRockScissorPaperDetailInfo& detail, int rewardGroupId,
                                                double winPercent) {
    std::vector<ObtainProbItemInfo> prizes;
    double total = 0;
    for (TableRow<EventRockScissorPaperRewardCSVData> row : CSVDataManager::EVENT_ROCKSCISSORPAPER_REWARD) {
        // The table holds the prizes of several groups, and only the rows of the wanted group may
        // enter the total.
        if (row->RewardGroupId != rewardGroupId) continue;
        // The item is the same for all prizes and comes from the event detail; the rows differ in
        // quantity and weight. ProbValue holds the raw weight until the loop below turns it into a
        // percentage.
        prizes.push_back(
            {{detail.ObtainType, detail.ObtainItemId, row->BonusRewardQty}, static_cast<double>(row->ProbWeight)});
        total += row->ProbWeight;
    }
    // Scales the weights so that they add up to the chance to win. With 40 percent and weights 1
    // and 3, the prizes become 10 and 30 percent. A total of 0 gives 0 instead of a division by
    // zero.
    for (ObtainProbItemInfo& prize : prizes) prize.ProbValue *= total > 0 ? winPercent / total : 0;
    return prizes;
}

void ObtainProbUtility::OpenEventRockScissorPaper(int eventIndex) {
    auto game = CSVDataManager::EVENT_ROCKSCISSORPAPER.First(
        [=](const EventRockScissorPaperCSVData& row) { return row.EventIndex == eventIndex; });
    const auto* detail = NetDataManager::EventData().EventRockScissorPaperDic.Find(eventIndex);
    if (!game || !detail) return;
    // Kept as a double so that the division below isn't done in whole numbers. Weights of 2, 1 and
    // 1 give 50, 25 and 25 percent.
    const double total = game->WinProbWeight() + game->DrawProbWeight() + game->LoseProbWeight();
    auto percent = [total](int weight) { return total > 0 ? weight / total * 100 : 0; };
    const double win = percent(game->WinProbWeight());
    std::vector<ObtainProbItemInfo> prizes = PrizesOf(*detail, game->RewardGroupId, win);
    // Without a prize in the reward group there is nothing to win, and the popup stays closed.
    if (prizes.empty()) return;
    // Each outcome carries its own percentage as the total. Draw and lose have no items, so that
    // figure is all they bring along.
    PopOpen("popup_prob_info_subtitle_rock",
            {{"popup_prob_info_category_rock1", ProbType::Percent, prizes, win},
             {"popup_prob_info_category_rock2", ProbType::Percent, {}, percent(game->DrawProbWeight())},
             {"popup_prob_info_category_rock3", ProbType::Percent, {}, percent(game->LoseProbWeight())}});
}
