/*
 * Scores a dance bar by bar between the player's team and a computed rival. DanceRow and
 * DanceNotes turn two kinds of report into a Madi with the score, the best possible score and the
 * progress, and hand it to Dance. That counts the player, lets DanceNpc choose the rival's score,
 * gives the points and moves the fevers on. The order matters, since each step reads what earlier
 * ones have set.
 */
#include "server/CampaignDance.h"

#include "client/base/ParseUtility.h"
#include "server/Caller.h"
#include "server/RoomRows.h"

using namespace Messages;

DESCRIBE(CampaignTeam)
DESCRIBE(CampaignDance)

static constexpr int FeverLength = 4;

// MadiDanced and Danced leave out the fever's doubling, so that teams are compared by their
// dancing alone; the doubled MadiScore goes to the dancer.
void CampaignTeam::Count(Judgement judgement, double score) {
    MadiDanced = score;
    Danced += score;
    MadiScore = static_cast<int64_t>(IsInFever() ? score * 2 : score);
    Dancer.Count(judgement, MadiScore);
}

void CampaignTeam::SitOut() {
    MadiDanced = 0;
    MadiScore = 0;
}

// A bar that was danced in a fever fills nothing.
void CampaignTeam::CountFever() {
    using enum LordOfStarFeverState;
    constexpr int Worth[] = {0, 1500, 2500, 3500, 5000}; // by the grade
    if (IsInFever()) {
        // The count starts at 4 and passes 3, 2 and 1 as On; at 0 the state becomes End, after
        // four bars.
        FeverState = --FeverMadiCount > 0 ? On : End;
        return;
    }
    // The points are emptied in the bar after End, before that bar adds its own.
    if (std::exchange(FeverState, Off) == End) FeverPoint = 0;
    // A team that sat out still has its last grade, which must not count again.
    if (MadiDanced > 0)
        FeverPoint = std::min(FeverPoint + Worth[static_cast<int>(Dancer.LastJudgement)], FullFeverPoint);
    if (FeverPoint < FullFeverPoint) return;
    FeverState = Start;
    FeverMadiCount = FeverLength;
    ++FeverCount;
}

// ---- Reports

static double ProgressOf(Caller& caller, const StageGame& game, int madi) {
    auto song = caller.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    return std::clamp(static_cast<double>(madi - song->StartMadi) / (song->EndMadi - song->StartMadi), 0.0, 1.0);
}

void CampaignDance::DanceRow(Caller& caller, StageGame& game, const Row& row, const Boost& boost) {
    const int keyCount =
        RoomRows::CheckReport(caller, game, game.Player(), RoomRows::PlanOf(game),
                              {row.SkillIndex, row.NoteViewMadi, row.NoteLevel, row.SuccessNoteCount, row.Judgement});
    game.Player().LastSkillIndex = row.SkillIndex;
    const auto judgement = static_cast<Judgement>(row.Judgement);
    double score = RoomRows::Score(Player.Dancer, keyCount, row.SuccessNoteCount, row.IsFinish, judgement);
    if (boost) score = static_cast<double>(boost(judgement, static_cast<int64_t>(score)));
    if (row.IsFinish && !row.IsNpcOnly) FinishJudgements += judgement;
    Dance(caller, {.Judgement = judgement,
                   .Score = score,
                   .MostScore = RoomRows::Score(keyCount, keyCount, row.IsFinish, Judgement::Perfect, row.SkillIndex),
                   .Progress = ProgressOf(caller, game, row.NoteViewMadi),
                   .IsFinish = row.IsFinish,
                   .IsNpcOnly = row.IsNpcOnly});
}

static Judgement GradeOf(double score, double mostScore) { // of many notes
    // With nothing to score the part is 1 and the grade Perfect. A score of 700 out of 1000 gives
    // 0.7, a Great.
    const double part = mostScore > 0 ? score / mostScore : 1;
    return part <= 0     ? Judgement::Miss
           : part < 0.3  ? Judgement::Bad
           : part < 0.6  ? Judgement::Cool
           : part < 0.85 ? Judgement::Great
                         : Judgement::Perfect;
}

void CampaignDance::DanceNotes(Caller& caller, StageGame& game, int judgementMadi,
                               const std::vector<MaxBeatMadiNoteNode>& nodes, const Boost& boost) {
    const std::vector<RoomTouch::Touch> touches = RoomTouch::FallingNotes(nodes);
    // RoomTouch::Score works on the player's total, so the bar's own score is the difference from
    // this.
    const int64_t before = game.Player().TotalScore;
    RoomTouch::Score(caller, game, game.Player(), judgementMadi, touches);
    Madi madi{.Score = static_cast<double>(game.Player().TotalScore - before),
              .Progress = ProgressOf(caller, game, judgementMadi)};
    for (const RoomTouch::Touch& touch : touches) madi.MostScore += touch.Worth;
    // Graded before the boost, which therefore changes the score but not the grade.
    madi.Judgement = GradeOf(madi.Score, madi.MostScore);
    if (boost) madi.Score = static_cast<double>(boost(madi.Judgement, static_cast<int64_t>(madi.Score)));
    for (const MaxBeatMadiNoteNode& node : nodes)
        if (node.NoteType == MaxBeatJudgeMentNoteType::Finish) {
            madi.IsFinish = true;
            FinishJudgements += node.Judgement;
        }
    Dance(caller, madi);
    // Has to follow Dance, which counts the whole bar as one judgement; the counts by note replace
    // that.
    Player.Dancer.Judgements = game.Player().Judgements; // missions count notes
}

