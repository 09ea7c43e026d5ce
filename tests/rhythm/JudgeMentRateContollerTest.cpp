/*
 * Checks how a place in the beat becomes a grade, with thresholds that MakeRates reads from a
 * small template. The cases fit a rate of |1 - 2 * beat|, which is 1 on the bar line and 0 halfway
 * between two; the grade is the highest one whose threshold the rate reaches.
 */
#include "client/rhythm/stage/JudgeMentRateContoller.h"

#include "engine/scene/TemplateReader.h"

#include <gtest/gtest.h>

static JudgeMentRateContoller& MakeRates(const std::string& items) {
    std::string text = "<Object><JudgeMentRateContoller><_judgeMentValueList>" + items +
                       "</_judgeMentValueList></JudgeMentRateContoller></Object>";
    return *TemplateReader(text, "test.xml").ReadTree().GetComponent<JudgeMentRateContoller>();
}

TEST(JudgeMentRates, GradeAPressByItsDistanceFromTheBarLine) {
    auto& rates = MakeRates(R"(<Item Judgement="Miss" JudgementValue="0"/><Item Judgement="Bad" JudgementValue="0.5"/>
        <Item Judgement="Cool" JudgementValue="0.75"/><Item Judgement="Great" JudgementValue="0.8"/>
        <Item Judgement="Perfect" JudgementValue="0.9"/>)");
    using enum Judgement;
    // For example, 0.06 gives a rate of 0.88, enough for Great at 0.8 but not for Perfect at 0.9.
    struct {
        float beat;
        Judgement judgement;
    } cases[] = {
        {0, Perfect}, {0.049f, Perfect}, {0.96f, Perfect}, {0.06f, Great}, {0.125f, Cool}, {0.875f, Cool},
        {0.25f, Bad}, {0.75f, Bad},      {0.3f, Miss},     {0.5f, Miss},   {0.9f, Cool}}; // in 32 bits just too far
                                                                                          // away for 0.8
    for (const auto& [beat, judgement] : cases) EXPECT_EQ(rates.GetJudgement(beat), judgement) << beat;
    // The middle variant turns the scale round: halfway between the lines is best.
    EXPECT_EQ(rates.GetJudgementMiddle(0.5f), Perfect);
    EXPECT_EQ(rates.GetJudgementMiddle(0), Miss);
    EXPECT_EQ(rates.GetJudgeMentRate(0.8f), Great);
    // NaN compares false with every threshold.
    EXPECT_EQ(rates.GetJudgeMentRate(NAN), Miss);
    EXPECT_FLOAT_EQ(rates.OverJudgeMentRate(), 0.5f);
}

TEST(JudgeMentRates, CountTheHighestGradeWhateverTheirOrder) {
    auto& rates =
        MakeRates(R"(<Item Judgement="Perfect" JudgementValue="0.6"/><Item Judgement="Cool" JudgementValue="0.5"/>)");
    EXPECT_EQ(rates.GetJudgeMentRate(0.7f), Judgement::Perfect);
    // Half of what the lowest threshold leaves up to 1: (1 - 0.5) / 2 = 0.25.
    EXPECT_FLOAT_EQ(rates.OverJudgeMentRate(), 0.25f);
    EXPECT_EQ(MakeRates("").GetJudgement(0), Judgement::Miss);
}
