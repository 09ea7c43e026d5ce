/*
 * Maps places in a laid-out text to caret and selection rectangles, and points back to places. The
 * forward direction rests on two lookups: the line a place belongs to and the x at which that
 * place begins. The way back picks a line by height, then the closest boundary among those that
 * the same line lookup assigns to it.
 */
#include "engine/text/TextPlaces.h"

#include "engine/core/Text.h"

static float XOf(const TextLayout& layout, int place) {
    if (place >= static_cast<int>(layout.characters.size())) return layout.end.x;
    const TextLayout::Character& character = layout.characters[place];
    // A character read from the right begins at its right edge.
    return character.position.x + (character.isFromRight ? character.width : 0);
}

int TextPlaces::LineOf(const TextLayout& layout, int place) {
    auto next = std::ranges::upper_bound(layout.lines, place, {}, &TextLayout::Line::start);
    return std::max<int>(next - layout.lines.begin() - 1, 0);
}

Rect TextPlaces::Caret(const TextLayout& layout, int place) {
    if (layout.lines.empty()) return {};
    const TextLayout::Line& line = layout.lines[LineOf(layout, place)];
    return {XOf(layout, place), line.top - line.height, 0, line.height};
}

std::vector<Rect> TextPlaces::Between(const TextLayout& layout, int from, int to) {
    std::vector<Rect> rects;
    if (from >= to) return rects;
    // When "to" is the start of a line, that line still adds a rectangle, of width 0.
    for (int i = LineOf(layout, from), last = LineOf(layout, to);
         i <= last && i < static_cast<int>(layout.lines.size()); ++i) {
        const TextLayout::Line& line = layout.lines[i];
        int begin = std::max(from, line.start);
        float x = XOf(layout, begin), end = XOf(layout, to);
        bool isFromRight = begin < static_cast<int>(layout.characters.size()) && layout.characters[begin].isFromRight;
        // Lines before the last are covered up to their full width, measured from the line's start
        // in its reading direction.
        if (i < last) end = XOf(layout, line.start) + (isFromRight ? -line.width : line.width);
        if (isFromRight) std::swap(x, end);
        rects.push_back({x, line.top - line.height, std::max(end - x, 0.0f), line.height});
    }
    return rects;
}

int TextPlaces::NearestInLine(const TextLayout& layout, std::u16string_view text, int line, float x) {
    if (layout.lines.empty()) return 0;
    line = std::clamp<int>(line, 0, layout.lines.size() - 1);
    int nearest = layout.lines[line].start;
    // On a tie the earlier candidate stays.
    for (int place : Text::Boundaries(text))
        if (LineOf(layout, place) == line && std::abs(XOf(layout, place) - x) < std::abs(XOf(layout, nearest) - x))
            nearest = place;
    return nearest;
}

int TextPlaces::Nearest(const TextLayout& layout, std::u16string_view text, Vector2 point) {
    // With y up, lower lines have smaller tops. Points above the text fall to the first line,
    // points below it to the last.
    int line = 0;
    while (line + 1 < static_cast<int>(layout.lines.size()) && point.y < layout.lines[line + 1].top) ++line;
    return NearestInLine(layout, text, line, point.x);
}
