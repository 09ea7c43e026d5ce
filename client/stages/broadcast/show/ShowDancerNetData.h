#pragma once

#include "protocol/PveIngame.h"
#include "protocol/PveWaiting.h"

#include <optional>

// A broadcast stage with its supporters.
struct ShowDancerNetData {
    std::vector<Messages::ShowDancerFamUserInfo> FamUserInfoDataList; // who may support the player
    std::vector<Messages::ShowDancerInfo> ShowDancerSupporterPlayerInfo;
    std::vector<Messages::ShowDancerBalloonInfo> ShowDancerReactionTimeBalloonInfo;
    std::optional<Messages::PveIngameShowDancerResultRes> ShowDancerResult;

    void Clear() { *this = {}; }
};
