// The other people at the sponsorships. They have come before the player, and take part while he is there.
#include "protocol/Sponsorship.h"
#include "server/Bag.h"
#include "server/Listeners.h"
#include "server/People.h"
#include "server/Person.h"
#include "server/Sponsorships.h"

namespace {

struct SponsorHabit {
    RECORD(SponsorHabit)
    bool IsLiving = false;
};
DESCRIBE(SponsorHabit)

void TakePart(Person& me) {
    const SponsorRoom* room = Sponsorships::RoomOf(me.World, me.UserSeq);
    const bool isWatched =
        room && std::ranges::any_of(room->Users(), [&](int64_t user) { return !me.World.Account(user).IsPerson(); });
    // The chain ends here once he has no room or only people like him are left in it. Clearing the
    // flag lets Liven start a new one.
    if (!isWatched) {
        me.Memory<SponsorHabit>().IsLiving = false;
        return;
    }
    if (room->IsPlayer(me.UserSeq)) me.Send(Messages::SponsorshipSupportReq());
    const bool takesBreak = me.Random(8) == 0; // and may lose his seat
    // The usual wait is 6 to 21; one time in eight it is 40.
    me.After(takesBreak ? 40 : 6 + me.Random(16), &TakePart);
}

} // namespace

// Each of them goes to one sponsorship, with what some supports cost.
static void Gather(Caller& caller, const SponsorshipsShown&) {
    constexpr int Supports = 30;
    const auto sponsors = caller.Tables.Rows<SponsorChanceCSVData>();
    const std::vector<int64_t> people = People::All(caller.World);
    for (int place = 0; place < std::ssize(people); ++place) {
        // Deals the people out over the table in turn: with 4 rows, places 0 to 3 get one each and
        // place 4 gets the first again.
        const SponsorChanceCSVData& sponsor = *sponsors[place % sponsors.Count()];
        Caller person = caller.For(people[place]);
        // A person who already has a room keeps it, and gets no second grant.
        if (!Sponsorships::Find(caller, sponsor).IsOpen(caller.Now()) ||
            Sponsorships::RoomOf(caller.World, person.UserSeq))
            continue;
        Sponsorships::Seat(person, sponsor);
        Bag(person).Grant(sponsor.SponsorshipType, sponsor.SponsorshipQty * Supports);
    }
}

static void Liven(Caller& caller, const PlayerAtSponsorship& news) {
    // The exchange sets the flag and tells its old value, so a second arrival starts no second
    // timer for somebody who is already taking part.
    for (int64_t user : news.Room.Users())
        if (caller.World.Account(user).IsPerson() && !std::exchange(caller.World.Of<SponsorHabit>(user).IsLiving, true))
            caller.Prompt(user, 1 + caller.Random(12), &TakePart);
}
static const Listeners listeners(&Gather, &Liven);
