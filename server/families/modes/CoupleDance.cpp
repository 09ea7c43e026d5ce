// The couple dance of rooms. What partners dance well together fills their gauge; a full one brings love-love time, in
// which their rows are longer and worth more.
#include "client/data/tables/ItemTables.h"
#include "server/Couples.h"
#include "server/GameRooms.h"
#include "server/Rates.h"
#include "server/RoomCouples.h"

using namespace Messages;

namespace {

constexpr int LoveTimeMadiCount = 11, LoveTimeKeyCount = 6;

int CurrentMadi(Caller& caller, const RoomGame& game) {
    // Bars count from 0 and the fraction is cut off: at 7 seconds with bars of 2 seconds it is bar
    // 3.
    return static_cast<int>(game.SongTime(caller) /
                            RoomRows::BarTime(*caller.Tables.Find<MusicCSVData>(game.Start.MusicIndex)));
}

template <class Ntf> void Tell(Caller& caller, const RoomGame& game, TeamColor teamColor) {
    GameRooms::Notify(caller, *GameRooms::Find(caller.World, game.RoomId),
                      Ntf{.SlotIndex = RoomCouples::SlotsOf(game, teamColor)});
}

void FillGauge(Caller& caller, const RoomGame& game, const GameDancer& dancer, DancingCouple& couple, int madi) {
    constexpr float Worth[] = {0, 1, 3, 6, 9}; // percent, by the grade
    // While love-love time runs the gauge stands still, so it can't be filled for a second one.
    if (couple.HasLoveTimeIn(CurrentMadi(caller, game))) return;
    // No timer ends it: the first report after its last bar does, and is then counted into the
    // emptied gauge.
    if (couple.LoveTimeEndMadi >= 0) { // it is over
        couple.LoveTimeEndMadi = -1;
        couple.LoveTimeGauge = 0;
        Tell<CoupleDanceLovetimeEndNtf>(caller, game, dancer.TeamColor);
    }
    // The grade is the index into Worth. With the best grade each time, 11 rows give 99 and the
    // twelfth fills the gauge, cut to 100.
    couple.LoveTimeGauge = std::min(100.f, couple.LoveTimeGauge + Worth[static_cast<int>(dancer.LastJudgement)]);
    if (couple.LoveTimeGauge < 100) return;
    // Filled by the row of bar 20, it ends with bar 32.
    couple.LoveTimeEndMadi = madi + 1 + LoveTimeMadiCount; // the row's judge key is in the next bar
    // Kept apart because the end is set back to -1 when the time is over, while a report for one
    // of its last bars may still arrive.
    couple.LastLongMadi = couple.LoveTimeEndMadi;
    Tell<CoupleDanceLovetimeStartNtf>(caller, game, dancer.TeamColor);
}

void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevCoupleDanceMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    DancingCouple& couple = RoomCouples::Of(caller, game, dancer.TeamColor);
    const SkillPlan plan = SkillPlan::OfCouples(game.Difficulty());
    RoomRows::Report report{madi->SkillIndex, madi->NoteViewMadi, madi->NoteLevel, madi->SuccessNoteCount,
                            madi->Judgement};
    // The bar of the row decides, not the time now. The key count is needed as well, since rows in
    // these bars may still be the song's own.
    const bool isLong = madi->NoteViewMadi <= couple.LastLongMadi && madi->NoteLevel == LoveTimeKeyCount;
    if (isLong) { // in place of the song's own row
        Require(madi->SuccessNoteCount <= LoveTimeKeyCount, ResultCode::InvalidParameter);
        // CheckReport compares with the song's plan, which knows nothing of the longer row. It
        // therefore gets the level planned for this index and no hits; the real hits have been
        // checked against 6 just above.
        report.NoteLevel = RoomRows::GetNoteLevel(caller, game, plan, madi->SkillIndex);
        report.SuccessNoteCount = 0;
    }
    const int keyCount = RoomRows::CheckReport(caller, game, dancer, plan, report);
    dancer.LastSkillIndex = madi->SkillIndex;
    RidUvevCoupleDanceMadiResponse response;
    RoomRows::Score(dancer, *madi, isLong ? LoveTimeKeyCount : keyCount, response);
    RoomCouples::CountPerfect(caller, game, dancer, madi->SkillIndex, madi->NoteViewMadi);
    // Comes before the response is filled in, so that the dancers see the gauge with this row in
    // it, and love-love time if this row has started it.
    FillGauge(caller, game, dancer, couple, madi->NoteViewMadi);
    response.IsActivatedLoveTime = couple.LoveTimeEndMadi >= 0;
    response.LoveTimeGauge = couple.LoveTimeGauge;
    game.TellMadi(caller, response);
}

std::string LateData(Caller& caller, const RoomGame& game) {
    CoupleModeParticipateExtData data;
    // One entry for each dancer, so partners have the same values under different slots. Whether
    // the time is active is asked for the present bar, because the end stays set until the next
    // report clears it.
    for (const GameDancer& dancer : game.Dancers) {
        const DancingCouple& couple = RoomCouples::Of(caller, game, dancer.TeamColor);
        data.LoveTimeGaugeInfos.push_back({.SlotIndex = dancer.SlotIndex,
                                           .IsActivatedLoveTime = couple.HasLoveTimeIn(CurrentMadi(caller, game)),
                                           .LastLoveTimeMadiIndex = couple.LoveTimeEndMadi,
                                           .LoveTimeGauge = couple.LoveTimeGauge,
                                           .SyncPerfectCount = couple.SyncPerfectCount});
    }
    return Json::Write(data);
}

// The points belong to the couple that he really has, with whomever he danced.
std::string Reward(Caller& dancer, const RoomGame& game) {
    const GameDancer* own = game.Find(dancer.UserSeq);
    // With 40 perfect rows, 12 of them together with the partner, it is 50 and 24, so 74 points
    // before the rates.
    CoupleResultRewardExtData points{.DefaultCp = 10 + own->Judgements.PerfectCount,
                                     .BonusCp = 2 * RoomCouples::Of(dancer, game, own->TeamColor).SyncPerfectCount};
    // Has to come before the points are added, so that the couple gets what the result shows.
    ApplyRates(dancer, ItemGlobalBuffType::Cp_Add, points.DefaultCp, points.BonusCp);
    Couples::AddPoints(dancer, points.DefaultCp + points.BonusCp);
    // Tells of the partner in this dance, found by the team's colour, who need not be the one that
    // the points went to.
    for (const GameDancer& other : game.Dancers)
        if (other.TeamColor == own->TeamColor && other.User.UserSeq != dancer.UserSeq)
            dancer.Announce(
                CoupleDanced{other.User.UserSeq, RoomCouples::Of(dancer, game, own->TeamColor).SyncPerfectCount});
    return Json::Write(points);
}

const RoomGameMode
    coupleDance({GameCategory::CoupleBattle},
                {.ScoreMadi = &Score, .Dance = &RoomCouples::Dance, .LateData = &LateData, .Reward = &Reward});

} // namespace
