/*
 * Runs an extreme section on a loaded stage show and checks when it begins and ends, by the
 * dancers' speed and the lights under them. A section is announced by PlayFinish or SkipFinish,
 * begins some bars later, and ends with PlayExtremeFinish or Clear. The fixture connects the
 * section to the show and starts it before a test begins.
 */
#include "client/rhythm/ExtremeSection.h"
#include "client/rhythm/stage/dancers/ExtremeModeLightEffectController.h"
#include "client/rhythm/stage/dancers/GameModeAvatarController.h"
#include "engine/scene/Scenes.h"
#include "tests/MakeObject.h"
#include "tests/Player.h"
#include "tests/rhythm/StageShow.h"

#include <gtest/gtest.h>

namespace {

// Six dancers on a stage, and what happens around an extreme section.
class ExtremeSectionTest : public testing::Test {
protected:
    void SetUp() override {
        player.Do("signed in");
        // The plan belongs to the class, so it can be set before the scene creates its StageShow.
        StageShow::plan.finishMadi = StageShow::plan.endMadi = 0; // nobody dances by himself
        Scenes::Load("StageShow");
        player.Frame();
        show = Scenes::FindAny<StageShow>();
        SceneObject& object = MakeObject(R"(<Object name="Extreme">
            <ExtremeSection _extremeTimeUI="Time" _extremeFinishUI="ExtremeFinish" _extremeWarningUI="Warning"
                _extremeModePlaneEffectController="Floors" _extremeModeLightEffectController="Lights"/>
            <Include template="InGame/ExtremeEffects"/>
            <Rect name="Screen" style="screen"><Include template="Dance/ExtremeTitles"/></Rect>
        </Object>)");
        section = object.GetComponent<ExtremeSection>();
        lights = object.GetComponentInChildren<ExtremeModeLightEffectController>();
        section->Initialize(*show);
        section->GameStart();
        // Taken before any section begins, as the measure for the doubled speed.
        normalSpeed = Speed();
    }
    float Speed() const { return show->GameModeAvatarController()->Speed(); }
    // Counts in bars of the show's song, so the moments in the tests don't depend on its tempo.
    void WaitBars(float bars) { player.Wait(show->OnceBeatTime * bars); }

    Player player;
    Ref<StageShow> show;
    Ref<ExtremeSection> section;
    Ref<ExtremeModeLightEffectController> lights;
    float normalSpeed = 0;
};

TEST_F(ExtremeSectionTest, HasTheDancersMoveTwiceAsFast) {
    section->PlayFinish(/*isFollowed=*/true, /*isPlayer=*/true);
    WaitBars(2.3f);
    EXPECT_TRUE(section->IsExtreme());
    player.Do("picture ExtremeTime now");
    // After 2.3 bars the section counts as extreme, but the dancers still keep their old speed.
    // They are twice as fast at 5.3 bars.
    EXPECT_EQ(Speed(), normalSpeed);
    WaitBars(3);
    EXPECT_FLOAT_EQ(Speed(), normalSpeed * 2);
    EXPECT_TRUE(lights->CheckActive(1) && lights->CheckActive(6));

    section->ShowJudgement(3, /*isMiss=*/true);
    EXPECT_FALSE(lights->CheckActive(3));
    player.Do("picture ExtremeLights now");
    // A miss darkens only that dancer's light until his next hit.
    section->ShowJudgement(3, /*isMiss=*/false);
    EXPECT_TRUE(lights->CheckActive(3));

    show->GameModeAvatarController()->RemoveAvatar(5);
    player.Frame();
    EXPECT_FALSE(lights->CheckActive(5)) << "he has left";

    section->PlayExtremeFinish(/*isSuccess=*/true);
    // No frame has passed since the finish, so the speed must go back within the call itself.
    EXPECT_FLOAT_EQ(Speed(), normalSpeed);
    EXPECT_FALSE(section->IsExtreme() || lights->CheckActive(1));
    WaitBars(1.4f);
    player.Do("picture ExtremeFinish now");
}

TEST_F(ExtremeSectionTest, BeginsAlsoWithoutItsFinish) {
    section->SkipFinish(/*isPlayer=*/true);
    WaitBars(1.8f);
    // Without the finish the speed doubles between 1.8 and 2.2 bars, earlier than after
    // PlayFinish.
    EXPECT_EQ(Speed(), normalSpeed);
    WaitBars(0.4f);
    EXPECT_TRUE(section->IsExtreme());
    EXPECT_FLOAT_EQ(Speed(), normalSpeed * 2);
    section->PlayFinish(/*isFollowed=*/false, /*isPlayer=*/true);
    WaitBars(6);
    EXPECT_FLOAT_EQ(Speed(), normalSpeed * 2) << "only its own finish ends it";

    section->SkipFinish(/*isPlayer=*/true);
    WaitBars(1.8f);
    // Clear comes just before the announced section would begin. It has to restore the speed of
    // the running one and also call off the waiting one, or the dancers would be fast again three
    // bars later.
    section->Clear();
    WaitBars(3);
    EXPECT_FLOAT_EQ(Speed(), normalSpeed) << "the game has ended before it began";
}

} // namespace
