#pragma once

#include "engine/text/TextLayout.h"

// Where a caret stands in a text that is set, and which place a finger means. Places are in UTF-16 units; points and
// rectangles are seen from the upper left corner of the text's box, y up.
namespace TextPlaces {

int LineOf(const TextLayout& layout, int place);
Rect Caret(const TextLayout& layout, int place); // without a width
// What lies between two places: a rectangle for each line.
std::vector<Rect> Between(const TextLayout& layout, int from, int to);
// The nearest of the places between characters, in a line or under a point.
int NearestInLine(const TextLayout& layout, std::u16string_view text, int line, float x);
int Nearest(const TextLayout& layout, std::u16string_view text, Vector2 point);

} // namespace TextPlaces
