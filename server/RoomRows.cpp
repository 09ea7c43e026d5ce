/*
 * Draws the rows of a song from the seed of the dance, checks what a dancer reports against the
 * plan of the song, and turns it into points. CheckReport changes nothing: whoever calls it has to
 * remember the reported skill index in the dancer. The three Score functions build on each other:
 * the bare formula, then the dancer's run and skills, then the one that also counts the row and
 * fills the response.
 */
#include "server/RoomRows.h"
#include "protocol/GameCategories.h"

// Four beats of 60 / BPM seconds: 2 seconds at 120 BPM.
double RoomRows::BarTime(const MusicCSVData& song) { return 240 / song.BPM; }

SkillPlan RoomRows::PlanOf(const RoomGame& game) {
    return game.Options.Category == GameCategory::Extreme ? SkillPlan::OfExtremeBattle(game.Difficulty())
                                                          : SkillPlan::OfBattle(game.Difficulty());
}

std::vector<RoomRow> RoomRows::Draw(ServerTables& tables, const RoomGame& game, const SkillPlan& plan) {
    std::vector<RoomRow> rows;
    auto song = tables.Find<MusicCSVData>(game.Start.MusicIndex);
    if (!song) return rows;
    const bool isOneSide = TraitsOf(game.Options.Category).IsOneSide;
    auto normal = tables.Rows<KeyNoteCSVData>(isOneSide ? "OneSideNormalNote.csv" : "NormalNote.csv");
    auto finish = tables.Rows<KeyNoteCSVData>(isOneSide ? "OneSideFinishNote.csv" : "FinishNote.csv");
    const KeyNoteTables keyNotes(normal, finish);
    // Notes and motions both start from the seed of the dance, so drawing again with the same plan
    // gives the same rows.
    KeyNoteDraw notes(keyNotes, game.NoteType(), game.Difficulty(), plan, game.Start.RandomSeed);
    DanceMotionDraw motions(tables.Rows<DanceMotionCSVData>(), game.Start.RandomSeed);
    for (const SkillPlan::Place& place : plan.GetPlaces(*song)) {
        const std::vector<A_DanceBattleNoteInfo> keys = notes.GetUniqueRandomNoteList(place.level);
        RoomRow row{.Place = place, .KeyCount = static_cast<int>(keys.size())};
        // Drawn before empty rows are left out: each place takes its motion from the sequence, and
        // skipping one would shift all later moves.
        row.MotionIndex = motions.GetUniqueRandomMotionIndex(row.IsFinish());
        if (keys.empty()) continue;
        row.TableIndex = keys.front().TableIndex;
        rows.push_back(row);
    }
    return rows;
}

static int CountKeys(const SkillPlan& plan, const SkillPlan::Place& place) {
    // Finishing rows have a fixed number of keys from the plan; in others the level itself is the
    // number.
    if (place.IsFinish()) return plan.finishNoteCount;
    return place.IsExtremeFinish() ? plan.extremeFinishNoteCount : static_cast<int>(place.level);
}

int RoomRows::CheckReport(Caller& caller, const RoomGame& game, const GameDancer& dancer, const SkillPlan& plan,
                          const Report& report) {
    constexpr double Early = 1; // seconds by which a client's clock may be ahead
    auto song = caller.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    Require(song && report.Judgement <= static_cast<int>(Judgement::Perfect), ResultCode::InvalidParameter);
    const std::vector<SkillPlan::Place> places = plan.GetPlaces(*song);
    // He may leave rows out, but not repeat one or go back. As LastSkillIndex begins at -1, this
    // also keeps negative indices from the lookup below.
    Require(report.SkillIndex > dancer.LastSkillIndex && report.SkillIndex < std::ssize(places),
            ResultCode::InvalidParameter);
    const SkillPlan::Place& place = places[report.SkillIndex];
    const int keyCount = CountKeys(plan, place);
    // The place in the plan decides bar and level, and the report must agree. Bar 10 at 120 BPM
    // begins at 20 seconds, so it is accepted from 19 on.
    Require(report.NoteViewMadi == place.madi && report.NoteLevel == static_cast<int>(place.level) &&
                report.SuccessNoteCount <= keyCount && game.SongTime(caller) + Early >= place.madi * BarTime(*song),
            ResultCode::InvalidParameter);
    return keyCount;
}

int RoomRows::GetNoteLevel(Caller& caller, const RoomGame& game, const SkillPlan& plan, int skillIndex) {
    auto song = caller.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    Require(song, ResultCode::InvalidParameter);
    const std::vector<SkillPlan::Place> places = plan.GetPlaces(*song);
    Require(skillIndex >= 0 && skillIndex < std::ssize(places), ResultCode::InvalidParameter);
    return static_cast<int>(places[skillIndex].level);
}

double RoomRows::Score(int keyCount, int successNoteCount, bool isFinish, Judgement judgement, int xPerfectCount) {
    constexpr double Worth[] = {0, 0.3, 0.6, 0.85, 1}; // by the grade
    // Four keys, all hit perfectly, bring 4 * 64 = 256 points, and 384 in a finishing row. A run
    // adds a tenth for each Perfect that follows another, up to half as much again: from the fifth
    // on it stays at 1.5.
    return successNoteCount * (40 + 6 * keyCount) * (isFinish ? 1.5 : 1) * Worth[static_cast<int>(judgement)] *
           (1 + 0.1 * std::min(xPerfectCount, 5));
}

double RoomRows::Score(GameDancer& dancer, int keyCount, int successNoteCount, bool isFinish, Judgement judgement,
                       int worth) {
    // Works out the run as GameDancer::Count will, so it must come before Count. Afterwards
    // LastJudgement would be this very row, and the run one too long.
    const bool isRun = judgement == Judgement::Perfect && dancer.LastJudgement == Judgement::Perfect;
    const int xPerfectCount = isRun ? dancer.XPerfectCount + 1 : 0;
    return dancer.Skills.Raise(judgement,
                               worth * Score(keyCount, successNoteCount, isFinish, judgement, xPerfectCount));
}

void RoomRows::Score(GameDancer& dancer, const Messages::RidUvevBasicMadiRequest& madi, int keyCount,
                     Messages::RidUvevBasicMadiResponse& response) {
    auto judgement = static_cast<Judgement>(madi.Judgement);
    double score = Score(dancer, keyCount, madi.SuccessNoteCount, madi.IsFinish, judgement);
    // Each reverse note that succeeded adds a tenth, so three make 1.3 times the score; fractions
    // of a point are dropped. The response is filled after this, so that its run and total include
    // the row.
    dancer.Count(judgement, static_cast<int64_t>(score * (1 + 0.1 * madi.ReverseNoteSuccessCount)));
    response.SlotIndex = dancer.SlotIndex;
    response.UserSeq = dancer.User.UserSeq;
    response.MotionIndex = madi.MotionIndex;
    response.NoteViewMadi = madi.NoteViewMadi;
    response.SkillIndex = madi.SkillIndex;
    response.Judgement = madi.Judgement;
    response.XPerfectCount = dancer.XPerfectCount;
    response.TotalScore = dancer.TotalScore;
}
