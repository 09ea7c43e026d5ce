// The dances of rooms against a crew. It dances every row that the players report, also one that they sit out.
#include "client/data/tables/NpcTables.h"
#include "server/Bag.h"
#include "server/GameRooms.h"
#include "server/RoomRows.h"

using namespace Messages;

namespace {

// The crew's side of a running dance.
struct CrewDance {
    RECORD(CrewDance)
    int RandomSeed = 0; // of that dance; another one has another crew
    // Starts below row 0, so that the first row passes the comparison in DanceCrew.
    int LastSkillIndex = -1;
    std::vector<GameDancer> Dancers;
};
DESCRIBE(CrewDance)
struct CrewDances {
    RECORD(CrewDances)
    std::map<int, CrewDance> Rooms; // by their ids
};
DESCRIBE(CrewDances)

constexpr uint8_t FirstCrewSlot = 4;
// Rows 10 to 12, 20 to 22 and so on are fever; the first ten rows have none.
constexpr int FeverEvery = 10, FeverLength = 3; // rows

// A room that is gone is looked up as crew 0, so both a missing room and a missing crew end at the
// same check.
TableRow<LegendCrewCSVData> FindCrew(Caller& caller, const RoomGame& game) {
    const GameRoom* room = GameRooms::Find(std::as_const(caller.World), game.RoomId);
    auto crew = caller.Tables.Find<LegendCrewCSVData>(room ? room->LegendCrewIndex : 0);
    Require(crew, ResultCode::NotFound);
    return crew;
}

// Builds the crew on first use in a dance and returns the same one afterwards. Scoring, results
// and late data all come through here, so whichever asks first sets it up. The reference points
// into the stored map, and changes to it are kept.
CrewDance& CrewOf(Caller& caller, const RoomGame& game) {
    CrewDance& dance = caller.World.Common<CrewDances>().Rooms[game.RoomId];
    // The seed alone isn't enough: a new entry has seed 0 and no dancers, and would pass for the
    // crew of a dance whose seed is 0.
    if (dance.RandomSeed == game.Start.RandomSeed && !dance.Dancers.empty()) return dance;
    // Replacing the whole record also puts LastSkillIndex back to -1; otherwise the new dance's
    // rows would be taken for old ones.
    dance = {.RandomSeed = game.Start.RandomSeed};
    for (int npc : FindCrew(caller, game)->NpcIndexs) {
        GameDancer dancer;
        dancer.User.UserSeq = npc;
        // The size before the insertion gives slots 4, 5, 6 and so on, in the order of the crew's
        // list.
        dancer.SlotIndex = static_cast<uint8_t>(FirstCrewSlot + dance.Dancers.size());
        dancer.TeamColor = TeamColor::BLUE;
        dance.Dancers.push_back(dancer);
    }
    return dance;
}

// ---- The fever

// The only grade that counts for a row, or Invalid where every one does.
Judgement GetFeverJudgement(const RoomGame& game, int skillIndex) {
    if (skillIndex < FeverEvery || skillIndex % FeverEvery >= FeverLength) return Judgement::Invalid;
    // The remainder binds tighter than the shift, so row 20 reads bit 4 of the seed and row 21 bit
    // 5. The grade needs no storage: everything that knows the seed and the row gets the same
    // answer.
    return (game.Start.RandomSeed >> skillIndex % 16) & 1 ? Judgement::Great : Judgement::Perfect;
}

// What the report of a row says of the next one.
void TellFever(const RoomGame& game, int skillIndex, RidUvevLegendCrewMadiResponse& response) {
    using enum LegendCrewFeverState;
    const Judgement now = GetFeverJudgement(game, skillIndex), next = GetFeverJudgement(game, skillIndex + 1);
    const bool wasOn = now != Judgement::Invalid, isOn = next != Judgement::Invalid;
    // Row 9 reports Start, rows 10 and 11 On, row 12 End and row 13 Off, since the state is about
    // the row to come.
    response.PlayerFeverState = isOn ? (wasOn ? On : Start) : (wasOn ? End : Off);
    if (!isOn) return;
    response.FeverNextJudgement = static_cast<uint8_t>(next);
    // Counts two for each fever row still ahead: 6 after row 9, 4 after row 10 and 2 after row 11.
    response.RemainFeverMadiCount = 2 * (FeverLength - (skillIndex + 1) % FeverEvery);
}

// ---- The rows

void Tell(Caller& caller, const RoomGame& game, const GameDancer& dancer, const RidUvevLegendCrewMadiRequest& madi,
          Judgement judgement, int64_t score) {
    RidUvevLegendCrewMadiResponse response;
    response.SlotIndex = dancer.SlotIndex;
    response.UserSeq = dancer.User.UserSeq;
    response.MotionIndex = madi.MotionIndex;
    response.PlayerScore = score;
    response.NoteViewMadi = madi.NoteViewMadi;
    response.SkillIndex = madi.SkillIndex;
    response.Judgement = static_cast<uint8_t>(judgement);
    response.XPerfectCount = dancer.XPerfectCount;
    response.TotalScore = dancer.TotalScore;
    TellFever(game, madi.SkillIndex, response);
    game.TellMadi(caller, response);
}

// A harder crew misses less. All of it together is as strong as the players are many.
Judgement DrawCrewJudgement(Caller& caller, LegendCrewDifficulty difficulty) {
    // Each step of difficulty shifts the draw by 12. At value 1 the chances are 12% Miss, 18% Bad,
    // 32% Cool, 28% Great and 10% Perfect; at value 2 the misses are gone and Perfect has 22%.
    const int luck = caller.Random(100) + 12 * (static_cast<int>(difficulty) - 1);
    if (luck < 12) return Judgement::Miss;
    if (luck < 30) return Judgement::Bad;
    if (luck < 62) return Judgement::Cool;
    return luck < 90 ? Judgement::Great : Judgement::Perfect;
}

void DanceCrew(Caller& caller, const RoomGame& game, const RidUvevLegendCrewMadiRequest& madi, int keyCount) {
    CrewDance& dance = CrewOf(caller, game);
    // Several players report the same row, but the crew dances it once, on the first report.
    // Without this its total would grow with the number of players reporting.
    if (madi.SkillIndex <= dance.LastSkillIndex) return;
    dance.LastSkillIndex = madi.SkillIndex;
    const LegendCrewDifficulty difficulty = FindCrew(caller, game)->Difficulty;
    for (GameDancer& dancer : dance.Dancers) {
        // After a miss a crew member sits out one row. That row is told as a Miss but not counted,
        // and clearing LastJudgement below lets him dance again on the next one.
        const bool sitsOut = dancer.LastJudgement == Judgement::Miss;
        const Judgement judgement = sitsOut ? Judgement::Miss : DrawCrewJudgement(caller, difficulty);
        // Two players against a crew of four give 0.5, so a row worth 1000 brings each crew member
        // 500. The division is reached only with a crew that isn't empty.
        const double share = static_cast<double>(game.Dancers.size()) / static_cast<double>(dance.Dancers.size());
        const auto score = static_cast<int64_t>(
            share * RoomRows::Score(keyCount, keyCount, madi.IsFinish, judgement, /*xPerfectCount=*/0));
        if (sitsOut)
            dancer.LastJudgement = Judgement::Invalid;
        else
            dancer.Count(judgement, score);
        Tell(caller, game, dancer, madi, judgement, score);
    }
}

// The row is checked and marked as reported first, then graded, told to the room and handed to the
// crew. A row that the player sits out takes the same path, but adds neither score nor judgement
// to his totals.
void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevLegendCrewMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    const int keyCount = RoomRows::CheckReport(
        caller, game, dancer, SkillPlan::OfBattle(game.Difficulty()),
        {madi->SkillIndex, madi->NoteViewMadi, madi->NoteLevel, madi->SuccessNoteCount, madi->Judgement});
    dancer.LastSkillIndex = madi->SkillIndex;
    auto judgement = static_cast<Judgement>(madi->Judgement);
    const Judgement fever = GetFeverJudgement(game, madi->SkillIndex);
    // In the fever even a Perfect becomes a Miss if Great is what counts. This has to come before
    // the scoring, which uses the changed grade.
    if (madi->IsNpcJudgementOnly || (fever != Judgement::Invalid && judgement != fever)) judgement = Judgement::Miss;
    int64_t score = 0;
    if (!madi->IsNpcJudgementOnly) {
        // A row that meets the fever's grade is worth double.
        const double heat = fever == Judgement::Invalid ? 1 : 2;
        score = static_cast<int64_t>(
            heat * RoomRows::Score(dancer, keyCount, madi->SuccessNoteCount, madi->IsFinish, judgement));
        dancer.Count(judgement, score);
    }
    Tell(caller, game, dancer, *madi, judgement, score);
    // Also called when the player sits out, so the crew doesn't stop because he does.
    DanceCrew(caller, game, *madi, keyCount);
}

