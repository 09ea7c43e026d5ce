/*
 * Offers one exchange as a table cell that keeps a copy of its data for the click that may follow.
 */
#pragma once

#include "client/events/exchange/MissionScrollController_Exchange.h"

class Button;
class ObtainItemListUI;
class TextLabel;

class MissionScrollItem_Exchange : public TableViewCell<EventExchangeMissionScrollItemData> {
    COMPONENT(MissionScrollItem_Exchange, TableViewCell<EventExchangeMissionScrollItemData>)
public:
    void UpdateContent(const EventExchangeMissionScrollItemData& missionData) override;

private:
    void OnClickReward();
    Task<> Exchange();

    Ref<TextLabel> _missionRemainCountText;
    Ref<Button> _missionRewardButton;
    Ref<ObtainItemListUI> _exchangeEventPointUI, _missionRewardUI; // what it costs, and what it gives
    EventExchangeMissionScrollItemData _currentMissionData;
    // Runs from the click until Exchange has its answer and, if confirmed, has sent the request.
    TaskHandle _exchange;
};
