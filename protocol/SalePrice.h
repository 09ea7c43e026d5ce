#pragma once

#include <algorithm>
#include <cstdint>

// What a sale leaves of a price. Client and servers take off the same: the discount loses its fraction.
constexpr int64_t WithoutDiscount(int64_t total, int salePer) {
    return salePer < 1 ? total : std::max<int64_t>(0, total - total * salePer / 100);
}
