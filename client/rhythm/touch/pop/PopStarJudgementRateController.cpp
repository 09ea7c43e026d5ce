/*
 * Turns the distance of a touch from the exact moment into a closeness and gives the best grade
 * whose limit it reaches.
 */
#include "client/rhythm/touch/pop/PopStarJudgementRateController.h"

DESCRIBE(PopStarJudgeMentValue, Judgement, FrontJudgementValue, BackJudgementValue)
DESCRIBE(PopStarJudgementRateController, _judgeMentValueList)

Judgement PopStarJudgementRateController::GetJudgement(float beat, float frontJudgementTimeRate) const {
    // With the exact moment at 0.5, a touch at 0.4 gives 0.8 and one at 0 gives 0.
    float closeness = std::abs(2 * (0.5f - std::abs(beat - frontJudgementTimeRate)));
    Judgement best = Judgement::Miss;
    for (const PopStarJudgeMentValue& value : _judgeMentValueList) {
        float least = beat < frontJudgementTimeRate ? value.FrontJudgementValue : value.BackJudgementValue;
        // The best grade wins, so the list needs no order.
        if (closeness >= least) best = std::max(best, value.Judgement);
    }
    return best;
}
