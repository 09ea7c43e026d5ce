/*
 * Keeps a player's level and the points gathered in it. Begin sets the first level of the
 * difficulty, Fill adds points for a grade and moves up when the limit is reached, and each change
 * of level goes through SetLevel, which empties the gauge. Limits and points come from the
 * described lists.
 */
#include "client/rooms/modes/freestyle/FreeStyleGauge.h"

DESCRIBE(FreeStyleNoteLevelGaugeMaxValue, NoteLevel, GaugeMaxValue)
DESCRIBE(FreeStyleGaugeMaxValue, Difficulty, NoteLevelGaugeMaxValueList)
DESCRIBE(FreeStyleGaugeJudgeMentAddValue, Judgement, AddValue)
DESCRIBE(FreeStyleGauge, FreeStyleGaugeMaxValueList, FreeStyleGaugeJudgeMentAddValueList)

void FreeStyleGauge::Begin(KeyNoteDifficulty difficulty) {
    _difficulty = difficulty;
    _levels = FreeStyleLevels::Of(difficulty);
    SetLevel(_levels.normal.front());
}

void FreeStyleGauge::SetLevel(NoteLevel level) {
    _level = level;
    _value = 0;
}

// Points beyond the limit are lost: with 90 of 100, a grade worth 30 raises the level and the new
// gauge starts at 0, not 20.
bool FreeStyleGauge::Fill(Judgement judgement) {
    _value += GetGaugeAddValue(judgement);
    if (_value < GetGaugeMaxValue()) return false;
    SetLevel(_levels.GetNextNoteLevel(_level));
    return true;
}

float FreeStyleGauge::Rate() const {
    int most = GetGaugeMaxValue();
    // A limit of 0, which an unlisted level also gives, would otherwise divide by zero.
    return most > 0 ? static_cast<float>(_value) / static_cast<float>(most) : 0;
}

int FreeStyleGauge::GetGaugeMaxValue() const {
    auto list = std::ranges::find(FreeStyleGaugeMaxValueList, _difficulty, &FreeStyleGaugeMaxValue::Difficulty);
    if (list == FreeStyleGaugeMaxValueList.end()) return 0;
    const auto& values = list->NoteLevelGaugeMaxValueList;
    auto value = std::ranges::find(values, _level, &FreeStyleNoteLevelGaugeMaxValue::NoteLevel);
    return value == values.end() ? 0 : value->GaugeMaxValue;
}

int FreeStyleGauge::GetGaugeAddValue(Judgement judgement) const {
    auto value =
        std::ranges::find(FreeStyleGaugeJudgeMentAddValueList, judgement, &FreeStyleGaugeJudgeMentAddValue::Judgement);
    return value == FreeStyleGaugeJudgeMentAddValueList.end() ? 0 : value->AddValue;
}
