/*
 * Ties the item tables to their columns, sorts obtain types into display categories and turns
 * language keys into text. The columns shared by all items are described once, for
 * IObtainItemTableData, and the kinds add their own. Neither ObtainType nor QtyViewType is a
 * column: the constructors set them. An event box has no column for its use type either, so
 * Initialize derives it from the box type once the row is filled.
 */
#include "client/data/tables/ItemTables.h"

#include "client/app/language/LanguageUtility.h"

// clang-format off: the long ones stay in rows
DESCRIBE_ENUM(ItemSlotBgType, None, Empty, Normal, Department, Luxury, Collection, Couple, Fam)
DESCRIBE_ENUM(ItemTabType, None, Normal, Buff, Coupon, Twinkle, Training, GameRoomSkin, Condition, Ticket, FamMyItem,
              FamStorage_EventBox, All)
DESCRIBE_ENUM(ItemGlobalFuncType, None, Condition_Add, Item_Couple_Nickname, Item_Self_Nickname, Item_Self_Skin,
              Item_CostumeGacha_ReOpen, Item_CostumeGacha_Carnival, EventPoint, Item_ShowPuzzle_Start_Ticket,
              Item_CostumeGacha_Ticket, Item_Wedding, Item_Level_Initialization, Item_Board_Write_Normal,
              Item_Board_Write_Fam, Item_Board_Write_Secret, Item_LoveParty, Item_Friend_Reset_Ticket,
              Item_Event_Rock_Ticket, Item_Event_Roulette_Ticket, Item_DancerGrade_Promotion_Ticket, Item_VIP_Point,
              Item_Fam_Ticket_1, Item_LegendCrew_Dancebattle_Ticket, Item_LegendCrew_Oneside_Ticket)
DESCRIBE_ENUM(ItemGlobalBuffType, None, Cp_Add, Den_Add, Condition_Free, Exp_Add, StarCoin_Add)
DESCRIBE_ENUM(ItemGlobalMaterialType, None, Training_Jewel_Red, Training_Jewel_Orange, Training_Jewel_Yellow,
              Training_Jewel_Green, Training_Jewel_Blue, Training_Ticket_Perfect, Training_Ticket_Great,
              Training_Ticket_Cool, Training_Ticket_Bad, Training_Ticket_Showdancer, Training_Ticket_Loadofstar,
              Training_Ticket_Staracademy, Training_Ticket_LegendCrew)
DESCRIBE_ENUM(ItemShowPuzzleFuncType, None, ShowPuzzle_Block_Up, ShowPuzzle_Touch_Up)
DESCRIBE_ENUM(ItemEventBoxType, None, Random, Fix, Select)
DESCRIBE_ENUM(ItemEventBoxRewardType, None, Normal, Replace)

// Its other columns stand only in the tables of some kinds; for the rest a kind decides, whatever a table says.
DESCRIBE(IObtainItemTableData, Index, IsDefaultResource, FileFolder, (Thumb, Key("ItemThumbnail")),
         (_itemNameLanguageKey, Key("languageKeyName")), (_descriptLanguageKey, Key("languageKeyDes")))
DESCRIBE(MonetaryMoneyCSVData, (UseType, Key("ItemUseType")), (TabType, Key("ItemTabType")),
         (MoneyType, Key("MonetaryMoneyType")))
DESCRIBE(MonetaryPointCSVData, (UseType, Key("ItemUseType")), (TabType, Key("ItemTabType")),
         (PointType, Key("MonetaryPointType")))
DESCRIBE(DummyPointCSVData, (PointType, Key("DummyPointType")))
DESCRIBE(ItemGlobalFunctionalCSVData, (UseType, Key("ItemUseType")), (TabType, Key("ItemTabType")), ItemGlobalFuncType,
         Value)
DESCRIBE(ItemGlobalBuffCSVData, (UseType, Key("ItemUseType")), (TabType, Key("ItemTabType")),
         (ItemGlobalBuffType, Key("ItemSubType")), Value, UsageTime, BuffId)
DESCRIBE(ItemGlobalMaterialCSVData, (TabType, Key("ItemTabType")), ItemGlobalMaterialType,
         (_itemUseType, Key("ItemUseType")))
DESCRIBE(ItemCollectionMaterialCSVData, (UseType, Key("ItemUseType")), (TabType, Key("ItemTabType")))
DESCRIBE(ItemShowPuzzleFunctionalCSVData, (UseType, Key("ItemUseType")), (TabType, Key("ItemTabType")),
         ItemShowPuzzleFuncType, Value)
DESCRIBE(ItemUserProfileFrameCSVData, (TabType, Key("ItemTabType")), (_view, Key("View")), UseEffect)
DESCRIBE(ItemGameRoomSkinCSVData, (SkinObtainType, Key("GameRoomSkinObtainType")), (Thumb_Big, Key("ItemThumbnailBig")),
         PreviewThumbnailList, SkinType, SkinFileName, InteractiveObjectList)
