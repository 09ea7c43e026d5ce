/*
 * Lays the levels of a song out over its bars and draws the arrows and moves for them. The plan's
 * factory methods choose lists of levels by difficulty, and GetPlaces gives each entry its bar and
 * skill index. KeyNoteDraw then turns a level into keys, taking only the key counts of the
 * finishes from the plan. Both draws remember what they have given out, so equal results need the
 * same seed and the same order of calls.
 */
#include "client/rhythm/notes/SkillPlan.h"

// Also what ends the loop in GetPlaces when the cycle is empty, since the bar then never moves
// towards the end.
static constexpr int MaxCycles = 101; // of a song whose end lies too far away

// Two levels four times, at a bar each, make 8; the ninth is the bar in which the extreme finish
// begins.
static constexpr int ExtremeMadiCount = 9; // bars that a run of extreme skills needs

// Four times each, and then what comes after them.
static std::vector<NoteLevel> FourTimes(std::initializer_list<NoteLevel> levels, NoteLevel last) {
    // Two levels give 2 * 4 + 1 = 9 entries; no levels give just the last one.
    std::vector<NoteLevel> list;
    for (NoteLevel level : levels) list.insert(list.end(), 4, level);
    list.push_back(last);
    return list;
}

SkillPlan SkillPlan::OfBattle(KeyNoteDifficulty difficulty) {
    using enum NoteLevel;
    switch (difficulty) {
    case KeyNoteDifficulty::Easy:
        return {.openingLevels = {Level_1, Level_1, Level_2, Level_2},
                .cycleLevels = FourTimes({Level_3, Level_4, Level_5, Level_5}, Level_Finish),
                .finishNoteCount = 5};
    case KeyNoteDifficulty::Normal:
        return {.openingLevels = {Level_1, Level_2, Level_3, Level_3},
                .cycleLevels = FourTimes({Level_4, Level_5, Level_6, Level_7}, Level_Finish),
                .finishNoteCount = 7};
    case KeyNoteDifficulty::Hard:
        return {.openingLevels = {Level_2, Level_3, Level_4, Level_5},
                .cycleLevels = FourTimes({Level_6, Level_7, Level_8, Level_9}, Level_Finish),
                .finishNoteCount = 9};
    // Nothing but finishes, one after the other, with a key count of 0.
    default: return {.cycleLevels = {Level_Finish}};
    }
}

SkillPlan SkillPlan::OfExtremeBattle(KeyNoteDifficulty difficulty) {
    using enum NoteLevel;
    // Opening, cycle and normal finishes stay those of the plain battle; only the run after a
    // finish is added.
    SkillPlan plan = OfBattle(difficulty);
    auto setRun = [&](std::initializer_list<NoteLevel> levels, int finishNoteCount) {
        plan.extremeLevels = FourTimes(levels, Level_ExtremeFinish);
        plan.extremeFinishNoteCount = finishNoteCount;
    };
    switch (difficulty) {
    case KeyNoteDifficulty::Easy: setRun({Level_6, Level_7}, 7); break;
    case KeyNoteDifficulty::Normal: setRun({Level_8, Level_9}, 9); break;
    case KeyNoteDifficulty::Hard: setRun({Level_10, Level_11}, 11); break;
    // Not an empty run: FourTimes still appends the extreme finish, here with a key count of 0.
    default: setRun({}, 0);
    }
    return plan;
}

SkillPlan SkillPlan::OfCouples(KeyNoteDifficulty difficulty) {
    using enum NoteLevel;
    // Twelve rows of two bars, so a cycle takes 24. Without a finish in it, GetPlaces never adds
    // an extreme run.
    auto cycle = [](NoteLevel first, NoteLevel second, NoteLevel third) {
        std::vector<NoteLevel> levels(4, first);
        levels.insert(levels.end(), 4, second);
        levels.insert(levels.end(), 4, third);
        return levels;
    };
    switch (difficulty) {
    case KeyNoteDifficulty::Easy:
        return {.openingLevels = {Level_1, Level_1, Level_2, Level_2}, .cycleLevels = cycle(Level_3, Level_4, Level_5)};
    case KeyNoteDifficulty::Normal:
        return {.openingLevels = {Level_1, Level_2, Level_3, Level_3}, .cycleLevels = cycle(Level_4, Level_5, Level_6)};
    case KeyNoteDifficulty::Hard:
        return {.openingLevels = {Level_2, Level_3, Level_4, Level_4}, .cycleLevels = cycle(Level_5, Level_6, Level_6)};
    default: return {};
    }
}

