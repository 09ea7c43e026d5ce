/*
 * Lays children out in rows of equal cells, one axis at a time. Measure reports the space that the
 * cells need, Arrange places the children, and both ask CountColumns how many stand in a row.
 * Unless the columns are fixed, that follows from the inner width, which therefore has to be
 * settled before the vertical axis.
 */
#include "engine/ui/GridLayout.h"

DESCRIBE(GridLayout, (_cellSize, Key("cellSize")), (_spacing, Key("spacing")), (_columns, Key("columns")))

float GridLayout::SizeOf(int cells, Axis axis) const {
    return cells * Along(axis, _cellSize) + std::max(cells - 1, 0) * Along(axis, _spacing);
}

// One gap is added to the width because n cells have n - 1 gaps: 320 with cells of 100 and gaps of
// 10 gives 330 / 110 = 3. At least 1, since callers divide by it.
int GridLayout::CountColumns(int children) const {
    if (_columns > 0) return _columns;
    float step = _cellSize.x + _spacing.x;
    // Cells that fill the width exactly fit in spite of rounding.
    int fitting = step > 0 ? static_cast<int>((InnerSize(Axis::Horizontal) + _spacing.x + 0.01f) / step) : children;
    return std::max(std::min(fitting, children), 1);
}

std::optional<LayoutSize> GridLayout::Measure(Axis axis) const {
    int children = static_cast<int>(Children().size()), columns = CountColumns(children);
    float around = PaddingAlong(axis);
    if (axis == Axis::Vertical) {
        float height = around + SizeOf((children + columns - 1) / columns, axis);
        return LayoutSize{height, height};
    }
    // Free columns can shrink to one cell or spread into a single row.
    int widest = _columns > 0 ? std::min(_columns, children) : children;
    int narrowest = _columns > 0 ? widest : std::min(children, 1);
    return LayoutSize{around + SizeOf(narrowest, axis), around + SizeOf(widest, axis)};
}

void GridLayout::Arrange(Axis axis) {
    std::vector<RectTransform*> children = Children();
    int count = static_cast<int>(children.size()), columns = CountColumns(count);
    // Rows are rounded up: 7 children in 3 columns need 9 / 3 = 3.
    int cells = axis == Axis::Horizontal ? std::min(columns, count) : (count + columns - 1) / columns;
    float begin = Begin(axis, SizeOf(cells, axis)), size = Along(axis, _cellSize);
    for (int i = 0; i < count; ++i) {
        int cell = axis == Axis::Horizontal ? i % columns : i / columns;
        Place(*children[i], axis, begin + cell * (size + Along(axis, _spacing)), size);
    }
}
