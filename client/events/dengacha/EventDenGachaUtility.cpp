/*
 * Finds the first table row whose EventIndex column matches, rather than looking up by key.
 */
#include "client/events/dengacha/EventDenGachaUtility.h"

#include "client/data/CSVDataManager.h"

TableRow<EventDenGachaCSVData> EventDenGachaUtility::GetDenGachaEventInfo(int eventIndex) {
    return CSVDataManager::EVENT_DENGACHA.First([=](const auto& row) { return row.EventIndex == eventIndex; });
}
