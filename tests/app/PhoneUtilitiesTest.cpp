/*
 * Checks adverts, banners and the picking of pictures against a simulated phone. Each test sets
 * how the phone will answer, starts a request with callbacks made by Note, and moves time on with
 * Pass. The callbacks write what they get into one string, so a comparison shows the kind of
 * answer, its values and their number at once. Nothing is answered until the task runner steps.
 */
#include "client/app/phone/ADUtility.h"
#include "client/app/phone/GalleryPickerUtility.h"
#include "engine/content/Files.h"
#include "engine/core/Clock.h"
#include "engine/device/Device.h"
#include "engine/device/local/LocalAds.h"
#include "engine/device/local/LocalDevice.h"
#include "engine/render/Texture.h"
#include "engine/task/TaskRunner.h"

#include <gtest/gtest.h>

class PhoneUtilitiesTest : public testing::Test {
protected:
    // The device is shared, so its settings go back to their defaults.
    void TearDown() override { Phone() = {}; }
    static LocalSettings& Phone() { return LocalDevice::Instance().settings; }
    // Five steps rather than one, so that work which waits several times in a row can get through.
    static void Pass(double seconds) {
        for (int i = 0; i < 5; ++i) {
            Clock::Advance(seconds / 5);
            TaskRunner::Instance().StepFrame();
        }
    }
    // Makes a callback that appends its name and values, as in "rewarded 1;". Appending means that
    // a second answer can't hide. It points to the test, so it must not be called after the test
    // ends.
    template <class... A> Action<void(A...)> Note(const std::string& name) {
        return Action<void(A...)>::WithoutOwner(
            [this, name](const A&... values) { heard += name + (std::string() + ... + Describe(values)) + ";"; });
    }
    static std::string Describe(const std::string& text) { return " " + text; }
    // Takes a bool too, which becomes 1 or 0.
    static std::string Describe(int number) { return " " + std::to_string(number); }
    // A texture shows as its width and height.
    static std::string Describe(const Shared<Texture>& t) { return Describe(t->Width()) + Describe(t->Height()); }

    std::string heard;
};

TEST_F(PhoneUtilitiesTest, AnAdvertEndsInOneAnswer) {
    struct Case {
        LocalAnswer load, show;
        const char* heard;
    };
    // Broken off while showing, an advert still counts as an answer, but without the reward; a
    // failure to load or to show is an error.
    const Case cases[] = {
        {{}, {}, "rewarded 1;"},
        {{}, {.cancel = true}, "rewarded 0;"},
        {{.fail = "no advert"}, {}, "error no advert;"},
        {{}, {.fail = "can't be shown"}, "error can't be shown;"},
    };
    for (const Case& c : cases) {
        Phone() = {.loadAd = c.load, .showAd = c.show};
        heard.clear();
        ADUtility::ShowRewardAD(Note<bool>("rewarded"), Note<std::string>("error"));
        Pass(1);
        EXPECT_EQ(heard, c.heard);
    }
    Phone() = {.hasAds = false};
    EXPECT_TRUE(ADUtility::IsInvalidPlatform(/*useMsg=*/false));
}

TEST_F(PhoneUtilitiesTest, AnAdvertMayBeLongButMustCome) {
    auto show = [this](LocalAnswer load, LocalAnswer show) {
        Phone() = {.loadAd = load, .showAd = show};
        ADUtility::ShowRewardAD(Note<bool>("rewarded"), Note<std::string>("error"));
    };
    // Loaded after 20 seconds and shown for 200, it ends at 220. After 25 and 125 seconds nothing
    // may be heard yet; at 225 the reward is due.
    show({.delay = 20}, {.delay = 200});
    Pass(25);
    Pass(100);
    EXPECT_EQ(heard, "");
    Pass(100);
    EXPECT_EQ(std::exchange(heard, ""), "rewarded 1;");

    // Loading would take 35 seconds, but the request has given up by 32. The ten seconds after
    // that go past the end of loading, and the late advert must stay silent.
    show({.delay = 35}, {});
    Pass(32);
    EXPECT_TRUE(heard.starts_with("error ")) << heard;
    heard.clear();
    Pass(10);
    EXPECT_EQ(heard, "") << "it isn't shown any more";
}

