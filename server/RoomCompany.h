#pragma once

#include "server/GameRooms.h"
#include "server/Person.h"

// Whom a room wants of the other people. The rules, in the order in which they count:
//  1. Only who is in its hall comes by himself, and nobody into a locked room: players call there whom they want. Where
//     a player waits and nobody in his hall can come any more, others do from theirs, but not to a party.
//  2. To a party come the couple, and when both are there some guests, who watch until it has reached its aim.
//  3. Any other room wants dancers while no game runs and a place is free: four, or three against a legend crew. Where
//     five have come for a team game, it wants a sixth.
//  4. In a couple dance each needs a partner of the other gender. Who would be one too many leaves the place to others,
//     as long as there are any.
//  5. Where five wait for a sixth and nobody can come at once, one of them goes.
// Who is with a player elsewhere, was last in this very room, or is awaited by a player in his own hall can't come.
// For the last two rules, nor can who is dancing.
namespace RoomCompany {

bool IsInviting(const Person& me, const GameRoom& room);         // rules 1 to 4
bool IsInvitingFromAfar(const Person& me, const GameRoom& room); // likewise a player's room, into another hall
bool FindsPartner(const Person& me, const GameRoom& room);       // rule 4 alone
bool MakesPlace(const Person& me, const GameRoom& room);         // rule 5: it is he who goes

// Where people are, and with whom.
int ChannelOf(int place); // where one of the other people is at home, by his place among them
int HomeOf(const World& world, int64_t user);
bool IsPlayer(const World& world, int64_t user);
bool HasPlayer(const World& world, const GameRoom& room);
bool IsWithPlayer(const World& world, int64_t user);
bool IsChannelWatched(const World& world, int channel);
bool IsWantedAtHome(const World& world, int64_t user);

} // namespace RoomCompany

// What one of the other people remembers of the dance hall.
struct HallHabit {
    RECORD(HallHabit)
    bool IsLiving = false;
    std::string LeftRoom;   // where he was last: he doesn't go straight back. Its guid, since its number comes again
    DateTime Came;          // into his room; none for who was there before any player
    DateTime ToldOfTickets; // since when all were ready then
};
