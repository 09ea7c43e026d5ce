#pragma once

#include "client/items/obtain/PopObtainProbInfo.h"

// The odds of a machine, from its page in the book: always in all three sections.
class PopCostumeGachaProbability : public PopObtainProbInfo {
    COMPONENT(PopCostumeGachaProbability, PopObtainProbInfo)
public:
    static Ref<PopCostumeGachaProbability> CreatePopup() {
        return CreateFrom<PopCostumeGachaProbability>("Popup/CostumeGacha/PopCostumeGachaProbability");
    }
    void Open(int64_t costumeGachaMasterIndex);
};
