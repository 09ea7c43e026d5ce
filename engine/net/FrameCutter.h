#pragma once

#include "engine/net/Socket.h"

#include <vector>

// Cuts a stream of bytes into frames, however it arrives.
class FrameCutter {
public:
    explicit FrameCutter(FrameRule rule);
    // Hands over each frame that is complete now. Throws when a frame has a length that the rule refuses.
    void Add(std::span<const uint8_t> bytes, const std::function<void(std::span<const uint8_t>)>& take);
    bool IsInsideFrame() const { return !_frame.empty(); }

private:
    size_t ReadLength() const;

    FrameRule _rule;
    std::vector<uint8_t> _frame; // what has come of it
    size_t _length = 0;          // of the whole frame; 0 while its head is incomplete
};
