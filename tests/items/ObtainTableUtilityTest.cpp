/*
 * Looks up table rows by kind and index or by function type, and checks the texts, frames and bag
 * categories that go with them. The tables are shared static data, so the tests that fill them put
 * them back at the end. An unknown kind, index or type yields null or a plain default rather than
 * an error.
 */
#include "client/items/ObtainTableUtility.h"

#include "client/app/options/OptionDataManager.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/TextTables.h"
#include "client/net/NetDataManager.h"
#include "engine/render/Sprite.h"
#include "tests/data/LoadTable.h"

#include <gtest/gtest.h>

using namespace ObtainTableUtility;

namespace {

TEST(ObtainTables, AreKnownByTheirKindAndIndex) {
    CSVDataManager::LoadCSVData(); // without a package all are empty
    EXPECT_FALSE(GetObtainItemTableData(ObtainType::Monetary_Money, 1));

    // Index 4 stands twice on purpose: a lookup by index or type returns the first row, while the
    // list for a type keeps all three.
    LoadTable("Item_Global_Functional.csv", "Index,ItemThumbnail,ItemGlobalFuncType\n,,\n"
                                            "4,first,Item_Wedding\n4,second,Item_Wedding\n5,third,Item_Wedding");
    LoadTable("Costume.csv", "Index,Gender\n,\n1,F\n2,P");
    ItemRow ticket = GetObtainItemTableData(ObtainType::Item_Global_Functional, 4);
    EXPECT_EQ(ticket->Thumb, "first");
    EXPECT_EQ(GetObtainItemTableData(ItemGlobalFuncType::Item_Wedding), ticket);
    EXPECT_EQ(GetObtainItemTableData(ItemGlobalFuncType::Item_Wedding, 5)->Thumb, "third");
    EXPECT_EQ(GetObtainItemTableDataList(ItemGlobalFuncType::Item_Wedding).size(), 3);
    EXPECT_FALSE(GetObtainItemTableData(ItemGlobalFuncType::Item_LoveParty));
    // Two different rows with the same kind and index count as the same item.
    EXPECT_TRUE(ItemEquals(ticket, GetObtainItemTableDataList(ItemGlobalFuncType::Item_Wedding)[1]));
    EXPECT_FALSE(ItemEquals(ticket, nullptr));

    ItemRow dress = GetObtainItemTableData(ObtainType::Costume, 1);
    EXPECT_TRUE(GetObtainItemTableData<CostumeCSVData>(ObtainType::Costume, 1));
    // The typed lookup gives null when the kind's table has another row type.
    EXPECT_FALSE(GetObtainItemTableData<ItemEventBoxCSVData>(ObtainType::Costume, 1));
    EXPECT_TRUE(IsValidGender(dress, GenderType::F));
    EXPECT_FALSE(IsValidGender(dress, GenderType::M));
    // P fits M as well, and so does the ticket, whose table has no gender; a null row does not.
    EXPECT_TRUE(IsValidGender(GetObtainItemTableData(ObtainType::Costume, 2), GenderType::M));
    EXPECT_TRUE(IsValidGender(ticket, GenderType::M));
    EXPECT_FALSE(IsValidGender(nullptr, GenderType::M));

    // Kinds without a table, and a number outside the enum, must come back empty.
    for (ObtainType unknown : {ObtainType::None, ObtainType::Item_Couple_Functional, static_cast<ObtainType>(99)}) {
        EXPECT_FALSE(GetObtainItemTableData(unknown, 1));
        EXPECT_FALSE(GetSprite_ObtainItemThumb(unknown, 1));
    }
    Clear();
    EXPECT_FALSE(GetObtainItemTableData(ObtainType::Costume, 1));
    CSVDataManager::LoadCSVData();
}

TEST(ObtainTables, SayHowManyOrHowLong) {
    CSVDataManager::LANGUAGE = CSVDictionary<std::string, LanguageCSVData>(
        "Key,English\n,\ncostume_period_permanent,for ever\ncostume_period_expired,over\ncostume_period_day,{0} d\n"
        "costume_period_hour,{0} h\ncostume_period_minute,{0} min\nperiod_minute_under,soon");
    OptionDataManager::Instance().SetLanguageType(LanguageType::English);
    using enum ItemQtyViewType;
    EXPECT_EQ(GetLanguage_ObtainQtyText(None, 5, 0, /*isInfinity=*/false), "");
    EXPECT_EQ(GetLanguage_ObtainQtyText(Qty, 1'234'567, 0, /*isInfinity=*/false), "1,234,567");
    // Minutes are rounded down to the largest whole unit: 1439 is 23 h and 59 min, so 23 h, and
    // 1440 makes 1 d. Nought and less mean no end.
    for (auto [minutes, text] : std::map<int, const char*>{
             {-1, "for ever"}, {0, "for ever"}, {59, "59 min"}, {60, "1 h"}, {1439, "23 h"}, {1440, "1 d"}})
        EXPECT_EQ(GetLanguage_ObtainQtyText(Period, 1, minutes, /*isInfinity=*/false), text);
    EXPECT_EQ(GetLanguage_ObtainQtyText(Period, 1, 5, /*isInfinity=*/true), "for ever");

    DateTime now(2026, 5, 1);
    NetDataManager::SetServerTime(now);
    // With a date the end is compared to the server time, so nothing left means over here, not for
    // ever; the infinity flag still wins.
    EXPECT_EQ(GetLanguage_ObtainQtyText(Period, 1, now.AddSeconds(59), /*isInfinity=*/false), "soon");
    EXPECT_EQ(GetLanguage_ObtainQtyText(Period, 1, now, /*isInfinity=*/false), "over");
    EXPECT_EQ(GetLanguage_ObtainQtyText(Period, 1, now, /*isInfinity=*/true), "for ever");
    CSVDataManager::LANGUAGE = {};
}

TEST(ObtainTables, HaveAFrameForEverySlot) {
    EXPECT_FALSE(GetSprite_SlotBg(ItemSlotBgType::None));
    // Counts through the enum's numbers, which needs None at 0 and Fam as the last kind; one added
    // behind Fam would go unchecked.
    for (int kind = 1; kind <= static_cast<int>(ItemSlotBgType::Fam); ++kind) {
        EXPECT_TRUE(GetSprite_SlotBg(static_cast<ItemSlotBgType>(kind))) << kind;
        EXPECT_TRUE(GetSprite_SlotBgMini(static_cast<ItemSlotBgType>(kind))) << kind;
    }
    EXPECT_EQ(GetSprite_SlotBg(ObtainType::None, 1), GetSprite_SlotBg(ItemSlotBgType::Normal));
}

TEST(ObtainTables, SortTicketsTheirOwnWayInTheBag) {
    EXPECT_EQ(GetItemMainCategoryType(ObtainType::Item_ShoppingMall_Ticket), ItemMainCategoryType::Item_Coupon);
    // The bag has its own sorting, which moves this ticket from the coupons to the tickets.
    EXPECT_EQ(GetItemMainCategoryTypeByMyBag(ObtainType::Item_ShoppingMall_Ticket), ItemMainCategoryType::Item_Ticket);
    EXPECT_EQ(GetItemMainCategoryTypeByMyBag(ObtainType::Dummy_Point), ItemMainCategoryType::Item_Normal);
    EXPECT_EQ(GetItemMainCategoryTypeByMyBag(ObtainType::Item_Costume_Deco), ItemMainCategoryType::Item_Deco);
}

} // namespace
