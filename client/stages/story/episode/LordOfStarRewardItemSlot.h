#pragma once

#include "client/items/slots/BaseItemSlotUI.h"

// A reward that waits for the player, or that he has had.
struct LordOfStarRewardItemSlot {
    RECORD(LordOfStarRewardItemSlot)
    Ref<BaseItemSlotUI_Mini> Itembase;
    Ref<SceneObject> RewardSpine;    // shines while it can be claimed
    Ref<SceneObject> ReceivedObject; // on one that he has had

    using OnClick = Action<void(const BaseItemSlotUI::ItemRow&)>;
    enum class State { Ahead, Locked, Waiting, Received };
    void Show(const ObtainItemInfo& item, State state, OnClick onClick) const;
};
