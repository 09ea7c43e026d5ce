// The freestyle dances of rooms: everybody has patterns of his own.
#include "client/rooms/modes/freestyle/FreeStylePatterns.h"
#include "server/RoomRows.h"

using namespace Messages;

namespace {

// Checks and scores the bars that dancers report, and plays the same dance for a computer-led
// person by writing reports ahead of time. A report is parsed, checked against the song, the level
// and the clock, then scored and told to the room. Both sides take their patterns from the same
// table filter, so a drawn pattern is one that the check knows. Bars must rise from report to
// report, which is remembered in the dancer's LastSkillIndex.
constexpr double Early = 1; // seconds by which a client's clock may be ahead

// A normal level's enum value is itself the number of keys; a finish level's value is not, so its
// count comes from the difficulty.
int CountKeys(const FreeStyleLevels& levels, NoteLevel level) {
    return FreeStyleLevels::IsFinish(level) ? levels.finishNoteCount : static_cast<int>(level);
}

// The patterns of a level that the dancers of a game can enter.
std::vector<TableRow<FreeStyleKeyNoteCSVData>> PatternsOf(ServerTables& tables, const RoomGame& game, NoteLevel level) {
    int keyCount = CountKeys(FreeStyleLevels::Of(game.Difficulty()), level);
    std::vector<TableRow<FreeStyleKeyNoteCSVData>> patterns;
    for (TableRow<FreeStyleKeyNoteCSVData> row : tables.Rows<FreeStyleKeyNoteCSVData>())
        if (row->NoteType == game.NoteType() && row->NoteLevel() == keyCount &&
            row->IsFinish == FreeStyleLevels::IsFinish(level))
            patterns.push_back(row);
    return patterns;
}

// Normal levels depend on the difficulty, while the finishes are accepted as one range of enum
// values for all of them.
bool IsLevel(const FreeStyleLevels& levels, NoteLevel level) {
    return std::ranges::find(levels.normal, level) != levels.normal.end() ||
           (level >= NoteLevel::Level_Finish && level <= NoteLevel::Level_TripleFinish);
}

// He can't have danced a pattern that his level hasn't, a bar that hasn't come yet, or one that he has reported before.
void CheckMadi(Caller& caller, const RoomGame& game, const GameDancer& dancer,
               const RidUvevFreeStyleMadiRequest& madi) {
    auto level = static_cast<NoteLevel>(madi.NoteLevel);
    auto song = caller.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    FreeStyleLevels levels = FreeStyleLevels::Of(game.Difficulty());
    // The song is tested first because the later terms dereference it. Bars may be skipped but not
    // repeated. With bars of 2 seconds, bar 10 is accepted from second 19 on: 19 + 1 >= 10 * 2.
    Require(song && IsLevel(levels, level) && madi.Judgement <= static_cast<int>(Judgement::Perfect) &&
                madi.NoteViewMadi > dancer.LastSkillIndex && madi.NoteViewMadi < song->EndMadi &&
                madi.SuccessNoteCount <= CountKeys(levels, level) &&
                game.SongTime(caller) + Early >= madi.NoteViewMadi * RoomRows::BarTime(*song),
            ResultCode::InvalidParameter);
    auto patterns = PatternsOf(caller.Tables, game, level);
    bool isKnown = std::ranges::any_of(patterns, [&](const auto& row) { return row->Index == madi.SkillIndex; });
    // A bar without a known pattern passes only as index -1 with judgement 0, so it can't bring a
    // grade.
    Require(isKnown || (madi.SkillIndex == -1 && madi.Judgement == 0), ResultCode::InvalidParameter);
}

void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevFreeStyleMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    CheckMadi(caller, game, dancer, *madi);
    // This must follow CheckMadi, which wants the bar to be greater than the stored one and would
    // refuse the report otherwise.
    dancer.LastSkillIndex = madi->NoteViewMadi; // patterns have no number in the song
    RidUvevFreeStyleMadiResponse response;
    FreeStyleLevels levels = FreeStyleLevels::Of(game.Difficulty());
    RoomRows::Score(dancer, *madi, CountKeys(levels, static_cast<NoteLevel>(madi->NoteLevel)), response);
    response.NoteLevel = madi->NoteLevel;
    game.TellMadi(caller, response);
}

// Three good bars lead to the next level.
std::vector<RoomGameMode::Report> Dance(Person& me, const RoomGame& game, const GameDancer&) {
    constexpr int BarsOfLevel = 3;
    auto song = me.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    if (!song) return {};
    FreeStyleLevels levels = FreeStyleLevels::Of(game.Difficulty());
    NoteLevel level = levels.normal.front();
    std::vector<RoomGameMode::Report> reports;
    // The loop has no step of its own, as the rest after a bar depends on how it went.
    for (int madi = song->StartMadi, goodBars = 0; madi < song->EndMadi;) {
        auto patterns = PatternsOf(me.Tables, game, level);
        if (patterns.empty()) break;
        const auto& pattern = patterns[me.Random(static_cast<int>(patterns.size()))];
        Judgement judgement = RoomGameMode::DrawJudgement(me, pattern->NoteLevel());
        bool isMiss = judgement == Judgement::Miss, isFinish = FreeStyleLevels::IsFinish(level);
        RidUvevFreeStyleMadiRequest report;
        report.TableIndex = report.SkillIndex = pattern->Index;
        report.IsFinish = isFinish;
        report.MotionIndex = pattern->DanceMotionIndex;
        report.NoteViewMadi = madi;
        report.NoteLevel = static_cast<uint8_t>(level);
        report.SuccessNoteCount = isMiss ? 0 : pattern->NoteLevel();
        report.Judgement = static_cast<uint8_t>(judgement);
        // The report falls due at the end of its bar: bar 4 with bars of 2 seconds is sent at
        // second 10.
        reports.push_back({(madi + 1) * RoomRows::BarTime(*song), Json::Write(report)});

        madi += 1 + FreeStyleLevels::GetRestMadiCount(isFinish, isMiss);
        goodBars = isMiss ? 0 : goodBars + 1;
        if (isMiss) level = levels.GetMissJudgeMentDownNoteLevel(level);
        // A miss has already lowered the level and cleared the count. On a normal level the first
        // two hits stay here and the third goes on; a finish that is hit goes on at once.
        if (isMiss || (!isFinish && goodBars < BarsOfLevel)) continue;
        level = levels.GetNextNoteLevel(level);
        goodBars = 0;
    }
    return reports;
}

const RoomGameMode freeStyle({GameCategory::FreeStyle}, {.ScoreMadi = &Score, .Dance = &Dance});

} // namespace
