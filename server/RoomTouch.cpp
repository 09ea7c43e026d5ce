/*
 * Scores the modes whose notes are touched, and draws how one of the other people does in them.
 * Reported notes become touches in FallingNotes, and Score checks these and adds them to the
 * dancer. Two of his fields carry over from report to report: LastSkillIndex, here holding a bar,
 * and TouchCount, the sum over the whole song. AddMaxResults later reads the judgements that were
 * counted this way.
 */
#include "server/RoomTouch.h"

#include "client/rhythm/notes/SkillPlan.h"
#include "server/RoomRows.h"

using namespace Messages;

static RoomTouch::Touch FallingNote(const MaxBeatMadiNoteNode& node) {
    constexpr double Worth[] = {0, 100, 130, 1000, 12}; // for each kind; of one that is held, for each tick
    constexpr int LongestHold = 200;
    auto type = static_cast<size_t>(node.NoteType);
    bool isHold = node.NoteType == MaxBeatJudgeMentNoteType::Long;
    // The kind is checked before it serves as an index; a negative one becomes huge in the cast
    // and fails as well. A note that isn't held must have length 1.
    Require(type > 0 && type < std::size(Worth) && node.NoteLength > 0 && node.NoteLength <= (isHold ? LongestHold : 1),
            ResultCode::InvalidParameter);
    // A hold of length 10 brings ten times the worth of its kind and takes up ten touches, but
    // isn't judged.
    return {.Judgement = node.Judgement,
            .Worth = Worth[type] * node.NoteLength,
            .IsJudged = !isHold,
            .Length = node.NoteLength};
}

std::vector<RoomTouch::Touch> RoomTouch::FallingNotes(const std::vector<MaxBeatMadiNoteNode>& nodes) {
    std::vector<Touch> touches;
    for (const MaxBeatMadiNoteNode& node : nodes) touches.push_back(FallingNote(node));
    return touches;
}

void RoomTouch::Score(Caller& caller, const RoomGame& game, GameDancer& dancer, int judgementMadi,
                      const std::vector<Touch>& touches) {
    constexpr double Early = 2, MostInASecond = 30;     // two hands
    constexpr double Parts[] = {0, 0.2, 0.45, 0.75, 1}; // by the grade
    // A limit for the song so far, not for one report: 10 seconds in, it is 12 * 30 = 360 touches,
    // those of this report included.
    double mostByNow = (game.SongTime(caller) + Early) * MostInASecond;
    for (const RoomTouch::Touch& touch : touches) dancer.TouchCount += touch.Length;
    Require(judgementMadi > dancer.LastSkillIndex && dancer.TouchCount <= mostByNow, ResultCode::InvalidParameter);
    dancer.LastSkillIndex = judgementMadi; // a bar takes the place of a row
    for (const Touch& touch : touches) {
        // The grade is an index into Parts, so it has to be in range before the score is worked
        // out.
        Require(touch.Judgement >= Judgement::Miss && touch.Judgement <= Judgement::Perfect,
                ResultCode::InvalidParameter);
        auto score = static_cast<int64_t>(
            dancer.Skills.Raise(touch.Judgement, touch.Worth * Parts[static_cast<int>(touch.Judgement)]));
        // Held notes go straight to the total: through Count they would lengthen or break a run of
        // Perfects.
        touch.IsJudged ? dancer.Count(touch.Judgement, score) : void(dancer.TotalScore += score);
    }
}

void RoomTouch::AddMaxResults(Caller&, const RoomGame&, std::vector<GameResultPerPlayer>& results) {
    for (GameResultPerPlayer& result : results) {
        const Judgements& judgements = result.JudgementResults;
        // A Great doesn't break the combo: 90 Perfects and 10 Greats are a max combo, but no max
        // perfect. Who has no judgements gets neither.
        int missed = judgements.BadCount + judgements.CoolCount + judgements.MissCount;
        PopstarGameResultPerPlayer most;
        most.IsMaxCombo = missed == 0 && judgements.TotalCount() > 0;
        most.IsMaxPerfect = most.IsMaxCombo && judgements.GreatCount == 0;
        result.ExtData = Json::Write(most);
    }
}

bool RoomTouch::Madi::IsMissJudge() const {
    // all_of is true for an empty list, so without the first test a report with no notes would
    // count as missed.
    return !Judgements.empty() && std::ranges::all_of(Judgements, [](Judgement it) { return it == Judgement::Miss; });
}

std::vector<RoomTouch::Madi> RoomTouch::Dance(Person& me, const RoomGame& game) {
    std::vector<Madi> madis;
    auto song = me.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    if (!song) return madis;
    const int noteCount = game.Difficulty() == KeyNoteDifficulty::Easy     ? 4
                          : game.Difficulty() == KeyNoteDifficulty::Normal ? 6
                                                                           : 9;
    DanceMotionDraw motions(me.Tables.Rows<DanceMotionCSVData>(), game.Start.RandomSeed);
    // One report for every two bars: from bar 4 to 9 they come at 4, 6 and 8.
    for (int madi = song->StartMadi; madi <= song->EndMadi; madi += 2) {
        Madi& told = madis.emplace_back(Madi{.JudgementMadi = madi,
                                             .MotionIndex = motions.GetUniqueRandomMotionIndex(/*isFinish=*/false),
                                             .SongTime = madi * RoomRows::BarTime(*song)});
        // The first report has no notes, as none have come before it.
        for (int i = 0; madi > song->StartMadi && i < noteCount; ++i)
            told.Judgements.push_back(RoomGameMode::DrawJudgement(me, /*keyCount=*/1));
    }
    return madis;
}
