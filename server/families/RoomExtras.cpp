// What only some rooms have: a crew to dance against, a party's task, and things to use.
#include "protocol/GameRoom.h"

#include "client/data/tables/ItemTables.h"
#include "client/data/tables/NpcTables.h"
#include "server/Answers.h"
#include "server/GameRooms.h"

using namespace Messages;
using namespace GameRooms;

namespace {

void LegendCrewInfo(Caller& caller, const GetLegendCrewInfoReq&, GetLegendCrewInfoRes& answer) {
    answer.LegendCrewIndex = Of(caller).LegendCrewIndex;
}

// The crew is stored in the room first, because the notice below reads its index back from there.
void ChooseLegendCrew(Caller& caller, const SetLegendCrewInfoReq& request, SetLegendCrewInfoRes&) {
    GameRoom& room = RoomOfMaster(caller);
    TableRow<LegendCrewCSVData> crew = caller.Tables.Find<LegendCrewCSVData>(request.LegendCrewIndex);
    // Testing crew first keeps a missing row from being read. A crew of another game category is
    // refused like an unknown one.
    Require(crew && crew->GameCategory == room.Options.Category, ResultCode::InvalidParameter);
    SetLegendCrew(room, *crew);
    TellOfOptions(caller, room);
    Notify(caller, room, LegendCrewInfoChangedNtf{.LegendCrewIndex = room.LegendCrewIndex});
}

// Weddings and love parties answer with different types that share these three fields, so one
// template fills both.
template <class Answer> void PartyInfo(Caller& caller, Answer& answer) {
    const GameRoom& room = Of(caller);
    answer.IsClear = room.IsPartyClear;
    answer.MissionConditions = room.Mission;
    answer.RoomCoupleGrade = room.CoupleGrade;
}
void WeddingInfo(Caller& caller, const GetWeddingPartyInfoReq&, GetWeddingPartyInfoRes& answer) {
    PartyInfo(caller, answer);
}
void LovePartyInfo(Caller& caller, const GetLovePartyInfoReq&, GetLovePartyInfoRes& answer) {
    PartyInfo(caller, answer);
}

// ---- Things in the room, and walking among them

void UseObject(Caller& caller, const GameRoomUserInteractObjectStartReq& request, GameRoomUserInteractObjectStartRes&) {
    using enum InteractObjectStartResult;
    GameRoom& room = WaitingRoom(caller);
    RoomUserDancer& mine = MySlot(caller, room);
    const int64_t object = request.UserData.ObjectIndex;
    Require(caller.Tables.Find<GameRoomSkinInteractiveObjectCSVData>(object), NoSuchObject);
    // All the dancers are counted, the caller included, so asking again for the object he already
    // uses is refused as well.
    Require(std::ranges::count(room.Dancers, object, &RoomUserDancer::ObjectIndex) == 0, IsTaken);
    // A dancer holds one object at a time. If he used 7 and now takes 9, this overwrites 7 and so
    // frees it for the others.
    mine.ObjectIndex = object;
    mine.UserState = DancerSlotUserState::Interacting;
    NotifyChanges<GameRoomUserInteractObjectStartNtf>(
        caller, room, OnGameRoomUserInteractObjectStart{.UserData = request.UserData, .SlotIndex = mine.SlotIndex});
}

void LeaveObject(Caller& caller, const GameRoomUserInteractObjectEndReq& request, GameRoomUserInteractObjectEndRes&) {
    GameRoom& room = WaitingRoom(caller);
    RoomUserDancer& mine = MySlot(caller, room);
    // 0 means that he uses nothing. Without the first test, a request naming object 0 would match
    // a dancer who has none.
    Require(mine.ObjectIndex != 0 && mine.ObjectIndex == request.UserData.ObjectIndex,
            InteractObjectEndResult::NoSuchObject);
    mine.ObjectIndex = 0;
    mine.UserState = DancerSlotUserState::Moved;
    // Where he stands afterwards comes with the request, and is kept in his slot just as Move does
    // it.
    mine.Position = request.UserData.Position;
    NotifyChanges<GameRoomUserInteractObjectEndNtf>(
        caller, room, OnGameRoomUserInteractObjectEnd{.UserData = request.UserData, .SlotIndex = mine.SlotIndex});
}

// Only the latest position is kept, and it replaces the one before; the others in the room are
// told of the same value.
void Move(Caller& caller, const GameRoomUserMoveReq& request, GameRoomUserMoveRes&) {
    GameRoom& room = WaitingRoom(caller);
    RoomUserDancer& mine = MySlot(caller, room);
    mine.UserState = DancerSlotUserState::Moved;
    mine.Position = request.UserPosition;
    NotifyChanges<GameRoomUserMoveNtf>(
        caller, room, OnDancerUserPositionChanged{.UserPosition = request.UserPosition, .SlotIndex = mine.SlotIndex});
}

} // namespace

// The handlers above can't be reached from other files by name, so a new one has to be added to
// this list too.
static const Answers answers(&LegendCrewInfo, &ChooseLegendCrew, &WeddingInfo, &LovePartyInfo, &UseObject, &LeaveObject,
                             &Move);
