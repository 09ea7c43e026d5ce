/*
 * Declares the screen that lists an event's missions and sells its package; a finished purchase
 * goes through the same redraw as any other refresh.
 */
#pragma once

#include "client/events/EventDetailUIBase.h"

class Button;
class Image;
class MissionScrollController;
class TextLabel;

// Missions that pay who has bought the event's package.
class MissionDetailUI_PayMission : public EventDetailUIBase {
    COMPONENT(MissionDetailUI_PayMission, EventDetailUIBase)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventPayMissionReward)
public:
    MissionDetailUI_PayMission() : EventDetailUIBase({EventGroupType::PayMission}) {}

protected:
    void RefreshDetailUI() override;

private:
    void SetPurchaseButton();
    void OnClickPurchase();
    Task<> Purchase();

    Ref<MissionScrollController> _missionScrollController;
    Ref<Button> _purchaseButton;
    Ref<SceneObject> _buyCompleteObject;
    Ref<TextLabel> _priceValueText;
    Ref<Image> _priceIconImage;
    // Holds the purchase under way; OnClickPurchase tests it before it starts another.
    TaskHandle _purchase;
};
