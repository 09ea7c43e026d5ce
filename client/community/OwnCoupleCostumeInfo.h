/*
 * Ties the general owned item to the couple costume table and its obtain type, starting from a
 * bare index or from the servers' data.
 */
#pragma once

#include "client/data/tables/CoupleTables.h"
#include "client/items/OwnObtainItemInfo.h"

// Something for a couple that the player owns.
class OwnCoupleCostumeInfo : public OwnItemOf<Couple_CostumeCSVData> {
public:
    explicit OwnCoupleCostumeInfo(int64_t index) : OwnItemOf(ObtainType::Couple_Costume, index) {}
    explicit OwnCoupleCostumeInfo(const Messages::CostumeInfo& serverCostumeInfo)
        : OwnItemOf(ObtainType::Couple_Costume, serverCostumeInfo) {}
};
