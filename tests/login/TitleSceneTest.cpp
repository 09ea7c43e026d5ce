#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

TEST(TitleScene, PlaysItsMusicUntilItIsLeft) {
    Player player;
    player.Do("start Logo\nwait for LoginPop");
    const Ref<AudioSource>& music = SoundManager::Instance().GlobalBGM();
    EXPECT_EQ(music->Clip(), SoundManager::Instance().GetAudioClip(FXSound::Title_BGM));
    EXPECT_TRUE(music->IsPlaying() && music->IsLooping());
    SceneLoader::SceneLoad(SceneType::Main);
    player.Do("wait for Main");
    EXPECT_FALSE(music->IsPlaying());
    EXPECT_FALSE(music->Clip());
}

TEST(TitleScene, IsNotSeenBeforeItFadesIn) {
    Player player;
    player.Do("start Logo\nwait for LoginPop");
    SceneLoader::SceneLoad(SceneType::Title);
    player.Do("wait for Loading\nwait for TitleStage/Wall");
    EXPECT_TRUE(FadeInOut::Instance()->IsFadeOut());
}