DESCRIBE(GameRoomSkinInteractiveObjectCSVData, Index, IsDefaultResource, FileFolder, InteractiveObjectThumbnail,
         InteractiveObjectFileName, (_interactiveObjectLanguageKey, Key("InteractiveObjectLanguageKey")))
DESCRIBE(ItemEventBoxCSVData, (TabType, Key("ItemTabType")), EventBoxType,
         (RewardGroupId, Key("EventBox_RewardGroupId")), MaxRewardCount)
DESCRIBE(ItemFamEventBoxCSVData)
DESCRIBE(ItemEventBoxRewardCSVData, Index, (RewardGroupId, Key("EventBox_RewardGroupId")), (Gender, Key("GenderType")),
         BoxRewardType, ObtainType, ObtainId, Qty, Period_Min, (ProbWeight, Key("prob_weight")))
DESCRIBE(MaterialCombineCSVData, Index, Piece_ObtainType, Piece_ObtainId, Piece_Composite_Num,
         (MonetaryType, Key("PriceType")), Price, Finish_ObtainType, Finish_ObtainId)
// clang-format on

ItemMainCategoryType MainCategoryOf(ObtainType obtainType) {
    // There is no default, so a compiler that checks switches over enums can point out an obtain
    // type that was added without a category.
    switch (obtainType) {
    case ObtainType::Monetary_Money: return ItemMainCategoryType::Money;
    case ObtainType::Monetary_Point: return ItemMainCategoryType::Point;
    case ObtainType::Costume: return ItemMainCategoryType::Costume;
    case ObtainType::Item_Global_Buff: return ItemMainCategoryType::Item_Buff;
    // Coupons and tickets of the shopping mall share one category; Item_Ticket is not used for
    // them.
    case ObtainType::Item_ShoppingMall_Coupon:
    case ObtainType::Item_ShoppingMall_Ticket: return ItemMainCategoryType::Item_Coupon;
    case ObtainType::Item_UserProfileFrame:
    // Dummy points do not count as Point, which is kept for Monetary_Point.
    case ObtainType::Dummy_Point: return ItemMainCategoryType::Etc;
    case ObtainType::Item_Costume_Deco:
    case ObtainType::Item_Costume_DecoPiece: return ItemMainCategoryType::Item_Deco;
    case ObtainType::Item_Global_Material: return ItemMainCategoryType::Item_GlobalMaterial;
    case ObtainType::Item_GameRoom_Skin: return ItemMainCategoryType::Item_GameRoomSkin;
    // The types from here on have no category of their own. They are named one by one to show that
    // they were considered, and leave the switch for the return below.
    case ObtainType::None:
    case ObtainType::Item_Global_Functional:
    case ObtainType::Item_ShoppingMall_Functional:
    case ObtainType::Item_Couple_Functional:
    case ObtainType::Item_Event_Box:
    case ObtainType::Item_ShowPuzzle_Functional:
    case ObtainType::Item_Collection_Material:
    // A couple costume is sorted as a normal item, not under Costume.
    case ObtainType::Couple_Costume:
    case ObtainType::Item_Fam_Event_Box: break;
    }
    // Reached by the types that break above and by a value that matches no case, so a caller gets
    // Item_Normal rather than None.
    return ItemMainCategoryType::Item_Normal;
}

// Depends on ObtainType alone, which the constructor of the kind has set; the rest of the row has
// no influence.
ItemMainCategoryType IObtainItemTableData::MainCategory() const { return MainCategoryOf(ObtainType); }
// The text is looked up anew at each call and not kept in the row, so a caller that needs it often
// may want to hold on to it.
std::string IObtainItemTableData::ItemName() const { return LanguageUtility::GetDescription(_itemNameLanguageKey); }
std::string IObtainItemTableData::Descript() const { return LanguageUtility::GetDescription(_descriptLanguageKey); }

// Not an IObtainItemTableData, so it has a name lookup of its own with its own key.
std::string GameRoomSkinInteractiveObjectCSVData::GetInteractiveObjectName() const {
    return LanguageUtility::GetDescription(_interactiveObjectLanguageKey);
}

void ItemEventBoxCSVData::Initialize() {
    // Asks for what is neither Random nor Fix, so a box of type None is handled like Select.
    bool isChosen = EventBoxType != ItemEventBoxType::Random && EventBoxType != ItemEventBoxType::Fix;
    // A Select box gets Immediately_One, Random and Fix boxes get Immediately. This overwrites
    // whatever UseType held before, so a value set earlier is lost.
    UseType = isChosen ? ItemUseType::Immediately_One : ItemUseType::Immediately;
}
