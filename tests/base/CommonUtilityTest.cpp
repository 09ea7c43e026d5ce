/*
 * Tests the small helpers that the client uses everywhere: deferred calls, short texts for counts,
 * colours, emojis, limits and layers, and the DelayChecker. Nothing here waits for real time. The
 * tests move the Clock and step the TaskRunner by hand, and both are shared by the process, so
 * they are reset or cleared around the tests that use them.
 */
#include "client/base/CommonUtility.h"
#include "client/base/DelayChecker.h"
#include "engine/core/Clock.h"
#include "engine/scene/SceneWorld.h"
#include "engine/task/TaskRunner.h"

#include <gtest/gtest.h>

namespace {

// Counts the calls that arrive. The counting actions hold a bare pointer to the fixture, so
// TearDown must drop the tasks that are left before the fixture dies.
class DeferredCallTest : public testing::Test {
protected:
    void SetUp() override { Clock::Reset(); }
    void TearDown() override { TaskRunner::Instance().Clear(); }
    // Passes one frame in its order: the time, the tasks, the end of the frame. It runs no fixed
    // step, which the test of FixedStep relies on.
    static void Frame(double seconds = 0.1) {
        Clock::Advance(seconds);
        TaskRunner::Instance().StepFrame();
        TaskRunner::Instance().StepEndOfFrame();
    }
    Action<void()> Count() {
        return Action<void()>::WithoutOwner([this] { ++calls; });
    }
    int calls = 0;
};

} // namespace

TEST_F(DeferredCallTest, CountsFrames) {
    // For -1 and 0 the inner loop doesn't run, so the call must have come inside Invoke itself.
    // For 3 it comes with the third frame and not before.
    for (int frames : {-1, 0, 1, 3}) {
        calls = 0;
        CommonUtility::Invoke(Count(), frames);
        for (int passed = 0; passed < frames; ++passed) {
            EXPECT_EQ(calls, 0);
            Frame();
        }
        EXPECT_EQ(calls, 1) << frames;
    }
    // Without a function there is no task, and the handle says so.
    EXPECT_FALSE(CommonUtility::Invoke(nullptr, 2));
}

TEST_F(DeferredCallTest, ComesAtItsPlaceInTheFrame) {
    CommonUtility::Invoke(Count(), InvokeDelayType::EndOfFrame);
    // The two halves of a frame are stepped apart here to look in between them.
    TaskRunner::Instance().StepFrame();
    EXPECT_EQ(calls, 0);
    TaskRunner::Instance().StepEndOfFrame();
    EXPECT_EQ(calls, 1);
    CommonUtility::Invoke(Count(), InvokeDelayType::FixedStep);
    Frame();
    EXPECT_EQ(calls, 1);
    TaskRunner::Instance().StepFixed();
    EXPECT_EQ(calls, 2);
    CommonUtility::Invoke(Count(), static_cast<InvokeDelayType>(7));
    EXPECT_EQ(calls, 3) << "an unknown place is at once";
}

TEST_F(DeferredCallTest, RepeatsUntilItIsToldToStop) {
    bool goesOn = true;
    auto func = Action<bool()>::WithoutOwner([&] {
        ++calls;
        return goesOn;
    });
    // Five frames of a second leave room for five calls, but the count ends them at 3.
    CommonUtility::InvokeDelayRepeat(func, 1, 3);
    for (int i = 0; i < 5; ++i) Frame(1);
    EXPECT_EQ(calls, 3);
    // A count of 0 sets no end: five more frames make 3 + 5 = 8.
    TaskHandle endless = CommonUtility::InvokeDelayRepeat(func, 1, 0);
    for (int i = 0; i < 5; ++i) Frame(1);
    EXPECT_EQ(calls, 8);
    goesOn = false;
    for (int i = 0; i < 5; ++i) Frame(1);
    // The call that returns false is counted too, hence 9, and it is the last.
    EXPECT_EQ(calls, 9);
    EXPECT_FALSE(endless.IsRunning());
}

TEST(CommonUtility, ShortensCounts) {
    // Counts are cut and not rounded, so 1999 gives 1.9K. A tenth of zero is left out, as in 1050,
    // and so is the tenth from ten units on, as in 12345. Above the range it stays at 999M.
    const std::pair<int64_t, const char*> cases[] = {
        {0, "0"},       {999, "999"},     {1000, "1K"},    {1050, "1K"},      {1500, "1.5K"},      {1999, "1.9K"},
        {12345, "12K"}, {999999, "999K"}, {1000000, "1M"}, {1234567, "1.2M"}, {123456789, "123M"}, {1234567890, "999M"},
    };
    for (auto [count, text] : cases) EXPECT_EQ(CommonUtility::ConvertToSimbolNumber(count), text);
}

