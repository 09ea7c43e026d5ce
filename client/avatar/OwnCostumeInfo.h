/*
 * Extends an owned item by a decoration and overrides copying and comparing, so that the
 * decoration counts even where the item is handled as an OwnObtainItemInfo.
 */
#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/items/OwnObtainItemInfo.h"

// A costume that the player owns, with its decoration.
class OwnCostumeInfo : public OwnItemOf<CostumeCSVData> {
public:
    explicit OwnCostumeInfo(int64_t costumeIndex) : OwnItemOf(ObtainType::Costume, costumeIndex) {}
    explicit OwnCostumeInfo(const Messages::CostumeInfo& serverCostumeInfo)
        : OwnItemOf(ObtainType::Costume, serverCostumeInfo), DecoIndex(serverCostumeInfo.DecoId()) {}

    int64_t DecoIndex = 0; // 0 for none
    bool HasDeco() const { return DecoIndex > 0; }

    using OwnObtainItemInfo::ItemEquals;
    using OwnObtainItemInfo::SetData;
    // An override hides overloads of the same name in the base; the using lines above keep those
    // callable.
    void SetData(const OwnObtainItemInfo& itemInfo) override;
    bool ItemEquals(const OwnObtainItemInfo& itemInfo) const override;
    bool CostumeEquals(int64_t costumeIndex, int64_t decoIndex) const {
        return itemId == costumeIndex && DecoIndex == decoIndex;
    }
};
