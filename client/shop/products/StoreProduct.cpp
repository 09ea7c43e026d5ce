#include "client/shop/products/StoreProduct.h"

#include "client/net/NetDataManager.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/StoreProductUtility.h"

// Answers what a product's own fields can't, from the purchase limits and advert times in
// StoreProductNetData.
int StoreProduct::RemainBuyCount() const {
    const auto* limit = NetDataManager::StoreProductNetData().GetLimitInfo(Type, TableIndex);
    // No record counts as none left, so a limited product without one can't be bought.
    return limit ? limit->RemainBuyCount : 0;
}

bool StoreProduct::IsActiveBuyBtn() const {
    if (!IsKnown() || (IsLimited() && RemainBuyCount() < 1)) return false;
    // The advert's waiting time matters for adverts alone.
    return !IsAd() || !NetDataManager::StoreProductNetData().CheckAdTime(Type, TableIndex);
}

int64_t StoreProduct::GetSalePrice() const { return StoreProductUtility::GetSalePrice(Price, SalePer); }

Advertisement::Product StoreProduct::Advert() const {
    return {.Type = Type, .TableIndex = TableIndex, .AdCoolTime_Min = AdCoolTime_Min};
}
