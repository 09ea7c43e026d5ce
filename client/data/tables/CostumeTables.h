#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/ItemTables.h"

// The parts of an avatar, as a set of flags. Set stands for a costume of several parts, never for a part.
enum class PartsType : int {
    None = 0,
    Face = 1,
    Hair = 2,
    Jacket = 4,
    Pants = 8,
    Shoes = 16,
    Hand = 32,
    Bag = 64,
    HairAcc = 128,
    FaceAcc = 256,
    Necklace = 512,
    Earring = 1024,
    Set = 65536
};
enum class EmoticonActionType : uint8_t { None, Normal, Action }; // a picture or a motion of the avatar
DESCRIBED_ENUM(EmoticonActionType)

namespace CostumeUtility {

enum class CostumeType : uint8_t { None, Parts, Emoticon, Motion, Pet };

CostumeType GetCostumeType(CostumeSlotType slot);
PartsType ConvertToPartsType(CostumeSlotType slot);

} // namespace CostumeUtility

// Everything that an avatar wears or does.
struct CostumeCSVData : IObtainItemTableData {
    RECORD(CostumeCSVData, IObtainItemTableData)
    CostumeCSVData() : IObtainItemTableData(::ObtainType::Costume, ItemQtyViewType::Period) {
        UseType = ItemUseType::Etc;
    }
    void Initialize(); // what follows from the slots

    GenderType Gender{};
    std::vector<CostumeSlotType> CostumeSlotList;
    CostumeShopType CostumeGrade{};
    int _storeView = 0;
    MonetaryType PriceType{};
    int Price = 0;
    bool HasDecoSlot = false;
    std::vector<int64_t> DecoIndexList; // the decorations that fit

    CostumeSlotType CostumeSlot{}; // Set when the costume takes several
    PartsType CostumeSlotFlag{};
    CostumeUtility::CostumeType CostumeType{};

    const std::string& CostumeFileName() const { return Thumb; }
    std::string Descript() const override { return ItemName(); }
    bool IsStoreView() const { return _storeView == 1; } // sold in the mall
    bool IsTutorialItem() const { return _storeView == 2; }
    bool IsSetCostume() const { return CostumeSlot == CostumeSlotType::Set; }
    bool IsDefaultCostume() const; // what an avatar wears where it wears nothing
    CostumeSlotType DecoType() const { return HasDecoSlot ? CostumeSlot : CostumeSlotType::None; }
    bool IsValidGender(GenderType avatarGender) const { return KvUtility::IsValidGender(Gender, avatarGender); }
    bool ContainsSlotType(CostumeSlotType slot) const;
    bool CheckOverlabSlot(const CostumeCSVData& target) const;
    bool IsValidDeco(CostumeSlotType decoType, int64_t decoIndex) const;
};

// A small effect on a costume.
struct ItemCostumeDecoCSVData : IObtainItemTableData {
    RECORD(ItemCostumeDecoCSVData, IObtainItemTableData)
    ItemCostumeDecoCSVData() : IObtainItemTableData(::ObtainType::Item_Costume_Deco) { UseType = ItemUseType::Etc; }
    CostumeSlotType CostumeDecoType{};
    std::string FileName;
};

struct ItemCostumeDecoPieceCSVData : IObtainItemTableData {
    RECORD(ItemCostumeDecoPieceCSVData, IObtainItemTableData)
    ItemCostumeDecoPieceCSVData() : IObtainItemTableData(::ObtainType::Item_Costume_DecoPiece) {
        UseType = ItemUseType::Immediately_One;
    }
    CostumeSlotType CostumeDecoType{};
    int NeedNum = 0; // pieces that make one decoration
    std::string Thumb_Random;
};

struct EmoticonCSVData {
    RECORD(EmoticonCSVData)
    int64_t _index = 0, _costumeIndex = 0;
    EmoticonActionType EmoticonType{};
    bool IsSpeechBubble = false;
    std::string SpeechBubbleFileName;

    TableRow<CostumeCSVData> CostumeTableData; // none when the costume is missing
    void UpdateData();
    int64_t CostumeIndex() const { return CostumeTableData ? CostumeTableData->Index : 0; }
};

// A motion that a player can do by writing its command.
struct MotionCSVData {
    RECORD(MotionCSVData)
    int64_t _costumeIndex = 0;
    bool UseMotionCommand = false;
    std::string MotionCommandLanguageKey;

    TableRow<CostumeCSVData> CostumeTableData; // none when the costume is missing
    void UpdateData();
    int64_t CostumeIndex() const { return CostumeTableData ? CostumeTableData->Index : 0; }
    // Whether the text has the command in any language of the game.
    bool IsContainsMotioncommand(std::string_view data) const;
};