TEST_F(PhoneUtilitiesTest, AdvertsWithoutARewardEndInOneAnswer) {
    for (auto show : {&ADUtility::ShowInterstitialAD, &ADUtility::ShowBanner})
        for (auto [failure, expected] : {std::pair{"", "complete;"}, {"no fill", "error ;"}}) {
            // An empty failure means success. The reason "no fill" isn't passed on: the error
            // arrives with an empty text.
            Phone().loadAd.fail = failure;
            show(Note<>("complete"), Note<std::string>("error"));
            Pass(1);
            EXPECT_EQ(std::exchange(heard, ""), expected);
        }
}

TEST_F(PhoneUtilitiesTest, TheBannerStaysUntilItIsHiddenOrDestroyed) {
    const LocalAds::Banner& banner = static_cast<LocalAds&>(Device::Ads()).GetBanner();
    // Works without callbacks as well.
    ADUtility::ShowBanner({}, {});
    Pass(1);
    ADUtility::SetBannerPosition(10, 20);
    EXPECT_TRUE(banner.IsShown());
    EXPECT_EQ(banner.position, Vector2(10, 20));
    // Compares the proportion alone, as the size in pixels may be scaled.
    EXPECT_FLOAT_EQ(ADUtility::GetWidthInPixels() / ADUtility::GetHeightInPixels(), 320.0f / 50);
    for (bool enable : {false, true}) {
        ADUtility::EnableBanner(enable);
        EXPECT_EQ(banner.IsShown(), enable);
        EXPECT_EQ(ADUtility::IsVisibleBanner(), enable);
    }

    ADUtility::ShowBanner(Note<>("complete"), Note<std::string>("error"));
    // No time has passed since the request, so the banner is still loading. Its request ends with
    // an error instead of staying unanswered.
    ADUtility::DestroyBanner();
    Pass(1);
    EXPECT_FALSE(banner.IsShown()) << "also one that was still loading";
    EXPECT_EQ(heard, "error ;");
}

// The picture is 40 by 30. Of the four numbers heard, the first two are the texture's size, the
// others the size after cropping but before resizing.
TEST_F(PhoneUtilitiesTest, HandsOverThePickedPicture) {
    std::string picture = Files::DataFolder() + "/picked.png";
    Files::Write(picture, ImageData(40, 30).EncodePng());
    Files::Write(picture + ".txt", "no picture");
    struct Case {
        LocalSettings phone;
        bool isCrop, isResize;
        const char* heard;
    };
    // Resizing gives 8 by 4 and still tells 40 by 30. Cropping cuts a square from the shorter
    // side, so all four numbers are 30. Breaking off the crop cancels the whole request.
    const Case cases[] = {
        {{.picture = picture}, false, false, "picture 40 30 40 30;"},
        {{.picture = picture}, false, true, "picture 8 4 40 30;"},
        {{.picture = picture}, true, false, "picture 30 30 30 30;"},
        {{.picture = picture, .cropPicture = {.cancel = true}}, true, false, "cancel;"},
        {{.picture = "/none.png"}, false, false, "error File not found. Path : /none.png;"},
        {{.pickPicture = {.fail = "not allowed"}}, false, false, "error not allowed;"},
        {{.pickPicture = {.cancel = true}}, false, false, "cancel;"},
    };
    auto open = [&](bool isCrop, bool isResize) {
        GalleryPickerUtility::OpenGallery(Note<Shared<Texture>, int, int>("picture"), Note<std::string>("error"),
                                          Note<>("cancel"), isCrop, isResize, 8, 4);
    };
    for (const Case& c : cases) {
        // Replaces all settings, so nothing is left of the case before.
        Phone() = c.phone;
        heard.clear();
        open(c.isCrop, c.isResize);
        Pass(1);
        EXPECT_EQ(heard, c.heard);
    }

    heard.clear();
    // This file exists but holds no image, so the error comes from reading it and not from finding
    // it.
    Phone() = {.picture = picture + ".txt"};
    open(/*isCrop=*/false, /*isResize=*/false);
    Pass(1);
    EXPECT_TRUE(heard.starts_with("error ")) << heard;

    heard.clear();
    Phone() = {.picture = picture};
    // Both requests start before any step. The first gets no answer at all, not even a cancel.
    open(/*isCrop=*/false, /*isResize=*/false);
    open(/*isCrop=*/false, /*isResize=*/true);
    Pass(1);
    EXPECT_EQ(heard, "picture 8 4 40 30;") << "only the newest request is answered";
}
