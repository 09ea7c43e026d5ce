#pragma once

#include "client/base/UniqueRandom.h"
#include "client/data/tables/MusicTables.h"
#include "client/rhythm/notes/KeyNoteUtility.h"
#include "client/rhythm/notes/SkillInfo.h"

// Which level of arrows comes in which bar of a song. A few easy ones open it; then the cycle repeats to the end.
struct SkillPlan {
    std::vector<NoteLevel> openingLevels, cycleLevels;
    int finishNoteCount = 0; // keys of a finish

    struct Place {
        int madi, skillIndex;
        NoteLevel level;
        bool IsFinish() const { return level == NoteLevel::Level_Finish; }
    };
    std::vector<Place> GetPlaces(const MusicCSVData& music) const;
};

// Draws the rows of arrows for a song. From the same seed every client gets the same ones.
class KeyNoteDraw {
public:
    KeyNoteDraw(const KeyNoteTables& tables, KeyNoteType noteType, KeyNoteDifficulty difficulty, int finishNoteCount,
                int randomSeed);
    // Each level goes through its own rows before one of them comes again. Empty when there are none.
    std::vector<A_DanceBattleNoteInfo> GetUniqueRandomNoteList(NoteLevel level);

private:
    struct Level {
        std::vector<int> indexes; // of the rows
        UniqueRandom random;
    };
    Level& GetLevel(NoteLevel level);

    const KeyNoteTables& _tables;
    KeyNoteType _noteType;
    KeyNoteDifficulty _difficulty;
    int _finishNoteCount, _randomSeed;
    std::map<NoteLevel, Level> _levels;
};
