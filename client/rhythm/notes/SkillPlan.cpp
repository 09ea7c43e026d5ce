#include "client/rhythm/notes/SkillPlan.h"

static constexpr int MaxCycles = 101; // of a song whose end lies too far away

std::vector<SkillPlan::Place> SkillPlan::GetPlaces(const MusicCSVData& music) const {
    std::vector<Place> places;
    int madi = music.StartMadi;
    auto add = [&](NoteLevel level) {
        places.push_back({madi, static_cast<int>(places.size()), level});
        madi += places.back().IsFinish() ? 5 : 2; // a finish takes its time
    };
    for (NoteLevel level : openingLevels) add(level);
    for (int cycle = 0; cycle < MaxCycles; ++cycle)
        for (NoteLevel level : cycleLevels)
            if (madi < music.EndMadi) add(level);
    return places;
}

KeyNoteDraw::KeyNoteDraw(const KeyNoteTables& tables, KeyNoteType noteType, KeyNoteDifficulty difficulty,
                         int finishNoteCount, int randomSeed)
    : _tables(tables),
      _noteType(noteType),
      _difficulty(difficulty),
      _finishNoteCount(finishNoteCount),
      _randomSeed(randomSeed) {}

KeyNoteDraw::Level& KeyNoteDraw::GetLevel(NoteLevel level) {
    if (auto known = _levels.find(level); known != _levels.end()) return known->second;
    bool isFinish = level == NoteLevel::Level_Finish;
    int noteCount = isFinish ? _finishNoteCount : static_cast<int>(level);
    std::vector<int> indexes = _tables.GetKeyNoteIndexList(isFinish, _noteType, _difficulty, noteCount);
    UniqueRandom random(0, static_cast<int>(indexes.size()), _randomSeed);
    return _levels.try_emplace(level, std::move(indexes), std::move(random)).first->second;
}

std::vector<A_DanceBattleNoteInfo> KeyNoteDraw::GetUniqueRandomNoteList(NoteLevel level) {
    Level& rows = GetLevel(level);
    if (rows.indexes.empty()) return {};
    bool isFinish = level == NoteLevel::Level_Finish;
    TableRow<KeyNoteCSVData> row = _tables.GetKeyNoteInfo(isFinish, rows.indexes[rows.random.Get()]);
    std::vector<A_DanceBattleNoteInfo> notes;
    for (NoteKey key : row->KeyNoteList())
        notes.push_back({isFinish ? NoteType::Finish : NoteType::Default, key, row->Index});
    return notes;
}
