/*
 * Starts the particle effects of a loaded template and checks that some particle system is alive
 * soon after and none is alive at a later deadline. The early check gives the late one its
 * meaning, since effects that had never begun would pass it too.
 */
#include "client/rhythm/touch/MaxPerfectComboUI.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/scene/ObjectTemplate.h"
#include "engine/scene/SceneObject.h"
#include "tests/app/FrameFixture.h"

using CelebrationsTest = FrameFixture;

static bool IsAnythingFlying(const SceneObject& object) {
    return std::ranges::any_of(object.GetComponentsInChildren<ParticleSystem>(), &ParticleSystem::IsAlive);
}

TEST_F(CelebrationsTest, SparksDontOutlastTheWordsThatTheyCelebrate) {
    Ref<MaxPerfectComboUI> words = Instantiate<MaxPerfectComboUI>(*ObjectTemplate::Load("Dance/MaxPerfect"));
    words->StartMaxPerfectAnimation();
    Pass(1);
    EXPECT_TRUE(IsAnythingFlying(words->GetObject()));
    // One second has already passed, so the deadline is ResultDelayTime() counted from the start.
    Pass(words->ResultDelayTime() - 1);
    EXPECT_FALSE(IsAnythingFlying(words->GetObject()));
}

TEST_F(CelebrationsTest, FireworksLeaveTheResultsToTheReader) {
    SceneObject& fireworks = Instantiate(*ObjectTemplate::Load("InGame/ResultFireworks"));
    for (const Ref<ParticleSystem>& firework : fireworks.GetComponentsInChildren<ParticleSystem>()) firework->Play();
    Pass(1);
    EXPECT_TRUE(IsAnythingFlying(fireworks));
    Pass(5);
    EXPECT_FALSE(IsAnythingFlying(fireworks));
}
