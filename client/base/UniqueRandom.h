#pragma once

#include <vector>

// The whole numbers from min to max - 1, shuffled once and handed out again and again in that order. The same seed
// gives the same order on every client.
class UniqueRandom {
public:
    UniqueRandom(int min, int max);
    UniqueRandom(int min, int max, int seed);

    int Get();                   // 0 when there are none
    void Reset() { _index = 0; } // from the beginning, in the same order
    void ResetShuffle();         // shuffles the present order
    void ResetShuffle(int seed);
    int GetRandomListCount() const { return static_cast<int>(_randomList.size()); }
    int LastIndex() const { return GetRandomListCount() - 1; }
    bool IsEnd() const { return _index == LastIndex(); } // the last one comes next

private:
    std::vector<int> _randomList;
    int _index = 0;
};
