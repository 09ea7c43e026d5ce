/*
 * Checks what rows of items derive from their cells, and the rules by which clothes, decorations,
 * coupons and tickets fit together. Each row is built on its own with MakeRow() and asked
 * directly, without loading a table. Some answers come straight from a cell, others are settled by
 * the kind of item whatever the cell says, so a changed default or override shows up here.
 */
#include "client/data/tables/CostumeTables.h"
#include "client/data/tables/ShoppingMallTables.h"
#include "tests/data/MakeRow.h"

#include <gtest/gtest.h>

namespace {

TEST(CostumeTable, SlotsSayWhatACostumeIs) {
    using CostumeUtility::CostumeType;
    // The flags add up the slots of an avatar: Jacket is 4 and Pants 8, so both together give 12
    // and the slot Set. Emoticon and Pet have no flag. A Pet next to a Jacket leaves the 4 but no
    // slot, as the two don't make a set. Names are matched with their case, so jacket gives no
    // slot, yet the type is still Parts; only an empty cell gives the type None.
    struct {
        const char* slots;
        CostumeSlotType slot;
        int flags;
        CostumeType type;
    } cases[] = {
        {"Jacket", CostumeSlotType::Jacket, 4, CostumeType::Parts},
        {"Jacket,Pants", CostumeSlotType::Set, 12, CostumeType::Parts},
        {"Emoticon", CostumeSlotType::Emoticon, 0, CostumeType::Emoticon},
        {"Pet", CostumeSlotType::Pet, 0, CostumeType::Pet},
        {"Jacket,Pet", CostumeSlotType::None, 4, CostumeType::Parts},
        {"jacket", CostumeSlotType::None, 0, CostumeType::Parts},
        {"", CostumeSlotType::None, 0, CostumeType::None},
    };
    for (const auto& expected : cases) {
        auto costume = MakeRow<CostumeCSVData>(std::string("Index=1;CostumeSlotType=") + expected.slots);
        EXPECT_EQ(costume->CostumeSlot, expected.slot) << expected.slots;
        EXPECT_EQ(static_cast<int>(costume->CostumeSlotFlag), expected.flags) << expected.slots;
        EXPECT_EQ(costume->CostumeType, expected.type) << expected.slots;
    }
}

TEST(CostumeTable, KnowsWhatFitsTogether) {
    // Suit and dress have the Pants in common, and one shared slot is enough for an overlap. The
    // hat needs only HairAcc and can be worn with the suit.
    auto suit = MakeRow<CostumeCSVData>("Index=3;Gender=F;CostumeSlotType=Jacket,Pants;IsDecoSlot=TRUE;DecoIndex=7,8");
    auto dress = MakeRow<CostumeCSVData>("Index=8;Gender=M;CostumeSlotType=Pants,Shoes");
    auto hat = MakeRow<CostumeCSVData>("Index=3;Gender=M;CostumeSlotType=HairAcc");
    EXPECT_TRUE(suit->CheckOverlabSlot(*dress));
    EXPECT_FALSE(suit->CheckOverlabSlot(*hat));
    EXPECT_FALSE(suit->ContainsSlotType(CostumeSlotType::Set)) << "no part of an avatar";
    // Whether an index is a default depends on the gender: 3 is one for F and 8 for M, but the hat
    // has 3 with M and isn't.
    EXPECT_TRUE(suit->IsDefaultCostume());
    EXPECT_TRUE(dress->IsDefaultCostume());
    EXPECT_FALSE(hat->IsDefaultCostume());
    // A decoration has to name the slot of the whole costume, here Set and not the Jacket within
    // it, and an index from DecoIndex, which lists 7 and 8 but not 9.
    EXPECT_TRUE(suit->IsValidDeco(CostumeSlotType::Set, 8));
    EXPECT_FALSE(suit->IsValidDeco(CostumeSlotType::Jacket, 8));
    EXPECT_FALSE(suit->IsValidDeco(CostumeSlotType::Set, 9));
    EXPECT_EQ(suit->OptionViewType, ItemOptionViewType::DecoSlot);
    EXPECT_FALSE(suit->IsValidGender(GenderType::M));
}

TEST(ItemTables, EveryKindAnswersForItself) {
    TableRow<IObtainItemTableData> box =
        MakeRow<ItemFamEventBoxCSVData>("Index=5;EventBoxType=Select;ItemTabType=FamMyItem");
    EXPECT_EQ(box->ObtainType, ObtainType::Item_Fam_Event_Box);
    EXPECT_EQ(box->UseType, ItemUseType::Immediately_One) << "the player chooses";
    // The use type of a box follows from its EventBoxType: Select takes one at a time, Random
    // doesn't.
    EXPECT_EQ(MakeRow<ItemEventBoxCSVData>("EventBoxType=Random")->UseType, ItemUseType::Immediately);
    EXPECT_EQ(box->ItemSlotBgType, ItemSlotBgType::Fam);
    EXPECT_EQ(box->TabType, ItemTabType::FamMyItem);
    // As() also succeeds for a base of the actual row type: the box of a fam counts as an event
    // box. For an unrelated type it gives an empty row.
    EXPECT_TRUE(box.As<ItemEventBoxCSVData>());
    EXPECT_FALSE(box.As<CostumeCSVData>());

    // The Etc in the cell is overruled by the kind of item, and not always by the same value: a
    // material becomes Immediately_One, a profile frame Immediately.
    auto material = MakeRow<ItemGlobalMaterialCSVData>("Index=1;ItemUseType=Etc");
    EXPECT_EQ(material->UseType, ItemUseType::Immediately_One) << "whatever the table says";
    EXPECT_EQ(MakeRow<ItemUserProfileFrameCSVData>("ItemUseType=Etc")->UseType, ItemUseType::Immediately);
    EXPECT_EQ(material->MainCategory(), ItemMainCategoryType::Item_GlobalMaterial);
    // Tickets share their main category with coupons, so code that goes by the category alone
    // can't tell them apart.
    EXPECT_EQ(MakeRow<ItemShoppingMallTicketCSVData>("Index=1")->MainCategory(), ItemMainCategoryType::Item_Coupon);
}

TEST(ShoppingMallTables, CouponsLowerPrices) {
    auto coupon = MakeRow<ItemShoppingMallCouponCSVData>(
        "ItemShopCouponType=Normal_Department;MinShoppingMallGrade=Gold;SaleMonetaryType=Monetary_Money;MonetaryId=1;"
        "SaleValuePer=10;MaxSaleValue=50");
    // The result is the amount taken off and not the price that remains. Ten per cent of 999 would
    // be 99, which MaxSaleValue limits to 50; of 99 it is 9.9, cut down to 9. The coupon is for
    // Ruby, so a price in Den is lowered by nothing.
    EXPECT_EQ(coupon->GetDiscountPrice(MonetaryType::Ruby, 999), 50);
    EXPECT_EQ(coupon->GetDiscountPrice(MonetaryType::Ruby, 99), 9);
    EXPECT_EQ(coupon->GetDiscountPrice(MonetaryType::Den, 99), 0);
    EXPECT_TRUE(coupon->IsValidCostumeGrade(CostumeShopType::Department));
    EXPECT_FALSE(coupon->IsValidCostumeGrade(CostumeShopType::Luxury));
    EXPECT_FALSE(coupon->IsValidCostumeGrade(CostumeShopType::None));
    // Gold is the lowest grade that may use the coupon, and Silver lies below it.
    EXPECT_FALSE(coupon->IsValidShoppingMallGrade(ShoppingMallGradeType::Silver));
    // The coupon can't be added to a Common event sale.
    EXPECT_TRUE(coupon->IsValidSale(ShoppingMallUtility::EventSaleType::None));
    EXPECT_FALSE(coupon->IsValidSale(ShoppingMallUtility::EventSaleType::Common));
}

TEST(ShoppingMallTables, TicketsAreForSlotsAndTimes) {
    using enum ShoppingMallUtility::PeriodType;
    auto ticket =
        MakeRow<ItemShoppingMallTicketCSVData>("CostumeSlotType=Hair,Shoes;TargetCostumeStore=Luxury;PeriodType=Day7");
    // Store, slot and period must all fit. The two refusals below differ from this call in one
    // value each, first the slot and then the period.
    EXPECT_TRUE(ticket->IsValidTicket(CostumeShopType::Luxury, CostumeSlotType::Shoes, Day7));
    EXPECT_FALSE(ticket->IsValidTicket(CostumeShopType::Luxury, CostumeSlotType::Face, Day7));
    EXPECT_FALSE(ticket->IsValidTicket(CostumeShopType::Luxury, CostumeSlotType::Shoes, Day30));
    // IsAll takes the place of the list of slots, so Face is accepted here. The slot None is still
    // refused.
    auto forAll = MakeRow<ItemShoppingMallTicketCSVData>("IsAll=TRUE;TargetCostumeStore=Luxury;PeriodType=Day7");
    EXPECT_TRUE(forAll->IsValidTicket(CostumeShopType::Luxury, CostumeSlotType::Face, Day7));
    EXPECT_FALSE(forAll->IsValidTicket(CostumeShopType::Luxury, CostumeSlotType::None, Day7));
}

} // namespace
