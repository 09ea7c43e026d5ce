/*
 * Drives the dance scene through a simulated player: the start with its camera flight, a pause in
 * the running song, and a start that fails. Each test first calls Prepare, which signs the player
 * in, fills the static data of NetDataManager and then loads the scene. The scene comes up over
 * several frames, so the two tests that dance wait with WaitUntil before they take references into
 * the game system.
 */
#include "client/rhythm/InGameScene.h"

#include "client/app/GameManager.h"
#include "client/app/options/OptionDataManager.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/hud/InGamePauseUI.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/stages/broadcast/show/ShowDancerNetData.h"
#include "tests/BuiltInFile.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

namespace {

// The smallest game that can be danced, as the first broadcast.
constexpr const char* Game = R"(
<Rect name="Game" style="screen">
    <ArrowGameSystem _danceBattleNoteController="Board" _judgeMentRateController="Board" _judgeMentUI="Grades"/>
    <Rect style="safe"><Include template="Dance/BattleBoard"/></Rect>
    <Include template="Dance/Grades"/>
    <Rect name="Above" style="safe"><Include template="InGame/PausePopup" Exit.onClick="InGamePauseUI.OnClickExit"/></Rect>
</Rect>)";

class InGameSceneTest : public testing::Test {
protected:
    // The net data is filled after the sign-in and before the scene is loaded, so that the scene
    // finds the mode, the stage and both dancers when it starts. The stage id decides how it goes
    // on: with 1 a dance begins, with 999 an error message comes up.
    void Prepare(int stageId) {
        WriteBuiltInFile("GameMode/DanceBattle/ShowDancerA_DanceBattle.xml", Game);
        player.Do("given Veteran\nsigned in");
        NetDataManager::GameType() = GameType::ShowDancer;
        NetDataManager::PlayerData().ShowDancerStageId = stageId;
        NetDataManager::ShowDancerNetData().ShowDancerSupporterPlayerInfo = {
            {.TargetType = ShowDancerTargetType::Mine, .Value = 0},
            {.TargetType = ShowDancerTargetType::Supporter, .Value = 1}};
        SceneLoader::SceneLoad(SceneType::InGame);
    }
    // Asked anew on each call, because the answer may be empty until the scene is there.
    static Ref<InGameScene> Scene() { return GameManager::SceneCtr().GetScene<InGameScene>(); }

    Player player;
};

TEST_F(InGameSceneTest, BeginsWithAFlightOverTheStage) {
    Prepare(1);
    // Each part is reached through the one before it, so the order of these checks keeps the
    // condition from reading through an empty reference.
    player.WaitUntil([] { return Scene() && Scene()->GameSystemBase() && Scene()->GameSystemBase()->StageBase(); },
                     "no dance began");
    const GameSystemBase& game = *Scene()->GameSystemBase();
    // The length of the flight is the limit for the wait for the song below.
    const float intro = game.StageCameraController()->GetTotalTimeLength(CameraSetType::Intro);
    player.Do("see TitleCard/$mode_dancebattle_title\nwait 1\npicture DanceTitle now");
    EXPECT_EQ(game.GetMusicState(), BGMState::State_None) << "the song waits for the flight";
    player.WaitUntil([&] { return game.GetMusicState() == BGMState::State_Play; }, "no song", intro);
    player.Do("see $ingame_ready\npicture DanceReady now\nsee $ingame_dance\npicture DanceBegins now\n"
              "wait until gone $ingame_dance");
    EXPECT_NEAR(game.CurrentTime(), game.GetReadyStartUITime(), 0.15f) << "the cue ends as the dance begins";
}

TEST_F(InGameSceneTest, StandsStillWhileTheDancerPauses) {
    Prepare(1);
    player.WaitUntil(
        [] { return Scene() && Scene()->GameSystemBase() && Scene()->GameSystemBase()->CurrentTime() > 1; },
        "no dance began");
    GameSystemBase& game = *Scene()->GameSystemBase();
    Ref<InGamePauseUI> pause = game.GetObject().GetComponentsInChildren<InGamePauseUI>(/*withInactive=*/true).at(0);
    pause->SetController(game.StageBase(), game.StageCameraController(), game.GameModeAvatarController());
    pause->EnableUI(true);
    pause->EnableDirectionButton(true);
    pause->SetInteractablePauseButton(true);
    player.Do("tap Pause/Open\nsee $ingame_pause\npicture DancePause");
    // Taken while the popup is open. The two seconds that follow are longer than the tolerance of
    // 1, so a clock that ran on would fail the check.
    const float time = game.CurrentTime();
    player.Do("wait 2\nback\nsee $ingame_pause\ntap $ingame_continue\nnot see $ingame_pause");
    EXPECT_NEAR(game.CurrentTime(), time, 1);
    EXPECT_EQ(game.GetMusicState(), BGMState::State_Play);

    // Each tap flips an option. The second round of taps flips them back, as they live in a shared
    // instance and would otherwise stay changed.
    player.Do("tap Pause/Stage\ntap Pause/Names\ntap Pause/Camera\nwait 1\npicture DanceWithoutStage now");
    EXPECT_FALSE(OptionDataManager::Instance().IsIngameStageOn());
    player.Do("tap Pause/Stage\ntap Pause/Names\ntap Pause/Camera");
    EXPECT_TRUE(OptionDataManager::Instance().IsIngameNicknameOn());
}

TEST_F(InGameSceneTest, LeadsBackWhenSomethingIsMissing) {
    Prepare(999);
    player.Do("see $ingame_error_start\ntap $msg_btn_confirm");
    EXPECT_EQ(GameManager::SceneCtr().CurrentScene(), SceneType::Main);
}

} // namespace
