#include "client/stages/story/games/TeamBalanceUI.h"

#include "engine/scene/RectTransform.h"
#include "engine/scene/Scenes.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

// Nobody is ahead before the first bar has been danced.
TEST(TeamBalance, BeginsInTheMiddle) {
    Player player;
    player.Do("given Round1001\nsigned in\nstage 1001\nsee Balance/Bolt");
    const SceneObject& rope = Scenes::FindAny<TeamBalanceUI>()->GetObject();
    EXPECT_FLOAT_EQ(rope.Find("Red")->GetRect().Size().x, rope.GetRect().Size().x / 2);
}
