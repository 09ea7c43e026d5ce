/*
 * Loads another scene from the title and looks at what is left of it: going to the main scene has
 * to stop the music and drop its clip, while a title loaded anew has to stand there with the
 * screen still faded out.
 */
#include "client/app/scenes/FadeInOut.h"
#include "client/app/scenes/SceneLoader.h"
#include "client/app/sound/SoundManager.h"
#include "tests/Player.h"

#include <gtest/gtest.h>

TEST(TitleScene, PlaysItsMusicUntilItIsLeft) {
    Player player;
    player.Do("start Logo\nsee LoginPop");
    const Ref<AudioSource>& music = SoundManager::Instance().GlobalBGM();
    EXPECT_EQ(music->Clip(), SoundManager::Instance().GetAudioClip(FXSound::Title_BGM));
    EXPECT_TRUE(music->IsPlaying() && music->IsLooping());
    SceneLoader::SceneLoad(SceneType::Main);
    player.Do("see Main");
    EXPECT_FALSE(music->IsPlaying());
    EXPECT_FALSE(music->Clip());
}

TEST(TitleScene, IsNotSeenBeforeItFadesIn) {
    Player player;
    player.Do("start Logo\nsee LoginPop");
    SceneLoader::SceneLoad(SceneType::Title);
    player.Do("see Loading\nsee TitleStage/Wall");
    EXPECT_TRUE(FadeInOut::Instance()->IsFadeOut());
}
