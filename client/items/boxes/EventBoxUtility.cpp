/*
 * Finds the rewards of a box by filtering a reward table on group, kind of reward and gender.
 */
#include "client/items/boxes/EventBoxUtility.h"

#include "client/data/CSVDataManager.h"

std::vector<TableRow<ItemEventBoxRewardCSVData>>
EventBoxUtility::GetItemEventBoxRewardGroup(const ItemEventBoxCSVData& eventBoxTableData, GenderType gender,
                                            ItemEventBoxRewardType rewardType) {
    // The two tables are searched apart, so a RewardGroupId counts only within its own. Every type
    // other than Item_Event_Box goes to the fam table.
    const auto& rewards = eventBoxTableData.ObtainType == ObtainType::Item_Event_Box
                              ? CSVDataManager::ITEM_EVENTBOX_REWARD
                              : CSVDataManager::ITEM_FAM_EVENTBOX_REWARD;
    return rewards.Where([&](const ItemEventBoxRewardCSVData& row) {
        return row.RewardGroupId == eventBoxTableData.RewardGroupId && row.BoxRewardType == rewardType &&
               row.IsValidGender(gender);
    });
}
