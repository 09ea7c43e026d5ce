/*
 * All draws come from one generator, seeded by the random device until Seed restarts it.
 */
#include "engine/core/Random.h"

#include <random>

namespace Random {

static std::mt19937_64& Generator() {
    static std::mt19937_64 generator(std::random_device{}());
    return generator;
}

void Seed(uint64_t seed) { Generator().seed(seed); }

int Range(int from, int toExclusive) {
    if (toExclusive <= from) return from;
    return std::uniform_int_distribution<int>(from, toExclusive - 1)(Generator());
}

float Range(float from, float toInclusive) { return from + (toInclusive - from) * Value(); }

float Value() {
    constexpr int Steps = 1 << 24; // as many as a float tells apart
    // Range leaves out its upper end, so Steps + 1 lets the draw reach Steps and the result reach
    // 1.
    return static_cast<float>(Range(0, Steps + 1)) / Steps;
}

} // namespace Random
