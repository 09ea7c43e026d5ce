#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/EventTables.h"

// What missions say, of events and of the season pass, and where those of events stand.
namespace EventMissionUtility {

// The text that a mission's row names, filled with the row's values. Which those are depends on the kind of mission.
// A row with wrong ones gets a text that tells its author so.
std::string GetLanguage_Description(MissionType mission, const std::string& languageCode,
                                    const std::vector<std::string>& languageValueArray);
std::string Description(const BaseEventMissionCSVData& mission);

// Of a mission of this event, in the table that its group has; none when that lists no such mission.
TableRow<EventMissionCSVData> GetMissionInfo(int eventIndex, int missionIndex);

} // namespace EventMissionUtility
