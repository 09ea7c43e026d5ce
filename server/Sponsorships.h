#pragma once

#include "client/data/tables/BroadcastTables.h"
#include "server/Caller.h"

// A sponsorship's room, from its opening to its end.
struct SponsorRoom {
    RECORD(SponsorRoom)
    int64_t Start = 0, End = 0;      // in ticks
    std::map<int64_t, int> Left;     // to win, by reward
    std::map<int64_t, int> Supports; // of each user since he last won the special reward
    std::vector<int64_t> SpecialWinners;
    bool IsOver = false; // before its end

    struct Seat {
        RECORD(Seat)
        int64_t UserSeq = 0;
        int64_t LastSupport = 0; // in ticks; at first when he sat down
    };
    std::vector<Seat> Players;
    std::vector<int64_t> Observers;

    bool IsOpen(DateTime now) const { return !IsOver && now.ticks >= Start && now.ticks <= End; }
    bool IsPlayer(int64_t user) const { return std::ranges::count(Players, user, &Seat::UserSeq) > 0; }
    bool IsObserver(int64_t user) const { return std::ranges::count(Observers, user) > 0; }
    std::vector<int64_t> Users() const;  // all who are there
    int CountLeft() const;               // of all rewards
    int CountLeft(int64_t reward) const; // of that one
};

// The sponsorships. Each opens for a while, again and again, and they take turns so that one is always open.
namespace Sponsorships {

SponsorRoom& Find(Caller& caller, const SponsorChanceCSVData& sponsor); // the present one, or the next
const SponsorRoom* RoomOf(const World& world, int64_t user);            // or none
void Seat(Caller& caller, const SponsorChanceCSVData& sponsor);         // among the onlookers when all seats are taken

} // namespace Sponsorships

// News: a player looks at the list; and he has come into a room.
struct SponsorshipsShown {};
struct PlayerAtSponsorship {
    const SponsorRoom& Room;
};