// ---- The dance

void CampaignDance::Dance(Caller& caller, const Madi& madi) {
    FaultlessScore += madi.MostScore * TeamSize;
    madi.IsNpcOnly ? Player.SitOut() : Player.Count(madi.Judgement, madi.Score * TeamSize);
    DanceNpc(caller, madi);
    GivePoint(madi);
    if (!HasFevers) return;
    Player.CountFever();
    Npc.CountFever();
}

// It keeps close to the player, on the side where it belongs, with luck and bad luck in single bars.
void CampaignDance::DanceNpc(Caller& caller, const Madi& madi) {
    constexpr double Miss = 0.3, Bad = 0.65, Cool = 0.9, Great = 1.15; // of what such a bar usually brings it
    if (madi.MostScore <= 0) return Npc.SitOut();
    // Lies 35% of the way from the player's sum to the rival's own strength. With 8000 danced,
    // Strength 0.6 and FaultlessScore 10000 it is 8000 + 0.35 * (6000 - 8000) = 7300, and a bar
    // worth at most 1000 to the team usually brings 730.
    const double aim = Player.Danced + 0.35 * (Strength * FaultlessScore - Player.Danced);
    const double usual = aim / FaultlessScore * madi.MostScore * TeamSize;
    // Covers between 0.5 and 1.49 of the gap to the aim.
    const double luck = 0.5 + 0.01 * caller.Random(100);
    const double score = KeepInOrder(std::clamp((aim - Npc.Danced) * luck, 0.0, 1.8 * usual), madi);
    if (score <= Miss * usual || caller.Random(100) < 4) return Npc.Count(Judgement::Miss, 0);
    Npc.Count(score < Bad * usual     ? Judgement::Bad
              : score < Cool * usual  ? Judgement::Cool
              : score < Great * usual ? Judgement::Great
                                      : Judgement::Perfect,
              score);
}

// The points must not end by luck: the nearer the end, the less the weaker team can be ahead.
double CampaignDance::KeepInOrder(double score, const Madi& madi) const {
    constexpr double LeadAtStart = 5;
    if (!HasFevers) return score;
    // Freedom shrinks from 5 to 0. At progress 0.8 it is 1: if the better player leads by 0 in a
    // plain bar without fever, 0 - 1 + 1 is below 1, so the rival is held to 95% of the player's
    // bar and can't win it. The second case mirrors this with 105%.
    const double lead = Player.TotalPoint - Npc.TotalPoint, freedom = LeadAtStart * (1 - madi.Progress);
    const bool isPlayerBetter = Player.Danced > Strength * FaultlessScore;
    if (isPlayerBetter && lead - PointsOf(Npc, madi) + freedom < 1) return std::min(score, 0.95 * Player.MadiDanced);
    if (!isPlayerBetter && lead + PointsOf(Player, madi) - freedom > -1)
        return std::max(score, 1.05 * Player.MadiDanced);
    return score;
}

int CampaignDance::PointsOf(const CampaignTeam& winner, const Madi& madi) {
    return (madi.IsFinish ? 3 : 1) * (winner.IsInFever() ? 2 : 1);
}

void CampaignDance::GivePoint(const Madi& madi) {
    // Equal bars, also two of 0, bring nobody a point.
    if (Player.MadiDanced == Npc.MadiDanced) return;
    CampaignTeam& winner = Player.MadiDanced > Npc.MadiDanced ? Player : Npc;
    winner.TotalPoint += PointsOf(winner, madi);
}

int CampaignMissions::CountOf(const Judgements& judgements, const std::string& judgement) {
    static const std::map<std::string, int Judgements::*> counts{
        {"Miss", &Judgements::MissCount},   {"Bad", &Judgements::BadCount},         {"Cool", &Judgements::CoolCount},
        {"Great", &Judgements::GreatCount}, {"Perfect", &Judgements::PerfectCount},
    };
    // The spelling must match exactly; any other text counts as 0.
    auto count = counts.find(judgement);
    return count == counts.end() ? 0 : judgements.*count->second;
}

int CampaignMissions::Number(const std::vector<std::string>& values, size_t index) {
    // A missing value reads as 0.
    return index < values.size() ? ParsingExtensions::Parse(values[index], 0) : 0;
}
