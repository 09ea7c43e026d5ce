#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

// On a tab of the dressroom, which refreshes it: the player has something there that the academy's dress code asks for.
class DressCodeTabMark : public CommonBehaviour {
    COMPONENT(DressCodeTabMark, CommonBehaviour)
public:
    void Refresh();

private:
    CostumeSlotType _slotType{};
};
