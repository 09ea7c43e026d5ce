/*
 * Checks a label that counts up to a number and swells while it does. MakeNumber builds the label,
 * SetCount starts the count, and after some time has passed the text and the scale are read back
 * from the scene.
 */
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/ui/TextLabel.h"
#include "tests/ui/MotionFixture.h"

namespace {

class TextCountAnimationTest : public MotionFixture {
protected:
    TextCountAnimation& MakeNumber(const std::string& fields = "") {
        // The scale is 2 rather than 1, to show that the label swells from its own size and
        // returns to it.
        Show("<Rect name='score' scale='2 2 1'><TextLabel/><TextCountAnimation " + fields + "/></Rect>");
        return Get<TextCountAnimation>("score");
    }
    static std::string Text() { return Get<TextLabel>("score").Text(); }
    static float Size() { return At("score").GetTransform().LocalScale().x; }
};

TEST_F(TextCountAnimationTest, CountsUpAndSwells) {
    TextCountAnimation& score = MakeNumber();
    score.SetCount(1501);
    Pass(0.26);
    // 0.26 of the default half second is 52 percent, and 780.52 is cut to its whole part.
    EXPECT_EQ(Text(), "780");
    EXPECT_GT(Size(), 2);
    Pass(0.26);
    EXPECT_EQ(Text(), "1,501");
    EXPECT_EQ(Size(), 2);
}

TEST_F(TextCountAnimationTest, CountsOnFromTheTargetBefore) {
    TextCountAnimation& score = MakeNumber();
    score.SetCount(1000);
    Pass(0.1);
    // The first count is broken off. The second begins at 1000, the target that wasn't reached
    // yet, and CurrentValue already gives the new target.
    score.SetCount(2000, 1);
    EXPECT_EQ(Text(), "1,000");
    EXPECT_EQ(score.CurrentValue(), 2000);
    Pass(0.5);
    EXPECT_EQ(Text(), "1,500");
    Pass(0.5);
    EXPECT_EQ(Size(), 2);
}

TEST_F(TextCountAnimationTest, CountsBeyondThirtyTwoBits) {
    TextCountAnimation& score = MakeNumber();
    score.Initialize(4'000'000'000);
    // Start, middle and target all exceed the largest signed 32 bit number, 2,147,483,647.
    score.SetCount(8'000'000'000, 1);
    Pass(0.5);
    EXPECT_EQ(Text(), "6,000,000,000");
    Pass(0.5);
    EXPECT_EQ(Text(), "8,000,000,000");
}

TEST_F(TextCountAnimationTest, WritesNumbersAsWanted) {
    struct Case {
        const char* fields;
        int64_t count;
        const char* text;
    };
    // Zero gets no plus sign, and with viewZero off it leaves the label empty.
    const Case cases[] = {
        {"", -1500, "-1,500"},           {"_useComma='false'", 1500, "1500"},
        {"viewZero='false'", 0, ""},     {"viewZero='false' _usePlusMark='true'", 5, "+5"},
        {"_usePlusMark='true'", 0, "0"}, {"_useStringFormat='true' _stringFormatKey='Lv. {0}'", 12, "Lv. 12"},
    };
    for (const Case& c : cases) {
        MakeNumber(c.fields).SetCountText(c.count);
        EXPECT_EQ(Text(), c.text) << c.fields;
    }
}

} // namespace