TEST(CommonUtility, WritesAndReadsColours) {
    // The alpha isn't written. 0.5 * 255 = 127.5 becomes 128, which is 80, while 0.3 * 255 = 76.5
    // below becomes 76, which is 4C. Values outside 0 to 1 are limited first.
    EXPECT_EQ(CommonUtility::ColorToStringRGB({1, 0.5f, 0, 0.2f}), "FF8000");
    EXPECT_EQ(CommonUtility::ColorToStringRGB({0.3f, 2, -1}), "4CFF00"); // a half goes to the even number
    Color skin = CommonUtility::StringToColor("FBC3A6");
    EXPECT_EQ(CommonUtility::ColorToStringRGB(skin), "FBC3A6");
    EXPECT_EQ(CommonUtility::StringToColor("#FBC3A6"), skin);
    EXPECT_EQ(CommonUtility::StringToColor("F00"), Color(1, 0, 0));
    // A wrong length, a wrong digit or a second # gives the default colour and no exception.
    for (const char* text : {"", "#", "FBC3A", "GGGGGG", "##FBC3A6"})
        EXPECT_EQ(CommonUtility::StringToColor(text), Color());
}

TEST(CommonUtility, FindsAndDropsEmojis) {
    EXPECT_TRUE(CommonUtility::CheckEmoji("สวัสดี 😀"));
    EXPECT_FALSE(CommonUtility::CheckEmoji("สวัสดี ★"));
    EXPECT_EQ(CommonUtility::ReplaceEmoji("ก😀ข👍🏽"), "กข");
    // The joiners go together with the faces they connect, but the heart counts as a plain symbol
    // like the star above and stays.
    EXPECT_EQ(CommonUtility::ReplaceEmoji("👩‍❤️‍👩👨‍👩‍👧"), "❤");
}

TEST(CommonUtility, LimitsWithTheLowerBoundFirst) {
    EXPECT_EQ(CommonUtility::MinMax(5, 0, 3), 3);
    // The bounds are the wrong way round here. 5 is below 10 and becomes 10, and the upper bound 0
    // doesn't pull it down again.
    EXPECT_EQ(CommonUtility::MinMax(5, 10, 0), 10);
}

TEST(CommonUtility, SortingLayersShareTheDepthOfTheCameras) {
    EXPECT_EQ(CommonUtility::GetSortingLayerIndex("Default"), 100);
    // Forward lies half way through a span of 34900 that begins at 100, which gives 17550. An
    // unknown name gets the place of Default.
    EXPECT_EQ(CommonUtility::GetSortingLayerIndex("Forward"), 100 + 34900 / 2);
    EXPECT_EQ(CommonUtility::GetSortingLayerIndex("Nowhere"), 100);
}

TEST(CommonUtility, SetsTheLayerOfWhatIsActive) {
    SceneObject& root = SceneObject::Create();
    SceneObject &on = SceneObject::Create("on", &root), &off = SceneObject::Create("off", &root);
    SceneObject& below = SceneObject::Create("below", &on);
    off.SetActive(false);
    CommonUtility::SetLayer(root, 3, /*child=*/false);
    EXPECT_EQ(on.Layer(), 0);
    CommonUtility::SetLayer(root, 4, /*child=*/true);
    EXPECT_EQ(root.Layer(), 4);
    EXPECT_EQ(below.Layer(), 4);
    // An inactive child is passed over even when the children are included.
    EXPECT_EQ(off.Layer(), 0);
    SceneWorld::Instance().Clear();
}

TEST(DelayChecker, LetsAKeyThroughAgainAfterItsDelay) {
    Clock::Reset();
    Clock::SetDate(DateTime(2024, 5, 1).ticks);
    DelayChecker<int> checker;
    EXPECT_TRUE(checker.Check(1));
    Clock::Advance(2.9);
    // The usual delay lies between 2.9 and 3.1 seconds, and key 2 has a time of its own.
    EXPECT_FALSE(checker.Check(1));
    EXPECT_TRUE(checker.Check(2));
    Clock::Advance(0.2);
    // The delay given here counts from this call on: 5 seconds later the usual one would be over,
    // but 10 are not.
    EXPECT_TRUE(checker.Check(1, 10.0f));
    Clock::Advance(5);
    EXPECT_FALSE(checker.Check(1));

    // Without the automatic update a successful check starts no delay. Only Update does, so two
    // checks in a row succeed.
    checker = DelayChecker<int>(1, /*useAutoUpdate=*/false);
    EXPECT_TRUE(checker.Check(1) && checker.Check(1));
    checker.Update(1);
    EXPECT_FALSE(checker.Check(1));
    Clock::Reset();
}
