#include "engine/audio/AudioSource.h"
#include "engine/audio/Audio.h"
#include "engine/core/Clock.h"
#include "engine/scene/SceneWorld.h"

#include <gtest/gtest.h>

namespace {

Shared<AudioClip> Silence(int seconds) {
    return std::make_shared<AudioClip>(std::vector<int16_t>(seconds * 8000), 1, 8000);
}

// Sources in a silent run, a quarter of a second a frame.
class AudioSourceTest : public testing::Test {
protected:
    void SetUp() override {
        Clock::Reset();
        Audio::Start(/*isSilent=*/true);
        source = SceneObject::Create("speaker").AddComponent<AudioSource>();
        source->SetClip(Silence(2));
    }
    void TearDown() override {
        SceneWorld::Instance().Clear();
        Audio::Shutdown();
    }
    void Frames(int count) {
        for (int i = 0; i < count; i++) {
            Clock::Advance(0.25);
            Audio::Update();
        }
    }
    void Expect(bool isPlaying, float time) {
        EXPECT_EQ(source->IsPlaying(), isPlaying);
        EXPECT_EQ(source->PlaybackTime(), time);
    }

    Ref<AudioSource> source;
};

TEST_F(AudioSourceTest, KeepsTheTimesOfItsClip) {
    Expect(/*isPlaying=*/false, 0);
    source->Play();
    Expect(/*isPlaying=*/true, 0);
    Frames(3);
    Expect(/*isPlaying=*/true, 0.75f);
    source->Pause();
    Frames(2);
    Expect(/*isPlaying=*/false, 0.75f);
    source->Play(); // goes on
    Frames(1);
    Expect(/*isPlaying=*/true, 1);
    source->Play(); // anew
    Frames(1);
    Expect(/*isPlaying=*/true, 0.25f);
    source->SetPlaybackTime(1.5f);
    Expect(/*isPlaying=*/true, 1.5f);
    Frames(2);
    Expect(/*isPlaying=*/false, 0); // its natural end
    source->SetPlaybackTime(1);
    Expect(/*isPlaying=*/false, 1);
    source->Play();
    Frames(1);
    Expect(/*isPlaying=*/true, 1.25f);
    source->Stop();
    Expect(/*isPlaying=*/false, 0);
    source->Resume();
    Expect(/*isPlaying=*/false, 0);
}

TEST_F(AudioSourceTest, FollowsDelayPitchAndLoop) {
    source->Play(0.75f);
    Frames(3);
    Expect(/*isPlaying=*/true, 0);
    Frames(1);
    Expect(/*isPlaying=*/true, 0.25f);
    source->SetPitch(2);
    Frames(1);
    Expect(/*isPlaying=*/true, 0.75f);
    source->SetPitch(0); // music in a paused game
    Clock::SetTimeScale(0);
    Frames(9);
    Expect(/*isPlaying=*/true, 0.75f);
    source->SetPitch(1); // an effect plays on while time stands still
    source->SetLooping(true);
    Frames(10);
    Expect(/*isPlaying=*/true, 1.25f);
}

TEST_F(AudioSourceTest, EndsWithItsObjectAndItsClip) {
    source->Play();
    source->PlayOneShot(Silence(1));
    source->SetClip(source->Clip());
    Expect(/*isPlaying=*/true, 0);
    source->SetClip(Silence(1));
    Expect(/*isPlaying=*/false, 0);
    source->PlayOneShot(Silence(1));
    Expect(/*isPlaying=*/true, 0);
    Frames(4);
    Expect(/*isPlaying=*/false, 0);
    source->Play();
    source->GetObject().SetActive(false);
    Expect(/*isPlaying=*/false, 0);
    source->Play();
    Expect(/*isPlaying=*/false, 0);
}

} // namespace
