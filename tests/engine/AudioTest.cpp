#include "engine/audio/Audio.h"
#include "engine/audio/Mixer.h"

#include <SDL2/SDL.h>
#include <gtest/gtest.h>
#include <thread>

namespace {

Shared<AudioClip> Silence(int seconds) {
    return std::make_shared<AudioClip>(std::vector<int16_t>(seconds * 8000), 1, 8000);
}

// The only test in real time: the device's own thread fetches the stream, and a headset is plugged in.
TEST(AudioDevice, CanChangeWhileSoundsPlay) {
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    SDL_InitSubSystem(SDL_INIT_EVENTS); // as the window does
    Audio::Start(/*isSilent=*/false);
    Mixer& mixer = Mixer::Main();
    int song = mixer.Play(Silence(100), {}), loop = mixer.Play(Silence(1), {.isLooping = true});
    bool hasChanged = false;
    struct : Object {
    } listener;
    Audio::OnDeviceChanged().Add(&listener, [&] { hasChanged = true; });
    auto waitFor = [](auto condition) {
        for (int i = 0; i < 6000 && !condition(); i++) {
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
            Audio::Update();
        }
        return condition();
    };
    EXPECT_TRUE(waitFor([&] { return mixer.Time(song) > 0.05; }));
    EXPECT_FALSE(hasChanged);
    SDL_Event plugged{.type = SDL_AUDIODEVICEADDED};
    SDL_PushEvent(&plugged);
    EXPECT_TRUE(waitFor([&] { return hasChanged; }));
    EXPECT_FALSE(mixer.IsAlive(song));
    double time = mixer.Time(loop);
    EXPECT_TRUE(waitFor([&] { return mixer.Time(loop) != time; }));

    SDL_QuitSubSystem(SDL_INIT_AUDIO); // the sound server ends: no device can be opened any more, and none comes
    hasChanged = false;
    SDL_Event unplugged{.type = SDL_AUDIODEVICEREMOVED};
    SDL_PushEvent(&unplugged);
    EXPECT_TRUE(waitFor([&] { return hasChanged; }));
    hasChanged = false;
    EXPECT_TRUE(waitFor([&] { return hasChanged; })) << "found again";
    time = mixer.Time(loop);
    EXPECT_TRUE(waitFor([&] { return mixer.Time(loop) != time; }));
    mixer.Stop(loop);
    Audio::Shutdown();
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}

} // namespace
