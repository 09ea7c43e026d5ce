/*
 * Collects bonuses from whoever answers the SkillsAsked news, by way of Add, and applies those for
 * the judgement and for the content to each score.
 */
#include "server/DancerSkills.h"

using namespace SharedDefine_Skill;

static SkillType SkillFor(PveType content) {
    switch (content) {
    case PveType::ShowDancer: return SkillType::ShowDancer;
    case PveType::LordOfStar: return SkillType::LordOfStar;
    case PveType::StarAcademy: return SkillType::StarAcademy;
    case PveType::LegendCrew: return SkillType::LegendCrew;
    default: return SkillType::None;
    }
}

DancerSkills DancerSkills::Of(Caller& user, PveType content) {
    DancerSkills skills;
    skills._content = SkillFor(content);
    user.Announce(SkillsAsked{skills});
    return skills;
}

// Percent values are parts of one: 0.1 adds a tenth.
void DancerSkills::Add(SkillType skill, AddValueType type, double value) {
    Bonus& bonus = _bonuses[skill];
    (type == AddValueType::Percent ? bonus.Part : bonus.Amount) += value;
}

// Parts are summed, not multiplied: 0.1 and 0.2 turn 1000 into 1300. Amounts are used up by the
// first score that they apply to, so a score of zero returns before it can take them.
double DancerSkills::Raise(Judgement judgement, double score) {
    using enum SkillType;
    // Indexed by the judgement's number, so the order must follow that enum.
    constexpr SkillType ByJudgement[] = {None, Bad, Cool, Great, Perfect};
    if (score <= 0) return score;
    double part = 1, amount = 0;
    for (SkillType skill : {ByJudgement[static_cast<int>(judgement)], _content}) {
        part += _bonuses[skill].Part;
        amount += std::exchange(_bonuses[skill].Amount, 0);
    }
    return score * part + amount;
}
