#pragma once

#include "engine/core/Vector.h"

#include <optional>
#include <string_view>
#include <vector>

// The marks inside a text: <color=#rrggbb[aa]> or a named colour, <b>, <i> and <size=n>, each with its closing tag.
namespace Markup {

// A part of the text between two tags, in UTF-16 units. What lies in no piece is a tag.
struct Piece {
    int start = 0, end = 0;
    bool isBold = false, isItalic = false;
    int size = 0; // 0: that of the label
    std::optional<Color> color;
};

// A tag that is unknown or has no partner stays part of the text.
std::vector<Piece> Read(std::u16string_view text);

} // namespace Markup
