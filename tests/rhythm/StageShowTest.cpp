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

TEST(StageShowTest, DISABLED_AsStrips) {
    Player player;
    player.Do("signed in");
    auto set = [](const char* name, auto& value) {
        if (const char* text = std::getenv(name)) value = static_cast<std::decay_t<decltype(value)>>(std::atoi(text));
    };
    set("SHOW_STAGE", StageShow::plan.stageIndex);
    set("SHOW_DANCERS", StageShow::plan.dancers);
    set("SHOW_TEAM", StageShow::plan.TeamSetting);
    set("SHOW_FORMATION", StageShow::plan.formation);
    set("SHOW_CATEGORY", StageShow::plan.category);
    set("SHOW_MUSIC", StageShow::plan.musicIndex);
    float step = 1;
    if (const char* text = std::getenv("SHOW_STEP")) step = static_cast<float>(std::atof(text));
    float from = 0, until = 1000;
    if (const char* text = std::getenv("SHOW_FROM")) from = static_cast<float>(std::atof(text));
    if (const char* text = std::getenv("SHOW_UNTIL")) until = static_cast<float>(std::atof(text));
    int width = 640;
    set("SHOW_WIDTH", width);
    Scenes::Load("StageShow");
    player.Frame();
    Ref<StageShow> show = Scenes::FindAny<StageShow>();
    Screen::SetSize(width, width * 9 / 16);
    GraphicsDevice::Instance().StartWithoutWindow();
    player.Wait(from);
    for (int i = 0; !show->IsOver() && from + i * step < until; ++i) {
        player.Wait(step);
        SavePicture(Drawing::TakePicture(),
                    Format("Show{1}{0:000}", i, std::getenv("SHOW_NAME") ? std::getenv("SHOW_NAME") : ""));
    }
}

} // namespace
