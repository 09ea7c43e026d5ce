#pragma once

#include "client/avatar/DanceMotionUtility.h"
#include "client/rhythm/notes/SkillPlan.h"

// All rows of arrows of a song, each with the move that belongs to it. From the same seed every client of a room gets
// the same ones. The clips are loaded here, before the song.
class SkillTable {
public:
    using Skill = std::shared_ptr<E_DanceBattleSkillInfo>;

    // Gives the draw, for who needs more rows from it.
    KeyNoteDraw Create(const MusicCSVData& music, const SkillPlan& plan, const KeyNoteTables& tables,
                       KeyNoteType noteType, KeyNoteDifficulty difficulty, int randomSeed);

    Skill Find(int madiIndex) const;         // none when nothing begins in that bar
    Skill FindByIndex(int skillIndex) const; // of that number
    int Count() const { return static_cast<int>(_skills.size()); }
    bool IsLast(const ArrowSkillInfo& skill) const { return skill.SkillIndex + 1 == Count(); }
    Shared<AnimationClip> GetMotionClip(const ArrowSkillInfo& skill) const; // may be none

private:
    std::map<int, Skill> _skills;                // by their bars
    std::map<int, Shared<AnimationClip>> _clips; // by their motions
};
