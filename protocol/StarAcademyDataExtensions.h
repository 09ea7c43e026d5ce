#pragma once

#include "protocol/Enums.h"

// What the numbers of the academy say: the id of a round is that of its stage and its own one, 2003 is the third of
// stage 2.
namespace StarAcademyDataExtensions {

constexpr int RoundsOfStage = 1000; // ids that a stage has room for

constexpr int GetStage(int roundId) { return roundId / RoundsOfStage; }
constexpr int GetRound(int roundId) { return roundId % RoundsOfStage; }

// How many of the three missions are done, and whether their reward was taken.
constexpr int GetStarCount(PveMissionState state) {
    return HasFlag(state, PveMissionState::Mission1) + HasFlag(state, PveMissionState::Mission2) +
           HasFlag(state, PveMissionState::Mission3);
}
constexpr bool GetIsRewardReceived(PveMissionState state) { return HasFlag(state, PveMissionState::ReceiveState); }

} // namespace StarAcademyDataExtensions
