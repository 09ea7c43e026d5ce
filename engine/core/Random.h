#pragma once

#include <cstdint>
#include <vector>

// The one source of random draws that need not agree between players. Tests seed it.
namespace Random {

void Seed(uint64_t seed);
int Range(int from, int toExclusive); // `from` when the range is empty
float Range(float from, float toInclusive);
float Value(); // 0 to 1
template <class T> const T& Pick(const std::vector<T>& list) {
    return list.at(Range(0, static_cast<int>(list.size())));
}

} // namespace Random