// One of the other people. In the fever he mostly sees what counts.
std::vector<RoomGameMode::Report> Dance(Person& me, const RoomGame& game, const GameDancer&) {
    std::vector<RoomGameMode::Report> reports;
    auto song = me.Tables.Find<MusicCSVData>(game.Start.MusicIndex);
    bool sitsOut = false;
    for (const RoomRow& row : RoomRows::Draw(me.Tables, game, SkillPlan::OfBattle(game.Difficulty()))) {
        Judgement judgement = sitsOut ? Judgement::Miss : RoomGameMode::DrawJudgement(me, row.KeyCount);
        const Judgement fever = GetFeverJudgement(game, row.Place.skillIndex);
        // A drawn miss stays a miss. Otherwise one row in four fails the fever and three in four
        // get exactly the grade that counts.
        if (judgement != Judgement::Miss && fever != Judgement::Invalid)
            judgement = me.Random(4) == 0 ? Judgement::Miss : fever;
        RidUvevLegendCrewMadiRequest madi;
        madi.TableIndex = row.TableIndex;
        madi.IsFinish = row.IsFinish();
        madi.MotionIndex = row.MotionIndex;
        madi.IsNpcJudgementOnly = sitsOut;
        madi.NoteViewMadi = row.Place.madi;
        madi.SkillIndex = row.Place.skillIndex;
        madi.NoteLevel = static_cast<uint8_t>(row.Place.level);
        madi.Judgement = static_cast<uint8_t>(judgement);
        madi.SuccessNoteCount = judgement == Judgement::Miss ? 0 : static_cast<uint8_t>(row.KeyCount);
        reports.push_back({(row.Place.madi + 1) * RoomRows::BarTime(*song), Json::Write(madi)});
        // A miss makes him sit out the next row, which is itself graded Miss. The test of the old
        // value ends the pause there; without it he would never dance again.
        sitsOut = !sitsOut && judgement == Judgement::Miss;
    }
    return reports;
}

