#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Enums.h"

// The tab of the star-coin shop.
enum class StarCoinStoreTabType : uint8_t { Condition, TrainingMaterial };
DESCRIBED_ENUM(StarCoinStoreTabType)

// How long an advertisement has to wait before it gives its product again stands in AdCoolTime_Min, in minutes.

// Products of the goods shop

struct StoreRubyCSVData {
    RECORD(StoreRubyCSVData)
    int Index = 0;
    StoreProductPriceType PriceType{};
    int Price = 0, AdCoolTime_Min = 0, ObtainId = 0, Qty = 0;
    std::string _itemNameLanguageKey;
    bool IsDefaultResource = false;
    std::string FileFolder, Thumb, Vip_Des_LanguageKey;

    bool IsAd() const { return PriceType == StoreProductPriceType::Ad; }
    std::string ItemName() const;
    std::string VipPointDes() const; // empty: no such line
};

// For den.
struct StoreGoldCSVData {
    RECORD(StoreGoldCSVData)
    int Index = 0;
    StoreProductPriceType PriceType{};
    int Price = 0, AdCoolTime_Min = 0, ObtainId = 0, Qty = 0;
    std::string _itemNameLanguageKey;
    bool IsDefaultResource = false;
    std::string FileFolder, Thumb;

    bool IsAd() const { return PriceType == StoreProductPriceType::Ad; }
    std::string ItemName() const;
};

// A present for another player.
struct StoreGiftCSVData {
    RECORD(StoreGiftCSVData)
    int Index = 0;
    StoreProductPriceType PriceType{};
    int Price = 0;
    std::string _itemNameLanguageKey;
    bool IsDefaultResource = false;
    std::string FileFolder, Thumb;

    std::string ItemName() const;
};

// Single items

struct StoreItemSale {
    RECORD(StoreItemSale)
    bool _isOnSale = false;
    int _salePer = 0;
    DateTime SaleFromDt, SaleToDt;

    bool IsOnSale() const; // now; the last moment counts, too
    int SalePer() const { return IsOnSale() ? _salePer : 0; }
};

struct StoreItemCSVData : StoreItemSale {
    RECORD(StoreItemCSVData, StoreItemSale)
    int Index = 0;
    ::ObtainType ObtainType{};
    int ObtainId = 0;
    SharedDefine_Store::StoreProductLimitType LimitType{};
    int LimitMaxCount = 0; // in one purchase
    StoreProductPriceType PriceType{};
    int Price = 0, AdCoolTime_Min = 0;

    bool IsLimitType() const { return LimitType != SharedDefine_Store::StoreProductLimitType::UnLimit; }
    bool UseCustomQty() const { return LimitMaxCount > 1; }
    bool IsAd() const { return PriceType == StoreProductPriceType::Ad; }
};

// Bought for a time.
struct StoreItemPeriodCSVData : StoreItemSale {
    RECORD(StoreItemPeriodCSVData, StoreItemSale)
    int Index = 0;
    ::ObtainType ObtainType{};
    int ObtainId = 0;
    StoreProductPriceType PriceType{};
    int Price = 0; // of the shortest time
};

struct StoreStarCoinCSVData {
    RECORD(StoreStarCoinCSVData)
    int Index = 0;
    StarCoinStoreTabType TabGroup{};
    ::ObtainType ObtainType{};
    int ObtainId = 0;
    SharedDefine_Store::StoreProductLimitType LimitType{};
    int LimitMaxCount = 0; // in one purchase
    StoreProductPriceType PriceType{};
    int Price = 0, View = 0;

    bool IsLimitType() const { return LimitType != SharedDefine_Store::StoreProductLimitType::UnLimit; }
    bool UseCustomQty() const { return LimitMaxCount > 1; }
    bool IsView() const { return View == 1; }
};

// Packages: what they hold are the rows of a reward table with their group

// Who may see a package.
struct StorePackageAudience {
    RECORD(StorePackageAudience)
    GenderType Gender{};
    int StarGrade_Min = 0, StarGrade_Max = 0; // of the dancer
    int Level_Min = 0, Level_Max = 0;
    int Vip_Min = 0, Vip_Max = 0;

    bool IsValidGender(GenderType avatarGender) const;
    bool IsValidStarGrade(int myStarGrade) const {
        return StarGrade_Min <= myStarGrade && myStarGrade <= StarGrade_Max;
    }
    bool IsValidLevel(int myLevel) const { return Level_Min <= myLevel && myLevel <= Level_Max; }
    bool IsValidVip(int myVip) const { return Vip_Min <= myVip && myVip <= Vip_Max; }
};

// Something every day.
struct StorePackageDailyCSVData : StorePackageAudience {
    RECORD(StorePackageDailyCSVData, StorePackageAudience)
    int Index = 0;
    StoreProductPriceType PriceType{};
    int Price = 0, AdCoolTime_Min = 0;
    std::string _itemNameLanguageKey;
    bool IsDefaultResource = false;
    std::string FileFolder, Thumb;
    int StoreProduct_PackageRewardGroupId = 0;

    std::string ItemName() const;
};

struct StorePackageEventCSVData : StorePackageAudience {
    RECORD(StorePackageEventCSVData, StorePackageAudience)
    int Index = 0;
    DateTime RecommendToDt;
    bool IsRegular = false;                  // sold for good
    int LimitTotalCount = 0, LimitCount = 0; // 0: no limit
    StoreProductPriceType PriceType{};
    int Price = 0, AdCoolTime_Min = 0;
    ::StoreEventPackageCategory StoreEventPackageCategory{};
    std::string _itemNameLanguageKey, RecommendThumb;
    bool IsDefaultResource = false;
    std::string FileFolder, Thumb;
    int StoreProduct_PackageRewardGroupId = 0;

    bool IsInfiniteTotalCount() const { return LimitTotalCount == 0; }
    bool IsInfiniteCount() const { return LimitCount == 0; }
    bool IsAd() const { return PriceType == StoreProductPriceType::Ad; }
    std::string ItemName() const;
};

// A chain of packages that are bought one after the other.
struct StorePackageRelayCSVData : StorePackageAudience {
    RECORD(StorePackageRelayCSVData, StorePackageAudience)
    int Index = 0;
    bool IsRegular = false;
};

// A step of such a chain. They stand in their order.
struct StorePackageRelayDataCSVData {
    RECORD(StorePackageRelayDataCSVData)
    int Index = 0, RelayPackageIndex = 0, RelayPackageOrder = 0;
    StoreProductPriceType PriceType{};
    int Price = 0, AdCoolTime_Min = 0;
    std::string _itemNameLanguageKey;
    int StoreProduct_PackageRewardGroupId = 0;
    std::string ItemTitleThumbnail, ItemThumbnail;
    bool IsDefaultResource = false;
    std::string FileFolder;

    std::string ItemName() const;
};

struct StorePackageRewardCSVData {
    RECORD(StorePackageRewardCSVData)
    int Index = 0, StoreProduct_PackageRewardGroupId = 0;
    ::ObtainType ObtainType{};
    int ObtainId = 0, Qty = 0, Period_Min = 0;
};
using StorePackageEventRewardCSVData = StorePackageRewardCSVData;
using StorePackageRelayRewardCSVData = StorePackageRewardCSVData;

struct StorePackageDailyRewardCSVData : StorePackageRewardCSVData {
    RECORD(StorePackageDailyRewardCSVData, StorePackageRewardCSVData)
    int ObtainOrder = 0; // the day; 0 is given at once
};
