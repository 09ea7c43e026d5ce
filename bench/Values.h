#pragma once

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <vector>

// Measured seconds, of which the best is 0.
struct Values {
    std::vector<double> all;

    double Worst() const { // early is as bad as late
        return std::ranges::max(all, {}, [](double value) { return std::abs(value); });
    }
    void Print(const char* what) {
        if (all.empty()) return;
        std::ranges::sort(all);
        auto at = [&](double part) { return all[static_cast<size_t>(part * (all.size() - 1))] * 1000; };
        std::printf("%s: %.2f ms (%.2f to %.2f; the worst %.2f)\n", what, at(0.5), at(0.01), at(0.99), Worst() * 1000);
    }
};

// How late presses are taken. One that is on its way while the song stands still says nothing about that.
class Presses : public Values {
public:
    void SetSongStopped(bool isStopped) {
        _isStopped = isStopped;
        if (isStopped) _counts = false;
    }
    void Send() { _counts = !_isStopped; }
    void Arrive(double late) {
        if (_counts) all.push_back(late);
    }

private:
    bool _isStopped = false, _counts = false;
};
