#pragma once

#include "server/RoomRows.h"

// What the servers count for the couples of a dance: partners wear one colour.
struct DancingCouple {
    int SyncPerfectCount = 0;        // rows that both have danced perfectly
    std::map<int, int> PerfectCount; // how many of them did, by the skill

    // Love-love time, in competition.
    float LoveTimeGauge = 0;  // percent
    int LoveTimeEndMadi = -1; // it lasts until that bar
    int LastLongMadi = -1;    // likewise, also when it is over: who was away for a moment dances behind

    bool HasLoveTimeIn(int madi) const { return madi <= LoveTimeEndMadi; }
};

namespace RoomCouples {

DancingCouple& Of(Caller& caller, const RoomGame& game, TeamColor teamColor);
std::vector<uint8_t> SlotsOf(const RoomGame& game, TeamColor teamColor);
// Of a row that one of them has just danced: tells everybody when it makes a synchro-perfect.
void CountPerfect(Caller& caller, const RoomGame& game, const GameDancer& dancer, int skillIndex, int madi);

// One of the other people dances with his partner, and for him he is at his best.
std::vector<RoomGameMode::Report> Dance(Person& me, const RoomGame& game, const GameDancer& dancer);

} // namespace RoomCouples
