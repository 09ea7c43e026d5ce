#pragma once

class PlayerInfo;

// How condition points come back by themselves between two words of the servers.
namespace ApRecovery {

constexpr int FullAp = 100;

// So many seconds after the remaining time was set. Whether it was time for a point.
bool Recover(PlayerInfo& player, float elapsed);

} // namespace ApRecovery
