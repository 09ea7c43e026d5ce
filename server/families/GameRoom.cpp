/*
 * Handles what people do in a game room: entering, leaving, changing between dancing and watching,
 * ruling it as master, getting ready and starting. A handler looks up the caller's room, tests the
 * request with Require, changes the room and then tells the people in it, and often the channel
 * too, what is different. The tests stand before the changes, so that a refused request leaves the
 * room as it was. Starting passes the room on to GameStart, while JoinGame lets an observer into a
 * game that already runs.
 */
#include "protocol/GameRoom.h"

#include "client/data/tables/MusicTables.h"
#include "client/rooms/ReverseLevels.h"
#include "protocol/Limits.h"
#include "protocol/RoomStart.h"
#include "server/Answers.h"
#include "server/GameRooms.h"
#include "server/GameStart.h"

using namespace Messages;
using namespace GameRooms;

namespace {

// JoinGame takes this off the length of the song to find the last moment for joining.
constexpr double ShortestPartOfSong = 10; // seconds that are worth coming for

bool IsReady(const RoomUserDancer& slot) { return slot.UserSlotData.ReadyState == ReadyState::Ready; }

// ---- Coming and going

OnChannelDancerSlotUserAdded ChannelAddition(const GameRoom& room, const RoomUserDancer& slot) {
    return {.RoomId = room.Id, .User = {.SlotIndex = slot.SlotIndex, .UserInfo = slot.UserInfo}};
}

// Sit has to come first: the notices are built from the slot that the caller has by then, and
// SlotOf is dereferenced without a test.
void EnterToDance(Caller& caller, GameRoom& room) {
    Sit(caller, room);
    const RoomUserDancer& mine = *room.SlotOf(caller.UserSeq);
    Notify(caller, room,
           EnterGameRoomDancerNtf{.ChangeInfo = ChangesOf<RoomChangeInfo>(OnDancerSlotUserAdded{.User = mine}),
                                  .DancerSlotIndex = mine.SlotIndex});
    NotifyChannel<ChannelEnterGameRoomDancerNtf>(caller, room, ChannelAddition(room, mine), StateChange(room));
}

void EnterToWatch(Caller& caller, GameRoom& room) {
    Require(MayWatch(caller.World, room, caller.UserSeq), EnterGameRoomResult::NoObservers);
    Require(room.Observers.size() < Limits::RoomObservers, EnterGameRoomResult::NotAvailable);
    // The notice below takes the last observer for the caller, so Watch must have added him at the
    // end by then.
    Watch(caller, room);
    Notify(caller, room,
           EnterGameRoomObserverNtf{.ChangeInfo =
                                        ChangesOf<RoomChangeInfo>(OnObserverAdded{.Observer = room.Observers.back()}),
                                    .ObserverUserSeq = caller.UserSeq});
    NotifyChannel<ChannelEnterGameRoomObserverNtf>(caller, room, ObserverChange(room));
}

// Tests go from the caller to the room to its code, and the first that fails decides the result.
// Dancing is preferred; if a game runs, no slot is free or the caller may not dance, he becomes an
// observer, and then the refusals of EnterToWatch apply. The details are filled in last, so they
// already include him.
void Enter(Caller& caller, const EnterGameRoomReq& request, EnterGameRoomRes& answer) {
    using enum EnterGameRoomResult;
    const HallPlace& place = DanceHall::PlaceOf(caller.World, caller.Account().UserSeq());
    Require(place.Room == 0, AlreadyInRoom);
    GameRoom* room = Find(caller, request.RoomId);
    Require(room && room->Channel == place.Channel, NotAvailable);
    // A missing code and a wrong one get different results. A room without a code lets in a
    // request that brings one anyway.
    Require(room->AccessCode.empty() || !request.AccessCode.empty(), CodeNeeded);
    Require(room->AccessCode.empty() || request.AccessCode == room->AccessCode, WrongCode);
    if (!room->IsPlaying && room->FreeSlot() && MayDance(caller.World, *room, caller.UserSeq))
        EnterToDance(caller, *room);
    else
        EnterToWatch(caller, *room);
    answer.RoomDetail = DetailInfoOf(*room);
}

void LeaveRoom(Caller& caller, const LeaveGameRoomReq&, LeaveGameRoomRes&) { Leave(caller); }

void BecomeObserver(Caller& caller, const GameRoomDancerToObserverReq&, GameRoomDancerToObserverRes&) {
    using enum DancerToObserverResult;
    GameRoom& room = WaitingRoom(caller);
    MySlot(caller, room);
    // With two dancers one may go and watch, with one he may not, so somebody is left to dance.
    Require(room.DancingUsers().size() > 1, OnlyDancer);
    Require(room.Observers.size() < Limits::RoomObservers, IsFull);
    // The master may watch even where MayWatch would refuse others.
    Require(room.IsMaster(caller.UserSeq) || MayWatch(caller.World, room, caller.UserSeq), NoObservers);
    // Has to be asked while the caller still has his slot; after StandUp he no longer counts as
    // the one who sits there.
    const bool wasMaster = room.IsMaster(caller.UserSeq);
    // StandUp returns what it changed, and the new observer is added to the same list, so the room
    // hears of the move in one notice.
    RoomChangeInfo changes = StandUp(caller, room);
    Watch(caller, room);
    AddChange(changes, OnObserverAdded{.Observer = room.Observers.back()});
    Notify(caller, room, GameRoomDancerToObserverNtf{.ChangeInfo = changes});
    NotifyChannel<ChannelGameRoomDancerToObserverNtf>(
        caller, room, OnChannelDancerSlotUserRemoved{.RoomId = room.Id, .DancerUserSeq = caller.UserSeq},
        ObserverChange(room), StateChange(room));
    if (wasMaster) TellOfMaster(caller, room);
    WatchMaster(caller, room);
}

// The way back from BecomeObserver: StandUp ends the watching here, Sit gives a slot, and both
// changes go out together. The slot can be looked up only after Sit.
void BecomeDancer(Caller& caller, const GameRoomObserverToDancerReq&, GameRoomObserverToDancerRes&) {
    GameRoom& room = WaitingRoom(caller);
    Require(!room.SlotOf(caller.UserSeq), ResultCode::InvalidParameter);
    Require(room.FreeSlot() && MayDance(caller.World, room, caller.UserSeq), ObserverToDancerResult::IsFull);
    RoomChangeInfo changes = StandUp(caller, room);
    Sit(caller, room);
    const RoomUserDancer& mine = *room.SlotOf(caller.UserSeq);
    AddChange(changes, OnDancerSlotUserAdded{.User = mine});
    Notify(caller, room, GameRoomObserverToDancerNtf{.ChangeInfo = changes});
    NotifyChannel<ChannelGameRoomObserverToDancerNtf>(caller, room, ChannelAddition(room, mine), ObserverChange(room),
                                                      StateChange(room));
}

// ---- The master

void GiveMaster(Caller& caller, const GiveGameRoomMasterReq& request, GiveGameRoomMasterRes&) {
    // Here and in the two kicks a caller who isn't master gets a result of its own instead of the
    // default of RoomOfMaster.
    GameRoom& room = RoomOfMaster(caller, GameRoomMasterResult::NotMaster);
    RoomUserDancer* next = room.Slot(request.DancerSlotIndex);
    // The index comes from the client: it may fit no slot, an empty one or the master's own, and
    // all three are refused.
    Require(next && next->HasUser() && next->GetUserSeq() != caller.UserSeq, ResultCode::InvalidParameter);
    SetMaster(room, next->SlotIndex);
    // Both slots are sent after SetMaster, so the old and the new master appear in their new state
    // in the same notice.
    NotifyChanges<GiveGameRoomMasterNtf>(caller, room, DataChange(MySlot(caller, room)), DataChange(*next));
    TellOfMaster(caller, room);
}

void KickDancer(Caller& caller, const KickGameRoomDancerReq& request, KickGameRoomDancerRes&) {
    GameRoom& room = RoomOfMaster(caller, GameRoomMasterResult::NotMaster);
    const RoomUserDancer* kicked = room.Slot(request.DancerSlotIndex);
    // The master can't kick himself; he has LeaveRoom for going.
    Require(kicked && kicked->HasUser() && kicked->GetUserSeq() != caller.UserSeq, ResultCode::InvalidParameter);
    Kick(caller, room.Id, kicked->GetUserSeq(), GameRoomKickReason::Kick);
}

void KickObserver(Caller& caller, const KickGameRoomObserverReq& request, KickGameRoomObserverRes&) {
    GameRoom& room = RoomOfMaster(caller, GameRoomMasterResult::NotMaster);
    // Observers have no slot, so they are named by user number, which must be found among those of
    // this room.
    Require(std::ranges::count(room.Observers, request.ObserverUserSeq, &RoomUserObserver::UserSeq) > 0,
            ResultCode::InvalidParameter);
    Kick(caller, room.Id, request.ObserverUserSeq, GameRoomKickReason::Kick);
}

// The limit depends on the game mode of the room. ChangeOption lowers levels to it,
// SetReverseLevel refuses what lies above it.
int MostReverseLevel(Caller& caller, const GameRoom& room) {
    return ReverseLevels::GetMost(caller.Tables.Rows<ReverseNoteCSVData>(), room.Options.GameMode);
}

// New options can make old choices invalid, so these are adjusted in turn: first the levels of the
// dancers, then, after the options are told, the observers who may no longer watch.
void ChangeOption(Caller& caller, const ChangeGameRoomOptionReq& request, ChangeGameRoomOptionRes& answer) {
    GameRoom& room = RoomOfMaster(caller);
    SetOptions(room, request.Option, request.AccessCode);
    answer.AccessCode = room.AccessCode;
    // Must follow SetOptions, since it reads the game mode that was just set. If the limit falls
    // from 3 to 2, a level of 3 becomes 2 and a level of 1 stays.
    const auto most = static_cast<uint8_t>(MostReverseLevel(caller, room));
    for (RoomUserDancer& slot : room.Dancers)
        slot.UserSlotData.ReverseNoteLevel = std::min(slot.UserSlotData.ReverseNoteLevel, most);
    TellOfOptions(caller, room);
    // Goes through a copy, because Kick takes people out of room.Observers during the loop.
    for (const RoomUserObserver& observer : std::vector(room.Observers))
        if (!MayWatch(caller.World, room, observer.UserSeq))
            Kick(caller, room.Id, observer.UserSeq, GameRoomKickReason::ObservingPermissionDenied);
}

void SetSlotState(Caller& caller, const SetGameRoomDancerSlotStateReq& request, SetGameRoomDancerSlotStateRes&) {
    GameRoom& room = RoomOfMaster(caller);
    RoomUserDancer* slot = room.Slot(request.DancerSlotIndex);
    // A slot with somebody in it can't be locked; he would have to be kicked first.
    Require(slot && !slot->HasUser(), ResultCode::InvalidParameter);
    // The mask lets just the lock bit through, whatever else the client sends. Without that bit
    // the slot is open again.
    slot->SlotData.State = request.SlotState & RoomSlotFlags::Locked;
    NotifyChanges<SetGameRoomDancerSlotStateNtf>(
        caller, room, OnDancerSlotDataChanged{.Index = slot->SlotIndex, .SlotData = slot->SlotData});
    NotifyChannel<ChannelSetGameRoomDancerSlotStateNtf>(caller, room, StateChange(room));
}

// ---- Getting ready

void SetTeamColor(Caller& caller, const SetGameRoomTeamColorReq& request, SetGameRoomTeamColorRes&) {
    GameRoom& room = WaitingRoom(caller);
    RoomUserDancer& mine = MySlot(caller, room);
    const TeamColor color = request.TeamColor;
    // Colours count only in team games and must lie between BLUE and GREEN. Who is ready has to
    // take that back before he changes.
    Require(room.IsTeamGame() && color >= TeamColor::BLUE && color <= TeamColor::GREEN && !IsReady(mine),
            ResultCode::InvalidParameter);
    mine.UserSlotData.TeamColor = request.TeamColor;
    NotifyChanges<SetGameRoomTeamColorNtf>(caller, room, DataChange(mine));
}

void SetReady(Caller& caller, const SetReadyGameRoomUserReq& request, SetReadyGameRoomUserRes&) {
    GameRoom& room = WaitingRoom(caller);
    // The master doesn't report ready; he starts the game instead.
    Require(!room.IsMaster(caller.UserSeq), ResultCode::InvalidParameter);
    RoomUserDancer& mine = MySlot(caller, room);
    mine.UserSlotData.ReadyState = request.IsReady ? ReadyState::Ready : ReadyState::Non_Ready;
    NotifyChanges<SetReadyGameRoomUserNtf>(caller, room, DataChange(mine));
    WatchMaster(caller, room);
}

void SetReverseLevel(Caller& caller, const SetRoomUserReverseLevelReq& request, SetRoomUserReverseLevelRes&) {
    GameRoom& room = WaitingRoom(caller);
    RoomUserDancer& mine = MySlot(caller, room);
    // A level above the limit is refused here, not lowered as in ChangeOption. As with colours, a
    // ready dancer can't change it.
    Require(!IsReady(mine) && request.ReverseLevel <= MostReverseLevel(caller, room), ResultCode::InvalidParameter);
    mine.UserSlotData.ReverseNoteLevel = request.ReverseLevel;
    NotifyChanges<ChangeReverseLevelNtf>(caller, room, DataChange(mine));
}

// ---- The game

void Start(Caller& caller, const PreStartGameRoomReq&, PreStartGameRoomRes&) {
    GameRoom& room = RoomOfMaster(caller);
    // The whole list of slots goes to the test, which is the last one here before the game begins.
    Require(RoomStart::IsEverybodyReady(room.Dancers), PreStartGameRoomResult::NotReady);
    GameStart::Begin(caller, room);
}

void JoinGame(Caller& caller, const PreStartInterruptReq&, PreStartInterruptRes& answer) {
    using enum PreStartInterruptResult;
    // Uses Of, not WaitingRoom as the other changes of place do, because the room has to be
    // playing.
    const GameRoom& room = Of(caller);
    Require(!room.SlotOf(caller.UserSeq), NotObserver);
    Require(room.IsPlaying, NotPlaying);
    const double length = caller.Tables.Find<MusicCSVData>(room.Game.MusicIndex)->MusicTime;
    // A game plays from its start, but the song gets its time only when all have loaded. Until
    // then there is nothing to join.
    Require(room.SongStart.ticks > 0, NotStarted);
    // For a song of 120 seconds, joining works until just before second 110. During the intro the
    // time passed is negative, so the test holds.
    Require((caller.Now() - room.SongStart).TotalSeconds() < length - ShortestPartOfSong, EndsSoon);
    // The answer carries what the running game was set up with, so the newcomer can load the same
    // one.
    answer.RandomSeed = room.Game.RandomSeed;
    answer.MusicIndex = room.Game.MusicIndex;
    answer.StageIndex = room.Game.StageIndex;
    answer.TeamFormation = room.Game.TeamFormation;
}

} // namespace

static const Answers answers(&Enter, &LeaveRoom, &BecomeObserver, &BecomeDancer, &GiveMaster, &KickDancer,
                             &KickObserver, &ChangeOption, &SetSlotState, &SetTeamColor, &SetReady, &SetReverseLevel,
                             &Start, &JoinGame);
