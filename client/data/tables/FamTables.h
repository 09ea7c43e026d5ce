#pragma once

#include "protocol/Enums.h"

struct FamLevelCSVData {
    RECORD(FamLevelCSVData)
    int Level = 0, Exp = 0, MaxUser = 0; // the experience leads to the next level
};

// What the normal and the season store of a fam sell.
struct IFamStoreProduct {
    RECORD(IFamStoreProduct)
    int Index = 0, _view = 0;
    SharedDefine_Fam::FamPosition FamPosition{}; // the lowest that may buy it
    ::ObtainType ObtainType{};
    int64_t ObtainId = 0;
    StoreProductPriceType PriceType{};
    int Price = 0, Qty = 0, Period_Min = 0;
    int UserLimitMaxCount = 0, FamLimitMaxCount = 0;
    int FamLevel = 1; // the store of this level sells it

    bool IsView() const { return _view == 1; }
    virtual bool IsLimitUserCount() const { return UserLimitMaxCount > 0; }
    bool IsLimitFamCount() const { return FamLimitMaxCount > 0; }
    virtual bool UseCustomQty() const { return UserLimitMaxCount > 1; }
    virtual ~IFamStoreProduct() = default;
};

struct FamStore_NormalProductCSVData : IFamStoreProduct {
    RECORD(FamStore_NormalProductCSVData, IFamStoreProduct)
    SharedDefine_Store::StoreProductLimitType LimitType{};

    bool IsLimitUserCount() const override { return LimitType != SharedDefine_Store::StoreProductLimitType::UnLimit; }
    bool UseCustomQty() const override { return !IsLimitUserCount() || IFamStoreProduct::UseCustomQty(); }
};

struct FamStore_SeasonProductCSVData : IFamStoreProduct {
    RECORD(FamStore_SeasonProductCSVData, IFamStoreProduct)
    int RelayGroupId = 0; // groups are sold one after the other
};
