#pragma once

#include "engine/core/Vector.h"

#include <array>
#include <cstdint>

// Which parts of a canvas something covers, on a coarse grid: enough to see that two things don't touch.
class Coverage {
public:
    Coverage(const Rect& canvas, const Rect& covered);
    bool Touches(const Coverage& other) const;
    void Add(const Coverage& other);

private:
    static constexpr int Size = 64;
    int _firstRow = 0, _endRow = 0;
    std::array<uint64_t, Size> _rows{};
};
