#pragma once

#include <chrono>
#include <cstdio>

// Times are only comparable within one run, so every bench prints a ratio or a length beside its limit.
namespace Bench {

// The shortest of many runs, in seconds: what disturbs a run only makes it longer.
template <class F> double Measure(F run, int times = 200) {
    double shortest = 1e9;
    for (int i = 0; i < times; ++i) {
        auto start = std::chrono::steady_clock::now();
        run();
        shortest = std::min(shortest, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    }
    return shortest;
}

// How many times as long as `other` a run takes. They run in turns, so that a busy or a lucky moment of the machine
// meets both, and the middle of all ratios counts.
template <class F, class G> double MeasureRatio(F run, G other) {
    std::array<double, 51> ratios;
    for (double& ratio : ratios) ratio = Measure(run, 20) / Measure(other, 20);
    std::ranges::nth_element(ratios, ratios.begin() + ratios.size() / 2);
    return ratios[ratios.size() / 2];
}

inline void PrintRatio(const char* what, double time, double other, double limit) {
    std::printf("%s: %.2f (at most %.2f)\n", what, time / other, limit);
}

inline void PrintTime(const char* what, double time, double limit) {
    std::printf("%s: %.4f ms (at most %.3f)\n", what, time * 1000, limit * 1000);
}

} // namespace Bench
