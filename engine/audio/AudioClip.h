#pragma once

#include "engine/core/Asset.h"

#include <cstdint>
#include <vector>

// A sound or a piece of music, decoded.
class AudioClip : public Asset {
public:
    AudioClip(std::vector<int16_t> samples, int channels, int rate)
        : _samples(std::move(samples)), _channels(channels), _rate(rate) {}
    const std::vector<int16_t>& Samples() const { return _samples; }
    int Channels() const { return _channels; }
    int Rate() const { return _rate; }
    float Length() const { return static_cast<float>(_samples.size() / _channels) / _rate; } // seconds

private:
    std::vector<int16_t> _samples;
    int _channels, _rate;
};
