/*
 * Fills the point counters and the list of exchangeable things for the current event, and does
 * both again when the player's items change.
 */
#include "client/events/exchange/MissionDetailUI_Exchange.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/EventTables.h"
#include "client/events/exchange/MissionScrollController_Exchange.h"

DESCRIBE(MissionDetailUI_Exchange, _exchangeMissionScrollController, _exchangeMonetaryInfo)

void MissionDetailUI_Exchange::RefreshDetailUI() {
    ShowPoints();
    _exchangeMissionScrollController->LoadData(CurrentEventIndex());
}

void MissionDetailUI_Exchange::OnPlayerChanged(const PlayerChanges& news) {
    if (news.Items) RefreshDetailUI();
}

void MissionDetailUI_Exchange::ShowPoints() {
    const auto event = CSVDataManager::EVENT_EXCHANGE.Find(CurrentEventIndex());
    // The two arrays belong together by position. With no row, or arrays of unequal length, kinds
    // is 0, so the loop reads neither.
    const bool isSound = event && event->ExchangePointTypeArray.size() == event->ExchangePointIdArray.size();
    const size_t kinds = isSound ? event->ExchangePointIdArray.size() : 0;
    const auto points = _shownMonetaryInfo.Take(_exchangeMonetaryInfo, kinds);
    for (size_t i = 0; i < kinds; ++i)
        points[i]->SetExchangeMonetaryInfo(event->ExchangePointTypeArray[i], event->ExchangePointIdArray[i]);
}
