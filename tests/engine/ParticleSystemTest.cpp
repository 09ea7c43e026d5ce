/*
 * Runs particle systems through the engine's own steps and checks how many particles live, where
 * they end up and how a picture of them looks. A system is built from XML, time moves on by
 * Engine::Step with a fixed number of seconds, and the count, the bounds or a pixel is read
 * afterwards. Because the steps are given and not measured, the expected counts can be worked out
 * by hand from rate, lifetime and bursts. The engine, the device, the screen and the clock are
 * shared by the whole program, so they are reset after each test.
 */
#include "engine/animation/ParticleSystem.h"
#include "engine/app/Engine.h"
#include "engine/app/Screen.h"
#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/render/GraphicsDevice.h"
#include "tests/MakeObject.h"
#include "tests/Pictures.h"

#include <gtest/gtest.h>

namespace {

class ParticleSystemTest : public testing::Test {
protected:
    void TearDown() override {
        Engine::Shutdown();
        GraphicsDevice::Instance().Shutdown();
        Screen::Reset();
        Clock::Reset();
    }
    // The settings are pasted into the XML as attributes of the one component, so their values
    // need quotes of their own.
    static Ref<ParticleSystem> MakeSystem(const std::string& settings) {
        return MakeObject("<Object><ParticleSystem " + settings + "/></Object>").GetComponent<ParticleSystem>();
    }
};

TEST_F(ParticleSystemTest, EmitsByRateAndLifetime) {
    Ref<ParticleSystem> system = MakeSystem("rate='20' lifetime='0.5' speed='1 2'");
    Engine::Step(0.1); // one step or many, it is the same
    Engine::Step(0.3);
    // 0.1 and 0.3 seconds at a rate of 20 make 8 particles, and none has reached its lifetime of
    // 0.5 yet.
    EXPECT_EQ(system->Count(), 8);
    for (int i = 0; i < 60; ++i) Engine::Step(1.0 / 60);
    // After a further second births and deaths balance at 20 * 0.5 = 10. One more or less depends
    // on how the steps fall.
    EXPECT_NEAR(system->Count(), 10, 1);

    system->Pause();
    int count = system->Count();
    Engine::Step(1);
    EXPECT_EQ(system->Count(), count);
    system->Play();
    // Stopping ends the births but keeps the particles that live, so the system is alive until the
    // last one has had its 0.5 seconds.
    system->Stop();
    EXPECT_TRUE(system->IsAlive());
    Engine::Step(0.5);
    EXPECT_FALSE(system->IsAlive());
}

TEST_F(ParticleSystemTest, BurstsInEveryRound) {
    SceneObject& object = MakeObject(R"xml(
        <Object>
            <ParticleSystem playAtOnce="false" loop="false" duration="1" rate="0" lifetime="10" maxCount="25">
                <bursts><Item time="0" count="5"/><Item time="0.5" count="10"/></bursts>
            </ParticleSystem>
        </Object>)xml");
    Ref<ParticleSystem> system = object.GetComponent<ParticleSystem>();
    Engine::Step(0.1);
    EXPECT_EQ(system->Count(), 0);
    system->Play();
    Engine::Step(0.1);
    EXPECT_EQ(system->Count(), 5);
    // Goes far past the duration of 1, so the burst at 0.5 adds its 10 and the single round ends.
    // The lifetime of 10 keeps the first 5 in the count.
    Engine::Step(5);
    EXPECT_EQ(system->Count(), 15);
    EXPECT_FALSE(system->IsPlaying());
    system->Settings().isLooping = true;
    system->Play();
    // Each new round would add 15, but 15 + 15 is already over the maxCount of 25. The oldest
    // particles are 9.1 seconds old here, so no death hides a wrong limit.
    Engine::Step(4);
    EXPECT_EQ(system->Count(), 25); // no more than allowed
}

TEST_F(ParticleSystemTest, TheSeedDecides) {
    // Plays one second with the given seed. The bounds depend on the drawn speeds and directions,
    // so they stand in for comparing the particles one by one.
    auto end = [](const char* seed) {
        Ref<ParticleSystem> system =
            MakeSystem(std::string("rate='50' lifetime='1 3' speed='1 9' gravity='3' seed='") + seed + "'");
        for (int i = 0; i < 30; ++i) Engine::Step(1.0 / 30);
        return system->WorldBounds();
    };
    Bounds first = end("7");
    // Without this, two systems with no particles would have equal bounds and the next check would
    // prove nothing.
    EXPECT_GT(first.size.x, 1);
    EXPECT_EQ(end("7"), first);
    EXPECT_NE(end("8"), first);
}

// A soft round spot.
Shared<Sprite> MakeSpot() {
    constexpr int Size = 64;
    ImageData image(Size, Size);
    for (int y = 0; y < Size; ++y)
        for (int x = 0; x < Size; ++x) {
            // The middle of 64 pixels lies between the pixels 31 and 32, hence 31.5. A corner is
            // about 44.5 / 32 = 1.39 away, which the clamp turns into an alpha of 0.
            float distance = Vector2{x - 31.5f, y - 31.5f}.Length() / 32;
            image.At(x, y) = {255, 255, 255, static_cast<unsigned char>(255 * std::pow(Clamp01(1 - distance), 1.5f))};
        }
    return std::make_shared<Sprite>(std::make_shared<Texture>(std::move(image)));
}

TEST_F(ParticleSystemTest, Looks) {
    GraphicsDevice::Instance().StartWithoutWindow();
    SceneObject& root = MakeObject(R"xml(
        <Object>
            <Object name="Camera" tag="MainCamera" position="0 0 -10"><Camera _orthographicSize="3.6" _background="#101830"/></Object>
            <Object name="Fountain" position="-4 -3 0"><ParticleSystem rate="80" lifetime="1.5 2" speed="5 7" direction="90" spread="30"
                gravity="6" size="0.15 0.4" colors="#FFFFFF #60C0FF #2040FF00" prewarm="true" seed="3" glows="true"/></Object>
            <Object name="Firework" position="0 1 0"><ParticleSystem loop="false" rate="0" lifetime="1 1.6" speed="4 7" drag="2.5"
                gravity="1" size="0.2 0.35" startColors="#FFD040 #FF5060 #FF90F0" colors="#FFFFFF #FFFFFF #FFFFFF00" seed="5" glows="true">
                <bursts><Item count="150"/></bursts></ParticleSystem></Object>
            <Object name="Confetti" position="4 4 0"><ParticleSystem rate="40" lifetime="4" speed="0.5 1" direction="270" spread="60"
                box="3 0" gravity="2" drag="1" size="0.12 0.2" rotation="0 360" spin="-200 200" prewarm="true" duration="4" seed="9"
                startColors="#FF4060 #FFD040 #40E080 #40A0FF #C060FF"/></Object>
        </Object>)xml");
    for (const char* name : {"Fountain", "Firework"})
        root.Find(name)->GetComponent<ParticleSystem>()->SetSprite(MakeSpot());
    // Forty frames are two thirds of a second, less than the Firework's shortest lifetime of 1, so
    // its burst is still complete in the picture.
    for (int i = 0; i < 40; ++i) Engine::Step(1.0 / 60);
    ImageData picture = Drawing::TakePicture();
    SavePicture(picture, "Particles");
    EXPECT_EQ(picture.At(640, 400), Color32(0x10, 0x18, 0x30)); // the sky within the ring
    EXPECT_GT(picture.At(240, 75).r, 240);                      // many faint ones glow white
}

} // namespace