// ---- The end

int64_t TotalOf(const std::vector<GameDancer>& dancers) {
    int64_t total = 0;
    for (const GameDancer& dancer : dancers) total += dancer.TotalScore;
    return total;
}

// A tie goes to the players. The totals are read as they stand, so the answer is final only once
// the last row is scored.
bool HasWon(Caller& caller, const RoomGame& game) {
    return TotalOf(game.Dancers) >= TotalOf(CrewOf(caller, game).Dancers);
}

// The players' entries must already be in the list: they get their rank here, and the crew is
// appended after them. One side has rank 1 and the other 2, shared by its whole team.
void AddResults(Caller& caller, const RoomGame& game, std::vector<GameResultPerPlayer>& results) {
    const int playerRank = HasWon(caller, game) ? 1 : 2;
    for (GameResultPerPlayer& player : results) player.Rank = playerRank;
    for (const GameDancer& dancer : CrewOf(caller, game).Dancers) {
        GameResultPerPlayer result;
        result.Rank = 3 - playerRank;
        result.UserSeq = dancer.User.UserSeq;
        result.TotalScore = dancer.TotalScore;
        result.TeamColor = dancer.TeamColor;
        result.JudgementResults = dancer.Judgements;
        results.push_back(result);
    }
}

// After a defeat the reward is still written, with an empty list. Each call after a victory grants
// the items again, so it belongs to one request per dancer.
std::string Reward(Caller& dancer, const RoomGame& game) {
    LegendCrewResultRewardExtData reward;
    if (HasWon(dancer, game))
        for (const EventRewardInfo& line : FindCrew(dancer, game)->RewardInfoList())
            reward.RewardInfos.push_back(Bag(dancer).Grant(line.RewardType, line.RewardId, line.RewardQty));
    return Json::Write(reward);
}

// Goes through CrewOf, so the slots and totals are those that the running rows have built up.
std::string LateData(Caller& caller, const RoomGame& game) {
    LegendCrewParticipateExtData data;
    for (const GameDancer& dancer : CrewOf(caller, game).Dancers)
        data.UserList.push_back({.SlotIndex = dancer.SlotIndex, .TotalScore = dancer.TotalScore});
    return Json::Write(data);
}

const RoomGameMode legendCrews(
    {GameCategory::DanceBattle_LegendCrew, GameCategory::OneSide_LegendCrew},
    {.ScoreMadi = &Score, .Dance = &Dance, .LateData = &LateData, .AddResults = &AddResults, .Reward = &Reward});

} // namespace
