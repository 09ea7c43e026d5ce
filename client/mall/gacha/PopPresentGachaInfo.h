#pragma once

#include "client/items/obtain/RewardTryOnPopUp.h"

// What the box of presents may hold for the player.
class PopPresentGachaInfo : public RewardTryOnPopUp {
    COMPONENT(PopPresentGachaInfo, RewardTryOnPopUp)
public:
    static Ref<PopPresentGachaInfo> CreatePopup() {
        return CreateFrom<PopPresentGachaInfo>("Popup/CostumeGacha/PopPresentGachaInfo");
    }
    void Open();
    void Mark(BaseItemSlotUI& slot, const Reward& reward) const override;
};
