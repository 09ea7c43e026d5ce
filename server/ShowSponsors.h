#pragma once

#include "protocol/PveWaiting.h"

// Who stands by a user on air, since his stage was prepared; the sponsors of his balloons.
struct ShowSponsors {
    RECORD(ShowSponsors)
    std::vector<Messages::ShowDancerInfo> Sponsors;
    float ReactionTimeGauge = 0; // how much the audience is moved
    int64_t GiftScore = 0;       // that the balloons have brought so far
};
