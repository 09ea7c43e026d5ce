#pragma once

#include <array>
#include <cstdint>

// Draws the same numbers from the same seed on every client: notes and motions of a shared game are built from them.
// Nothing here may change, however odd it looks.
class SeededRandom {
public:
    explicit SeededRandom(int32_t seed);
    int32_t Next(int32_t min, int32_t max); // below max

private:
    int32_t Sample();
    std::array<int32_t, 56> _state{}; // the first is never used
    int _next = 0, _nextp = 21;
};
