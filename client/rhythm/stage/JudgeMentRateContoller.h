#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

struct JudgeMentValue {
    RECORD(JudgeMentValue)
    ::Judgement Judgement{};
    float JudgementValue = 0; // the least closeness that earns it
};

// Turns the moment of a press into a grade: by its closeness to the ideal one, from 0 to 1.
class JudgeMentRateContoller : public CommonBehaviour {
    COMPONENT(JudgeMentRateContoller, CommonBehaviour)
public:
    Judgement GetJudgement(float beat) const;       // the ideal is the line between two bars, phase 0
    Judgement GetJudgementMiddle(float beat) const; // … the middle, 0.5
    Judgement GetJudgeMentRate(float rate) const;   // of a closeness

    // How far from the line between two bars a press may lie and still reach the least closeness, in bars.
    float OverJudgeMentRate() const;

private:
    std::vector<JudgeMentValue> _judgeMentValueList; // in the order of the grades, Miss first
};
