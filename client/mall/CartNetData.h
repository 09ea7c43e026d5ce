#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

// What lies in the cart of the costume mall. It outlasts a new login; only the servers change it.
struct CartNetData {
    std::vector<int64_t> costumeList;

    bool Contains(int64_t costumeIndex) const { return std::ranges::count(costumeList, costumeIndex) > 0; }
    void AddCostume(int64_t costumeIndex) {
        if (!Contains(costumeIndex)) costumeList.push_back(costumeIndex);
    }
    void RemoveCostume(int64_t costumeIndex) { std::erase(costumeList, costumeIndex); }
};
