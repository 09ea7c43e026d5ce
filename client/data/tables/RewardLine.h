#pragma once

#include "protocol/Enums.h"

// One thing that a player gets.
struct EventRewardInfo {
    ObtainType RewardType{};
    int64_t RewardId = 0;
    int RewardQty = 0;
    int RewardPeriod = 0; // minutes; 0: for good

    friend bool operator==(const EventRewardInfo&, const EventRewardInfo&) = default;
};

// One thing that a player pays.
struct EventPointInfo {
    ObtainType EventPointType{};
    int64_t EventPointId = 0;
    int EventPointQty = 0;
    int EventPointPeriod = 0;
};

// Tables give such lists as a column for each value. A line that lacks one of them ends the list.
template <class Line> std::vector<Line> MakeLines(const std::vector<ObtainType>& types, const std::vector<int64_t>& ids,
                                                  const std::vector<int>& qtys, const std::vector<int>& periods) {
    std::vector<Line> lines;
    size_t count = std::min({types.size(), ids.size(), qtys.size(), periods.size()});
    for (size_t i = 0; i < count; ++i) lines.push_back({types[i], ids[i], qtys[i], periods[i]});
    return lines;
}

// What there is for good.
template <class Line> std::vector<Line> MakeLines(const std::vector<ObtainType>& types, const std::vector<int64_t>& ids,
                                                  const std::vector<int>& qtys) {
    return MakeLines<Line>(types, ids, qtys, std::vector<int>(types.size()));
}
