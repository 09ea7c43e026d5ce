#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/items/OwnObtainItemInfo.h"

// A costume that the player owns, with its decoration.
class OwnCostumeInfo : public OwnObtainItemInfo {
public:
    explicit OwnCostumeInfo(int64_t costumeIndex) : OwnObtainItemInfo(ObtainType::Costume, costumeIndex) {}
    explicit OwnCostumeInfo(const Messages::CostumeInfo& serverCostumeInfo);

    int64_t DecoIndex = 0; // 0 for none
    bool HasDeco() const { return DecoIndex > 0; }
    TableRow<CostumeCSVData> TableData() const { return GetTableData<CostumeCSVData>(); }

    using OwnObtainItemInfo::ItemEquals;
    using OwnObtainItemInfo::SetData;
    void SetData(const OwnObtainItemInfo& itemInfo) override;
    bool ItemEquals(const OwnObtainItemInfo& itemInfo) const override;
    bool CostumeEquals(int64_t costumeIndex, int64_t decoIndex) const {
        return itemId == costumeIndex && DecoIndex == decoIndex;
    }
};
