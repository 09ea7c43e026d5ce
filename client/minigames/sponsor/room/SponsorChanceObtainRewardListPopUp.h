#pragma once

#include "client/ui/PopUpBase.h"

class ObtainItemListUI;

// All that the player has won in the room, each reward once.
class SponsorChanceObtainRewardListPopUp : public PopUpBase {
    COMPONENT(SponsorChanceObtainRewardListPopUp, PopUpBase)
public:
    static Ref<SponsorChanceObtainRewardListPopUp> CreatePopup() {
        return CreateFrom<SponsorChanceObtainRewardListPopUp>("Popup/SponsorChance/SponsorChanceObtainRewardListPopUp");
    }
    void Open();

private:
    Ref<ObtainItemListUI> _rewards;
    Ref<SceneObject> _emptyObject;
};
