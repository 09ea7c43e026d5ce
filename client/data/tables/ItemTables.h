/*
 * Describes all that a player can own, pay with or receive, as one base with a struct for each
 * kind. A kind passes its obtain type and the way its amount is shown to the base constructor;
 * after that the row fills in the columns. What a kind fixes in its constructor holds for all its
 * rows, unless a column of the same field replaces it. Event boxes need one more step, Initialize,
 * when their row is complete. The tables of room objects, box contents and combinations stand
 * beside this family and do not derive from it.
 */
#pragma once

#include "client/storage/packages/KvUtility.h"
#include "protocol/Enums.h"

// How an item is sorted and shown, whatever its kind.
enum class ItemMainCategoryType : uint8_t {
    // MainCategoryOf does not return it, not even for ObtainType::None, which becomes Item_Normal.
    None,
    Money,
    Point,
    Costume,
    Item_Buff,
    Item_Normal,
    Item_Coupon,
    Item_Deco,
    Item_GlobalMaterial,
    Item_GameRoomSkin,
    // MainCategoryOf returns neither this nor Item_Ticket; it looks at the obtain type alone and
    // sorts Item_Global_Functional under Item_Normal.
    Item_Condition,
    Item_Ticket,
    Etc
};
// Free of any record, so a category can be found from an obtain type before the item itself is
// looked up.
ItemMainCategoryType MainCategoryOf(ObtainType obtainType);
enum class ItemQtyViewType : uint8_t { None, Qty, Period };         // a count or a remaining time
enum class ItemOptionViewType : uint8_t { None, Detail, DecoSlot }; // what a slot offers beside the item
enum class ItemSlotBgType : uint8_t { None, Empty, Normal, Department, Luxury, Collection, Couple, Fam };
// The enums marked this way are listed again, name by name, in a DESCRIBE_ENUM of the .cpp. Both
// lists have to be changed together.
DESCRIBED_ENUM(ItemSlotBgType)
enum class ItemTabType : uint8_t { // of the bag
    None,
    Normal,
    Buff,
    Coupon,
    Twinkle,
    Training,
    GameRoomSkin,
    Condition,
    Ticket,
    FamMyItem,
    FamStorage_EventBox,
    All
};
DESCRIBED_ENUM(ItemTabType)

enum class ItemGlobalFuncType : uint8_t {
    None,
    Condition_Add,
    Item_Couple_Nickname,
    Item_Self_Nickname,
    Item_Self_Skin,
    Item_CostumeGacha_ReOpen,
    Item_CostumeGacha_Carnival,
    EventPoint,
    Item_ShowPuzzle_Start_Ticket,
    Item_CostumeGacha_Ticket,
    Item_Wedding,
    Item_Level_Initialization,
    Item_Board_Write_Normal,
    Item_Board_Write_Fam,
    Item_Board_Write_Secret,
    Item_LoveParty,
    Item_Friend_Reset_Ticket,
    Item_Event_Rock_Ticket,
    Item_Event_Roulette_Ticket,
    Item_DancerGrade_Promotion_Ticket,
    Item_VIP_Point,
    Item_Fam_Ticket_1,
    Item_LegendCrew_Dancebattle_Ticket,
    Item_LegendCrew_Oneside_Ticket
};
DESCRIBED_ENUM(ItemGlobalFuncType)
enum class ItemGlobalBuffType : uint8_t { None, Cp_Add, Den_Add, Condition_Free, Exp_Add, StarCoin_Add };
DESCRIBED_ENUM(ItemGlobalBuffType)
enum class ItemGlobalMaterialType : uint8_t {
    None,
    Training_Jewel_Red,
    Training_Jewel_Orange,
    Training_Jewel_Yellow,
    Training_Jewel_Green,
    Training_Jewel_Blue,
    Training_Ticket_Perfect,
    Training_Ticket_Great,
    Training_Ticket_Cool,
    Training_Ticket_Bad,
    Training_Ticket_Showdancer,
    Training_Ticket_Loadofstar,
    Training_Ticket_Staracademy,
    Training_Ticket_LegendCrew
};
DESCRIBED_ENUM(ItemGlobalMaterialType)
enum class ItemShowPuzzleFuncType : uint8_t { None, ShowPuzzle_Block_Up, ShowPuzzle_Touch_Up };
DESCRIBED_ENUM(ItemShowPuzzleFuncType)
enum class ItemEventBoxType : uint8_t { None, Random, Fix, Select };
DESCRIBED_ENUM(ItemEventBoxType)
enum class ItemEventBoxRewardType : uint8_t { None, Normal, Replace };
DESCRIBED_ENUM(ItemEventBoxRewardType)

