#pragma once

#include "client/events/EventDetailUIBase.h"
#include "client/events/exchange/ExchangeMonetaryUI.h"
#include "client/player/FollowsPlayer.h"
#include "client/ui/lists/ItemCopies.h"

class MissionScrollController_Exchange;

// A stall that takes the points of an event for things.
class MissionDetailUI_Exchange : public FollowsPlayer<EventDetailUIBase> {
    COMPONENT(MissionDetailUI_Exchange, FollowsPlayer<EventDetailUIBase>)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventExchangeReward)
public:
    MissionDetailUI_Exchange() : Base({EventGroupType::Exchange}) {}

protected:
    void RefreshDetailUI() override;
    void OnPlayerChanged(const PlayerChanges& news) override;

private:
    void ShowPoints();

    Ref<MissionScrollController_Exchange> _exchangeMissionScrollController;
    Ref<ExchangeMonetaryUI> _exchangeMonetaryInfo; // one for each kind of points
    ItemCopies<ExchangeMonetaryUI> _shownMonetaryInfo;
};
