#pragma once

#include "client/rooms/modes/freestyle/FreeStylePatterns.h"

struct FreeStyleNoteLevelGaugeMaxValue {
    RECORD(FreeStyleNoteLevelGaugeMaxValue)
    ::NoteLevel NoteLevel{};
    int GaugeMaxValue = 0;
};
struct FreeStyleGaugeMaxValue {
    RECORD(FreeStyleGaugeMaxValue)
    KeyNoteDifficulty Difficulty{};
    std::vector<FreeStyleNoteLevelGaugeMaxValue> NoteLevelGaugeMaxValueList;
};
struct FreeStyleGaugeJudgeMentAddValue {
    RECORD(FreeStyleGaugeJudgeMentAddValue)
    ::Judgement Judgement{};
    int AddValue = 0;
};

// The player's level and his gauge. What isn't listed counts as 0: such a grade fills nothing, such a gauge is full at
// once.
struct FreeStyleGauge {
    RECORD(FreeStyleGauge)
    std::vector<FreeStyleGaugeMaxValue> FreeStyleGaugeMaxValueList;
    std::vector<FreeStyleGaugeJudgeMentAddValue> FreeStyleGaugeJudgeMentAddValueList;

    void Begin(KeyNoteDifficulty difficulty);
    bool Fill(Judgement judgement); // whether the level has risen
    void PassFinish() { SetLevel(_levels.GetNextNoteLevel(_level)); }
    void Fail() { SetLevel(_levels.GetMissJudgeMentDownNoteLevel(_level)); }

    const FreeStyleLevels& Levels() const { return _levels; }
    NoteLevel Level() const { return _level; }
    float Rate() const; // 0 to 1

private:
    void SetLevel(NoteLevel level);
    int GetGaugeMaxValue() const;
    int GetGaugeAddValue(Judgement judgement) const;

    KeyNoteDifficulty _difficulty{};
    FreeStyleLevels _levels;
    NoteLevel _level{};
    int _value = 0;
};
