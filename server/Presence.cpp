/*
 * Tells where a user is and when he was last here. The dance hall is asked for his place first,
 * and his connection only if he is in none. For the time his connection comes first, then the
 * invented visits of fam members whom nobody plays, and last the stored time, which is written
 * when a connection ends.
 */
#include "server/Presence.h"

#include "server/DanceHall.h"
#include "server/Fams.h"
#include "server/Listeners.h"

namespace {

struct LastSeen {
    RECORD(LastSeen)
    int64_t Time = 0; // in ticks
};
DESCRIBE(LastSeen, Time)

void RememberTime(Caller& caller, const ConnectionEnded& end) {
    // The end of a connection to another service leaves the time as it is.
    if (end.Service == NetServiceType::FrontEnd) Presence::SetLastSeen(caller, caller.UserSeq, caller.Now());
}
const Listeners listeners(&RememberTime);

// Whom nobody plays dances for his fam all the same (see Fams), and looks in twice an hour.
bool LooksIn(const World& world, int64_t userSeq) {
    return !world.Account(userSeq).IsPlayer() && Fams::Find(world, userSeq);
}
// Between 1 and 30 minutes ago, worked out from the clock and the user number, so that nothing is
// stored and repeated questions agree. User 3 at minute 100: 121 % 30 is 1, so 2 minutes ago; at
// minute 101 it is 3 minutes ago, still the same visit. The factor 7 keeps users with neighbouring
// numbers from coming together.
DateTime LastLook(DateTime now, int64_t userSeq) {
    const int64_t minute = now.ticks / TimeSpan::FromMinutes(1).ticks;
    return now.AddMinutes(-1.0 - static_cast<double>((minute + userSeq * 7) % 30));
}

} // namespace

Messages::SessionLocation Presence::LocationOf(const Caller& caller, int64_t userSeq) {
    const Messages::SessionLocation place = DanceHall::LocationOf(caller.World, userSeq);
    if (place.Type != SessionLocationType::None) return place;
    SessionLocationType type = caller.IsOnline(userSeq) ? SessionLocationType::Lobby : SessionLocationType::None;
    return {.Type = type};
}

int64_t Presence::ConnectTimeOf(const Caller& caller, int64_t userSeq) {
    if (caller.IsOnline(userSeq)) return caller.Now().ticks;
    if (LooksIn(caller.World, userSeq)) return LastLook(caller.Now(), userSeq).ticks;
    return std::as_const(caller.World).Of<LastSeen>(userSeq).Time;
}

Messages::UserSimpleInfo Presence::InfoOf(const Caller& caller, int64_t userSeq) {
    Messages::UserSimpleInfo info;
    static_cast<Messages::UserSimple&>(info) = caller.World.Account(userSeq).Simple();
    info.Session = LocationOf(caller, userSeq);
    info.ConnectTime = ConnectTimeOf(caller, userSeq);
    return info;
}

void Presence::SetLastSeen(Caller& caller, int64_t userSeq, DateTime time) {
    caller.World.Of<LastSeen>(userSeq).Time = time.ticks;
}
