/*
 * Keeps what the partners of each colour have done together in a room's current dance, and draws
 * the reports of one of the other people in a couple dance. The counts lie in the world's common
 * data, by room and then by colour, so both partners' reports reach the same record. CountPerfect
 * changes them after a row has been judged; Dance only draws and leaves them alone.
 */
#include "server/RoomCouples.h"

#include "server/GameRooms.h"

using namespace Messages;

namespace {

// The couples of a running dance.
struct CoupleDance {
    RECORD(CoupleDance)
    int RandomSeed = 0; // of that dance; another one begins anew
    std::map<TeamColor, DancingCouple> Couples;
};
DESCRIBE(CoupleDance)
struct CoupleDances {
    RECORD(CoupleDances)
    std::map<int, CoupleDance> Rooms; // by their ids
};
DESCRIBE(CoupleDances)

} // namespace

DancingCouple& RoomCouples::Of(Caller& caller, const RoomGame& game, TeamColor teamColor) {
    CoupleDance& dance = caller.World.Common<CoupleDances>().Rooms[game.RoomId];
    // A room keeps its id from dance to dance, so the seed tells them apart: a new one drops the
    // counts of both colours at once.
    if (dance.RandomSeed != game.Start.RandomSeed) dance = {.RandomSeed = game.Start.RandomSeed};
    return dance.Couples[teamColor];
}

std::vector<uint8_t> RoomCouples::SlotsOf(const RoomGame& game, TeamColor teamColor) {
    std::vector<uint8_t> slots;
    for (const GameDancer& dancer : game.Dancers)
        if (dancer.TeamColor == teamColor) slots.push_back(dancer.SlotIndex);
    return slots;
}

void RoomCouples::CountPerfect(Caller& caller, const RoomGame& game, const GameDancer& dancer, int skillIndex,
                               int madi) {
    // Reads the grade from the dancer, so GameDancer::Count must have taken in this row before.
    if (dancer.LastJudgement != Judgement::Perfect) return;
    DancingCouple& couple = Of(caller, game, dancer.TeamColor);
    // The first Perfect for a skill makes 1 and ends here, the second makes 2 and is told; a third
    // would not be told again.
    if (++couple.PerfectCount[skillIndex] != 2) return;
    ++couple.SyncPerfectCount;
    GameRooms::Notify(caller, *GameRooms::Find(caller.World, game.RoomId),
                      CoupleDanceIngameSyncPerfectNtf{
                          .SlotIndex = SlotsOf(game, dancer.TeamColor),
                          .SyncPerfectInfo = {.MadiIndex = madi, .SyncPerfectCount = couple.SyncPerfectCount}});
}

std::vector<RoomGameMode::Report> RoomCouples::Dance(Person& me, const RoomGame& game, const GameDancer&) {
    std::vector<RoomGameMode::Report> reports;
    auto song = me.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    int nextSkillIndex = 0;
    for (const RoomRow& row : RoomRows::Draw(me.Tables, game, SkillPlan::OfCouples(game.Difficulty()))) {
        // A miss also costs the row after it: missed at skill 4, he goes on at 6.
        if (row.Place.skillIndex < nextSkillIndex) continue;
        // The better of two draws counts, so he misses only where both do.
        const Judgement judgement =
            std::max(RoomGameMode::DrawJudgement(me, row.KeyCount), RoomGameMode::DrawJudgement(me, row.KeyCount));
        if (judgement == Judgement::Miss) nextSkillIndex = row.Place.skillIndex + 2;
        RidUvevCoupleDanceMadiRequest madi;
        madi.TableIndex = row.TableIndex;
        madi.MotionIndex = row.MotionIndex;
        madi.NoteViewMadi = row.Place.madi;
        madi.SkillIndex = row.Place.skillIndex;
        madi.NoteLevel = static_cast<uint8_t>(row.Place.level);
        madi.SuccessNoteCount = judgement == Judgement::Miss ? 0 : static_cast<uint8_t>(row.KeyCount);
        madi.Judgement = static_cast<uint8_t>(judgement);
        // Told when the bar is over: bar 9 at 120 BPM, with 2 seconds a bar, at 20 seconds. Draw
        // gives no rows without a song, so it exists here.
        reports.push_back({(row.Place.madi + 1) * RoomRows::BarTime(*song), Json::Write(madi)});
    }
    return reports;
}
