/*
 * Finds the roulette of an event and the prizes on its wheel by the event index.
 */
#include "client/events/roulette/EventRouletteUtility.h"

#include "client/data/CSVDataManager.h"

TableRow<EventRouletteCSVData> EventRouletteUtility::GetEventRouletteTable(int eventIndex) {
    // Should two rows carry the same index, the first one counts.
    return CSVDataManager::EVENT_ROULETTE.First([=](const auto& row) { return row.EventIndex == eventIndex; });
}

std::vector<TableRow<EventRouletteRewardCSVData>> EventRouletteUtility::GetEventRouletteRewardList(int eventIndex) {
    return CSVDataManager::EVENT_ROULETTE_REWARD.Where([=](const auto& row) { return row.EventIndex == eventIndex; });
}
