/*
 * Plays a StageShow without a window and saves a picture at every step, with the show chosen by
 * environment variables. The name starts with DISABLED_, so the test runs only when disabled tests
 * are asked for. It checks nothing itself.
 */
#include "tests/rhythm/StageShow.h"

#include "engine/app/Screen.h"
#include "engine/core/Format.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/Scenes.h"
#include "tests/Pictures.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

// An unset variable keeps the usual value. A text that isn't a number becomes 0, because atof
// gives that, and for whole numbers the fraction is cut off.
template <class T> T Setting(const char* name, T usual) {
    const char* text = std::getenv(name);
    return text ? static_cast<T>(std::atof(text)) : usual;
}

// Leaves pictures of a show, to be looked at.
TEST(StageShowTest, DISABLED_AsStrips) {
    // The plan is static and is read when the show starts, so it has to be filled before the scene
    // is opened.
    StageShowPlan& plan = StageShow::plan;
    plan.stageIndex = Setting("SHOW_STAGE", plan.stageIndex);
    plan.musicIndex = Setting("SHOW_MUSIC", plan.musicIndex);
    plan.dancers = Setting("SHOW_DANCERS", plan.dancers);
    plan.category = static_cast<GameCategory>(Setting("SHOW_CATEGORY", static_cast<int>(plan.category)));
    plan.TeamSetting = static_cast<TeamSetting>(Setting("SHOW_TEAM", static_cast<int>(plan.TeamSetting)));
    plan.formation = static_cast<TeamFormationType>(Setting("SHOW_FORMATION", static_cast<int>(plan.formation)));
    const float from = Setting("SHOW_FROM", 0.0f), until = Setting("SHOW_UNTIL", 1000.0f); // seconds
    const float step = Setting("SHOW_STEP", 1.0f);
    const int width = Setting("SHOW_WIDTH", 640);
    const char* name = std::getenv("SHOW_NAME"); // tells the pictures of several apart

    Player player;
    player.Do("signed in\nstart StageShow");
    player.Frame();
    // The height follows from the width: 640 gives 360.
    Screen::SetSize(width, width * 9 / 16);
    GraphicsDevice::Instance().StartWithoutWindow();
    Ref<StageShow> show = Scenes::FindAny<StageShow>();
    player.Wait(from);
    // The wait comes before the picture: from 10 until 13 in steps of 1 gives pictures at 11, 12
    // and 13 seconds. An ended show stops the loop earlier.
    for (int i = 0; !show->IsOver() && from + i * step < until; ++i) {
        player.Wait(step);
        SavePicture(Drawing::TakePicture(), Format("Show{0}{1:000}", name ? name : "", i));
    }
}

} // namespace
