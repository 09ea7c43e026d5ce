#pragma once

#include "tools/sounds/Instrument.h"

#include <memory>

// What swings, before filters and loudness.
class Source {
public:
    static std::unique_ptr<Source> Make(const Layer& layer, const Note& note);
    virtual ~Source() = default;
    virtual void Fill(Frame* frames, int count, double hz, double time) = 0;
};
