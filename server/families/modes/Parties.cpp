// Weddings and love parties. The couple has to reach a task together; then it rises by a grade, and everybody who was
// there gets a box.
#include "client/data/ItemDefine.h"
#include "client/data/tables/CoupleTables.h"
#include "server/Bag.h"
#include "server/Couples.h"
#include "server/GameRooms.h"
#include "server/RoomCouples.h"

using namespace Messages;

namespace {

// Scores the rows of a couple's party, decides whether the mission is reached and, once for a
// room, carries out the celebration. Each report updates the dancer and then the perfects counted
// for couples. When results are asked for, the totals are compared with the room's mission; the
// first successful request changes the couple, hands out boxes and marks the room, and later ones
// only describe the outcome.
void Score(Caller& caller, RoomGame& game, GameDancer& dancer, const std::string& extData) {
    auto madi = Json::TryRead<RidUvevBasicMadiRequest>(extData);
    Require(madi, ResultCode::InvalidParameter);
    const int keyCount = RoomRows::CheckReport(
        caller, game, dancer, SkillPlan::OfCouples(game.Difficulty()),
        {madi->SkillIndex, madi->NoteViewMadi, madi->NoteLevel, madi->SuccessNoteCount, madi->Judgement});
    dancer.LastSkillIndex = madi->SkillIndex;
    RidUvevBasicMadiResponse response;
    RoomRows::Score(dancer, *madi, keyCount, response);
    game.TellMadi(caller, response);
    RoomCouples::CountPerfect(caller, game, dancer, madi->SkillIndex, madi->NoteViewMadi);
}

// A lone dancer never reaches the task. Scores and perfects are summed over the dancers, and all
// conditions must hold; a mission without conditions is therefore reached.
bool IsReached(Caller& caller, const RoomGame& game, const GameRoom& room) {
    if (game.Dancers.size() < 2) return false;
    std::map<MissionConditionType, int64_t> danced;
    for (const GameDancer& dancer : game.Dancers) {
        danced[MissionConditionType::SumScore] += dancer.TotalScore;
        danced[MissionConditionType::SumPerfect] += dancer.Judgements.PerfectCount;
    }
    // This count belongs to the pair and is set once, outside the loop; adding it for each dancer
    // would double it.
    danced[MissionConditionType::SumSyncPerfect] =
        RoomCouples::Of(caller, game, game.Dancers.front().TeamColor).SyncPerfectCount;
    return std::ranges::all_of(room.Mission, [&](const RoomMissionConditionModel& condition) {
        // A condition of a type not filled above starts at zero in the map, so it holds only for a
        // value of zero or less.
        return danced[condition.Type] >= condition.Value;
    });
}

// People with a slot get the couple's box and the others the observer's. Without a table row for
// the grade nobody gets one.
void GiveBoxes(Caller& caller, const GameRoom& room) {
    auto grade = caller.Tables.Find<CoupleGradeCSVData>(room.CoupleGrade);
    if (!grade) return;
    for (int64_t user : room.Users())
        Bag(caller.For(user))
            .Grant(ObtainType::Item_Event_Box,
                   room.SlotOf(user) ? grade->RewardEventBoxCouple : grade->RewardEventBoxObserver, 1);
}

// The table sets the top: from grade 5 the couple rises to 6 only if row 6 exists, and otherwise
// stays at 5.
int NextGrade(Caller& caller, const GameRoom& room) {
    return caller.Tables.Find<CoupleGradeCSVData>(room.CoupleGrade + 1) ? room.CoupleGrade + 1 : room.CoupleGrade;
}

// The ticket is for a party that succeeds.
void Celebrate(Caller& caller, GameRoom& room) {
    const bool isWedding = room.Options.Category == GameCategory::WeddingParty;
    Caller master = caller.For(room.Master()->GetUserSeq());
    const ItemDefine::Item& ticket = isWedding ? ItemDefine::WEDDING_TICKET : ItemDefine::LOVEPARTY_TICKET;
    Bag(master).Take(ticket.ObtainType, ticket.Index, 1);
    const int64_t now = caller.Now().ticks;
    Couples::Change(master, [&](CoupleInfo& couple) {
        // The new grade is worked out from the room's grade, which is left unchanged here.
        // GiveBoxes below and Result afterwards still rely on the old one.
        couple.Grade = NextGrade(caller, room);
        if (isWedding) couple.WeddingRegDt = now;
        couple.IsWedding = true;
    });
    GiveBoxes(caller, room);
    // Result tests this mark; without it each further request would take another ticket and give
    // more boxes.
    room.IsPartyClear = true;
    const int64_t couple = master.Account().Player.CoupleInfo.CoupleSeq;
    if (isWedding)
        GameRooms::Notify(caller, room,
                          ChangedWeddingPartyInfoNtf{.IsClear = true, .CoupleSeq = couple, .WeddingRegTicks = now});
    else
        GameRooms::Notify(caller, room, ChangedLovePartyInfoNtf{.IsClear = true, .CoupleSeq = couple});
}

RoomUserAvatar AvatarOf(const World& world, int64_t user) {
    return {.UserInfo = world.Account(user).Simple(), .AvatarInfo = world.Account(user).Avatar()};
}

// It is the same for all; the first who is told brings it about.
std::string Result(Caller& user, const RoomGame& game) {
    GameRoom& room = *GameRooms::Find(user, game.RoomId);
    PartyIngameResultsNtf party{.IsClear = IsReached(user, game, room)};
    if (party.IsClear && !room.IsPartyClear) Celebrate(user, room);
    for (int64_t dancer : room.DancingUsers()) party.Dancers.push_back(AvatarOf(user.World, dancer));
    for (const RoomUserObserver& guest : room.Observers) party.Observers.push_back(AvatarOf(user.World, guest.UserSeq));
    // As the room keeps its old grade, a party at grade 3 shows 4 to each user who asks, not only
    // to the first.
    party.RefreshCoupleGrade = party.IsClear ? NextGrade(user, room) : room.CoupleGrade;
    return Json::Write(party);
}

const RoomGameMode parties({GameCategory::WeddingParty, GameCategory::LoveParty},
                           {.ScoreMadi = &Score, .Dance = &RoomCouples::Dance, .Result = &Result});

} // namespace
