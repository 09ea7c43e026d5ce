#pragma once

#include "protocol/GameCategories.h"
#include "protocol/GameRoom.h"
#include "server/DanceHall.h"

struct LegendCrewCSVData;

// A room of the dance hall.
struct GameRoom {
    int Id = 0, Channel = 0;
    Messages::RoomSimpleOptions Options;
    std::string AccessCode; // empty: anybody may come
    std::string VoiceChatGuid;
    std::vector<Messages::RoomUserDancer> Dancers; // a record for each slot, also for the empty ones
    std::vector<Messages::RoomUserObserver> Observers;
    int64_t LegendCrewIndex = 0;                              // to dance against
    std::vector<Messages::RoomMissionConditionModel> Mission; // of a party: what all have to reach together
    int CoupleGrade = 0;                                      // of its couple
    bool IsPartyClear = false;                                // it has been reached

    // The game that runs, or the last one: its seed, song, stage and formation.
    bool IsPlaying = false;
    Messages::PreStartGameRoomNtf Game;
    DateTime SongStart;          // none while somebody still loads
    DateTime GameEnd, ReadyTime; // the last one's; and when somebody last got ready or went

    bool IsParty() const { // of a couple
        return TraitsOf(Options.Category).IsCoupleParty;
    }
    bool IsLegendCrew() const { return TraitsOf(Options.Category).IsLegendCrew; }
    bool IsForCouples() const { return Options.Category == GameCategory::CoupleBattle; }
    bool IsOneTeam() const { return IsParty() || IsLegendCrew(); }
    bool IsTeamGame() const { return Options.TeamSetting == TeamSetting::Team; }
    Messages::RoomUserDancer* Slot(int index);                     // none when there is no such slot
    const Messages::RoomUserDancer* SlotOf(int64_t userSeq) const; // none for who doesn't dance
    const Messages::RoomUserDancer* Master() const;
    const Messages::RoomUserDancer* FreeSlot() const; // the first one that is neither taken nor locked
    bool IsMaster(int64_t userSeq) const { return Master() && Master()->GetUserSeq() == userSeq; }
    std::vector<int64_t> DancingUsers() const; // by their slots
    std::vector<int64_t> Users() const;        // and then the observers
};

// The rooms of the dance hall, for the families whose people are in them. What happens in a room reaches all who are
// there, and the list of its channel.
//
//     GameRoom& room = GameRooms::Of(caller); // a Refusal for who is in none
//     GameRooms::Notify(caller, room, RidUvevIngamePerMadiNtf{…});
//     GameRooms::EndGame(caller, room.Id);
namespace GameRooms {

GameRoom& Of(Caller& caller);
GameRoom* Find(Caller& caller, int roomId);           // to change it; none when it is gone: timers expect that
const GameRoom* Find(const World& world, int roomId); // to look at it, which costs less
const std::map<int, GameRoom>& All(const World& world);

template <class Ntf> void Notify(Caller& caller, const GameRoom& room, const Ntf& notice) {
    for (int64_t user : room.Users()) caller.Notify(user, notice);
}

// The same for a notice of changes, and for the list of the channel:
//
//     NotifyChanges<SetGameRoomTeamColorNtf>(caller, room, OnDancerSlotUserDataChanged{…});
template <class Ntf> void NotifyChanges(Caller& caller, const GameRoom& room, const auto&... changes) {
    Notify(caller, room, Ntf{.ChangeInfo = Messages::ChangesOf<Messages::RoomChangeInfo>(changes...)});
}
template <class Ntf> void NotifyChannel(Caller& caller, const GameRoom& room, const auto&... changes) {
    DanceHall::Notify(caller, room.Channel,
                      Ntf{.ChangeInfo = Messages::ChangesOf<Messages::ChannelRoomChangeInfo>(changes...)});
}

// After the results: everybody is back in the room, and nobody is ready.
void EndGame(Caller& caller, int roomId);
// For who doesn't begin or end in time, and the like.
void Kick(Caller& caller, int roomId, int64_t userSeq, GameRoomKickReason reason);

// What the rooms' own families need besides.
GameRoom& WaitingRoom(Caller& caller); // the caller's, unless a game runs there
GameRoom& RoomOfMaster(Caller& caller, Refusal otherwise = ResultCode::InvalidParameter); // likewise, if he is master
Messages::RoomUserDancer& MySlot(const Caller& caller, GameRoom& room);
GameRoom& Make(Caller& caller, const Messages::RoomSettingOptions& options, const std::string& accessCode);
void SetOptions(GameRoom& room, const Messages::RoomSettingOptions& options, const std::string& accessCode);
Messages::RoomSimpleInfo SimpleInfoOf(const GameRoom& room);
Messages::RoomDetailInfo DetailInfoOf(const GameRoom& room);
void SetLegendCrew(GameRoom& room, const LegendCrewCSVData& crew);
void TellOfOptions(Caller& caller, const GameRoom& room); // and of what they have changed for the dancers
TeamColor BestTeam(const GameRoom& room, const Messages::RoomUserDancer& dancer);   // for who comes, or is there
void SetLooks(const World& world, int64_t userSeq, Messages::RoomUserDancer& slot); // as they are now
bool MayDance(const World& world, const GameRoom& room, int64_t userSeq);           // to a party others come to watch
bool MayWatch(const World& world, const GameRoom& room, int64_t userSeq);
void Sit(Caller& caller, GameRoom& room); // on the first free slot, which there must be
void Watch(Caller& caller, GameRoom& room);
Messages::RoomChangeInfo StandUp(Caller& caller, GameRoom& room); // what that changes, with a new master
void SetMaster(GameRoom& room, int slotIndex);
void TellOfMaster(Caller& caller, const GameRoom& room);
void WatchMaster(Caller& caller, GameRoom& room); // from now on he has a minute, if the others wait for him
void Leave(Caller& caller);                       // nothing for who is in no room

// What the notices tell.
Messages::OnDancerSlotUserDataChanged DataChange(const Messages::RoomUserDancer& slot);
Messages::OnChannelRoomStateChanged StateChange(const GameRoom& room);
Messages::OnObserverCountChanged ObserverChange(const GameRoom& room);

} // namespace GameRooms

// News. The caller has made it, and waits there for others.
struct GameRoomOpened {
    int RoomId;
};
// The users of the room have been told what they play; this is also said of games where nobody is a client.
struct GameStarted {
    int RoomId;
};
// Everybody is back in the room.
struct GameEnded {
    int RoomId;
};
// The game in that room goes on without him.
struct GameRoomLeft {
    int RoomId;
    int64_t UserSeq;
};
// It ends with its room, and has no results.
struct GameBrokenOff {
    int RoomId;
};
