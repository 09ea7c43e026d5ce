#pragma once

#include "client/player/UserInfo.h"
#include "engine/core/DateTime.h"

// The player who is signed in.
class PlayerInfo : public UserInfo {
public:
    int Ap = 0;                   // condition points, full at 100
    int ApUpdateFrequencySec = 0; // for each point that comes back
    float ApUpdateRemainSec = 0;  // until the next one

    DateTime AccountDeleteTime;   // a withdrawal that was asked for takes effect
    DateTime BlackListDeleteTime; // the account may be used again

    std::vector<Messages::CostumeInfo> OwnedCostumes;
    bool HasCostume(int64_t index) const;
    bool IsBlockUser(int64_t userSeq) const { return false; }
    bool CheckBlockUserMessage(int64_t userSeq, int64_t messageTime) const { return false; }
};
