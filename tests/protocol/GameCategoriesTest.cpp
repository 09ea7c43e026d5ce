#include "protocol/GameCategories.h"

#include <gtest/gtest.h>

// A mode without a row makes no rooms, and every one of its bars is refused.
TEST(GameModes, HaveARowEach) {
    for (const EnumValue& mode : TypeOf<Gamemode>().values)
        EXPECT_EQ(std::ranges::count(GameModes, static_cast<Gamemode>(mode.value), &GameModeTraits::Mode),
                  mode.value == 0 ? 0 : 1)
            << mode.name;
}
