#pragma once

#include "client/base/CommonBehaviour.h"

class BaseItemSlotUI_Mini;
class TextLabel;

// The end of a sponsorship, of which the player hears in its room. Here he gets what he has won.
class SponsorChanceResultUI : public CommonBehaviour {
    COMPONENT(SponsorChanceResultUI, CommonBehaviour)
public:
    void Open();
    void OnClickConfirm();
    void Close();
    bool IsOpen() const { return GetObject().IsActiveSelf(); }

private:
    Ref<BaseItemSlotUI_Mini> _itemSlot; // the special reward
    Ref<TextLabel> _celebrateDescText;
    Ref<TextLabel> _sponsorshipCloseDescText; // when it ended before its time
};
