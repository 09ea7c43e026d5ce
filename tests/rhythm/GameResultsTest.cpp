#include "client/app/GameManager.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameSystemBase.h"
#include "client/rhythm/notes/SkillInfo.h"
#include "client/rhythm/stage/StageBase.h"
#include "client/rhythm/stage/StageCameraController.h"
#include "client/rhythm/stage/StageObjectDirectionBase.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/result/RidUvevResultData.h"
#include "engine/core/Format.h"
#include "tests/BuiltInFile.h"
#include "tests/app/Hum.h"
#include "tests/engine/WidgetTest.h"

static std::string told; // what the servers' answers came to

class HeardDirections : public StageObjectDirectionBase {
    COMPONENT(HeardDirections, StageObjectDirectionBase)
public:
    void ObjectAction(StageDirectionPlayType type) override { told += EnumName(type) + ";"; }
    void SetBPMSpeed(float speed) override { told += Format("speed {0};", speed); }
};
DESCRIBE(HeardDirections)

// Knows one row of arrows, in bar 4; it is a finish.
class ToldGame : public GameSystemBase {
    COMPONENT(ToldGame, GameSystemBase)
public:
    Skill GetSkillInfo(int madiIndex) const override { return madiIndex == 4 ? GetBaseSkillInfo(0) : nullptr; }
    Skill GetBaseSkillInfo(int index) const override {
        static const Skill finish = [] {
            auto skill = std::make_shared<BaseSkillInfo>();
            skill->IsFinish = true;
            return skill;
        }();
        return index == 0 ? finish : nullptr;
    }

protected:
    void ScoreAndSlotUpdate(int64_t, int64_t totalScore, const Messages::RoomUserDancer& dancer, int64_t,
                            Judgement) override {
        told += Format("{0} has {1};", dancer.UserInfo.UserNick, totalScore);
    }
    void ScoreAndSlotUpdate(int slot, int64_t, int64_t totalScore) override {
        told += Format("{0} has {1};", slot, totalScore);
    }
    void MotionProcess(int slot, int, int, int, Judgement judgement) override {
        told += Format("{0} dances {1};", slot, EnumName(judgement));
    }
    void MotionProcess(const Skill&, bool isMiss, int) override { told += isMiss ? "miss;" : "dance;"; }
};
DESCRIBE(ToldGame)

namespace {

class GameResultsTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        GameManager::Instance();
        WriteBuiltInFile("Music/hum.wav", Hum(1000, 8));
        CSVDataManager::MUSIC =
            CSVDictionary<int, MusicCSVData>("Index,BPM,MusicFileName,IsDefaultResource\n,,,\n1,150,hum,TRUE");
        Messages::RoomUserDancer mina, nobody;
        mina.UserInfo.UserNick = "Mina";
        mina.SlotIndex = 1;
        mina.HasUserValue = true;
        nobody.SlotIndex = 2;
        NetDataManager::GameRoomNetData().AddPlaySlotData(mina);
        NetDataManager::GameRoomNetData().AddPlaySlotData(nobody);
        MakeObject(R"(<Object name="world">
            <Object name="Stage"><StageBase _stageDirectionBase="."/><HeardDirections/></Object>
            <Object name="Cameras"><StageCameraController/></Object>
            <Object name="Dancers"><GameModeAvatarController _finishAvatarEffects="1 2"/>
                <Object name="1" active="false"><ObjectPositionTracker/></Object>
                <Object name="2" active="false"><ObjectPositionTracker/></Object>
            </Object></Object>)");
        game = SceneObject::Create("game").AddComponent<ToldGame>();
        game->Initialize(1, GameCategory::DanceBattle, Gamemode::None, KeyNoteType::None, KeyNoteDifficulty::None, 0);
        told.clear();
        game->SetController(Scenes::Find("world/Stage")->GetComponent<StageBase>(),
                            Scenes::Find("world/Cameras")->GetComponent<StageCameraController>(),
                            Scenes::Find("world/Dancers")->GetComponent<GameModeAvatarController>());
        EXPECT_TRUE(Take().starts_with("speed 1.25;")) << "the stage takes the song's tempo at once";
    }
    void TearDown() override {
        NetDataManager::GameRoomNetData().Clear();
        CSVDataManager::MUSIC = {};
        WidgetTest::TearDown();
    }
    static std::string Take() { return std::exchange(told, ""); }
    static bool Shines(int slot) { return Scenes::Find(Format("world/Dancers/{0}", slot))->IsActive(); }

    Ref<ToldGame> game;
};

