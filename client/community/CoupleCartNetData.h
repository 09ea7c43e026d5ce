#pragma once

#include <cstdint>
#include <vector>

// What lies in the cart of the couple store. It outlasts a new login.
struct CoupleCartNetData {
    std::vector<int64_t> coupleCostumeList;
};
