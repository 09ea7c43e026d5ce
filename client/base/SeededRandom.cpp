/*
 * Fills a table of 55 numbers from the seed and draws each new number as the difference of two of
 * its places, written back over the first of them. Next scales such a draw to the wanted range.
 * Since a draw changes the table, equal results need the same calls in the same order.
 */
#include "client/base/SeededRandom.h"

// Everything wraps around at 32 bits, and the wrapped value is compared.
static int32_t Subtract(int32_t a, int32_t b) {
    return static_cast<int32_t>(static_cast<uint32_t>(a) - static_cast<uint32_t>(b));
}

static constexpr int32_t Big = INT32_MAX;
static int32_t AddBigIfNegative(int32_t value) { return value < 0 ? value + Big : value; }

SeededRandom::SeededRandom(int32_t seed) {
    int32_t last = Subtract(161803398, seed == INT32_MIN ? INT32_MAX : std::abs(seed));
    int32_t value = 1;
    _state[55] = last;
    for (int i = 1; i < 55; ++i) {
        // 21 and 55 share no factor, so the places 21, 42, 8 and so on reach 1 to 54 once each.
        int place = 21 * i % 55;
        _state[place] = value;
        value = AddBigIfNegative(Subtract(last, value));
        last = _state[place];
    }
    for (int round = 0; round < 4; ++round)
        for (int i = 1; i < 56; ++i) _state[i] = AddBigIfNegative(Subtract(_state[i], _state[1 + (i + 30) % 55]));
}

int32_t SeededRandom::Sample() {
    if (++_next == 56) _next = 1;
    if (++_nextp == 56) _nextp = 1;
    int32_t sample = Subtract(_state[_next], _state[_nextp]);
    // Keeps the factor in Next below 1, so that max itself isn't drawn.
    if (sample == Big) --sample;
    return _state[_next] = AddBigIfNegative(sample);
}

int32_t SeededRandom::Next(int32_t min, int32_t max) {
    if (min > max) throw std::invalid_argument("an empty range of random numbers");
    int64_t range = static_cast<int64_t>(max) - min;
    return static_cast<int32_t>(min + static_cast<int64_t>(Sample() * (1.0 / Big) * static_cast<double>(range)));
}
