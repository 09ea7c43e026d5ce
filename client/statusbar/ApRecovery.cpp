/*
 * Turns passed seconds into points and a new remaining time, written straight into the player;
 * nothing changes before a point is due.
 */
#include "client/statusbar/ApRecovery.h"

#include "client/player/PlayerInfo.h"

#include <cmath>

bool ApRecovery::Recover(PlayerInfo& player, float elapsed) {
    const float remain = player.ApUpdateRemainSec;
    const auto frequency = static_cast<float>(player.ApUpdateFrequencySec);
    if (frequency <= 0 || remain > elapsed) return false;
    const float overshoot = elapsed - remain;
    // An overshoot of 25 at a frequency of 10 gives trunc(2.5) + 1 = 3 points.
    const float gained = overshoot <= frequency ? 1 : std::trunc(overshoot / frequency) + 1;
    player.Ap = static_cast<int>(std::min(static_cast<float>(player.Ap) + gained, static_cast<float>(FullAp)));
    player.ApUpdateRemainSec = frequency - (remain > 0 ? std::fmod(elapsed, remain) : 0);
    return true;
}
