#pragma once

#include <cstdint>
#include <vector>

// What lies in the cart of the costume mall. It outlasts a new login.
struct CartNetData {
    std::vector<int64_t> costumeList;
};
