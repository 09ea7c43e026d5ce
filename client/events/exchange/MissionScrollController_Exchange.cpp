/*
 * Builds one row for each exchange the event data lists, in the order of GetSortingList, and
 * leaves out those without a table line.
 */
#include "client/events/exchange/MissionScrollController_Exchange.h"

#include "client/data/CSVDataManager.h"
#include "client/events/EventNetData.h"
#include "client/net/NetDataManager.h"

DESCRIBE(MissionScrollController_Exchange)

void MissionScrollController_Exchange::LoadData(int eventIndex) {
    std::vector<EventExchangeMissionScrollItemData> rows;
    for (const auto& item : NetDataManager::EventData().EventExchangeMission.GetSortingList(eventIndex))
        if (CSVDataManager::EVENT_EXCHANGE_ITEM.Find(item.Index))
            rows.push_back({eventIndex, item.Index, item.Count, item.State});
    // Event 5 to 7 resets the scroll position; loading 7 again keeps it.
    if (std::exchange(_eventIndex, eventIndex) != eventIndex) ResetScrollPosition();
    TableViewController::LoadData(std::move(rows));
}
