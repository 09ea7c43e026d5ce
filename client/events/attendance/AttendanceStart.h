#pragma once

#include <algorithm>
#include <vector>

// The day at which a list of attendance days opens: the first one that has something to take, otherwise the last one
// before those that are still ahead. 0 for an empty list.
template <class Day, class HasReward, class IsAhead>
int AttendanceStart(const std::vector<Day>& days, HasReward hasReward, IsAhead isAhead) {
    auto place = std::ranges::find_if(days, hasReward) - days.begin();
    if (place == std::ssize(days)) place = std::ranges::find_if(days, isAhead) - days.begin() - 1;
    return static_cast<int>(std::max<std::ptrdiff_t>(place, 0));
}
