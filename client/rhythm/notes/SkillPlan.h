#pragma once

#include "client/base/UniqueRandom.h"
#include "client/data/tables/MusicTables.h"
#include "client/rhythm/notes/KeyNoteUtility.h"
#include "client/rhythm/notes/SkillInfo.h"

// Which level of arrows comes in which bar of a song. A few easy ones open it; then the cycle repeats to the end.
struct SkillPlan {
    static SkillPlan OfBattle(KeyNoteDifficulty difficulty);
    static SkillPlan OfExtremeBattle(KeyNoteDifficulty difficulty);
    static SkillPlan OfCouples(KeyNoteDifficulty difficulty); // without finishes

    std::vector<NoteLevel> openingLevels, cycleLevels;
    std::vector<NoteLevel> extremeLevels{}; // a run with one in each bar, after every finish that leaves room for it
    int finishNoteCount = 0, extremeFinishNoteCount = 0; // keys
    int finishMadiCount = 5;                             // bars that a finish takes

    struct Place {
        int madi, skillIndex;
        NoteLevel level;
        bool isExtreme = false; // of the run
        bool IsFinish() const { return level == NoteLevel::Level_Finish; }
        bool IsExtremeFinish() const { return level == NoteLevel::Level_ExtremeFinish; }
    };
    std::vector<Place> GetPlaces(const MusicCSVData& music) const;
};

// Draws the rows of arrows for a song. From the same seed every client gets the same ones.
class KeyNoteDraw {
public:
    KeyNoteDraw(const KeyNoteTables& tables, KeyNoteType noteType, KeyNoteDifficulty difficulty, const SkillPlan& plan,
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
    int _finishNoteCount, _extremeFinishNoteCount, _randomSeed;
    std::map<NoteLevel, Level> _levels;
};

// Draws the moves to them, likewise.
class DanceMotionDraw {
public:
    DanceMotionDraw(const CSVList<DanceMotionCSVData>& motions, int randomSeed)
        : _normal(motions, DanceMotionType::Normal, randomSeed),
          _finish(motions, DanceMotionType::Finish, randomSeed) {}
    int GetUniqueRandomMotionIndex(bool isFinish); // 0 when there are none

private:
    struct Moves {
        Moves(const CSVList<DanceMotionCSVData>& motions, DanceMotionType type, int randomSeed);
        std::vector<TableRow<DanceMotionCSVData>> list;
        UniqueRandom random;
    };
    Moves _normal, _finish;
};
