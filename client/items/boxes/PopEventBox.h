/*
 * Declares the common base of the box popups, with their description text and reward listing.
 */
#pragma once

#include "client/items/obtain/RewardTryOnPopUp.h"

class TextLabel;

// What a box may bring.
class PopEventBox : public RewardTryOnPopUp {
    COMPONENT(PopEventBox, RewardTryOnPopUp)
protected:
    void ShowBox(const ItemEventBoxCSVData& box);

    Ref<TextLabel> _desText;
};
