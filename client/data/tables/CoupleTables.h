/*
 * Holds what a couple can own and how it is shown and sold. An item row carries the shop data,
 * while rings, wallpapers, poses and registrations have tables of their own for the files; the
 * kind and CostumeIndex together lead from one to the other. Badges point to items, sales are
 * given for a kind and a badge, and grades go by points.
 */
#pragma once

#include "client/data/tables/ShoppingMallTables.h"

// Something that a couple has together. What it looks like stands in the table of its kind.
struct Couple_CostumeCSVData : IObtainItemTableData {
    RECORD(Couple_CostumeCSVData, IObtainItemTableData)
    Couple_CostumeCSVData() : IObtainItemTableData(::ObtainType::Couple_Costume, ItemQtyViewType::Period) {
        // These hold for all couple items, so they are set here and not taken from a column.
        UseType = ItemUseType::Etc;
        ItemSlotBgType = ::ItemSlotBgType::Couple;
    }
    // Needs CoupleCostumeSlotType and CostumeIndex filled, and the table of that kind loaded.
    void UpdateData(); // takes the pictures from the other tables

    GenderType Gender{};
    ::CoupleCostumeSlotType CoupleCostumeSlotType{};
    // Not unique by itself: a ring and a wallpaper may have the same number.
    int64_t CostumeIndex = 0; // in the table of its kind
    int _storeView = 0;
    MonetaryType PriceType{};
    int Price = 0;

    std::string Descript() const override { return ItemName(); }
    // Any value but 1 keeps the item out of the store.
    bool IsStoreView() const { return _storeView == 1; }
    // Fixed indices, so these four rows can't be renumbered.
    bool IsDefaultCostume() const { return Index >= 1 && Index <= 4; } // one of each kind
    bool IsValidGender(GenderType avatarGender) const { return KvUtility::IsValidGender(Gender, avatarGender); }
    bool ContainsSlotType(::CoupleCostumeSlotType slot) const {
        // None matches nothing, not even an item whose own kind is None.
        return slot != ::CoupleCostumeSlotType::None && slot == CoupleCostumeSlotType;
    }
};

struct Couple_RingCSVData {
    RECORD(Couple_RingCSVData)
    int64_t CoupleRingID = 0;
    std::string FilePath, IconFileName, RingNameTag;
    // Copied to the item along with FilePath and ThumbnailFileName; the same three members must
    // exist in all four tables of the kinds.
    bool IsDefaultResource = false;
    std::string ThumbnailFileName;
};

struct Couple_WallpaperCSVData {
    RECORD(Couple_WallpaperCSVData)
    int64_t CoupleWallpaperID = 0;
    std::string FilePath, CoupleBGFileName;
    bool IsDefaultResource = false;
    std::string ThumbnailFileName;
};

struct Couple_PoseMotionCSVData {
    RECORD(Couple_PoseMotionCSVData)
    int64_t CoupleMotionID = 0;
    std::string FilePath, Couple_Motion_F, Couple_Motion_M;
    std::string Couple_Motion_Object; // empty: none
    bool IsDefaultResource = false;
    std::string ThumbnailFileName;
};

struct Couple_RegistrationCSVData {
    RECORD(Couple_RegistrationCSVData)
    int64_t CoupleRegistrationID = 0;
    std::string FilePath, TitleFileName, FrameFileName, InfoBGFileName, ProfileFileName, CPFileName, DateFileName;
    bool IsDefaultResource = false;
    std::string ThumbnailFileName;
};

struct CoupleStoreBadgeMasterCSVData {
    RECORD(CoupleStoreBadgeMasterCSVData)
    int64_t _coupleCostumeId = 0;
    ShoppingMallUtility::BadgeType BadgeType{};

    // Stays empty until UpdateData has found the item, so test it before use.
    TableRow<Couple_CostumeCSVData> CoupleCostumeTableData; // none when it is missing
    void UpdateData();
};

// In percent.
struct CoupleStoreSaleCSVData {
    RECORD(CoupleStoreSaleCSVData)
    ::CoupleCostumeSlotType CoupleCostumeSlotType{};
    ShoppingMallUtility::BadgeType BadgeType{};
    int SaleValue = 0;
};

struct CoupleGradeCSVData {
    RECORD(CoupleGradeCSVData)
    int CoupleGrade = 0;
    // Counted from the start and not from the grade before: with 100 for one grade and 300 for the
    // next, the second takes 200 more points.
    int64_t CoupleMaxEXP = 0; // points since the first day that complete this grade
    std::string _coupleGradeLanguageKey, FilePath, GradeThumbnailFileName;
    Gamemode LovePartyGameMode{};
    int RewardEventBoxCouple = 0, RewardEventBoxObserver = 0;
    std::string GameRoomCakeFileName, CoupleGradeBGFileName;
};