TEST_F(GameResultsTest, RoomsOnlyShowWhoIsThere) {
    game->RecvJudgementPacketData(1, 7, 4, 0, /*skillIndex=*/0, Judgement::Great, 300, 0);
    EXPECT_EQ(Take(), "Mina has 300;1 dances Great;");
    EXPECT_TRUE(Shines(1));
    game->RecvJudgementPacketData(1, 7, 6, 0, /*skillIndex=*/9, Judgement::Great, 400, 0);
    EXPECT_FALSE(Shines(1)) << "a row that isn't known is no finish";
    Take();
    for (int slot : {2, 3, -1}) game->RecvJudgementPacketData(slot, 8, 4, 0, 0, Judgement::Great, 300, 0);
    EXPECT_EQ(Take(), "") << "an empty slot, and two that don't exist";
}

// A row that is still open then counts for nobody, and brings back no board.
TEST_F(GameResultsTest, ComeAlsoBeforeTheEndOfTheSong) {
    game->GameStartProcess(0, 0);
    Engine::Step(0.1);
    ASSERT_EQ(game->GetMusicState(), BGMState::State_Play);
    game->RecvRidUvevResult({}, /*isPlayer=*/true);
    EXPECT_EQ(game->GetMusicState(), BGMState::State_End);
}

TEST_F(GameResultsTest, FreestyleShinesByTheLevelOfItsRow) {
    auto shines = [&](NoteLevel level, Judgement judgement) {
        game->RecvJudgementPacketData(1, 7, 4, 0, 0, judgement, 300, 0, level);
        return Shines(1);
    };
    EXPECT_TRUE(shines(NoteLevel::Level_DoubleFinish, Judgement::Great));
    EXPECT_FALSE(shines(NoteLevel::Level_DoubleFinish, Judgement::Miss));
    EXPECT_FALSE(shines(NoteLevel::Level_ExtremeFinish, Judgement::Great));
    EXPECT_FALSE(shines(NoteLevel::Level_5, Judgement::Great));
}

TEST_F(GameResultsTest, InACrewWhoMissesSitsTheNextRowOut) {
    for (Judgement judgement : {Judgement::Miss, Judgement::Great, Judgement::Perfect})
        game->RecvLegendCrewJudgementPacketData(1, 7, 4, 0, 9, judgement, 100, 0, 0, 0, 0, judgement);
    EXPECT_EQ(Take(), "1 dances Miss;1 has 100;1 has 100;1 dances Perfect;1 has 100;");
}

TEST_F(GameResultsTest, AloneABarWithoutARowIsIgnored) {
    game->RecvShowDancerJudgementPacketData(4, 0, Judgement::Great, 1, 100, 0, 0);
    EXPECT_EQ(Take(), "dance;");
    game->RecvShowDancerJudgementPacketData(5, 0, Judgement::Great, 1, 100, 0, 0);
    game->RecvDancerPromotionJudgementPacketData(5, 0, Judgement::Great, 1, 100, 0, 0);
    EXPECT_EQ(Take(), "");
}

TEST_F(GameResultsTest, AnotherFinishBeginsTheTimeAnew) {
    int ended = 0;
    auto finish = [&] {
        game->FinishAction(CameraSetType::Finish, StageDirectionPlayType::Finish, 4, {game.Get(), [&] { ++ended; }});
    };
    finish();
    Engine::Step(1);
    finish();
    Engine::Step(3.5);
    EXPECT_EQ(Take(), "Finish;Finish;");
    Engine::Step(1);
    EXPECT_EQ(Take(), "Normal;");
    EXPECT_EQ(ended, 1);
}

} // namespace
