/*
 * Packs painted rectangles into one picture and tells where their points end up. Cells are
 * collected first, then Pack sets their pixel sizes, their positions and the size of the sheet, on
 * which both Place and Paint rely. PackBest tries many widths for one scale, and PackInto lays out
 * the cells for one width. Place and Paint use the same mapping, so that a point finds its own
 * paint.
 */
#include "tools/art/common/Sheet.h"

#include "tools/art/common/Recipe.h"

#include <algorithm>
#include <climits>

namespace {

constexpr int Gutter = 4, Grain = 4; // pixels: what keeps cells apart in the smaller levels of a texture
constexpr int WidthStep = 32, WidestSheet = 2048;

// Adds a gutter on both sides and goes up to a multiple of Grain: 10 becomes 20, and 12 becomes
// 24.
int PixelsFor(float length) { return (static_cast<int>(length) + 2 * Gutter + Grain) / Grain * Grain; }

} // namespace

int Sheet::Add(const Rect& area, Vector2 density, std::string paint) {
    _cells.push_back({area, density, std::move(paint)});
    return static_cast<int>(_cells.size()) - 1;
}

void Sheet::Pack(int mostPixels) {
    float scale = 1;
    PackBest(scale);
    while (static_cast<long>(_width) * _height > mostPixels) {
        scale *= 0.95f;
        if (scale < 0.02f) throw std::runtime_error("a sheet has too many cells for its size");
        PackBest(scale);
    }
}

void Sheet::PackBest(float scale) {
    int widest = 0;
    for (Cell& cell : _cells) {
        cell.width = PixelsFor(cell.area.width * cell.density.x * scale);
        cell.height = PixelsFor(cell.area.height * cell.density.y * scale);
        widest = std::max(widest, cell.width);
    }
    long least = LONG_MAX;
    for (int width = widest; width == widest || width <= WidestSheet; width += WidthStep) {
        int height = PackInto(width);
        // A sheet that is too high is charged so much that it wins only when no width gives a
        // lower one.
        long pixels = static_cast<long>(width) * height + (height > WidestSheet ? INT_MAX : 0);
        if (pixels >= least) continue;
        least = pixels;
        _width = width;
    }
    // The cells still lie as the last width tried left them, so they are packed again for the best
    // one.
    _height = PackInto(_width);
}

// The tallest first, each as high up as it fits. Returns the height.
int Sheet::PackInto(int width) {
    // Pointers are sorted, not the cells, because the numbers that Add gave out are indices into
    // _cells.
    std::vector<Cell*> order;
    for (Cell& cell : _cells) order.push_back(&cell);
    std::ranges::stable_sort(order, std::greater(), &Cell::height);
    // How far down each strip of Grain pixels is filled. Gaps beneath a cell are lost. The width
    // must be at least that of the widest cell, or that cell finds no place.
    std::vector<int> filled(width / Grain);
    for (Cell* cell : order) {
        int columns = cell->width / Grain;
        cell->y = INT_MAX;
        for (int left = 0; left + columns <= static_cast<int>(filled.size()); ++left) {
            // One strip further left the cell would lie at least as high, since both strips are
            // filled alike, so this start can't be better.
            if (left > 0 && filled[left] == filled[left - 1]) continue;
            int y = *std::max_element(filled.begin() + left, filled.begin() + left + columns);
            if (y >= cell->y) continue;
            cell->x = left * Grain;
            cell->y = y;
        }
        std::fill_n(filled.begin() + cell->x / Grain, columns, cell->y + cell->height);
    }
    return filled.empty() ? 0 : std::ranges::max(filled);
}

Vector2 Sheet::Place(int number, Vector2 point) const {
    const Cell& cell = _cells[number];
    auto pixel = [](int start, int size, float share) {
        // The share runs between the gutters: in a cell at 0 that is 20 wide, 0.5 gives 4 + 0.5 *
        // 12 = 10. Points outside the area move to its edge.
        return static_cast<float>(start + Gutter) + Clamp01(share) * static_cast<float>(size - 2 * Gutter);
    };
    return {pixel(cell.x, cell.width, (point.x - cell.area.x) / cell.area.width) / static_cast<float>(_width),
            pixel(cell.y, cell.height, (cell.area.YMax() - point.y) / cell.area.height) / static_cast<float>(_height)};
}

Picture Sheet::Paint() const {
    std::string svg = Filled("<svg xmlns='http://www.w3.org/2000/svg' width='{}' height='{}'>", _width, _height);
    svg += _definitions;
    for (const Cell& cell : _cells) {
        // Taken from the rounded size instead of the density, as in Place; otherwise paint and
        // points would drift apart.
        float x = static_cast<float>(cell.width - 2 * Gutter) / cell.area.width;
        float y = static_cast<float>(cell.height - 2 * Gutter) / cell.area.height;
        // The inner svg clips at the cell's border, gutter included, so paint beyond the area
        // fills the gutter but not the neighbours. The negative y scale turns y up.
        svg += Filled("\n<svg x='{}' y='{}' width='{}' height='{}'><g transform='matrix({} 0 0 {} {} {})'>", cell.x,
                      cell.y, cell.width, cell.height, x, -y, Gutter - cell.area.x * x, Gutter + cell.area.YMax() * y);
        svg += cell.paint + "</g></svg>";
    }
    return Picture::FromSvg(svg + "</svg>");
}

std::string PaintOf(std::string_view line) {
    // The line must have a "<"; without one the second substr throws. "both" wins over "mirrored".
    size_t start = line.find('<');
    std::vector<std::string> words = Split(line.substr(0, start), ' ');
    std::string element(line.substr(start)), mirrored = "<g transform='scale(-1 1)'>" + element + "</g>";
    if (std::ranges::count(words, "both")) return element + mirrored;
    return std::ranges::count(words, "mirrored") ? mirrored : element;
}
