#pragma once

#include "client/items/ObtainTableUtility.h"
#include "client/shop/Advertisement.h"

class Sprite;

// A single product as its tab shows it, whichever table it stands in.
struct StoreProduct {
    using StoreProductLimitType = SharedDefine_Store::StoreProductLimitType;

    SharedDefine_Store::StoreProductType Type{};
    int TableIndex = 0;
    StoreProductPriceType PriceType{};
    int Price = 0;
    int SalePer = 0;        // 0: no sale runs
    int AdCoolTime_Min = 0; // until the next advert

    ObtainTableUtility::ItemRow Item; // none for what has a name and a picture of its own
    std::string Name, Note;
    Shared<Sprite> Picture;

    StoreProductLimitType LimitType = StoreProductLimitType::UnLimit;
    bool HasFirstBonus = false; // the first purchase brings more

    bool IsAd() const { return PriceType == StoreProductPriceType::Ad; }
    bool IsLimited() const { return LimitType != StoreProductLimitType::UnLimit; }
    bool IsKnown() const { return Item || !Name.empty(); } // there may be no such item any more
    int RemainBuyCount() const;                            // under its limit
    bool IsActiveBuyBtn() const;                           // it can be bought at this moment
    int64_t GetSalePrice() const;
    Advertisement::Product Advert() const;

    friend bool operator==(const StoreProduct&, const StoreProduct&) = default;
};
