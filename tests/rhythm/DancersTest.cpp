/*
 * Places dancers on a stage in an engine without a window and checks what the controller does with
 * them: their order and places, the change of leader, the hand-over between motions, and the
 * effects for grades, runs and finishes. The fixture builds the scene from templates, and a test
 * that needs dancers places them before it asks for anything by slot. Time moves only when a test
 * steps the engine, so each expectation belongs to a known moment. The checks read the scene
 * itself, such as active objects and positions, besides the controller's own list.
 */
#include "client/avatar/AvatarController.h"
#include "client/data/CSVDataManager.h"
#include "client/net/NetDataManager.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "client/rhythm/stage/dancers/HeadArrowController.h"
#include "client/rhythm/stage/dancers/JudgeMentAvatarEffectController.h"
#include "client/rhythm/stage/dancers/StageAvatarFormationController.h"
#include "client/ui/motion/CommonAnimation.h"
#include "engine/app/Engine.h"
#include "engine/content/Content.h"
#include "engine/scene/ObjectTemplate.h"
#include "tests/data/LoadTable.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::UnorderedElementsAre;

namespace {

using enum TeamColor;
using Dancer = GameLobbyAvatarDataInfo;

class Dancers : public testing::Test {
protected:
    void SetUp() override {
        Engine::Start({.hasWindow = false});
        CSVDataManager::LoadCSVData();
        LoadSampleTable("Costume.csv");
        Instantiate(*ObjectTemplate::Load("App/Cameras"));
        Instantiate<AvatarManager>(*ObjectTemplate::Load("App/AvatarManager"))->Initialize();
        dancers = Instantiate<GameModeAvatarController>(*ObjectTemplate::Load("InGame/Dancers"));
        dancers->Initialize();
    }
    void TearDown() override {
        // The tables are loaded anew so that the sample costumes from SetUp don't stay behind for
        // the next test.
        CSVDataManager::LoadCSVData();
        Engine::Shutdown();
    }

    // The list comes by value, so setting the gender here leaves the caller's list as it was and a
    // test can place the same room several times. The result is the controller's answer: false
    // means that it refused the list.
    bool Place(std::vector<Dancer> list, TeamSetting teams = TeamSetting::Private, TeamFormationType formation = {},
               GameCategory category = GameCategory::DanceBattle) {
        for (Dancer& dancer : list) dancer.userData.Gender = GenderType::F;
        return dancers->SetAvatarInfo(std::move(list), GameType::RidUvev, category, teams, formation);
    }
    bool PlaceThree() { return Place({{.slotIndex = 1}, {.slotIndex = 2}, {.slotIndex = 3}}); }
    // Keeps the order of the controller's own data, which is what the tests of the order compare.
    // It is empty when nobody is placed.
    std::vector<int> Slots() const {
        std::vector<int> slots;
        for (const auto& dancer : dancers->GameModeAvatarData()) slots.push_back(dancer.GamelobbyAvatarData.slotIndex);
        return slots;
    }
    Vector3 PlaceOf(int slot) const { return dancers->GetSlotIndexAvatarPositionTransform(slot)->Position(); }
    // Turns seconds into whole steps of 0.05: 0.1 makes 2 steps and 0.7 makes 14. Rounding matters
    // because a quotient just below 14 would otherwise lose a step. Less than half a step makes
    // none.
    static void Pass(float seconds) {
        constexpr float Step = 0.05f;
        for (int i = 0; i < std::lround(seconds / Step); ++i) Engine::Step(Step);
    }
    // The names of the effects that show, such as "Perfect" and "Five".
    std::vector<std::string> Effects() const {
        std::vector<std::string> names;
        // Effects that are switched off don't count. The names come in the order of the children,
        // not of their appearance, so a test with two of them compares without order.
        for (SceneObject* effect : dancers->GetObject().Find("HeadEffects/Shown")->Children())
            if (effect->IsActive()) names.push_back(effect->Name());
        return names;
    }

