/*
 * Holds the rows of the costume gacha and the present gacha. A CostumeGachaMasterCSVData is the
 * centre: prizes, complete rewards and previews point to it by its MasterIndex, and
 * CollectionGroupId links prizes with previews. Present gacha rows stand alone and have no master.
 * Both kinds filter by gender, but the costume side also refuses an avatar without one.
 */
#pragma once

#include "client/storage/packages/KvUtility.h"
#include "engine/core/DateTime.h"
#include "engine/core/Vector.h"
#include "protocol/Enums.h"

namespace CostumeGachaUtility {

// The .cpp repeats these names in DESCRIBE_ENUM, so a new one has to be added there too.
enum class CostumeGachaRewardType : uint8_t { None, Normal, Replace };
DESCRIBED_ENUM(CostumeGachaRewardType)
// Nobody without a gender draws, and nothing without a gender is drawn.
bool IsValidGender(GenderType gender, GenderType avatarGender);

} // namespace CostumeGachaUtility

struct CostumeGachaMasterCSVData {
    RECORD(CostumeGachaMasterCSVData)
    int MasterIndex = 0;
    DateTime FrDt, ToDt;
    MonetaryType PriceType{};
    int Price = 0, CostumeGachaBookCategory = 0;
    bool CostumeGachaBookView = false;
    bool ReOpen = false; // for items and money, when it is over
    // The price has two parts, items and money. The table gives both quantities and the kind of
    // money, while the item itself is fixed in code.
    int ReOpen_ItemQty = 0;
    MonetaryType ReOpen_PriceType{};
    int ReOpen_PriceQty = 0;
    std::string _titleLanguageKey, FileFolder, CostumeGachaFileName;
    // Holds until a row brings its own colour.
    Color PeriodTextColor = {0, 0, 1, 1};

    std::string Title() const;
    bool CheckOpenTime() const; // now; the last moment counts, too
    ObtainType ReOpen_ItemObtainType() const;
    int64_t ReOpen_ItemId() const;
    ObtainType ReOpen_PriceObtainType() const;
    int64_t ReOpen_PriceObtainId() const;
};

struct CostumeGachaProbRewardCSVData {
    RECORD(CostumeGachaProbRewardCSVData)
    int64_t Index = 0, CostumeGachaMasterIndex = 0;
    int CollectionGroupId = 0; // 0: no piece of the collection
    GenderType Gender{};
    ::ObtainType ObtainType{};
    int64_t ObtainId = 0;
    int Qty = 0;
    CostumeGachaUtility::CostumeGachaRewardType RewardType{};
    // A whole number here, whereas PresentGachaRewardCSVData has fractions.
    int ProbWeight = 0;
};

// For all pieces of the collection.
struct CostumeGachaCompleteRewardCSVData {
    RECORD(CostumeGachaCompleteRewardCSVData)
    int64_t CostumeGachaMasterIndex = 0;
    ::GenderType GenderType{};
    ::ObtainType ObtainType{};
    int64_t ObtainId = 0;
    int Qty = 0, PeriodMin = 0;

    bool IsValidGender(::GenderType avatarGender) const;
};

// What the model beside a gacha wears.
struct CostumeGachaPreviewCSVData {
    RECORD(CostumeGachaPreviewCSVData)
    int64_t Index = 0;
    std::string CostumeName;
    int MasterIndex = 0, CollectionGroupId = 0;
    ::GenderType GenderType{};
    ::CostumeSlotType CostumeSlotType{};
    int CostumeIndex = 0, TwinkleIndex = 0;

    bool IsValidGender(::GenderType avatarGender) const;
};

struct PresentGachaRewardCSVData {
    RECORD(PresentGachaRewardCSVData)
    int64_t Index = 0;
    GenderType Gender{};
    ::ObtainType ObtainType{};
    int64_t ObtainId = 0;
    int Qty = 0, Period_Min = 0;
    float ProbWeight = 0;

    // A period of 0 means for good, not already over.
    bool IsInfinity() const { return Period_Min == 0; }
    // Goes straight to KvUtility, without the extra check for an avatar of gender None. Gender is
    // the reward's and gender the player's; they differ by one capital letter.
    bool IsValidGender(GenderType gender) const { return KvUtility::IsValidGender(Gender, gender); }
};
