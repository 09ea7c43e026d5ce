/*
 * Hands out the cells of a sheet by the order in which they are asked for, apart from plain
 * colours, which are found by their text. Lines that name moods before their first "<" are kept by
 * cell, so that Pictures can paint those cells again for each mood.
 */
#include "tools/art/wardrobe/Swatches.h"

#include "tools/art/common/Recipe.h"

#include <algorithm>

namespace {

std::vector<std::string> MoodsOf(const std::string& line) {
    std::vector<std::string> words = Split(line.substr(0, line.find('<')), ' ');
    std::erase_if(words, [](const std::string& word) { return !std::ranges::count(Swatches::Moods, word); });
    return words;
}

std::string InMood(const Swatches::Paint& paint, const std::string& mood) {
    std::string svg;
    for (const std::string& line : paint)
        if (std::vector<std::string> moods = MoodsOf(line); moods.empty() || std::ranges::count(moods, mood))
            svg += PaintOf(line);
    return svg;
}

} // namespace

Swatches::Swatch Swatches::Take(const Rect& area, Vector2 density, const Paint& paint) {
    // Once a cell exists, its area, density and paint come from the first cut, and the arguments
    // of later cuts are ignored. A cut that asked in another order would get another shape's cell.
    if (_next == _taken.size()) {
        int cell = _sheet.Add(area, density, InMood(paint, Moods[0]));
        _taken.push_back({cell, area});
        if (std::ranges::any_of(paint, [](const std::string& line) { return !MoodsOf(line).empty(); }))
            _moody[cell] = paint;
    }
    return _taken[_next++];
}

Swatches::Swatch Swatches::TakePlain(const std::string& colour) {
    constexpr Rect Dot = {0, 0, 1, 1};
    if (!_plain.contains(colour)) _plain[colour] = {_sheet.Add(Dot, {1, 1}, colour.empty() ? "" : Fill(colour)), Dot};
    return _plain[colour];
}

std::vector<Picture> Swatches::Pictures() const {
    if (_moody.empty()) return {_sheet.Paint()};
    std::vector<Picture> pictures;
    // The copy takes the repainting, so the sheet itself keeps the paint of the first mood.
    Sheet sheet = _sheet;
    for (const char* mood : Moods) {
        for (const auto& [cell, paint] : _moody) sheet.SetPaint(cell, InMood(paint, mood));
        pictures.push_back(sheet.Paint());
    }
    return pictures;
}

std::string Swatches::Fill(const std::string& colour, float downFrom) {
    return Filled("<path d='M-199 {}H199V-199H-199z' fill='{}'/>", downFrom, colour);
}
