#pragma once

#include "client/data/tables/CoupleTables.h"
#include "client/items/OwnObtainItemInfo.h"

// Something for a couple that the player owns.
class OwnCoupleCostumeInfo : public OwnObtainItemInfo {
public:
    explicit OwnCoupleCostumeInfo(int64_t index) : OwnObtainItemInfo(ObtainType::Couple_Costume, index) {}
    explicit OwnCoupleCostumeInfo(const Messages::CostumeInfo& serverCostumeInfo)
        : OwnCoupleCostumeInfo(serverCostumeInfo.CostumeId()) {
        qty = 1;
        isInfinity = serverCostumeInfo.isInfinity;
        expireTime = DateTime(isInfinity ? DateTime::MaxTicks : serverCostumeInfo.toDt);
    }
    TableRow<Couple_CostumeCSVData> TableData() const { return GetTableData<Couple_CostumeCSVData>(); }
};
