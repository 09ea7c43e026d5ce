/*
 * Feeds the mixer clips whose samples are known, then compares both the sound that comes out and
 * the time it reports. Two clocks are at work: Mix moves the stream on, and Hear says how much of
 * it has reached the listener, so a test mixes first and then hears. Places are counted in frames
 * and divided by Rate where the mixer wants seconds.
 */
#include "engine/audio/Mixer.h"

#include <gtest/gtest.h>

namespace {

constexpr int Rate = Mixer::Rate;

// Each frame tells its own place in the clip; a second holds Rate frames.
Shared<AudioClip> Ramp(int frames) {
    std::vector<int16_t> samples(frames);
    for (int i = 0; i < frames; i++) samples[i] = static_cast<int16_t>(i);
    return std::make_shared<AudioClip>(std::move(samples), 1, Rate);
}

// The left channel of the next frames, in the unit of the clip's samples.
std::vector<float> Mix(Mixer& mixer, int frames) {
    std::vector<float> stereo(2 * frames), left(frames);
    mixer.Mix(stereo.data(), frames);
    // Left and right alternate, and full scale is 1, so every second value is taken and scaled
    // back to 16 bits.
    for (int i = 0; i < frames; i++) left[i] = stereo[2 * i] * 32768;
    return left;
}

TEST(Mixer, StartsOnTheExactFrameAndEndsWithTheClip) {
    Mixer mixer;
    int voice = mixer.Play(Ramp(1000), {}, 0, 300.0 / Rate);
    std::vector<float> heard = Mix(mixer, 1500);
    // The 1000 frames of the clip fill stream frames 300 to 1299: the first gives sample 0, the
    // last 999.
    for (int i = 0; i < 1500; i++) ASSERT_NEAR(heard[i], i < 300 || i >= 1300 ? 0 : i - 300, 0.01) << i;
    EXPECT_TRUE(mixer.IsAlive(voice)) << "mixed, but not heard yet";
    mixer.Hear(mixer.MixedSeconds());
    EXPECT_FALSE(mixer.IsAlive(voice));
    EXPECT_EQ(mixer.Time(voice), 0);
}

// What is heard is behind what was mixed, also across a change of speed, a pause and the seam of a loop.
TEST(Mixer, TellsTheTimeThatIsHeard) {
    Mixer mixer;
    Mixer::Settings settings{.isLooping = true};
    int voice = mixer.Play(Ramp(1000), settings);
    auto expectHeard = [&](int streamFrame, double clipFrame) {
        mixer.Hear(static_cast<double>(streamFrame) / Rate);
        EXPECT_NEAR(mixer.Time(voice) * Rate, clipFrame, 0.001) << "at " << streamFrame;
    };
    // Clip frames by stream frame: 600 at 600, 900 at 1200 because of the half speed, still 900 at
    // 1800 because of the pause, then over the seam at 1000 to 500 at 2400. So 610 is heard as 600
    // + 10 * 0.5 = 605, and 1910 as 900 + 110 - 1000 = 10.
    Mix(mixer, 600);
    settings.pitch = 0.5f;
    mixer.Change(voice, settings);
    Mix(mixer, 600); // to 900
    settings.isPaused = true;
    mixer.Change(voice, settings);
    Mix(mixer, 600);
    settings = {.isLooping = true};
    mixer.Change(voice, settings);
    Mix(mixer, 600); // to 1500
    expectHeard(0, 0);
    expectHeard(599, 599);
    expectHeard(610, 605);
    expectHeard(1300, 900);
    expectHeard(1790, 900);
    expectHeard(1890, 990);
    expectHeard(1910, 10);
    expectHeard(1900, 10);  // never backwards
    expectHeard(9999, 500); // never past what was mixed
}

TEST(Mixer, ResumesOnTheFrameOfThePauseAndNeverClicks) {
    Mixer mixer;
    auto clip = std::make_shared<AudioClip>(std::vector<int16_t>(Rate, 10000), 1, Rate);
    int voice = mixer.Play(clip, {});
    // Kept from one block to the next, so that a jump at the border between two blocks is noticed
    // too.
    float last = 10000;
    auto expectSmooth = [&](float atTheEnd) {
        for (float sample : Mix(mixer, 1000)) {
            ASSERT_LT(std::abs(sample - last), 100);
            last = sample;
        }
        EXPECT_NEAR(last, atTheEnd, 1);
    };
    expectSmooth(10000);
    mixer.Change(voice, {.isPaused = true});
    expectSmooth(0);
    mixer.Change(voice, {});
    expectSmooth(10000);
    mixer.Hear(mixer.MixedSeconds());
    // Of the three blocks only two count, 1000 + 1000; the fade into the pause doesn't move the
    // clip on.
    EXPECT_NEAR(mixer.Time(voice) * Rate, 2000, 0.001);
    mixer.Seek(voice, 0.5);
    EXPECT_EQ(mixer.Time(voice), 0.5);
    expectSmooth(10000);
    mixer.Change(voice, {.volume = 0.5f});
    expectSmooth(5000);
    mixer.SetVolume(0.5f);
    expectSmooth(2500);
    mixer.Stop(voice);
    // For the caller the voice is gone at once, while its sound still fades. Once that is heard,
    // the mixer must have let go of the clip.
    EXPECT_FALSE(mixer.IsAlive(voice));
    expectSmooth(0);
    mixer.Hear(mixer.MixedSeconds());
    EXPECT_EQ(clip.use_count(), 1);
}

TEST(Mixer, KnowsWhenASoundIsHeardThatStartsNow) {
    Mixer mixer;
    Mix(mixer, 1000);
    mixer.Hear(300.0 / Rate);
    // 1000 frames mixed and 300 heard leave 700 ahead, so what is played now starts at stream
    // frame 1000.
    double start = 300.0 / Rate + mixer.SecondsAhead();
    int voice = mixer.Play(Ramp(1000), {});
    Mix(mixer, 500);
    mixer.Hear(start);
    EXPECT_NEAR(mixer.Time(voice) * Rate, 0, 0.001);
    mixer.Hear(start + 100.0 / Rate);
    EXPECT_NEAR(mixer.Time(voice) * Rate, 100, 0.001);
}

} // namespace
