#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

// The least closeness to the exact time, from 0 to 1, that earns a grade: for who comes before it, and at it or after
// it.
struct PopStarJudgeMentValue {
    RECORD(PopStarJudgeMentValue)
    ::Judgement Judgement{};
    float FrontJudgementValue = 0, BackJudgementValue = 0;
};

// Turns the moment of a touch into a grade.
class PopStarJudgementRateController : public CommonBehaviour {
    COMPONENT(PopStarJudgementRateController, CommonBehaviour)
public:
    // Both are parts of the time in which the note can be touched: the moment itself, and the exact one.
    Judgement GetJudgement(float beat, float frontJudgementTimeRate) const;

private:
    std::vector<PopStarJudgeMentValue> _judgeMentValueList;
};
