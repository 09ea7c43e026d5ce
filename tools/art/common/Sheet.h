#pragma once

#include "tools/art/common/Picture.h"

#include <sstream>
#include <string_view>

// A texture in the making: cells, each painted in SVG in its own units with y up, packed into one picture.
class Sheet {
public:
    // `definitions` are styles and drawings that all cells may use.
    explicit Sheet(std::string definitions = "") : _definitions(std::move(definitions)) {}

    // Paint should reach a little beyond the area. `density` is pixels for a unit. Returns the number of the cell.
    int Add(const Rect& area, Vector2 density, std::string paint);
    void SetPaint(int cell, std::string paint) { _cells[cell].paint = std::move(paint); }
    bool IsEmpty() const { return _cells.empty(); }

    // Places the cells, all made coarser alike if the picture would have more pixels than this.
    void Pack(int mostPixels);
    // After packing: where a point of a cell lies in the picture, (0, 0) being its upper left corner.
    Vector2 Place(int cell, Vector2 point) const;
    Picture Paint() const;

private:
    struct Cell {
        Rect area;
        Vector2 density;
        std::string paint;
        int x = 0, y = 0, width = 0, height = 0; // pixels, with the gutter
    };
    void PackBest(float scale);
    int PackInto(int width);

    std::string _definitions;
    std::vector<Cell> _cells;
    int _width = 0, _height = 0;
};

// Each {} takes the next value.
template <class... Values> std::string Filled(std::string_view text, const Values&... values) {
    std::ostringstream filled;
    auto put = [&](const auto& value) {
        size_t gap = text.find("{}");
        filled << text.substr(0, gap) << value;
        text.remove_prefix(gap + 2);
    };
    (put(values), ...);
    filled << text;
    return filled.str();
}

// A recipe's line of paint as SVG: after "both" it is mirrored as well, after "mirrored" only that.
std::string PaintOf(std::string_view line);
