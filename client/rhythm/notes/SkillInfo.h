#pragma once

#include "client/data/tables/NoteTables.h"

enum class NoteType : int { Default, Finish, Chance };
DESCRIBED_ENUM(NoteType)
// How many keys a row has, or what kind of finish it is.
enum class NoteLevel : int {
    None,
    Level_1,
    Level_2,
    Level_3,
    Level_4,
    Level_5,
    Level_6,
    Level_7,
    Level_8,
    Level_9,
    Level_10,
    Level_11,
    Level_Finish = 100,
    Level_DoubleFinish,
    Level_TripleFinish,
    Level_ExtremeFinish = 200
};
DESCRIBED_ENUM(NoteLevel)

// What a dancer does in a bar. Each mode adds its keys.
struct BaseSkillInfo {
    virtual ~BaseSkillInfo() = default;
    int SkillIndex = 0; // counts through the song
    bool IsFinish = false;
    int DanceIndex = 0; // the motion
};

struct A_DanceBattleNoteInfo {
    ::NoteType NoteType{};
    NoteKey Key{};
    int TableIndex = 0; // of the row that it comes from
};
using E_DanceBattleNoteInfo = A_DanceBattleNoteInfo;

// A row of arrows to be entered within a bar, and how what was entered compares with it: place by place, as far as both
// go. A wrong key in the middle doesn't spoil those after it.
struct ArrowSkillInfo : BaseSkillInfo {
    ArrowSkillInfo(int skillIndex, std::vector<A_DanceBattleNoteInfo> noteInfoList, bool isFinish, int danceIndex);
    std::vector<A_DanceBattleNoteInfo> NoteInfoList;

    int NoteCount() const { return static_cast<int>(NoteInfoList.size()); }
    virtual ::NoteLevel NoteLevel() const; // the number of keys, or that of a finish
    // Outside the row there is no key.
    const A_DanceBattleNoteInfo* GetNoteInfo(int noteIndex) const;
    NoteKey GetKey(int noteIndex) const;
    ::NoteType GetNoteType(int noteIndex) const;
    bool CompareKey(int noteIndex, NoteKey key) const;

    int GetValidNoteCount(const std::vector<NoteKey>& inputNoteList) const;
    int GetValidReverseNoteCount(const std::vector<NoteKey>& inputNoteList) const; // of those that are chances
    bool CompareInputNoteAll(const std::vector<NoteKey>& inputNoteList) const;     // a right beginning, or more

    // Turns so many keys into chances, anywhere in the row; none when it hasn't that many. They stay that.
    void SetRandomChance(int changeCount);

protected:
    void SetChanceKey(int index);
};

struct A_DanceBattleSkillInfo : ArrowSkillInfo {
    using ArrowSkillInfo::ArrowSkillInfo;
};

struct E_DanceBattleSkillInfo : ArrowSkillInfo {
    E_DanceBattleSkillInfo(int skillIndex, std::vector<E_DanceBattleNoteInfo> noteInfoList, bool isFinish,
                           int danceIndex, bool isExFinish, bool isExtreme);
    ::NoteLevel NoteLevel() const override;

    bool IsExtremeFinish; // the last one of an extreme section
    bool IsExtreme;
};
