#pragma once

#include <cstdint>
#include <string>

// A line of a room's live feed: somebody's win, or a remark on how much is left.
struct RewardContextData {
    enum class ContextType : int {
        None,
        Reward,
        Text_RemainPercent_50_Over_3,
        Text_RemainPercent_50_Over_10,
        Text_RemainPercent_50_Under,
        Text_RemainPercent_20_Under,
        Text_RemainPercent_10_Under_10,
        Text_RemainPercent_10_Under_5
    };

    ContextType Type = ContextType::None;
    int64_t RewardId = 0; // what has been won
    int Count = 0;        // how many are left of that
    std::string NickName; // who has won it
};
