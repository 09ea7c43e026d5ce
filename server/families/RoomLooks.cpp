// Who waits in a dance room sees at once what changes on the others: clothes, picture, level, couple, rings and fam.
// After a dance he sees what it has changed.
#include "engine/core/Json.h"
#include "server/FamList.h"
#include "server/GameRooms.h"
#include "server/Listeners.h"

using namespace Messages;

namespace {

// Kept in three lists because each goes out as a notification of its own type.
struct NewLooks {
    RoomChangeInfo Users;
    RoomUserChangeInfo Couples, Fams;
};

// Compares the written JSON, so it works for types of any shape, but sees only differences that
// get written.
bool IsSame(const auto& a, const auto& b) { return Json::Write(a) == Json::Write(b); }

// Adds one change at most. CoupleSeq going from 0 to 12 is accepted, from 12 to 0 is removed, and
// staying at 12 with other data is changed.
void AddCouple(RoomUserChangeInfo& changes, const RoomUserDancer& before, const RoomUserDancer& now) {
    const bool hadCouple = before.CoupleInfo.CoupleSeq != 0, hasCouple = now.CoupleInfo.CoupleSeq != 0;
    if (hasCouple && !hadCouple)
        AddChange(changes, OnDancerCoupleAccepted{.Index = now.SlotIndex, .UserCoupleData = now.UserCoupleData});
    else if (hasCouple && !IsSame(before.UserCoupleData, now.UserCoupleData))
        AddChange(changes, OnDancerCoupleChanged{.Index = now.SlotIndex, .UserCoupleData = now.UserCoupleData});
    else if (hadCouple && !hasCouple)
        AddChange(changes, OnDancerCoupleRemoved{.Index = now.SlotIndex});
}

// FamSeq decides the kind of change: 4 to 0 is removed, 4 to 9 is joined without a removal before
// it, and 4 to 4 with other data is an info change.
void AddFam(RoomUserChangeInfo& changes, const RoomUserDancer& before, const RoomUserDancer& now) {
    if (IsSame(before.UserFamInfo, now.UserFamInfo)) return;
    if (now.UserFamInfo.FamSeq == 0)
        AddChange(changes, OnDancerFamRemoved{.Index = now.SlotIndex});
    else if (now.UserFamInfo.FamSeq != before.UserFamInfo.FamSeq)
        AddChange(changes, OnDancerFamJoined{.Index = now.SlotIndex, .FamSimpleData = now.UserFamInfo});
    else
        AddChange(changes, OnDancerFamInfoChanged{.Index = now.SlotIndex, .FamSimpleData = now.UserFamInfo});
}

void AddDancer(NewLooks& looks, const RoomUserDancer& before, const RoomUserDancer& now) {
    if (!IsSame(before.UserInfo, now.UserInfo))
        AddChange(looks.Users, OnDancerSlotUserInfoChanged{.Index = now.SlotIndex, .UserInfo = now.UserInfo});
    if (!IsSame(before.CurrentAvatarInfo, now.CurrentAvatarInfo))
        AddChange(looks.Users, OnDancerSlotUserAvatarChanged{.Index = now.SlotIndex, .Avatar = now.CurrentAvatarInfo});
    AddCouple(looks.Couples, before, now);
    AddFam(looks.Fams, before, now);
}

template <class Ntf> void Tell(Caller& caller, const GameRoom& room, const auto& changes) {
    if (!changes.Changes.empty()) GameRooms::Notify(caller, room, Ntf{.ChangeInfo = changes});
}

void LookAround(Caller& caller, const GameRoom& room) {
    const World& world = caller.World;
    // The looks are refreshed in a copy, and the stored room is replaced only if something
    // differs.
    GameRoom now = room;
    NewLooks looks;
    for (RoomUserDancer& dancer : now.Dancers) {
        if (!dancer.HasUser()) continue;
        // SetLooks overwrites the dancer in place, so his old state has to be saved first for the
        // comparison.
        const RoomUserDancer before = dancer;
        GameRooms::SetLooks(world, dancer.GetUserSeq(), dancer);
        AddDancer(looks, before, dancer);
    }
    for (RoomUserObserver& observer : now.Observers) {
        const UserSimple user = world.Account(observer.UserSeq).Simple();
        // Only the UserSimple part of an observer is compared and replaced; what else he carries
        // stays as it was.
        if (IsSame(user, static_cast<const UserSimple&>(observer))) continue;
        static_cast<UserSimple&>(observer) = user;
        AddChange(looks.Users, OnObserverUserInfoChanged{.UserSeq = user.UserSeq, .Observer = observer});
    }
    // Leaving here keeps a room without news from being written or announced.
    if (looks.Users.Changes.empty() && looks.Couples.Changes.empty() && looks.Fams.Changes.empty()) return;
    *GameRooms::Find(caller, room.Id) = now;
    Tell<GameRoomUserInfoChangedNtf>(caller, now, looks.Users);
    Tell<ChangePlayerCoupleDataNtf>(caller, now, looks.Couples);
    Tell<ChangePlayerFamDataNtf>(caller, now, looks.Fams);
}

// This follows every request, also those of the other people: most of them change nobody in a room.
void LookIntoRooms(Caller& caller, const WorkDone&) {
    const World& world = caller.World;
    // One list holds the fams of everybody, so a change in it doesn't tell whom it concerns, and
    // all the waiting rooms are looked through. Otherwise a room is examined only if the account
    // of somebody in it was touched. Rooms that are playing are passed over until LookAfterDance.
    const bool areFamsTouched = world.IsTouched(world.Common<FamList>());
    auto isTouched = [&](int64_t user) { return world.IsTouched(world.Account(user)); };
    for (const auto& [id, room] : GameRooms::All(world))
        if (!room.IsPlaying && (areFamsTouched || std::ranges::any_of(room.Users(), isTouched)))
            LookAround(caller, room);
}
// Doesn't ask what was touched, since the changes may stem from earlier requests that came during
// the dance.
void LookAfterDance(Caller& caller, const GameEnded& end) {
    LookAround(caller, *GameRooms::Find(caller.World, end.RoomId));
}
const Listeners listeners(&LookIntoRooms, &LookAfterDance);

} // namespace
