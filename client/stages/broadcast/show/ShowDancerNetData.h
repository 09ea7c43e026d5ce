#pragma once

#include "client/stages/broadcast/show/BalloonUserInfo.h"
#include "protocol/PveIngame.h"
#include "protocol/PveWaiting.h"

#include <optional>

// A broadcast stage with its supporters. Each answer replaces what it tells of.
struct ShowDancerNetData {
    std::vector<Messages::ShowDancerFamUserInfo> FamUserInfoDataList;    // who may support the player
    std::vector<Messages::ShowDancerInfo> ShowDancerSupporterPlayerInfo; // who does
    std::vector<Messages::ShowDancerBalloonInfo> ShowDancerReactionTimeBalloonInfo;
    std::optional<Messages::PveIngameShowDancerResultRes> ShowDancerResult; // of the last stage

    const Messages::ShowDancerFamUserInfo* GetShowDancerFamInfo(int64_t famUserSeq) const;
    // In the order of their targets; without those who aren't known any more.
    std::vector<BalloonUserInfo> GetReactionTimeBalloonInfoList() const;
    void Clear() { *this = {}; }
};
