/*
 * Declares the detail page of premium attendance events. Opening and refreshing share
 * SetEventMissionListUI and differ only in whether the list goes back to its starting day. The
 * page also owns the running purchase.
 */
#pragma once

#include "client/events/EventDetailUIBase.h"

class Button;
class Image;
class MissionPremiumAttendanceScrollController;
class TextLabel;

// Two rewards a day: one for everybody, and one for those who buy the event's pass.
class MissionDetailUI_PremiumAttendance : public EventDetailUIBase {
    COMPONENT(MissionDetailUI_PremiumAttendance, EventDetailUIBase)
    PACKET_CALLBACK(EVENT_MINOR::ReceiveEventPremiumAttendanceReward)
public:
    MissionDetailUI_PremiumAttendance() : EventDetailUIBase({EventGroupType::PremiumAttendance}) {}

protected:
    void OpenDetailUI() override { SetEventMissionListUI(/*scrollPositionReset=*/true); }
    void RefreshDetailUI() override { SetEventMissionListUI(/*scrollPositionReset=*/false); }

private:
    void SetEventMissionListUI(bool scrollPositionReset);
    void OnClickBuy();
    Task<> RequestPurchase();

    Ref<Button> _buyBtn;
    Ref<SceneObject> _buyPriceObject, _buyCompleteObject;
    Ref<Image> _priceImage;
    Ref<TextLabel> _priceText;
    Ref<MissionPremiumAttendanceScrollController> _scrollController;
    // Kept so that OnClickBuy can tell whether a purchase is still running.
    TaskHandle _purchase;
};
