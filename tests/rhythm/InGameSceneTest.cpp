#include "client/rhythm/InGameScene.h"

#include "client/app/GameManager.h"
#include "client/app/scenes/SceneControllManager.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rhythm/GameSystemBase.h"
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
</Rect>)";

class InGameSceneTest : public testing::Test {
protected:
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
    static Ref<InGameScene> Scene() { return GameManager::SceneCtr().GetScene<InGameScene>(); }

    Player player;
};

TEST_F(InGameSceneTest, BeginsWithAFlightOverTheStage) {
    Prepare(1);
    player.WaitUntil([] { return Scene() && Scene()->GameSystemBase() && Scene()->GameSystemBase()->StageBase(); },
                     "no dance began");
    player.Do("wait 1\npicture DanceBegins1 now\nwait 1.5\npicture DanceBegins2 now\nwait 2\npicture DanceBegins3 "
              "now\nwait 2\npicture DanceBegins4 now");
    const GameSystemBase& game = *Scene()->GameSystemBase();
    player.WaitUntil([&] { return game.GetMusicState() == BGMState::State_Play; }, "no song");
    player.Do(
        "wait 3\npicture DanceBegins5 now\nwait 3\npicture DanceBegins6 now\nwait 1\npicture DanceBegins7 now\nwait "
        "1\npicture DanceBegins8 now\nwait 1\npicture DanceBegins9 now\nwait 2\npicture DanceBegins10 now");
}

TEST_F(InGameSceneTest, LeadsBackWhenSomethingIsMissing) {
    Prepare(999);
    player.Do("see $ingame_error_start\ntap $msg_btn_confirm");
    EXPECT_EQ(GameManager::SceneCtr().CurrentScene(), SceneType::Main);
}

} // namespace
