/*
 * Feeds a game with judgements and results as a server would send them, and checks what it passes
 * on. HeardDirections and ToldGame append what reaches them to one shared string, so a test can
 * compare calls, their order and their number in a single line. The fixture fills the room and the
 * music table first, then initializes the game and gives it its stage, cameras and dancers. Take()
 * empties the string between steps, and the lights of the dancers are read from the scene.
 */
#include "client/app/GameManager.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/GameSystemBase.h"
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

// Sits on the stage object beside StageBase and writes down the actions and speeds that the stage
// hands on. Each entry ends with a semicolon, so a call that comes twice is seen twice.
class HeardDirections : public StageObjectDirectionBase {
    COMPONENT(HeardDirections, StageObjectDirectionBase)
public:
    void ObjectAction(StageDirectionPlayType type) override { told += EnumName(type) + ";"; }
    void SetBPMSpeed(float speed) override { told += Format("speed {0};", speed); }
};
DESCRIBE(HeardDirections)

class ToldGame : public GameSystemBase {
    COMPONENT(ToldGame, GameSystemBase)
protected:
    // Uses the dancer's name, not his slot, which shows that the game has found the right user for
    // the judgement.
    void ScoreAndSlotUpdate(const JudgedMadi& madi, const Messages::RoomUserDancer& dancer) override {
        told += Format("{0} has {1};", dancer.UserInfo.UserNick, madi.TotalScore);
    }
    void MotionProcess(const JudgedMadi& madi) override {
        told += Format("{0} dances {1};", madi.SlotIndex, EnumName(madi.Judgement));
    }
};
DESCRIBE(ToldGame)

namespace {

class GameResultsTest : public WidgetTest {
protected:
    void SetUp() override {
        WidgetTest::SetUp();
        GameManager::Instance();
        WriteBuiltInFile("Music/hum.wav", Hum(1000, 8));
        // The song has 150 beats a minute. Speed 1 stands for 120, so the stage is told 150 / 120
        // = 1.25.
        CSVDataManager::MUSIC =
            CSVDictionary<int, MusicCSVData>("Index,BPM,MusicFileName,IsDefaultResource\n,,,\n1,150,hum,TRUE");
        Messages::RoomUserDancer mina, nobody;
        mina.UserInfo.UserNick = "Mina";
        mina.SlotIndex = 1;
        // This marks slot 1 as taken. Slot 2 is in the room too but keeps the default, and so
        // counts as empty.
        mina.HasUserValue = true;
        nobody.SlotIndex = 2;
        NetDataManager::GameRoomNetData().AddPlaySlotData(mina);
        NetDataManager::GameRoomNetData().AddPlaySlotData(nobody);
        // The objects "1" and "2" are the finish effects named in _finishAvatarEffects. They start
        // inactive, so a light that shines later was switched on by the game.
        MakeObject(R"(<Object name="world">
            <Object name="Stage"><StageBase _stageDirectionBase="."/><HeardDirections/></Object>
            <Object name="Cameras"><StageCameraController/></Object>
            <Object name="Dancers"><GameModeAvatarController _finishAvatarEffects="1 2"/>
                <Object name="1" active="false"><ObjectPositionTracker/></Object>
                <Object name="2" active="false"><ObjectPositionTracker/></Object>
            </Object></Object>)");
        game = SceneObject::Create("game").AddComponent<ToldGame>();
        game->Initialize(1, GameCategory::DanceBattle, Gamemode::None, KeyNoteType::None, KeyNoteDifficulty::None, 0);
        // The string outlives a test, and Initialize may have written to it. Only what
        // SetController causes should be left for the check below.
        told.clear();
        game->SetController(Scenes::Find("world/Stage")->GetComponent<StageBase>(),
                            Scenes::Find("world/Cameras")->GetComponent<StageCameraController>(),
                            Scenes::Find("world/Dancers")->GetComponent<GameModeAvatarController>());
        EXPECT_TRUE(Take().starts_with("speed 1.25;")) << "the stage takes the song's tempo at once";
    }
    void TearDown() override {
        // The room and the music table are global, so they are emptied before the next test.
        NetDataManager::GameRoomNetData().Clear();
        CSVDataManager::MUSIC = {};
        WidgetTest::TearDown();
    }
    // Reads and empties in one step, so an entry is never compared twice.
    static std::string Take() { return std::exchange(told, ""); }
    static bool Shines(int slot) { return Scenes::Find(Format("world/Dancers/{0}", slot))->IsActive(); }

    Ref<ToldGame> game;
};

TEST_F(GameResultsTest, RoomsOnlyShowWhoIsThere) {
    // The madi has a finish note, so a hit also lights up the dancer and a later Miss puts the
    // light out again.
    JudgedMadi madi{.SlotIndex = 1, .Judgement = Judgement::Great, .TotalScore = 300, .HasFinishNote = true};
    game->RecvJudgementPacketData(madi);
    EXPECT_EQ(Take(), "Mina has 300;1 dances Great;");
    EXPECT_TRUE(Shines(1));
    madi.Judgement = Judgement::Miss;
    game->RecvJudgementPacketData(madi);
    EXPECT_FALSE(Shines(1));
    // Drops what the Miss has told, so the loop starts with an empty string.
    Take();
    for (int slot : {2, 3, -1}) {
        madi.SlotIndex = slot;
        game->RecvJudgementPacketData(madi);
    }
    EXPECT_EQ(Take(), "") << "an empty slot, and two that don't exist";
}

// A row that is still open then counts for nobody, and brings back no board.
TEST_F(GameResultsTest, ComeAlsoBeforeTheEndOfTheSong) {
    game->GameStartProcess(0, 0);
    Engine::Step(0.1);
    // The song must really be playing, or the end state below would prove nothing.
    ASSERT_EQ(game->GetMusicState(), BGMState::State_Play);
    game->RecvRidUvevResult({}, /*isPlayer=*/true);
    EXPECT_EQ(game->GetMusicState(), BGMState::State_End);
}

TEST_F(GameResultsTest, AnotherFinishBeginsTheTimeAnew) {
    int ended = 0;
    auto finish = [&] {
        game->FinishAction(CameraSetType::Finish, StageDirectionPlayType::Finish, 4, {game.Get(), [&] { ++ended; }});
    };
    finish();
    Engine::Step(1);
    finish();
    // The second finish came after 1 second and lasts 4, so it ends at 5. At 4.5 the first one
    // would be over, but nothing has gone back to normal.
    Engine::Step(3.5);
    EXPECT_EQ(Take(), "Finish;Finish;");
    Engine::Step(1);
    EXPECT_EQ(Take(), "Normal;");
    // The first finish was replaced, so its callback is dropped and only the second one counts.
    EXPECT_EQ(ended, 1);
}

} // namespace
