/*
 * Checks how loud sounds are played and when they end, with the real mixer but no audible output.
 * The set-up writes a single sound into a folder of its own, so every other effect is one whose
 * file is missing. Loudness is measured in the mixed samples or read from the audio source, and
 * compared to the products of the two volumes set beforehand.
 */
#include "client/app/sound/SoundManager.h"
#include "client/app/sound/SoundManagerEntryExtension.h"
#include "client/base/CommonBehaviour.h"
#include "engine/audio/Audio.h"
#include "engine/content/Files.h"
#include "engine/scene/SceneWorld.h"
#include "tests/app/Hum.h"

#include <gtest/gtest.h>

namespace {

class SoundManagerTest : public testing::Test {
protected:
    void SetUp() override {
        Audio::Start(/*isSilent=*/true);
        std::string folder = Files::DataFolder() + "/Sounds";
        Files::Write(folder + "/Sound/Common/btn_contents.wav", Hum(10000));
        // The folder has to be in place before the manager initializes, so that it finds the sound
        // written above.
        Files::SetContentFolder(folder);
        sounds.Initialize();
        sounds.ChangeSFXVolume(0.8f, 0.7f);
    }
    void TearDown() override {
        // Objects that still hold audio sources go before the audio itself is shut down.
        SceneWorld::Instance().Clear();
        Audio::Shutdown();
        Files::SetContentFolder(_before[0], {_before.begin() + 1, _before.end()});
    }
    // How loud everything is, compared to the sound itself.
    static float Loudness() {
        std::vector<float> stereo(2 * 4096);
        // Mixing also moves the playing sounds on by 4096 frames. Only the last sample is looked
        // at, divided by the hum's 10000 as a fraction of full scale, so a volume of 0.56 comes
        // out as about 0.56.
        Mixer::Main().Mix(stereo.data(), 4096);
        return stereo.back() / (10000 / 32768.f);
    }
    SoundManager& sounds = SoundManager::Instance();
    CommonBehaviour& owner = *SceneObject::Create("Owner").AddComponent<CommonBehaviour>();

private:
    std::vector<std::string> _before = Files::ContentFolders();
};

} // namespace

TEST_F(SoundManagerTest, TakesThePlayersVolumeTwiceForIdsAndOnceForClips) {
    Shared<AudioClip> clip = sounds.GetAudioClip(FXSound::Btn_contents);
    ASSERT_TRUE(clip);
    sounds.Play(FXSound::Btn_contents);
    // The two volumes make 0.8 * 0.7 = 0.56. Played by id, a sound takes this twice, 0.56 * 0.56 =
    // 0.3136; played as a clip, once.
    EXPECT_NEAR(Loudness(), 0.3136f, 0.01f);
    // Sounds add up in the mix, so one must end before the next is measured.
    sounds.Stop();
    sounds.Play(clip);
    EXPECT_NEAR(Loudness(), 0.56f, 0.01f);
    sounds.Stop();
    EXPECT_NEAR(sounds.TakePlay(owner, FXSound::Btn_contents, 1, 1, 0, /*repeat=*/false).Value()->Volume(), 0.3136f,
                1e-4f);
    EXPECT_NEAR(sounds.TakePlay(owner, clip, 1, 1, 0, /*repeat=*/false).Value()->Volume(), 0.56f, 1e-4f);
    EXPECT_EQ(sounds.TakePlay(owner, clip, 1, 1, 0, /*repeat=*/false, /*ignoreOptionValume=*/true).Value()->Volume(),
              1);
}

TEST_F(SoundManagerTest, TheExtensionTakesThePlayersVolumeOnceForLoops) {
    constexpr bool repeat = true;
    EXPECT_FALSE(SoundManagerEntryExtension::TakePlay(owner, FXSound::None, 1, 1, 0, repeat));
    // The loop plays on although its wrapper is dropped here. Played by id, it still takes the
    // volume only once, unlike TakePlay of the manager.
    SoundManagerEntryExtension::TakePlay(owner, FXSound::Btn_contents, 1, 1, 0, repeat);
    EXPECT_NEAR(Loudness(), 0.56f, 0.01f);
}

TEST_F(SoundManagerTest, PlaysNothingForWhatIsNotThere) {
    sounds.Play(FXSound::None);
    sounds.Play(FXSound::Item_Get); // its package isn't loaded
    EXPECT_EQ(Loudness(), 0);
    EXPECT_FALSE(sounds.TakePlay(owner, FXSound::None, 1, 1, 0, /*repeat=*/true));
    // An id without a loaded clip still gives a source, only a silent one, whereas None gives an
    // empty wrapper.
    ObjectPoolWrapper<AudioSource> silent = sounds.TakePlay(owner, FXSound::Item_Get, 1, 1, 0, /*repeat=*/true);
    ASSERT_TRUE(silent);
    EXPECT_FALSE(silent.Value()->IsPlaying());
}

TEST_F(SoundManagerTest, ALoopEndsWithItsOwnerAtTheLatest) {
    const Shared<AudioClip> clip = sounds.GetAudioClip(FXSound::Btn_contents);
    using Loop = ObjectPoolWrapper<AudioSource>;
    // The order matters: a deactivated owner is activated again for the next round, but a
    // destroyed one can't be, so that case comes last.
    const std::pair<const char*, std::function<void(const Loop&)>> ends[] = {
        {"given back", [](const Loop& loop) { loop.Release(); }},
        {"deactivated", [this](const Loop&) { owner.GetObject().SetActive(false); }},
        {"gone with its scene", [this](const Loop&) { DestroyNow(owner.GetObject()); }}};
    for (const auto& [name, end] : ends) {
        owner.GetObject().SetActive(true);
        const Loop loop = sounds.TakePlay(owner, clip, 1, 1, 0, /*repeat=*/true);
        // Held apart from the wrapper, so that the source can still be examined after the loop has
        // been given back. It must have let go of its clip too.
        const Ref<AudioSource> source = loop.Value();
        EXPECT_TRUE(source->IsPlaying());
        end(loop);
        EXPECT_FALSE(source->IsPlaying() || source->Clip()) << name;
    }
}
