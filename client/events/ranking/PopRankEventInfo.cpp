/*
 * Opens the popup and fills its text and two lists for one ranking event. The award list reads
 * ranks that are already stored, so they have to be loaded before Open is called.
 */
#include "client/events/ranking/PopRankEventInfo.h"

#include "client/events/ranking/EventRankingUtility.h"
#include "client/events/ranking/RankEventAwardScrollController.h"
#include "client/events/ranking/RankEventRewardScrollController.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopRankEventInfo, _missionDescText, _rankEventAwardScrollController, _rankEventRewardScrollController)

void PopRankEventInfo::Open(int eventIndex) {
    OpenPop();
    const auto row = EventRankingUtility::GetEventRankingInfo(eventIndex);
    if (!row) return;
    _missionDescText->SetText(EventRankingUtility::GetMissionDescText(row->MissionType));
    _rankEventAwardScrollController->LoadData(eventIndex);
    _rankEventRewardScrollController->LoadData(eventIndex);
}
