// The dance battles of rooms: the basic one, from one side, and extreme.
#include "client/rhythm/notes/SkillPlan.h"
#include "server/RoomGame.h"

using namespace Messages;

namespace {

constexpr double Early = 1; // seconds by which a client's clock may be ahead

SkillPlan PlanOf(const RoomGame& game) {
    return game.Options.Category == GameCategory::Extreme ? SkillPlan::OfExtremeBattle(game.Difficulty())
                                                          : SkillPlan::OfBattle(game.Difficulty());
}

int CountKeys(const SkillPlan& plan, const SkillPlan::Place& place) {
    if (place.IsFinish()) return plan.finishNoteCount;
    return place.IsExtremeFinish() ? plan.extremeFinishNoteCount : static_cast<int>(place.level);
}

double BarTime(const MusicCSVData& song) { return 240 / song.BPM; }

// Long rows are worth more for each of their keys, and so is each Perfect that follows on another one.
int64_t ScoreOf(const RidUvevBasicMadiRequest& madi, int keyCount, int xPerfectCount) {
    constexpr double Worth[] = {0, 0.3, 0.6, 0.85, 1}; // by the grade
    double each = 40 + 6 * keyCount + 4 * madi.ReverseNoteSuccessCount;
    double great = madi.IsFinish ? 1.5 : 1;
    return static_cast<int64_t>(madi.SuccessNoteCount * each * great * Worth[madi.Judgement] *
                                (1 + 0.1 * std::min(xPerfectCount, 5)));
}

// He can't have danced a row that the song hasn't, that hasn't come yet, or that he has reported before.
int CheckMadi(Caller& caller, const RoomGame& game, const GameDancer& dancer, const RidUvevBasicMadiRequest& madi) {
    auto song = caller.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    Require(song && madi.Judgement <= static_cast<int>(Judgement::Perfect), ResultCode::InvalidParameter);
    SkillPlan plan = PlanOf(game);
    std::vector<SkillPlan::Place> places = plan.GetPlaces(*song);
    Require(madi.SkillIndex > dancer.LastSkillIndex && madi.SkillIndex < std::ssize(places),
            ResultCode::InvalidParameter);
    const SkillPlan::Place& place = places[madi.SkillIndex];
    int keyCount = CountKeys(plan, place);
    Require(madi.NoteViewMadi == place.madi && madi.NoteLevel == static_cast<int>(place.level) &&
                madi.SuccessNoteCount <= keyCount && madi.ReverseNoteSuccessCount <= madi.SuccessNoteCount &&
                game.SongTime(caller) + Early >= place.madi * BarTime(*song),
            ResultCode::InvalidParameter);
    return keyCount;
}

void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevBasicMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    int keyCount = CheckMadi(caller, game, dancer, *madi);
    dancer.LastSkillIndex = madi->SkillIndex;
    auto judgement = static_cast<Judgement>(madi->Judgement);
    bool isRun = judgement == Judgement::Perfect && dancer.LastJudgement == Judgement::Perfect;
    dancer.Count(judgement, ScoreOf(*madi, keyCount, isRun ? dancer.XPerfectCount + 1 : 0));

    RidUvevBasicMadiResponse response;
    response.SlotIndex = dancer.SlotIndex;
    response.UserSeq = dancer.User.UserSeq;
    response.MotionIndex = madi->MotionIndex;
    response.NoteViewMadi = madi->NoteViewMadi;
    response.SkillIndex = madi->SkillIndex;
    response.Judgement = madi->Judgement;
    response.XPerfectCount = dancer.XPerfectCount;
    response.TotalScore = dancer.TotalScore;
    game.TellMadi(caller, response);
}

// The same rows and moves as every client's.
std::vector<RoomGameMode::Report> Dance(Person& me, const RoomGame& game, const GameDancer& dancer) {
    auto song = me.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    if (!song) return {};
    SkillPlan plan = PlanOf(game);
    bool isOneSide = game.Options.Category == GameCategory::OneSide;
    auto normal = me.Tables.Rows<KeyNoteCSVData>(isOneSide ? "OneSideNormalNote.csv" : "NormalNote.csv");
    auto finish = me.Tables.Rows<KeyNoteCSVData>(isOneSide ? "OneSideFinishNote.csv" : "FinishNote.csv");
    const KeyNoteTables tables(normal, finish);
    KeyNoteDraw rows(tables, game.NoteType(), game.Difficulty(), plan, game.Start.RandomSeed);
    DanceMotionDraw motions(me.Tables.Rows<DanceMotionCSVData>(), game.Start.RandomSeed);
    std::vector<RoomGameMode::Report> reports;
    int nextSkillIndex = 0;
    for (const SkillPlan::Place& place : plan.GetPlaces(*song)) {
        std::vector<A_DanceBattleNoteInfo> row = rows.GetUniqueRandomNoteList(place.level);
        bool isAnyFinish = place.IsFinish() || place.IsExtremeFinish();
        int motion = motions.GetUniqueRandomMotionIndex(isAnyFinish);
        if (place.skillIndex < nextSkillIndex || row.empty()) continue;

        Judgement judgement = RoomGameMode::DrawJudgement(me, std::ssize(row));
        if (judgement == Judgement::Miss) nextSkillIndex = place.skillIndex + (place.isExtreme ? 1 : 2);
        RidUvevBasicMadiRequest madi;
        madi.TableIndex = row.front().TableIndex;
        madi.IsFinish = isAnyFinish;
        madi.MotionIndex = motion;
        madi.NoteViewMadi = place.madi;
        madi.SkillIndex = place.skillIndex;
        madi.NoteLevel = static_cast<uint8_t>(place.level);
        madi.SuccessNoteCount = judgement == Judgement::Miss ? 0 : static_cast<uint8_t>(row.size());
        madi.Judgement = static_cast<uint8_t>(judgement);
        madi.ReverseNoteLevel = dancer.ReverseNoteLevel;
        reports.push_back({(place.madi + 1) * BarTime(*song), Json::Write(madi)});
    }
    return reports;
}

const RoomGameMode battles({GameCategory::DanceBattle, GameCategory::OneSide, GameCategory::Extreme},
                           {.ScoreMadi = &Score, .Dance = &Dance});

} // namespace
