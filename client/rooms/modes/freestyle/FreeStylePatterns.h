#pragma once

#include "client/rooms/modes/freestyle/A_FreeStyleSkillInfo.h"

// The levels of a freestyle dance. A full gauge leads to the next one; after the last normal one come three finishes.
struct FreeStyleLevels {
    std::vector<NoteLevel> normal;
    int finishNoteCount = 0; // keys of a finish

    static FreeStyleLevels Of(KeyNoteDifficulty difficulty);
    static bool IsFinish(NoteLevel level) { return level >= NoteLevel::Level_Finish; }
    // From the bar in which the judge key was pressed to the next board.
    static int GetRestMadiCount(bool isFinish, bool isMiss) { return isFinish ? (isMiss ? 6 : 4) : (isMiss ? 3 : 1); }
    NoteLevel GetNextNoteLevel(NoteLevel level) const;
    NoteLevel GetMissJudgeMentDownNoteLevel(NoteLevel level) const; // after a failed bar
};

// All patterns that a player may dance, shuffled anew for every dance. One that has been danced doesn't come again
// until its level has run out of them, or begins anew.
class FreeStylePatterns {
public:
    using List = std::vector<std::shared_ptr<A_FreeStyleSkillInfo>>;

    void CreateSkillList(const FreeStyleLevels& levels, KeyNoteType noteType, KeyNoteDifficulty difficulty);
    List GetUnUsedSkillInfoList(NoteLevel level); // all when none is left
    // Three for the finishes; the first one chooses among them, the next one between the other two, and so on. None
    // when there aren't so many.
    void DrawFinishPatterns();
    List GetFinishPatterns(NoteLevel level); // with chance keys, more at every finish

    const std::map<NoteLevel, List>& SkillInfoList() const { return _skillInfoList; }                    // by level
    std::shared_ptr<A_FreeStyleSkillInfo> GetSkillInfoSkillIndex(NoteLevel level, int skillIndex) const; // or none
    void ClearUsedSkillInfo(NoteLevel level);

private:
    // The three finishes share their patterns.
    static NoteLevel PoolOf(NoteLevel level) {
        return FreeStyleLevels::IsFinish(level) ? NoteLevel::Level_Finish : level;
    }

    std::map<NoteLevel, List> _skillInfoList;
    List _finishPatterns;
};