// With StartMadi 4 and the Normal extreme plan, the opening takes bars 4, 6, 8 and 10, the 16 rows
// of the cycle start at 12, and the finish comes at 44 and lasts to 48. If EndMadi is at least 49
// + 9 = 58, the run fills bars 49 to 56, its finish begins at 57, and the next cycle starts at 62.
std::vector<SkillPlan::Place> SkillPlan::GetPlaces(const MusicCSVData& music) const {
    std::vector<Place> places;
    int madi = music.StartMadi;
    auto add = [&](NoteLevel level, int madiCount, bool isExtreme = false) {
        // The size before the insertion is the index, so skills count up from 0 without gaps,
        // extreme ones included.
        places.push_back({madi, static_cast<int>(places.size()), level, isExtreme});
        madi += madiCount;
    };
    auto addExtremeRun = [&] {
        for (NoteLevel level : extremeLevels)
            add(level, level == NoteLevel::Level_ExtremeFinish ? finishMadiCount : 1, /*isExtreme=*/true);
    };
    for (NoteLevel level : openingLevels) add(level, 2);
    for (int cycle = 0; cycle < MaxCycles; ++cycle)
        for (NoteLevel level : cycleLevels) {
            // Checked before each row of the cycle: none begins at or after EndMadi, but one that
            // begins earlier keeps its full length.
            if (madi >= music.EndMadi) return places;
            add(level, level == NoteLevel::Level_Finish ? finishMadiCount : 2);
            // add has already moved madi past the finish, so the room is measured from the first
            // bar after it.
            if (places.back().IsFinish() && music.EndMadi >= madi + ExtremeMadiCount) addExtremeRun();
        }
    return places;
}

KeyNoteDraw::KeyNoteDraw(const KeyNoteTables& tables, KeyNoteType noteType, KeyNoteDifficulty difficulty,
                         const SkillPlan& plan, int randomSeed)
    : _tables(tables),
      _noteType(noteType),
      _difficulty(difficulty),
      _finishNoteCount(plan.finishNoteCount),
      _extremeFinishNoteCount(plan.extremeFinishNoteCount),
      _randomSeed(randomSeed) {}

static bool IsAnyFinish(NoteLevel level) {
    return level == NoteLevel::Level_Finish || level == NoteLevel::Level_ExtremeFinish;
}

KeyNoteDraw::Level& KeyNoteDraw::GetLevel(NoteLevel level) {
    // A level is set up once and then kept. A new UniqueRandom for each call would start from the
    // seed again and forget which rows have been drawn.
    if (auto known = _levels.find(level); known != _levels.end()) return known->second;
    int noteCount = level == NoteLevel::Level_Finish          ? _finishNoteCount
                    : level == NoteLevel::Level_ExtremeFinish ? _extremeFinishNoteCount
                                                              : static_cast<int>(level);
    std::vector<int> indexes = _tables.GetKeyNoteIndexList(IsAnyFinish(level), _noteType, _difficulty, noteCount);
    UniqueRandom random(0, static_cast<int>(indexes.size()), _randomSeed);
    return _levels.try_emplace(level, std::move(indexes), std::move(random)).first->second;
}

std::vector<A_DanceBattleNoteInfo> KeyNoteDraw::GetUniqueRandomNoteList(NoteLevel level) {
    Level& rows = GetLevel(level);
    // Has to come before Get(), since there is no row to which a drawn position could point.
    if (rows.indexes.empty()) return {};
    bool isFinish = IsAnyFinish(level);
    // Get() gives a position in the list, which in turn holds the Index of the table row. isFinish
    // must be the same as in GetLevel, or the Index would be looked up in the other table.
    TableRow<KeyNoteCSVData> row = _tables.GetKeyNoteInfo(isFinish, rows.indexes[rows.random.Get()]);
    std::vector<A_DanceBattleNoteInfo> notes;
    for (NoteKey key : row->KeyNoteList())
        notes.push_back({isFinish ? NoteType::Finish : NoteType::Default, key, row->Index});
    return notes;
}

// list is declared before random and so is filled first; the range of the draw depends on its
// size.
DanceMotionDraw::Moves::Moves(const CSVList<DanceMotionCSVData>& motions, DanceMotionType type, int randomSeed)
    : list(motions.Where([=](const DanceMotionCSVData& motion) { return motion.Type == type; })),
      random(0, static_cast<int>(list.size()), randomSeed) {}

int DanceMotionDraw::GetUniqueRandomMotionIndex(bool isFinish) {
    Moves& moves = isFinish ? _finish : _normal;
    return moves.list.empty() ? 0 : moves.list[moves.random.Get()]->Index;
}
