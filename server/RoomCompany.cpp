#include "server/RoomCompany.h"

#include "server/People.h"

using namespace Messages;
using namespace RoomCompany;

DESCRIBE(HallHabit)

// ---- Where people are, and with whom

int RoomCompany::ChannelOf(int place) { return place < 12 ? 1 : place < 17 ? 2 : 3; }

bool RoomCompany::IsPlayer(const World& world, int64_t user) { return !world.Account(user).IsPerson(); }
bool RoomCompany::HasPlayer(const World& world, const GameRoom& room) {
    return std::ranges::any_of(room.Users(), [&](int64_t user) { return IsPlayer(world, user); });
}
bool RoomCompany::IsChannelWatched(const World& world, int channel) {
    return std::ranges::any_of(world.Accounts(), [&](const auto& account) {
        return !account.second.IsPerson() && DanceHall::PlaceOf(world, account.first).Channel == channel;
    });
}

bool RoomCompany::IsWithPlayer(const World& world, int64_t user) {
    const GameRoom* room = GameRooms::Find(world, DanceHall::PlaceOf(world, user).Room);
    return room && HasPlayer(world, *room);
}

int RoomCompany::HomeOf(const World& world, int64_t user) {
    const std::vector<int64_t> people = People::All(world);
    return ChannelOf(static_cast<int>(std::ranges::find(people, user) - people.begin()));
}
// He was called into another hall, or has followed a player there, and is with none now; and one is in his own hall.
bool RoomCompany::IsWantedAtHome(const World& world, int64_t user) {
    const int home = HomeOf(world, user);
    return DanceHall::PlaceOf(world, user).Channel != home && IsChannelWatched(world, home) &&
           !IsWithPlayer(world, user);
}

// ---- Whom a room wants

namespace {

bool LacksSixth(const GameRoom& room) { return room.IsTeamGame() && room.DancingUsers().size() == 5; }

// A player's room fills up to what makes a good game; his friends find a place after that.
size_t WantedDancers(const GameRoom& room) {
    if (room.IsLegendCrew()) return 3;
    return LacksSixth(room) ? 6 : 4;
}

// To a party come the couple and some guests.
bool IsInvitingToParty(const Person& me, const GameRoom& room) {
    constexpr size_t Guests = 4;
    const bool isPartner = GameRooms::MayDance(me.World, room, me.UserSeq);
    if (room.FreeSlot()) return isPartner && !room.IsPlaying;
    return !isPartner && !room.IsPartyClear && room.Observers.size() < Guests &&
           GameRooms::MayWatch(me.World, room, me.UserSeq);
}

// One of the other people who can still come into this room, at the latest after a dance of his own.
bool IsFreeFor(const World& world, int64_t user, const GameRoom& room) {
    const HallPlace& place = DanceHall::PlaceOf(world, user);
    if (IsPlayer(world, user) || place.Channel != room.Channel) return false;
    if (place.Room == room.Id) return !room.SlotOf(user); // who watches will take a place, too
    return world.Of<HallHabit>(user).LeftRoom != room.VoiceChatGuid && !IsWithPlayer(world, user) &&
           !IsWantedAtHome(world, user);
}

bool CanComeAtOnce(const World& world, int64_t user, const GameRoom& room) {
    const GameRoom* his = GameRooms::Find(world, DanceHall::PlaceOf(world, user).Room);
    return IsFreeFor(world, user, room) && (!his || !his->IsPlaying);
}

// Another one of the other gender.
bool IsPartnerFree(const Person& me, const GameRoom& room) {
    return std::ranges::any_of(me.World.Accounts(), [&](const auto& entry) {
        const auto& [user, account] = entry;
        return account.Player.avatarGender != me.Account().Player.avatarGender && CanComeAtOnce(me.World, user, room);
    });
}

int SurplusOf(GenderType gender, const GameRoom& room) {
    int surplus = 0;
    for (const RoomUserDancer& slot : room.Dancers)
        if (slot.HasUser()) surplus += slot.UserInfo.AvatarGender == gender ? 1 : -1;
    return surplus;
}

// From whichever hall.
bool IsWanted(const Person& me, const GameRoom& room) {
    if (!room.AccessCode.empty()) return false;
    if (room.IsParty()) return IsInvitingToParty(me, room);
    return !room.IsPlaying && room.FreeSlot() && room.DancingUsers().size() < WantedDancers(room) &&
           FindsPartner(me, room);
}

} // namespace

// In a couple dance the place beside somebody of his own gender is for others, as long as there are any. Where all have
// a partner, he comes if he finds one himself.
bool RoomCompany::FindsPartner(const Person& me, const GameRoom& room) {
    if (!room.IsForCouples()) return true;
    const int surplus = SurplusOf(me.Account().Player.avatarGender, room);
    if (surplus <= 0) return surplus < 0 || IsPartnerFree(me, room);
    const size_t dancers = room.DancingUsers().size();
    return dancers > 1 && dancers % 2 == 1 && !IsPartnerFree(me, room);
}

bool RoomCompany::IsInviting(const Person& me, const GameRoom& room) {
    return room.Channel == DanceHall::PlaceOf(me.World, me.UserSeq).Channel && IsWanted(me, room);
}
bool RoomCompany::IsInvitingFromAfar(const Person& me, const GameRoom& room) {
    const auto isFree = [&](const auto& account) { return IsFreeFor(me.World, account.first, room); };
    return !room.IsParty() && IsWanted(me, room) && std::ranges::none_of(me.World.Accounts(), isFree);
}

// Where nobody can come at once as the sixth, one of the other people goes: whoever came first, since the last one may
// have just been invited. In a couple dance it is one of those who are too many. Into a locked room players call whom
// they want.
bool RoomCompany::MakesPlace(const Person& me, const GameRoom& room) {
    if (!LacksSixth(room) || !room.AccessCode.empty()) return false;
    const auto isFree = [&](const auto& account) { return CanComeAtOnce(me.World, account.first, room); };
    if (room.FreeSlot() && std::ranges::any_of(me.World.Accounts(), isFree)) return false;
    std::vector<int64_t> others = room.DancingUsers();
    std::erase_if(others, [&](int64_t user) { return IsPlayer(me.World, user) || room.IsMaster(user); });
    const auto turnOf = [&](int64_t user) {
        const bool hasPartner = room.IsForCouples() && SurplusOf(me.World.Account(user).Player.avatarGender, room) < 0;
        return std::pair(hasPartner, me.World.Of<HallHabit>(user).Came.ticks);
    };
    return !others.empty() && *std::ranges::min_element(others, {}, turnOf) == me.UserSeq;
}
