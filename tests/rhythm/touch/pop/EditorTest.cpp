/*
 * Works the chart editor as a user would: the panel through the player's commands, the field
 * through touches at a place and a row. One long test adds three notes, moves one, saves and plays
 * the chart, deletes a note and loads the file again, and each step builds on the ones before.
 */
#include "client/app/screen/CameraManager.h"
#include "client/rhythm/touch/pop/PopStarNotePositionContoller.h"
#include "client/rhythm/touch/pop/editor/PopStarMidiToolScene.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "tests/Player.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// Somebody writes a chart with the panel and the pointer.
class PopStarEditorTest : public testing::Test {
protected:
    void SetUp() override { player.Do("signed in\nstart PopStarMidiToolScene\nwait 0.2"); }

    static void Feed(Input::Event::Kind kind, float x, int row) {
        Vector2 area = Scenes::FindAny<PopStarNotePositionContoller>()->NoteArea();
        // Row 0 is the top of the field and row 32 the bottom, and x goes from 0 at the left to 1
        // at the right. A row is 60 ticks, so on the first page row 16 is tick 960.
        Vector3 world{(x - 0.5f) * area.x, (0.5f - static_cast<float>(row) / 32) * area.y, 0};
        Input::Feed(
            {.kind = kind, .position = CameraManager::Instance()->UIDefaultUICamera()->WorldToScreen(world).XY()});
    }
    void Touch(float x, int row) { Drag(x, row, x, row); }
    // Each event gets a frame of its own, so that down, move and up are handled one after the
    // other.
    void Drag(float x, int row, float toX, int toRow) {
        Feed(Input::Event::Kind::TouchDown, x, row);
        player.Frame();
        Feed(Input::Event::Kind::TouchMove, toX, toRow);
        player.Frame();
        Feed(Input::Event::Kind::TouchUp, toX, toRow);
        player.Frame();
        player.Frame();
    }
    static PopStarMidiToolScene& Scene() { return *PopStarMidiToolScene::Instance(); }
    static std::vector<int> Ticks() {
        std::vector<int> ticks;
        for (const PopStarNoteInfo& note : Scene().Chart.NoteInfoList()) ticks.push_back(note.StartMidiPosition);
        return ticks;
    }
    Player player;
};

TEST_F(PopStarEditorTest, WritesPlaysAndKeepsAChart) {
    player.Do("tap Tool\ntap Tool\nsee Tool/$chart_tool_Add");
    Touch(0.25f, 16);
    player.Do("tap Kind\ntap Kind\ntap Kind\nsee Kind/$chart_note_Tracking");
    Touch(0.75f, 8);
    EXPECT_THAT(Ticks(), ElementsAre(480, 960));
    player.Do("tap Points\npress Home\ntype 0.60@720 \npress End\ntype  0.20@9000\npress Return");
    EXPECT_EQ(Scene().CurrentSelectNoteInfo()->TrackingMidiPosition.back(), 1920) << "the way ends with the page";
    player.Do("tap On\ntap Kind\ntap Kind\ntap Kind");
    Touch(0.5f, 32); // the second page begins below
    EXPECT_THAT(Ticks(), ElementsAre(480, 960, 1920));
    player.Do("picture ChartEditorNext now\ntap Back\nwait 0.1\npicture ChartEditor now");

    // Each tap goes on to another tool, so the number of taps depends on the tool chosen before:
    // three from Add to Move, and later two from Move to Delete.
    player.Do("tap Tool\ntap Tool\ntap Tool\nsee Tool/$chart_tool_Move");
    Drag(0.25f, 16, 0.3f, 20);
    EXPECT_THAT(Ticks(), ElementsAre(480, 1200, 1920));
    player.Do("tap Song\ntype 2\npress Return\nsee $music_first_step\ntap Name\ntype mine\npress Return\ntap Save\nsee "
              "$chart_saved");

    player.Do("tap Play\nwait 1.1\npicture ChartEditorPlays now");
    EXPECT_TRUE(Scene().IsGameRunning());
    player.Do("wait 12"); // it stops two pages after the last note
    EXPECT_FALSE(Scene().IsGameRunning());

    player.Do("tap Tool\ntap Tool\nsee Tool/$chart_tool_Delete\ntap Back\ntap Back");
    // This is where the note was moved to. It goes from the chart but stays in the saved file,
    // from which Load brings it back.
    Touch(0.3f, 20);
    EXPECT_THAT(Ticks(), ElementsAre(480, 1920));
    player.Do("tap Load\nsee $chart_loaded");
    EXPECT_THAT(Ticks(), ElementsAre(480, 1200, 1920));
}

} // namespace
