/*
 * Walks one open room scene through a table of rooms and checks which next step, side buttons and
 * slots are visible. Each case is a SampleRoom that writes itself into the stores; the scene is
 * then told to draw itself again from them. Which step is right follows from the sample's own
 * rules: slot 1 is the master, even slots are ready, odd ones are not.
 */
#include "client/app/scenes/SceneBase.h"
#include "client/rooms/room/GameRoomInfoUI.h"
#include "client/rooms/room/GameRoomPlayerSlotController.h"
#include "client/rooms/room/ZivOzozEzudUvudScene.h"
#include "tests/Player.h"
#include "tests/rooms/room/SampleRoom.h"

#include <gtest/gtest.h>

namespace {

using enum GameCategory;

// In every room exactly one thing is what the player can do next, and the rest follows from his part in it.
TEST(GameRoom, ShowsWhatThePlayerCanDoNext) {
    struct Case {
        SampleRoom room;
        const char *step, *also, *never;
    };
    // Slot 1 can start, slot 2 is already ready and slot 3 is not. Slot 0 watches: with 5 dancers
    // in 6 slots he can join, with 6 he cannot. A LoveParty counts as full with 2.
    const Case cases[] = {
        {{.category = DanceBattle, .teamSetting = TeamSetting::Private, .dancers = 3, .playerSlot = 1},
         "Steps/Start",
         "Side/Promotion",
         "Steps/Teams"},
        {{.category = DanceBattle, .teamSetting = TeamSetting::Team, .dancers = 3, .playerSlot = 2},
         "Steps/IsReady",
         "Steps/Teams",
         "Side/Promotion"},
        {{.category = CoupleBattle, .teamSetting = TeamSetting::Private, .dancers = 3, .playerSlot = 3},
         "Steps/Ready",
         "Side/Outfits",
         "Side/Reverse"},
        {{.category = DanceBattle, .teamSetting = TeamSetting::Private, .dancers = 5, .playerSlot = 0},
         "Steps/Join",
         "Slot6/Free",
         "Side/Outfits"},
        {{.category = DanceBattle, .teamSetting = TeamSetting::Team, .dancers = 6, .playerSlot = 0},
         "Steps/Full",
         "Side/Observers",
         "Steps/Teams"},
        {{.category = LoveParty, .teamSetting = TeamSetting::Private, .dancers = 2, .playerSlot = 0},
         "Steps/Full",
         "Slot2/Ready",
         "Side/Outfits"},
        {{.category = DanceBattle_LegendCrew, .teamSetting = TeamSetting::Team, .dancers = 3, .playerSlot = 1},
         "Steps/Start",
         "Slot3/Lights/None",
         "Steps/Teams"},
    };
    Player player;
    player.Do("given Veteran\nsigned in\nopen GameRoom 1 1 1 1");
    auto scene = SceneBase::Current().As<ZivOzozEzudUvudScene>();
    for (const Case& entry : cases) {
        SCOPED_TRACE(std::string(entry.step) + " in " + EnumName(entry.room.category));
        entry.room.Enter();
        // Enter writes only to the stores, so both parts of the screen must be refreshed by hand,
        // or they would still show the case before.
        scene->GameRoomInfoUI()->SetGameRoomInfoUI();
        scene->PlayUserSlotController()->SetSlotAll();
        player.WaitForRest();
        // The steps that are not expected must be out of sight too, which is what makes it exactly
        // one.
        for (const char* step : {"Start", "Ready", "IsReady", "Join", "Watch", "Full"}) {
            const std::string path = std::string("Steps/") + step;
            EXPECT_EQ(player.Sees(path), path == entry.step) << step;
        }
        EXPECT_TRUE(player.Sees(entry.also)) << entry.also;
        EXPECT_FALSE(player.Sees(entry.never)) << entry.never;
    }
}

} // namespace
