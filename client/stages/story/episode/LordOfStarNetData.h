#pragma once

#include "protocol/PveIngame.h"
#include "protocol/PveWaiting.h"

// The star-episode campaign. It outlasts a new login.
struct LordOfStarNetData {
    Messages::LordOfStarResultData LordOfStarResult;
    std::vector<Messages::LordOfStarFriendUserData> LordOfStarFriendList; // who may support the player
    int LordOfStarIndex = 0;                                              // the stage that was prepared last
    bool isBackLordOfStar = false;                                        // the player has left it before its end
};
