#pragma once

#include "client/community/CoupleStoreUtility.h"
#include "client/community/OwnCoupleCostumeInfo.h"

// One couple costume in the store's list, or among those that the couple owns.
struct CoupleStoreScrollItemInfo {
    CoupleStoreUtility::CostumeRow CoupleCostumeTableData;
    Shared<OwnCoupleCostumeInfo> OwnInfo; // of those that it owns
    CoupleStoreUtility::BadgeType BadgeType{};
    bool IsSelect = false; // the couple tries it on
    int Sale = 0, PriceValue = 0;

    CoupleStoreScrollItemInfo() = default;
    CoupleStoreScrollItemInfo(const CoupleStoreUtility::CostumeRow& costume, bool isSelect,
                              CoupleStoreUtility::BadgeType badge, Shared<OwnCoupleCostumeInfo> own = nullptr)
        : CoupleCostumeTableData(costume),
          OwnInfo(std::move(own)),
          BadgeType(badge),
          IsSelect(isSelect),
          Sale(CoupleStoreUtility::GetSaleValue(*costume)),
          PriceValue(CoupleStoreUtility::GetCostumeSalePrice(
              *costume, CoupleStoreUtility::GetDefaultCostumePeriodTypes(BadgeType)[0])) {}
    friend bool operator==(const CoupleStoreScrollItemInfo&, const CoupleStoreScrollItemInfo&) = default;
};
