#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/notes/SkillInfo.h"

// What the score grows by: a grade, or the place in a run of Perfects.
enum class JudgeMentIncreaseType : int {
    None,
    Bad,
    Cool,
    Great,
    Perfect,
    Perfect_x1,
    Perfect_x2,
    Perfect_x3,
    Perfect_x4,
    Perfect_x5,
    Max
};
DESCRIBED_ENUM(JudgeMentIncreaseType)

struct NoteLevelSeed {
    RECORD(NoteLevelSeed)
    ::NoteLevel NoteLevel{};
    float Seed = 0; // points for each right key
};
struct JudgeMentIncrease {
    RECORD(JudgeMentIncrease)
    JudgeMentIncreaseType IncreaseType{};
    float Rate = 0;
};

// The points of a bar, where no server counts them.
class A_DanceBattleScoreCalculate : public CommonBehaviour {
    COMPONENT(A_DanceBattleScoreCalculate, CommonBehaviour)
public:
    // PerfectCount: how often Perfect followed on Perfect.
    int GetCalculateScore(Judgement judgeMent, NoteLevel noteLevel, int noteSuccCount, int PerfectCount) const;

private:
    std::vector<NoteLevelSeed> _noteLevelSeedList;
    std::vector<JudgeMentIncrease> _judgeMentIncreaseList;
};
