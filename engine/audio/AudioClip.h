#pragma once

#include "engine/core/Asset.h"

#include <atomic>
#include <cstdint>
#include <functional>
#include <mutex>
#include <vector>

// A sound or a piece of music, decoded. A long one is still being decoded while its beginning is heard. Where nothing
// can be heard, it is decoded for those who ask for its samples.
class AudioClip : public Asset {
public:
    // All samples of a clip, of which only the first are here at the beginning.
    struct Recording {
        explicit Recording(size_t count) : count(count) {}
        explicit Recording(std::vector<int16_t> all)
            : count(all.size()), samples(std::move(all)), ready(samples.size()) {}
        const size_t count;
        std::function<void()> decode; // none: it has been done, or is on its way
        std::once_flag isDecoded;
        std::vector<int16_t> samples;
        std::atomic<size_t> ready = 0;
        std::atomic<bool> isWanted = true;
    };

    AudioClip(std::shared_ptr<Recording> recording, int channels, int rate)
        : _recording(std::move(recording)), _channels(channels), _rate(rate) {}
    AudioClip(std::vector<int16_t> samples, int channels, int rate)
        : AudioClip(std::make_shared<Recording>(std::move(samples)), channels, rate) {}
    ~AudioClip() override { _recording->isWanted = false; }

    const std::vector<int16_t>& Samples() const; // waits for the last one
    int16_t Sample(size_t index) const {         // silent as long as it isn't here
        return index < _recording->ready.load(std::memory_order_acquire) ? _recording->samples[index] : 0;
    }
    void Decode() const; // unless it has been done, or is on its way
    size_t Frames() const { return _recording->count / _channels; }
    int Channels() const { return _channels; }
    int Rate() const { return _rate; }
    float Length() const { return static_cast<float>(Frames()) / _rate; } // seconds

private:
    std::shared_ptr<Recording> _recording;
    int _channels, _rate;
};
