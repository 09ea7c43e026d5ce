/*
 * Looks through shops, exchanges and crews for a trade that hands back at least as much of its
 * price as it took. SetUp loads all sample tables, because a product in one may be a box whose
 * contents stand in others. MoneyOf turns a price type into the thing that is paid, CountIn tells
 * how much of that thing a product holds, and Check compares the two. Prices and products are both
 * expressed as Good, so that they can be compared directly.
 */
#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/data/tables/FamTables.h"
#include "client/data/tables/ItemTables.h"
#include "client/data/tables/NpcTables.h"
#include "client/data/tables/StoreTables.h"
#include "client/items/ObtainTableUtility.h"
#include "engine/core/Format.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

namespace {

// Type and id name a thing only together: Ruby and Den share their type and differ in the id.
struct Good {
    ObtainType type{};
    int64_t id = 0;
    friend bool operator==(const Good&, const Good&) = default;
};

constexpr Good Ruby{ObtainType::Monetary_Money, 1}, Den{ObtainType::Monetary_Money, 2},
    StarCoin{ObtainType::Monetary_Point, 5}, FamTicket{ObtainType::Item_Global_Functional, 28},
    BattleTicket{ObtainType::Item_Global_Functional, 40}, OneSideTicket{ObtainType::Item_Global_Functional, 41};

// Products with another price type get no value here and are passed over by CheckStore.
std::optional<Good> MoneyOf(StoreProductPriceType price) {
    switch (price) {
    case StoreProductPriceType::Ruby: return Ruby;
    case StoreProductPriceType::Gold: return Den;
    case StoreProductPriceType::StarCoin: return StarCoin;
    case StoreProductPriceType::FamTicket_1: return FamTicket;
    default: return std::nullopt;
    }
}

// How much of something comes out of another thing, on average; of a choice, at best.
double CountIn(const Good& wanted, const Good& good) {
    // This also ends the recursion; anything else that isn't a box holds none of what is wanted.
    if (good == wanted) return 1;
    const bool isOfFam = good.type == ObtainType::Item_Fam_Event_Box;
    if (!isOfFam && good.type != ObtainType::Item_Event_Box) return 0;
    TableRow<ItemEventBoxCSVData> box =
        ObtainTableUtility::GetObtainItemTableData(good.type, good.id).As<ItemEventBoxCSVData>();
    double sum = 0, most = 0, weighted = 0, weights = 0;
    for (const auto& row : isOfFam ? CSVDataManager::ITEM_FAM_EVENTBOX_REWARD : CSVDataManager::ITEM_EVENTBOX_REWARD) {
        if (row->RewardGroupId != box->RewardGroupId || row->BoxRewardType != ItemEventBoxRewardType::Normal) continue;
        // A reward may be a box itself, so counts multiply: two boxes with three rubies each are
        // six. This ends only as long as no box leads back to itself.
        const double count = row->Qty * CountIn(wanted, {row->ObtainType, row->ObtainId});
        sum += count;
        most = std::max(most, count);
        weighted += count * row->ProbWeight;
        weights += row->ProbWeight;
    }
    // A fixed box gives all its rows at once, so neither weights nor MaxRewardCount matter.
    if (box->EventBoxType == ItemEventBoxType::Fix) return sum;
    // With 10 rubies at weight 1 and something else at weight 3, a random draw is worth 10 * 1 / 4
    // = 2.5 and a choice 10; two draws double either. Weights that sum to 0 give no number, and
    // then the comparison in Check fails.
    return (box->EventBoxType == ItemEventBoxType::Select ? most : weighted / weights) * box->MaxRewardCount;
}

class Trades : public testing::Test {
protected:
    void SetUp() override {
        for (const CSVDataManager::TableFile& file : CSVDataManager::TableFiles()) LoadSampleTable(file.name);
    }
    // An even trade fails too: a box for 10 rubies may hold 9.5 on average but not 10.
    static void Check(const std::string& place, Good price, double count, Good product, int productCount) {
        EXPECT_LT(productCount * CountIn(price, product), count) << place << " brings more of what it costs";
    }
    template <class Row> static void CheckStore(const char* name, const CSVList<Row>& products) {
        for (const auto& row : products) {
            int count = 1;
            // Rows of a table without a Qty column sell one piece each.
            if constexpr (requires { row->Qty; }) count = row->Qty;
            if (const auto money = MoneyOf(row->PriceType))
                Check(Format("{0}, {1}", name, row->Index), *money, row->Price, {row->ObtainType, row->ObtainId},
                      count);
        }
    }
    // Crews are paid in tickets, so their cost in rubies comes from the first shop row that sells
    // the ticket for rubies.
    static int PriceOfTicket(Good ticket) {
        const auto row = CSVDataManager::STORE_ITEM.First([&](const StoreItemCSVData& row) {
            return Good{row.ObtainType, row.ObtainId} == ticket && row.PriceType == StoreProductPriceType::Ruby;
        });
        // A ticket that isn't sold for rubies makes the crew's cost 0, and its check then fails
        // even if no rubies come back, as 0 isn't less than 0.
        return row ? row->Price : 0;
    }
};

// Or whoever finds out would have everything.
TEST_F(Trades, NeverBringMoreOfWhatTheyCost) {
    CheckStore("shop", CSVDataManager::STORE_ITEM);
    CheckStore("star coins", CSVDataManager::STORE_STARCOIN);
    CheckStore("fam", CSVDataManager::FAMSTORE_NORMAL_PRODUCT);
    CheckStore("fam's season", CSVDataManager::FAMSTORE_SEASON_PRODUCT);
    // Each price is held against each reward by itself, so a line with two prices and three
    // rewards is checked six times.
    for (const auto& line : CSVDataManager::EVENT_EXCHANGE_ITEM)
        for (const EventPointInfo& price : line->RequiredItems())
            for (const EventRewardInfo& reward : line->RewardInfoList())
                Check(Format("festival, {0}", line->MissionIndex), {price.EventPointType, price.EventPointId},
                      price.EventPointQty, {reward.RewardType, reward.RewardId}, reward.RewardQty);
    // Three tickets at 50 rubies allow rewards worth less than 150 rubies.
    for (const auto& crew : CSVDataManager::LEGENDCREW)
        for (const EventRewardInfo& reward : crew->RewardInfoList())
            Check(Format("crew {0}", crew->Index), Ruby,
                  crew->TicketCount * PriceOfTicket(crew->GameCategory == GameCategory::OneSide_LegendCrew
                                                        ? OneSideTicket
                                                        : BattleTicket),
                  {reward.RewardType, reward.RewardId}, reward.RewardQty);
}

} // namespace
