#pragma once

#include "engine/core/Vector.h"
#include "engine/text/FontFaces.h"

// The pictures of glyphs, drawn when they are needed first and kept in a few textures.
namespace GlyphPages {

struct Picture {
    Rect rect;     // from the pen on the base line, in pixels of the screen, y up
    Rect texture;  // fractions of the page
    int page = -1; // nothing to draw
    bool isColorful = false;
};

// Between two pixels there are this many places where a glyph can stand.
constexpr int Steps = 4;

// `size` is in pixels; `step` moves the glyph to the right by a part of a pixel.
Picture Find(const StyledFace& face, int glyph, float size, int step);
float PixelsPerUnit();

} // namespace GlyphPages