    Ref<GameModeAvatarController> dancers;
};

// The list is shuffled on purpose. Without teams the master, slot 4, comes first and the others
// follow by slot. With teams the master still leads, then come blue 5 and 6, the remaining red 2,
// and green 1 and 3. Slots 4 and 2 are apart in that list but share a team, so they must still
// stand close.
TEST_F(Dancers, StandInTheOrderOfTheirTeamsAndSlotsBehindTheMaster) {
    std::vector<Dancer> room = {{.slotIndex = 6, .TeamColor = BLUE},
                                {.slotIndex = 1, .TeamColor = GREEN},
                                {.slotIndex = 4, .TeamColor = RED, .isRoomMaster = true},
                                {.slotIndex = 2, .TeamColor = RED},
                                {.slotIndex = 3, .TeamColor = GREEN},
                                {.slotIndex = 5, .TeamColor = BLUE}};
    ASSERT_TRUE(Place(room));
    EXPECT_THAT(Slots(), ElementsAre(4, 1, 2, 3, 5, 6));
    dancers->RemoveAllAvatar();
    ASSERT_TRUE(Place(room, TeamSetting::Team, TeamFormationType::TWO_TWO_TWO));
    EXPECT_THAT(Slots(), ElementsAre(4, 5, 6, 2, 1, 3));
    EXPECT_LT((PlaceOf(4) - PlaceOf(2)).Length(), 1.5f) << "a team stands together";

    dancers->RemoveAllAvatar();
    // A refused list must leave nobody behind, so the slots are checked as well as the answer.
    EXPECT_FALSE(Place(room, TeamSetting::None));
    EXPECT_THAT(Slots(), ElementsAre());
    // Two teams of two have four places. The green slots 1 and 3 are left out, yet the call still
    // succeeds for the rest.
    ASSERT_TRUE(Place(room, TeamSetting::Team, TeamFormationType::TWO_TWO));
    EXPECT_THAT(Slots(), ElementsAre(4, 5, 6, 2)) << "there is no place for a third team";
    // Slot 1 was just left out, so this asks for a motion of somebody who isn't on the stage. It
    // only has to return.
    dancers->PlayAnimationMiss(1);
}

TEST_F(Dancers, MeetTheirCrewInTheFormationForBothNumbers) {
    // Players come first and are red, NPCs follow and are blue, and slot 1 is the master. crew(2,
    // 1) gives red 1 and 2 and the blue NPC 3.
    auto crew = [](int players, int npcs) {
        std::vector<Dancer> list;
        for (int i = 1; i <= players + npcs; ++i)
            list.push_back(
                {.slotIndex = i, .TeamColor = i > players ? BLUE : RED, .isRoomMaster = i == 1, .isNpc = i > players});
        return list;
    };
    // Tries the nine pairings from 1 against 1 to 3 against 3. The formation argument stays at its
    // default, so the numbers in the list have to be enough to find places for everybody.
    for (int players = 1; players <= 3; ++players)
        for (int npcs = 1; npcs <= 3; ++npcs) {
            EXPECT_TRUE(Place(crew(players, npcs), TeamSetting::Team, {}, GameCategory::OneSide_LegendCrew));
            EXPECT_EQ(std::ssize(Slots()), players + npcs) << players << " against " << npcs;
            dancers->RemoveAllAvatar();
        }
    // Players without a crew to meet are refused.
    EXPECT_FALSE(Place(crew(2, 0), TeamSetting::Team, {}, GameCategory::OneSide_LegendCrew));
}

TEST_F(Dancers, GiveTheFrontPlaceToWhoeverLeads) {
    ASSERT_TRUE(PlaceThree());
    // The places are remembered before anybody moves. Slot 1 stands in front at first, so index 0
    // is the front place in what order() returns.
    const std::vector<Vector3> places = {PlaceOf(1), PlaceOf(2), PlaceOf(3)};
    auto order = [&] { // who stands where, from the front one on; 0 for who is on the way
        std::vector<int> slots(3);
        for (int slot = 1; slot <= 3; ++slot)
            for (int place = 0; place < 3; ++place)
                if ((PlaceOf(slot) - places[place]).Length() < 0.001f) slots[place] = slot;
        return slots;
    };
    dancers->ChangeFormationToRank(3);
    Pass(0.1f);
    // Slot 1 already stands in front, so this second call takes back the change asked for 0.1
    // seconds before. After 0.5 seconds in all, nobody may have left his place.
    dancers->ChangeFormationToRank(1); // the scores of one bar
    Pass(0.4f);
    EXPECT_THAT(order(), ElementsAre(1, 2, 3)) << "nobody has moved for them";
    dancers->ChangeFormationToRank(3);
    Pass(0.4f);
    // Only the old and the new leader move: slots 1 and 3 are between places while slot 2 stands
    // still. By 0.7 seconds they have swapped.
    EXPECT_THAT(order(), ElementsAre(0, 2, 0));
    Pass(0.3f);
    EXPECT_THAT(order(), ElementsAre(3, 2, 1));
    // No dancer has slot 99, so the order stays.
    dancers->ChangeFormationToRank(99);
    Pass(0.7f);
    EXPECT_THAT(order(), ElementsAre(3, 2, 1));
    // The new leader swaps with the old one instead of pushing the row back: 3, 2, 1 becomes 2, 3,
    // 1.
    dancers->ChangeFormationToRank(2);
    Pass(0.7f);
    EXPECT_THAT(order(), ElementsAre(2, 3, 1));
}

TEST_F(Dancers, BeginAMotionWhenTheOneBeforeHasFadedIn) {
    ASSERT_TRUE(PlaceThree());
    auto load = [](const char* name) {
        return Content::Load<AnimationClip>(std::string("Avatar/Animation/Dance/Normal/") + name);
    };
    auto first = load("spin"), second = load("step_side"), third = load("arm_wave");
    auto playing = [&] {
        return dancers->GetAvatarInfo(1)->GameModeAvatar.Value()->AvatarAnimator()->CurrentAnimationClip();
    };
    dancers->ChangeSpeedCallback(1);
    dancers->PlayAnimation(1, first, 0);
    Pass(0.1f);
    // The first motion began 0.1 seconds ago and is still fading in, so neither of these two
    // requests may replace it yet. At 0.4 seconds the last request plays, and the second doesn't
    // hold it up.
    dancers->PlayAnimation(1, second, 0);
    dancers->PlayAnimation(1, third, 0);
    EXPECT_EQ(playing(), first);
    Pass(0.3f);
    EXPECT_EQ(playing(), third);
}

TEST_F(Dancers, ShowTheirGradesForAMomentAndThenTheirRuns) {
    ASSERT_TRUE(PlaceThree());
    auto show = [&](int slot, Judgement grade, int run, bool showsGrade) {
        dancers->ShowJudgement(slot, grade, run, showsGrade);
        Engine::Step(0.05);
    };
    // With its grade hidden a run of five shows nothing at first. Its own effect comes later,
    // where it would otherwise follow the grade.
    show(1, Judgement::Perfect, 5, /*showsGrade=*/false);
    EXPECT_THAT(Effects(), ElementsAre());
    Pass(1);
    EXPECT_THAT(Effects(), ElementsAre("Five"));
    Pass(1.5f);
    EXPECT_THAT(Effects(), ElementsAre()) << "its animation has ended it";

    show(2, Judgement::Perfect, 10, /*showsGrade=*/true);
    Pass(0.5f);
    // The new grade takes the place of "Perfect" at once, but the run of ten from the earlier
    // judgement is still waiting. It appears beside "Great" about 1.3 seconds after its own
    // judgement.
    show(2, Judgement::Great, 0, /*showsGrade=*/true);
    EXPECT_THAT(Effects(), ElementsAre("Great"));
    Pass(0.7f);
    EXPECT_THAT(Effects(), UnorderedElementsAre("Great", "Ten"));
    dancers->RemoveAvatar(2);
    EXPECT_THAT(Effects(), ElementsAre());
    // Slot 2 has been removed, and the next call has a grade that isn't valid. Neither may show an
    // effect.
    show(2, Judgement::Great, 0, /*showsGrade=*/true);
    show(3, Judgement::Invalid, 0, /*showsGrade=*/true);
    EXPECT_THAT(Effects(), ElementsAre());
}

TEST_F(Dancers, CelebrateTheLastKindOfRunAgainAndAgain) {
    auto effects = dancers->GetComponentInChildren<JudgeMentAvatarEffectController>();
    std::vector<int> kinds;
    // Runs of 5 and 10 have kinds 0 and 1, and from 15 on each multiple of five has kind 2, so 105
    // is still celebrated. Other runs give -1, and so does 0, although it is a multiple of five.
    for (int run : {0, 4, 5, 10, 12, 15, 16, 20, 105}) kinds.push_back(effects->GetXPerfectEffectIndex(run));
    EXPECT_THAT(kinds, ElementsAre(-1, -1, 0, 1, -1, 2, -1, 2, 2));
    EXPECT_EQ(effects->GetJudgeMentTotalAnimationTime(Judgement::Invalid), 0);
}

TEST_F(Dancers, ShineAfterAFinishThatTheyHit) {
    ASSERT_TRUE(PlaceThree());
    // The fixture has already called this once. A second call must not lose the dancers or their
    // lights.
    dancers->Initialize();
    auto shines = [&](const char* slot) {
        return dancers->GetObject().Find(std::string("FinishLights/") + slot)->IsActive();
    };
    // Any hit is enough, so even Bad lights up and only the Miss stays dark. Slot 77 has no dancer
    // and is ignored.
    dancers->ShowAvatarFinishPlaneEffect(1, /*isFinish=*/true, Judgement::Bad);
    dancers->ShowAvatarFinishPlaneEffect(2, /*isFinish=*/true, Judgement::Miss);
    dancers->ShowAvatarFinishPlaneEffect(77, /*isFinish=*/true, Judgement::Perfect);
    EXPECT_TRUE(shines("1"));
    EXPECT_FALSE(shines("2"));
    Pass(0.1f);
    const Vector3 light = dancers->GetObject().Find("FinishLights/1")->GetTransform().Position();
    EXPECT_LT((light - PlaceOf(1)).Length(), 0.3f) << "it lies on the floor";
    dancers->RemoveAvatar(1);
    EXPECT_FALSE(shines("1"));

    dancers->ShowAvatarFinishPlaneEffect(2, /*isFinish=*/true, Judgement::Perfect);
    // Dancer 2 is still on the stage, so it is the result motion that puts his light out, not his
    // leaving.
    dancers->PlayResultMotion(/*success=*/true);
    EXPECT_FALSE(shines("2")) << "the last finish of a song is over when its results come";
}

} // namespace
