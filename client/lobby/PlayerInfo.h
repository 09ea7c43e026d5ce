#pragma once

// The player who is signed in.
class PlayerInfo {
public:
    int Ap = 0;                   // condition points, full at 100
    int ApUpdateFrequencySec = 0; // for each point that comes back
    float ApUpdateRemainSec = 0;  // until the next one
};
