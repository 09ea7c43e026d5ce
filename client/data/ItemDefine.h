/*
 * Compile-time identities of items, each a type and an index that name one item only together.
 * Code compares a type and index it has at hand with these constants through ItemEquals.
 */
#pragma once

#include "protocol/Enums.h"

// Items that the rules of the game know by name.
namespace ItemDefine {

// The first field bears the name of its enum, so inside the struct the enum needs the leading ::,
// or the name would mean the field.
struct Item {
    ::ObtainType ObtainType;
    int64_t Index;

    constexpr bool ItemEquals(const Item& other) const { return ItemEquals(other.ObtainType, other.Index); }
    // Both parts must match: index 2 is PRICE_DEN under Monetary_Money, but
    // WEDDING_PARTY_GAMEROOM_SKIN_ITEM under Item_GameRoom_Skin.
    constexpr bool ItemEquals(::ObtainType obtainType, int64_t index) const {
        return ObtainType == obtainType && Index == index;
    }
};

constexpr Item PRICE_RUBY{ObtainType::Monetary_Money, 1};
constexpr Item PRICE_DEN{ObtainType::Monetary_Money, 2};
constexpr Item COUPLE_NICKNAME_CHANGE_ID{ObtainType::Item_Global_Functional, 7};
constexpr Item COSTUMEGACHA_REOPEN{ObtainType::Item_Global_Functional, 10};
constexpr Item COSTUMEGACHA_CARNIVAL{ObtainType::Item_Global_Functional, 11};
constexpr Item SHOWPUZZLE_TICKET{ObtainType::Item_Global_Functional, 14};
constexpr Item WEDDING_TICKET{ObtainType::Item_Global_Functional, 16};
constexpr Item LOVEPARTY_TICKET{ObtainType::Item_Global_Functional, 21};
constexpr Item LORDOFSTAR_COOLTIME_RESET{ObtainType::Item_Global_Functional, 22};
constexpr Item LEGENDCREW_DANCEBATTLE_TICKET{ObtainType::Item_Global_Functional, 40};
constexpr Item LEGENDCREW_ONESIDE_TICKET{ObtainType::Item_Global_Functional, 41};
constexpr Item WEDDING_PARTY_GAMEROOM_SKIN_ITEM{ObtainType::Item_GameRoom_Skin, 2};
constexpr Item LOVE_PARTY_GAMEROOM_SKIN_ITEM{ObtainType::Item_GameRoom_Skin, 3};

} // namespace ItemDefine
