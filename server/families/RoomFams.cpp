// Dance rooms show the fam of everybody in them, also when it changes meanwhile.
#include "server/Fams.h"
#include "server/GameRooms.h"
#include "server/Listeners.h"

using namespace Messages;

namespace {

template <class Change> void Tell(Caller& caller, const GameRoom& room, const Change& change) {
    GameRooms::Notify(caller, room, ChangePlayerFamDataNtf{.ChangeInfo = ChangesOf<RoomUserChangeInfo>(change)});
}

// Room can be set while Slot is not, so test Slot before using either; where Slot is set, Room is
// too.
struct DancerInRoom {
    GameRoom* Room = nullptr;
    RoomUserDancer* Slot = nullptr; // none for who isn't in a room, or only watches
};
DancerInRoom FindDancer(Caller& caller, int64_t user) {
    GameRoom* room = GameRooms::Find(caller, DanceHall::PlaceOf(caller.World, user).Room);
    // The slot found by user is read-only here, so its index is used to fetch the one that can be
    // changed.
    const RoomUserDancer* slot = room ? room->SlotOf(user) : nullptr;
    return {room, slot ? room->Slot(slot->SlotIndex) : nullptr};
}

void ShowFam(Caller& caller, const FamEntered& news) {
    const DancerInRoom dancer = FindDancer(caller, news.UserSeq);
    if (!dancer.Slot) return;
    const FamSimple fam = Fams::SimpleOf(caller.World, news.UserSeq);
    // The slot is updated as well as the others told, so that the room's own data agrees with the
    // notice.
    dancer.Slot->SetFamInfo(fam);
    Tell(caller, *dancer.Room, OnDancerFamJoined{.Index = dancer.Slot->SlotIndex, .FamSimpleData = fam});
}

void HideFam(Caller& caller, const FamLeft& news) {
    const DancerInRoom dancer = FindDancer(caller, news.UserSeq);
    if (!dancer.Slot) return;
    // Data and flag go together: the slot must not keep announcing a fam that it no longer holds.
    dancer.Slot->UserFamInfo = {};
    dancer.Slot->RemoveFlags(UserDetail::SimpleType::FamSimple);
    Tell(caller, *dancer.Room, OnDancerFamRemoved{.Index = dancer.Slot->SlotIndex});
}

const Listeners listeners(&ShowFam, &HideFam);

} // namespace
