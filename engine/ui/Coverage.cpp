/*
 * Marks a rectangle as bits on a 64 x 64 grid over the canvas, one word per row, so that an
 * overlap test is a bitwise AND of the shared rows. Whatever lies outside the canvas counts
 * towards the cells at its edge.
 */
#include "engine/ui/Coverage.h"

Coverage::Coverage(const Rect& canvas, const Rect& covered) {
    auto cell = [](float value, float start, float size) {
        return size > 0 ? static_cast<int>(std::clamp((value - start) / size, 0.0f, 0.9999f) * Size) : 0;
    };
    int firstColumn = cell(covered.x, canvas.x, canvas.width),
        lastColumn = cell(covered.XMax(), canvas.x, canvas.width);
    // Columns 2 to 4: ~0 shifted right by 61 leaves three bits, which then move up by 2.
    uint64_t columns = (~0ull >> (Size - 1 - (lastColumn - firstColumn))) << firstColumn;
    _firstRow = cell(covered.y, canvas.y, canvas.height);
    _endRow = cell(covered.YMax(), canvas.y, canvas.height) + 1;
    std::fill(_rows.begin() + _firstRow, _rows.begin() + _endRow, columns);
}

bool Coverage::Touches(const Coverage& other) const {
    for (int row = std::max(_firstRow, other._firstRow), end = std::min(_endRow, other._endRow); row < end; ++row)
        if (_rows[row] & other._rows[row]) return true;
    return false;
}

void Coverage::Add(const Coverage& other) {
    for (int row = other._firstRow; row < other._endRow; ++row) _rows[row] |= other._rows[row];
    _firstRow = std::min(_firstRow, other._firstRow);
    _endRow = std::max(_endRow, other._endRow);
}
