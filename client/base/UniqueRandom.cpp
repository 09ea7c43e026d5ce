/*
 * Lists the whole range, shuffles it in place and deals it out through an index, which a new
 * shuffle sets back to the start.
 */
#include "client/base/UniqueRandom.h"

#include "client/base/ListExtension.h"

static std::vector<int> MakeRange(int min, int max) {
    std::vector<int> range;
    for (int value = min; value < max; ++value) range.push_back(value);
    return range;
}

UniqueRandom::UniqueRandom(int min, int max) : _randomList(MakeRange(min, max)) { ResetShuffle(); }
UniqueRandom::UniqueRandom(int min, int max, int seed) : _randomList(MakeRange(min, max)) { ResetShuffle(seed); }

int UniqueRandom::Get() {
    if (_randomList.empty()) return 0;
    int value = _randomList[_index];
    // With three numbers the index runs 0, 1, 2, 0. An empty list has returned above, or this
    // would divide by zero.
    _index = (_index + 1) % GetRandomListCount();
    return value;
}

void UniqueRandom::ResetShuffle() {
    _index = 0;
    ListExtension::Shuffle(_randomList);
}

void UniqueRandom::ResetShuffle(int seed) {
    _index = 0;
    ListExtension::Shuffle(_randomList, seed);
}
