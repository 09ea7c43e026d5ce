#include "client/items/ObtainTableUtility.h"

ItemMainCategoryType ObtainTableUtility::GetItemMainCategoryType(ObtainType obtainType) {
    switch (obtainType) {
    case ObtainType::Monetary_Money: return ItemMainCategoryType::Money;
    case ObtainType::Monetary_Point: return ItemMainCategoryType::Point;
    case ObtainType::Costume: return ItemMainCategoryType::Costume;
    case ObtainType::Item_Global_Buff: return ItemMainCategoryType::Item_Buff;
    case ObtainType::Item_ShoppingMall_Coupon:
    case ObtainType::Item_ShoppingMall_Ticket: return ItemMainCategoryType::Item_Coupon;
    case ObtainType::Item_UserProfileFrame:
    case ObtainType::Dummy_Point: return ItemMainCategoryType::Etc;
    case ObtainType::Item_Costume_Deco:
    case ObtainType::Item_Costume_DecoPiece: return ItemMainCategoryType::Item_Deco;
    case ObtainType::Item_Global_Material: return ItemMainCategoryType::Item_GlobalMaterial;
    case ObtainType::Item_GameRoom_Skin: return ItemMainCategoryType::Item_GameRoomSkin;
    default: return ItemMainCategoryType::Item_Normal;
    }
}
