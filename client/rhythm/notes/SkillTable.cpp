/*
 * Builds the skills of a song and finds them again by bar or by index, with the clip for each
 * one's motion. Create has to run before the lookups, which give null for what they don't know.
 */
#include "client/rhythm/notes/SkillTable.h"

#include "client/data/CSVDataManager.h"

KeyNoteDraw SkillTable::Create(const MusicCSVData& music, const SkillPlan& plan, const KeyNoteTables& tables,
                               KeyNoteType noteType, KeyNoteDifficulty difficulty, int randomSeed) {
    KeyNoteDraw notes(tables, noteType, difficulty, plan, randomSeed);
    DanceMotionDraw motions(CSVDataManager::DANCE_MOTION, randomSeed);
    _skills.clear();
    for (const SkillPlan::Place& place : plan.GetPlaces(music)) {
        bool isAnyFinish = place.IsFinish() || place.IsExtremeFinish();
        // Each place draws one row and one move, in the order of the plan, even if the row comes
        // back empty. Skipping a draw would shift the later ones and break the match between
        // clients.
        std::vector<A_DanceBattleNoteInfo> row = notes.GetUniqueRandomNoteList(place.level);
        int motion = motions.GetUniqueRandomMotionIndex(isAnyFinish);
        _skills[place.madi] = std::make_shared<E_DanceBattleSkillInfo>(
            place.skillIndex, std::move(row), place.IsFinish(), motion, place.IsExtremeFinish(), place.isExtreme);
        _clips.try_emplace(motion, DanceMotionUtility::LoadDanceMotionClip(motion));
    }
    // Handed back with its draws already made, so that the caller can go on from there.
    return notes;
}

// A skill is known only by its first bar: if it starts at 12 and takes two bars, Find(13) gives
// null.
SkillTable::Skill SkillTable::Find(int madiIndex) const {
    auto found = _skills.find(madiIndex);
    return found == _skills.end() ? nullptr : found->second;
}

SkillTable::Skill SkillTable::FindByIndex(int skillIndex) const {
    auto found = std::ranges::find(_skills, skillIndex, [](const auto& entry) { return entry.second->SkillIndex; });
    return found == _skills.end() ? nullptr : found->second;
}

Shared<AnimationClip> SkillTable::GetMotionClip(const ArrowSkillInfo& skill) const {
    auto found = _clips.find(skill.DanceIndex);
    return found == _clips.end() ? nullptr : found->second;
}
