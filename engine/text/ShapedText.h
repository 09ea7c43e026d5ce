#pragma once

#include "engine/text/FontFaces.h"
#include "engine/text/Markup.h"
#include "engine/text/TextLayout.h"

// A text cut into glyphs, good for every size, width and colour. Making it is what takes time, so the recent ones are
// kept: measuring a text, fitting it and setting it shape it once.
struct ShapedText {
    struct Unit {          // one for each UTF-16 unit, up to the length that is shown of any text
        float advance = 0; // in ems
        uint16_t piece = 0;
        uint8_t level = 0;          // odd: is read from right to left; a higher one lies within a lower one
        bool startsCluster = false; // characters that are drawn together are never divided
        bool mayStartLine = false;
        bool isSpace = false;
        bool endsLine = false;
    };
    struct Glyph {
        StyledFace face;
        int id = 0;
        int unit = 0;   // with which its cluster starts
        Vector2 offset; // from there, in ems
    };
    Shared<Font::Faces> faces;
    size_t length = 0; // of the whole text
    std::vector<Unit> units;
    std::vector<Glyph> glyphs;
    std::vector<Markup::Piece> pieces;
    bool runsBothWays = false; // some of it is read from right to left
    bool breaksWords = false;  // it has spaces that hold words together, so that lines are filled to the last character

    static Shared<const ShapedText> Of(std::string_view text, const TextStyle& style);
};
