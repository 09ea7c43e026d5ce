/*
 * Holds a row of arrows and compares it with the keys entered, place by place. GetKey, GetNoteType
 * and CompareKey go through GetNoteInfo, which checks the range, so a position outside the row
 * gives no key, the default type and no match. Chances are marked in the row itself and can be
 * counted apart from the other right keys.
 */
#include "client/rhythm/notes/SkillInfo.h"

#include "engine/core/Random.h"

#include <set>

DESCRIBE_ENUM(NoteType, Default, Finish, Chance)
DESCRIBE_ENUM(NoteLevel, None, Level_1, Level_2, Level_3, Level_4, Level_5, Level_6, Level_7, Level_8, Level_9,
              Level_10, Level_11, Level_Finish, Level_DoubleFinish, Level_TripleFinish, Level_ExtremeFinish)

ArrowSkillInfo::ArrowSkillInfo(int skillIndex, std::vector<A_DanceBattleNoteInfo> noteInfoList, bool isFinish,
                               int danceIndex)
    : NoteInfoList(std::move(noteInfoList)) {
    SkillIndex = skillIndex;
    IsFinish = isFinish;
    DanceIndex = danceIndex;
}

NoteLevel ArrowSkillInfo::NoteLevel() const {
    // The values of the enum equal the key counts: 6 keys give Level_6, an empty row gives None.
    // The cast needs the leading :: because the plain name finds this method here.
    return IsFinish ? NoteLevel::Level_Finish : static_cast<::NoteLevel>(NoteCount());
}

const A_DanceBattleNoteInfo* ArrowSkillInfo::GetNoteInfo(int noteIndex) const {
    return noteIndex >= 0 && noteIndex < NoteCount() ? &NoteInfoList[noteIndex] : nullptr;
}

NoteKey ArrowSkillInfo::GetKey(int noteIndex) const {
    const A_DanceBattleNoteInfo* note = GetNoteInfo(noteIndex);
    return note ? note->Key : NoteKey::Key_None;
}

NoteType ArrowSkillInfo::GetNoteType(int noteIndex) const {
    const A_DanceBattleNoteInfo* note = GetNoteInfo(noteIndex);
    return note ? note->NoteType : NoteType::Default;
}

bool ArrowSkillInfo::CompareKey(int noteIndex, NoteKey key) const {
    const A_DanceBattleNoteInfo* note = GetNoteInfo(noteIndex);
    return note && note->Key == key;
}

int ArrowSkillInfo::GetValidNoteCount(const std::vector<NoteKey>& inputNoteList) const {
    int count = 0;
    for (size_t i = 0; i < inputNoteList.size(); ++i) count += CompareKey(static_cast<int>(i), inputNoteList[i]);
    return count;
}

int ArrowSkillInfo::GetValidReverseNoteCount(const std::vector<NoteKey>& inputNoteList) const {
    int count = 0;
    for (int i = 0; i < static_cast<int>(inputNoteList.size()); ++i)
        count += CompareKey(i, inputNoteList[i]) && GetNoteType(i) == NoteType::Chance;
    return count;
}

bool ArrowSkillInfo::CompareInputNoteAll(const std::vector<NoteKey>& inputNoteList) const {
    // For a row A B C D, the input A B has 2 right of min(4, 2) and passes; A C C has 2 right of 3
    // and fails. No input passes too, as 0 == 0, so this alone doesn't show that the row is
    // complete.
    return GetValidNoteCount(inputNoteList) == std::min(NoteCount(), static_cast<int>(inputNoteList.size()));
}

void ArrowSkillInfo::SetRandomChance(int changeCount) {
    // A row has only NoteCount() different places, so with a larger number the loop below would
    // never end.
    if (changeCount > NoteCount()) return;
    // The set drops places drawn twice, so the loop goes on until enough different ones are found.
    std::set<int> places;
    while (static_cast<int>(places.size()) < changeCount) places.insert(Random::Range(0, NoteCount()));
    for (int place : places) SetChanceKey(place);
}

void ArrowSkillInfo::SetChanceKey(int index) {
    if (index < NoteCount()) NoteInfoList[index].NoteType = NoteType::Chance;
}

E_DanceBattleSkillInfo::E_DanceBattleSkillInfo(int skillIndex, std::vector<E_DanceBattleNoteInfo> noteInfoList,
                                               bool isFinish, int danceIndex, bool isExFinish, bool isExtreme)
    : ArrowSkillInfo(skillIndex, std::move(noteInfoList), isFinish, danceIndex),
      IsExtremeFinish(isExFinish),
      IsExtreme(isExtreme) {}

NoteLevel E_DanceBattleSkillInfo::NoteLevel() const {
    // Asked before IsFinish, so an extreme finish reports its own level whether or not that flag
    // is set.
    return IsExtremeFinish ? NoteLevel::Level_ExtremeFinish : ArrowSkillInfo::NoteLevel();
}
