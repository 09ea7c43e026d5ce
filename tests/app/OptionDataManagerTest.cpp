/*
 * Checks that options begin with their defaults, reach the sound and survive a restart. Options
 * live in a manager that each test makes anew, while the stored values are in Preferences and the
 * volume is in the global music source. LoadOptionData comes first in each test, after any values
 * that the test stores beforehand.
 */
#include "client/app/options/OptionDataManager.h"
#include "client/app/language/LanguageUtility.h"
#include "client/app/options/QualityManager.h"
#include "client/app/sound/SoundManager.h"
#include "engine/content/Preferences.h"
#include "engine/scene/SceneWorld.h"

#include <gtest/gtest.h>

class OptionDataManagerTest : public testing::Test {
protected:
    // Loading the options sets the volume of the music, so the sound has to be there before.
    void SetUp() override { SoundManager::Instance().Initialize(); }
    void TearDown() override { SceneWorld::Instance().Clear(); }
    static float Music() { return SoundManager::Instance().GlobalBGM()->Volume(); }
    OptionDataManager options;
};

TEST_F(OptionDataManagerTest, BeginsWithDefaultsAndStoresThem) {
    options.LoadOptionData();
    EXPECT_FLOAT_EQ(Music(), 0.075f);
    EXPECT_EQ(options.QualityLevelType(), QualityLevelType::High);
    EXPECT_TRUE(options.IsIngameNicknameOn() && options.IsSystemNotification());
    EXPECT_TRUE(Preferences::HasKey("BgmVolume") && Preferences::HasKey("MaxBeatJudgementControlValue"));
    // These get no stored value from a mere load, unlike the volume.
    for (const char* key : {"LanguageType", "LoginType", "WebViewShow", "WebViewDay", "SysteamNotification"})
        EXPECT_FALSE(Preferences::HasKey(key)) << key;
}

TEST_F(OptionDataManagerTest, OnlyOneMeansOn) {
    // Two is neither on nor off. The notification is on by default, so this also shows that a
    // stored value other than 1 doesn't fall back to the default.
    for (const char* key : {"BgmVolumeMute", "InGameStageOn", "SysteamNotification"}) Preferences::SetInt(key, 2);
    options.LoadOptionData();
    EXPECT_FALSE(options.BGMVolumeMute() || options.IsIngameStageOn() || options.IsSystemNotification());
}

TEST_F(OptionDataManagerTest, MutedMusicKeepsItsVolume) {
    options.LoadOptionData();
    options.SetBGMVolumeMute(true);
    // Changed while muted, it stays silent but is remembered: after unmuting, an option of 0.5
    // sounds as 0.125.
    options.SetBGMVolume(0.5f);
    EXPECT_EQ(Music(), 0);
    options.SetBGMVolumeMute(false);
    EXPECT_FLOAT_EQ(Music(), 0.125f);
}

TEST_F(OptionDataManagerTest, IsTheSameAfterARestart) {
    int changes = 0;
    auto count = Action<void()>::WithoutOwner([&] { ++changes; });
    // Added before the load, so the single change expected below covers loading and choosing
    // together.
    LanguageUtility::ChangeLanguageCallback().Add(count);
    options.LoadOptionData();
    options.SetLanguageType(LanguageType::English);
    LanguageUtility::ChangeLanguageCallback().Remove(count);
    EXPECT_EQ(changes, 1);
    options.SetWebViewDonShowDay("2024-05-01");
    options.SetWebViewDontShowToDayState(true);
    // A second manager shares nothing with the first but the stored values, as after a restart.
    OptionDataManager next;
    next.LoadOptionData();
    EXPECT_EQ(next.LanguageType(), LanguageType::English);
    EXPECT_TRUE(next.IsWebViewDontShowToDayState());
    EXPECT_EQ(next.WebViewDonShowDay(), "2024-05-01");

    Preferences::SetInt("LanguageType", static_cast<int>(LanguageType::French)); // no longer offered
    // A stored language that isn't offered gives way to the default one.
    next.LoadOptionData();
    EXPECT_EQ(next.LanguageType(), LanguageUtility::GetDefaultLanguage());
}
