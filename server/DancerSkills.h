#pragma once

#include "server/Caller.h"

// By how much a user's rows are worth more in one kind of dance, for what he has trained and collected.
//
//     dancer.Skills = DancerSkills::Of(caller, PveType::ShowDancer); // None: only what holds everywhere
//     score = dancer.Skills.Raise(judgement, score);
class DancerSkills {
public:
    static DancerSkills Of(Caller& user, PveType content);
    void Add(SharedDefine_Skill::SkillType skill, SharedDefine_Skill::AddValueType type, double value);
    double Raise(Judgement judgement, double score); // amounts count once in a dance, percents each time

private:
    struct Bonus {
        double Part = 0, Amount = 0;
    };
    SharedDefine_Skill::SkillType _content{};
    std::map<SharedDefine_Skill::SkillType, Bonus> _bonuses;
};

// News: the caller is about to dance. A family adds the skills that it has given him.
struct SkillsAsked {
    DancerSkills& Skills;
};
