#pragma once

#include <algorithm>
#include <cmath>
#include <numbers>
#include <vector>

constexpr int Rate = 48000; // frames a second: bars of all usual tempi begin on a whole frame

struct Frame {
    float left = 0, right = 0;

    Frame operator+(Frame other) const { return {left + other.left, right + other.right}; }
    Frame operator-(Frame other) const { return {left - other.left, right - other.right}; }
    Frame operator*(float factor) const { return {left * factor, right * factor}; }
    Frame& operator+=(Frame other) { return *this = *this + other; }
};

using Sound = std::vector<Frame>;

inline size_t ToFrames(double seconds) { return static_cast<size_t>(std::lround(seconds * Rate)); }
inline float FromDecibels(float decibels) { return std::pow(10.f, decibels / 20); }

// How much is left of something that has died away (by 60 dB) after this time.
inline float Fade(double time, double length) {
    return time <= 0 ? 1 : std::exp(static_cast<float>(-6.9 * time / length));
}

inline void FadeOut(Sound& sound, double seconds) {
    size_t length = std::min(sound.size(), ToFrames(seconds));
    for (size_t i = 0; i < length; ++i)
        sound[sound.size() - 1 - i] = sound[sound.size() - 1 - i] * (static_cast<float>(i) / length);
}
