#pragma once

#include "engine/ui/LayoutGroup.h"

// Cells of one size, row by row from the top.
class GridLayout : public LayoutGroup {
    COMPONENT(GridLayout, LayoutGroup)
public:
    std::optional<LayoutSize> Measure(Axis axis) const override;
    void Arrange(Axis axis) override;

private:
    int CountColumns(int children) const;
    float SizeOf(int cells, Axis axis) const;

    Vector2 _cellSize{100, 100}, _spacing;
    int _columns = 0; // as many as fit
};
