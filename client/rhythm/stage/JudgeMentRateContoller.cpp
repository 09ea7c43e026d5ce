/*
 * Folds the phase of a press within the bar into a closeness, then looks for the best grade whose
 * threshold it reaches.
 */
#include "client/rhythm/stage/JudgeMentRateContoller.h"

#include <cmath>

DESCRIBE(JudgeMentValue, Judgement, JudgementValue)
DESCRIBE(JudgeMentRateContoller, _judgeMentValueList)

static float ClosenessToMiddle(float beat) { return std::abs(2 * (0.5f - std::abs(beat - 0.5f))); }

Judgement JudgeMentRateContoller::GetJudgement(float beat) const {
    // Moves the line between two bars to the middle: beat 0.9 becomes 1.4, then 0.4, which gives a
    // closeness of 0.8.
    float shifted = beat + 0.5f;
    return GetJudgeMentRate(ClosenessToMiddle(shifted > 1 ? shifted - 1 : shifted));
}

Judgement JudgeMentRateContoller::GetJudgementMiddle(float beat) const {
    return GetJudgeMentRate(ClosenessToMiddle(beat));
}

Judgement JudgeMentRateContoller::GetJudgeMentRate(float rate) const {
    // Miss remains when no threshold is reached.
    Judgement best = Judgement::Miss;
    for (const JudgeMentValue& value : _judgeMentValueList)
        if (rate >= value.JudgementValue) best = std::max(best, value.Judgement);
    return best;
}

float JudgeMentRateContoller::OverJudgeMentRate() const {
    float least = 1;
    for (const JudgeMentValue& value : _judgeMentValueList) least = std::min(least, value.JudgementValue);
    // A least closeness of 0.6 gives 0.2 bars to either side.
    return (1 - least) * 0.5f;
}
