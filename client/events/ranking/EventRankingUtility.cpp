/*
 * Looks up the table rows of a ranking event and chooses the text for what it counts. The row
 * lookups filter by event index; the text goes from mission type to language key to description,
 * with several types sharing one key.
 */
#include "client/events/ranking/EventRankingUtility.h"

#include "client/app/language/LanguageUtility.h"
#include "client/data/CSVDataManager.h"

TableRow<EventRankingCSVData> EventRankingUtility::GetEventRankingInfo(int eventIndex) {
    return CSVDataManager::EVENT_RANKING.First(
        [=](const EventRankingCSVData& row) { return row.EventIndex == eventIndex; });
}

std::vector<TableRow<EventRankingRewardCSVData>> EventRankingUtility::GetEventRankingTableDatas(int eventIndex) {
    return CSVDataManager::EVENT_RANKING_REWARD.Where(
        [=](const EventRankingRewardCSVData& row) { return row.EventIndex == eventIndex; });
}

std::vector<EventRewardInfo> EventRankingUtility::GetEventRankingReadyRewardInfos(int eventIndex) {
    std::vector<EventRewardInfo> rewards;
    // A reward row counts only if its whole range lies within places 1 to 3: rows for 1 to 1 and 2
    // to 3 are taken, one for 3 to 5 is not. The rewards of several rows are strung together, and
    // equal ones aren't merged.
    for (const auto& row : GetEventRankingTableDatas(eventIndex))
        if (row->RankStart > 0 && row->RankEnd <= 3)
            std::ranges::copy(row->RewardInfoList(), std::back_inserter(rewards));
    return rewards;
}

// The result is a view of a string literal, so it stays valid after the call.
static std::string_view KeyOf(MissionType missionType) {
    using enum MissionType;
    switch (missionType) {
    case PlayRidUvev:
    case ClearShowDancer:
    case ClearShowPuzzle:
    case ClearLordOfStar:
    case ClearStarAcademy: return "event_ranking_mission_1";
    case RentCostume:
    case BuyCostume: return "event_ranking_mission_2";
    case MakeFriends: return "event_ranking_mission_3";
    case FollowGet:
    case FollowGive: return "event_ranking_mission_4";
    case UseDen:
    case UseRuby:
    case UseCondition: return "event_ranking_mission_7";
    case ChargeRuby:
    case ChargeCondition: return "event_ranking_mission_8";
    case AddDen:
    case AddRuby:
    case AddPoint: return "event_ranking_mission_9";
    case None:
    case ClearMission:
    case ClearAllDailyMission:
    case ClearDailyMission:
    case ChargeGold: break;
    }
    return "";
}

std::string EventRankingUtility::GetMissionDescText(MissionType missionType) {
    const std::string_view key = KeyOf(missionType);
    // Without a key no description is looked up, and the text is empty.
    return key.empty() ? "" : LanguageUtility::GetDescription(key);
}
