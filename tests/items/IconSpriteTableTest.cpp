/*
 * Checks that the icon table gives ruby and den the sprites of their own paths.
 */
#include "client/items/IconSpriteTable.h"

#include "client/storage/packages/ResourceLoad.h"
#include "engine/render/Sprite.h"

#include <gtest/gtest.h>

TEST(IconSpriteTable, HasAnIconForEachMoney) {
    Shared<IconSpriteTable> icons = ResourceLoad::Load<IconSpriteTable>("Look/IconSpriteTable");
    // The table is read below, so the test stops here without it.
    ASSERT_TRUE(icons);
    EXPECT_EQ(icons->GetPriceIcon(MonetaryType::Ruby), ResourceLoad::Load<Sprite>("Look/Money/ruby"));
    EXPECT_EQ(icons->GetPriceIcon(MonetaryType::Den), ResourceLoad::Load<Sprite>("Look/Money/den"));
    // None is no money and has no icon, not even a default one.
    EXPECT_FALSE(icons->GetPriceIcon(MonetaryType::None));
}