// Everything that a player can own, pay with or receive. Its obtain type and its index in the table of that type say
// which item it is.
struct IObtainItemTableData {
    RECORD(IObtainItemTableData)
    int64_t Index = 0;
    ::ObtainType ObtainType{};
    // Set by the constructor and not read from a table. Collection materials, profile frames and
    // room skins use Period, the other kinds Qty.
    ItemQtyViewType QtyViewType{};
    ItemOptionViewType OptionViewType{};
    ::ItemSlotBgType ItemSlotBgType = ::ItemSlotBgType::Normal;
    ItemUseType UseType{};
    // Dummy points and room skins have no column for it, so reading their rows leaves it at None.
    ItemTabType TabType{};
    bool IsDefaultResource = false; // the picture is built in, not in a package
    std::string FileFolder, Thumb;

    ItemMainCategoryType MainCategory() const;
    std::string ItemName() const;
    // Virtual, so a kind can word its description differently; the name and the category cannot be
    // overridden.
    virtual std::string Descript() const;
    // Lets an item of any kind be deleted through a pointer to this base.
    virtual ~IObtainItemTableData() = default;

    std::string _itemNameLanguageKey, _descriptLanguageKey;

protected:
    // Protected, so that an item is made through one of its kinds and cannot lack an obtain type.
    // The parameter needs the :: because the member ObtainType hides the enum here.
    explicit IObtainItemTableData(::ObtainType type, ItemQtyViewType qtyViewType = ItemQtyViewType::Qty)
        : ObtainType(type), QtyViewType(qtyViewType) {}
};

// Money, and points of several kinds

struct MonetaryMoneyCSVData : IObtainItemTableData {
    RECORD(MonetaryMoneyCSVData, IObtainItemTableData)
    MonetaryMoneyCSVData() : IObtainItemTableData(::ObtainType::Monetary_Money) {}
    // Tells the currencies apart, since all rows of this table share the obtain type
    // Monetary_Money.
    MonetaryType MoneyType{};
};

struct MonetaryPointCSVData : IObtainItemTableData {
    RECORD(MonetaryPointCSVData, IObtainItemTableData)
    MonetaryPointCSVData() : IObtainItemTableData(::ObtainType::Monetary_Point) {}
    MonetaryPointType PointType{};
};

// Only shown among rewards; the player has no balance of them.
struct DummyPointCSVData : IObtainItemTableData {
    RECORD(DummyPointCSVData, IObtainItemTableData)
    DummyPointCSVData() : IObtainItemTableData(::ObtainType::Dummy_Point) {}
    DummyPointType PointType{};
};

// Items

// Tickets and other items that do something.
struct ItemGlobalFunctionalCSVData : IObtainItemTableData {
    RECORD(ItemGlobalFunctionalCSVData, IObtainItemTableData)
    ItemGlobalFunctionalCSVData() : IObtainItemTableData(::ObtainType::Item_Global_Functional) {}
    ::ItemGlobalFuncType ItemGlobalFuncType{};
    int Value = 0; // for Condition_Add the points that one item restores
};

struct ItemGlobalBuffCSVData : IObtainItemTableData {
    RECORD(ItemGlobalBuffCSVData, IObtainItemTableData)
    ItemGlobalBuffCSVData() : IObtainItemTableData(::ObtainType::Item_Global_Buff) {}
    ::ItemGlobalBuffType ItemGlobalBuffType{};
    int Value = 0, UsageTime = 0, BuffId = 0; // minutes
};

// For training; several can be combined into better ones.
struct ItemGlobalMaterialCSVData : IObtainItemTableData {
    RECORD(ItemGlobalMaterialCSVData, IObtainItemTableData)
    ItemGlobalMaterialCSVData() : IObtainItemTableData(::ObtainType::Item_Global_Material) {
        // Stays as set here, because the ItemUseType column of this table goes into _itemUseType
        // and not into UseType.
        UseType = ItemUseType::Immediately_One;
    }
    ::ItemGlobalMaterialType ItemGlobalMaterialType{};
    ItemUseType _itemUseType{}; // not followed
};

struct ItemCollectionMaterialCSVData : IObtainItemTableData {
    RECORD(ItemCollectionMaterialCSVData, IObtainItemTableData)
    ItemCollectionMaterialCSVData()
        : IObtainItemTableData(::ObtainType::Item_Collection_Material, ItemQtyViewType::Period) {}
};

struct ItemShowPuzzleFunctionalCSVData : IObtainItemTableData {
    RECORD(ItemShowPuzzleFunctionalCSVData, IObtainItemTableData)
    ItemShowPuzzleFunctionalCSVData() : IObtainItemTableData(::ObtainType::Item_ShowPuzzle_Functional) {}
    ::ItemShowPuzzleFuncType ItemShowPuzzleFuncType{};
    int Value = 0;
};

