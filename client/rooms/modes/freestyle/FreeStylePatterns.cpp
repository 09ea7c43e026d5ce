/*
 * Defines the ladder of levels for each difficulty and hands out the patterns to dance on it.
 * CreateSkillList must come first, as it fills the pools by level. Lists given out share their
 * patterns with the pools, so marking one as used counts everywhere. The finishes work on a
 * separate draw of three, which DrawFinishPatterns must make before GetFinishPatterns is called.
 */
#include "client/rooms/modes/freestyle/FreeStylePatterns.h"

#include "client/rooms/modes/freestyle/FreeStyleKeyNoteUtility.h"
#include "engine/core/Random.h"

FreeStyleLevels FreeStyleLevels::Of(KeyNoteDifficulty difficulty) {
    using enum NoteLevel;
    switch (difficulty) {
    case KeyNoteDifficulty::Normal: return {{Level_5, Level_6, Level_7, Level_8}, 8};
    case KeyNoteDifficulty::Hard: return {{Level_6, Level_7, Level_8, Level_9}, 9};
    default: return {{Level_4, Level_5, Level_6, Level_7}, 7};
    }
}

// At Normal the way is 5, 6, 7, 8, then the three finishes, then back to 6. The step by one relies
// on the enumerators following each other; the last normal level is tested first because it has to
// jump to the finish.
NoteLevel FreeStyleLevels::GetNextNoteLevel(NoteLevel level) const {
    if (level == normal.back()) return NoteLevel::Level_Finish;
    if (level == NoteLevel::Level_TripleFinish) return normal[1];
    return static_cast<NoteLevel>(static_cast<int>(level) + 1);
}

// At Normal, a failure at level 8 or at a finish leads to 6, and one at 5, 6 or 7 leads to 5. The
// comparison relies on finishes ranking above the normal levels.
NoteLevel FreeStyleLevels::GetMissJudgeMentDownNoteLevel(NoteLevel level) const {
    return level >= normal.back() ? normal[1] : normal.front();
}

void FreeStylePatterns::CreateSkillList(const FreeStyleLevels& levels, KeyNoteType noteType,
                                        KeyNoteDifficulty difficulty) {
    _skillInfoList.clear();
    // Runs on through the levels, so an index is unique within the dance.
    int skillIndex = 0;
    auto add = [&](NoteLevel level, int noteCount) {
        bool isFinish = FreeStyleLevels::IsFinish(level);
        List& list = _skillInfoList[level];
        for (const auto& row :
             FreeStyleKeyNoteUtility::GetFreeStyleKeyNoteList(noteType, difficulty, noteCount, isFinish)) {
            std::vector<A_DanceBattleNoteInfo> notes;
            for (NoteKey key : row->KeyNoteList())
                notes.push_back({isFinish ? NoteType::Finish : NoteType::Default, key, row->Index});
            list.push_back(std::make_shared<A_FreeStyleSkillInfo>(skillIndex++, row->Index, level, std::move(notes),
                                                                  row->DanceMotionIndex));
        }
        // Shuffling comes after numbering, so a SkillIndex says nothing about the place in the
        // list and has to be searched for.
        for (size_t i = 0; i < list.size(); ++i)
            std::swap(list[i], list[Random::Range(0, static_cast<int>(list.size()))]);
    };
    for (NoteLevel level : levels.normal) add(level, static_cast<int>(level));
    add(NoteLevel::Level_Finish, levels.finishNoteCount);
}

static FreeStylePatterns::List UnUsed(const FreeStylePatterns::List& list) {
    FreeStylePatterns::List unUsed;
    std::ranges::copy_if(list, std::back_inserter(unUsed), [](const auto& skill) { return !skill->IsUsed; });
    return unUsed;
}

FreeStylePatterns::List FreeStylePatterns::GetUnUsedSkillInfoList(NoteLevel level) {
    List unUsed = UnUsed(_skillInfoList[PoolOf(level)]);
    if (!unUsed.empty()) return unUsed;
    ClearUsedSkillInfo(level);
    return _skillInfoList[PoolOf(level)];
}

void FreeStylePatterns::DrawFinishPatterns() {
    constexpr size_t Finishes = 3;
    ClearUsedSkillInfo(NoteLevel::Level_Finish);
    _finishPatterns = _skillInfoList[NoteLevel::Level_Finish];
    if (_finishPatterns.size() < Finishes) return _finishPatterns.clear();
    // Each place is filled from those not yet drawn: with five patterns, the first picks from 0 to
    // 4, the second from 1 to 4, the third from 2 to 4. That way no pattern is drawn twice.
    for (size_t i = 0; i < Finishes; ++i)
        std::swap(_finishPatterns[i],
                  _finishPatterns[Random::Range(static_cast<int>(i), static_cast<int>(_finishPatterns.size()))]);
    _finishPatterns.resize(Finishes);
}

FreeStylePatterns::List FreeStylePatterns::GetFinishPatterns(NoteLevel level) {
    List patterns = UnUsed(_finishPatterns);
    for (const auto& pattern : patterns) {
        // The patterns are the same objects at each finish, so chance keys from the previous one
        // are removed first. The number asked for is then 1, 2 or 3.
        pattern->ClearChangeKey();
        pattern->SetRandomChance(static_cast<int>(level) - static_cast<int>(NoteLevel::Level_Finish) + 1);
    }
    return patterns;
}

std::shared_ptr<A_FreeStyleSkillInfo> FreeStylePatterns::GetSkillInfoSkillIndex(NoteLevel level, int skillIndex) const {
    // An index of -1, meaning nothing was entered, matches no pattern, since numbering starts at
    // 0.
    auto list = _skillInfoList.find(PoolOf(level));
    if (list == _skillInfoList.end()) return nullptr;
    auto found = std::ranges::find(list->second, skillIndex, [](const auto& skill) { return skill->SkillIndex; });
    return found == list->second.end() ? nullptr : *found;
}

void FreeStylePatterns::ClearUsedSkillInfo(NoteLevel level) {
    for (const auto& skill : _skillInfoList[PoolOf(level)]) skill->IsUsed = false;
}
