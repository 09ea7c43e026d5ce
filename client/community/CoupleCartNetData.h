#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

// What the player has put into the cart of the couple store, as the servers told it when he entered.
struct CoupleCartNetData {
    std::vector<int64_t> coupleCostumeList;

    bool Contains(int64_t costumeIndex) const { return std::ranges::count(coupleCostumeList, costumeIndex) > 0; }
    void AddCostume(int64_t costumeIndex) {
        if (!Contains(costumeIndex)) coupleCostumeList.push_back(costumeIndex);
    }
    void RemoveCostume(int64_t costumeIndex) { std::erase(coupleCostumeList, costumeIndex); }
    void Clear() { coupleCostumeList.clear(); }
};