struct ItemUserProfileFrameCSVData : IObtainItemTableData {
    RECORD(ItemUserProfileFrameCSVData, IObtainItemTableData)
    ItemUserProfileFrameCSVData() : IObtainItemTableData(::ObtainType::Item_UserProfileFrame, ItemQtyViewType::Period) {
        // This table has no column for the use type, so the value holds for all frames.
        UseType = ItemUseType::Immediately;
    }
    int _view = 0;
    bool UseEffect = false;

    // Exactly 1 counts as visible; 0 and any other number do not.
    bool View() const { return _view == 1; } // offered to choose
    // The frame's picture is its thumbnail. The reference points into this row and is valid as
    // long as the row is.
    const std::string& FileName() const { return Thumb; }
};

// How a dance room looks.
struct ItemGameRoomSkinCSVData : IObtainItemTableData {
    RECORD(ItemGameRoomSkinCSVData, IObtainItemTableData)
    ItemGameRoomSkinCSVData() : IObtainItemTableData(::ObtainType::Item_GameRoom_Skin, ItemQtyViewType::Period) {
        // Fixed for all skins, as their table has no column for the use type.
        UseType = ItemUseType::Etc;
    }
    SharedDefine_Store::GameRoomSkinObtainType SkinObtainType{};
    std::string Thumb_Big;
    std::vector<std::string> PreviewThumbnailList;
    ItemGameRoomSkinType SkinType{};
    std::string SkinFileName;
    // Presumably ids of another table by type alone would not fit an int, so keep them 64 bits
    // wide like Index of GameRoomSkinInteractiveObjectCSVData.
    std::vector<int64_t> InteractiveObjectList;
};

// Something in a dance room that players can use.
struct GameRoomSkinInteractiveObjectCSVData {
    RECORD(GameRoomSkinInteractiveObjectCSVData)
    int64_t Index = 0;
    bool IsDefaultResource = false;
    std::string FileFolder, InteractiveObjectThumbnail, InteractiveObjectFileName, _interactiveObjectLanguageKey;

    std::string GetInteractiveObjectName() const;
};

// Boxes

struct ItemEventBoxCSVData : IObtainItemTableData {
    RECORD(ItemEventBoxCSVData, IObtainItemTableData)
    explicit ItemEventBoxCSVData(::ObtainType type = ::ObtainType::Item_Event_Box) : IObtainItemTableData(type) {
        OptionViewType = ItemOptionViewType::Detail;
    }
    // Sets UseType from EventBoxType, so it has to run after the row is read; before that the type
    // is still None and any box would look like one to choose from.
    void Initialize();
    ItemEventBoxType EventBoxType{};
    int64_t RewardGroupId = 0;
    int MaxRewardCount = 0; // how many the player picks from a Select box
};

// Of a guild.
struct ItemFamEventBoxCSVData : ItemEventBoxCSVData {
    RECORD(ItemFamEventBoxCSVData, ItemEventBoxCSVData)
    ItemFamEventBoxCSVData() : ItemEventBoxCSVData(::ObtainType::Item_Fam_Event_Box) {
        // Runs after the base has been built, so it replaces the default Normal. The columns are
        // those of ItemEventBoxCSVData, with none added.
        ItemSlotBgType = ::ItemSlotBgType::Fam;
    }
};

struct ItemEventBoxRewardCSVData {
    RECORD(ItemEventBoxRewardCSVData)
    int64_t Index = 0, RewardGroupId = 0;
    GenderType Gender{};
    ItemEventBoxRewardType BoxRewardType{};
    ::ObtainType ObtainType{};
    int64_t ObtainId = 0;
    int Qty = 0, Period_Min = 0;
    float ProbWeight = 0;

    // A period of 0 means for good; any other value is a limited time.
    bool IsInfinity() const { return Period_Min == 0; }
    bool IsValidGender(GenderType avatarGender) const { return KvUtility::IsValidGender(Gender, avatarGender); }
};

// Makes a better item of several pieces and a fee.
struct MaterialCombineCSVData {
    RECORD(MaterialCombineCSVData)
    int64_t Index = 0;
    ObtainType Piece_ObtainType{};
    int64_t Piece_ObtainId = 0;
    // How many pieces go into one combination. The finished item has no quantity column, so a row
    // names just which item comes out.
    int Piece_Composite_Num = 0;
    ::MonetaryType MonetaryType{};
    int Price = 0;
    ObtainType Finish_ObtainType{};
    int64_t Finish_ObtainId = 0;
};
