#pragma once

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"
#include "engine/text/Font.h"

#include <string_view>

class Texture;

enum class FontStyle { Normal, Bold, Italic, BoldAndItalic };
enum class TextAnchor {
    UpperLeft,
    UpperCenter,
    UpperRight,
    MiddleLeft,
    MiddleCenter,
    MiddleRight,
    LowerLeft,
    LowerCenter,
    LowerRight,
};
DESCRIBED_ENUM(FontStyle)
DESCRIBED_ENUM(TextAnchor)

// How a text is set. Sizes are in units of the interface.
struct TextStyle {
    RECORD(TextStyle)
    Shared<Font> font; // none: the font of the game
    int fontSize = 24;
    FontStyle fontStyle = FontStyle::Normal;
    TextAnchor alignment = TextAnchor::UpperLeft;
    float lineSpacing = 1;
    bool hasMarkup = false; // <color=#rrggbb>, <b>, <i> and <size=n> are read; off, they are characters like others
    bool wraps = true;      // at the width of the box
    bool cutsLines = false; // lines that don't fit into the height are left out
    bool bestFit = false;   // the largest size from `minSize` to `maxSize` that fits
    int minSize = 10, maxSize = 40;
    Color color;

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

// A text set into a box: everything that can be asked about it, and where its glyphs stand. It is made in the call, so
// that a screen can measure in the frame in which it changes a text.
struct TextLayout {
    // One for each UTF-16 unit of the text, in its order; characters of mark-up tags have the width 0.
    struct Character {
        Vector2 position; // of its left end on the base line, from the upper left corner of the box, y up
        float width = 0;
        bool isFromRight = false; // it is read from its right end
    };
    struct Line {
        int start = 0; // in UTF-16 units
        float top = 0; // from the upper edge of the box, y up
        float height = 0;
        float width = 0;
    };
    // A picture of one or more characters in a page of glyphs.
    struct Glyph {
        Rect rect;    // from the upper left corner of the box, y up
        Rect texture; // fractions of the page
        int page = 0;
        Color color;
        bool hasOwnColor = false; // a colourful glyph, such as an emoji
    };
    std::vector<Character> characters;
    std::vector<Line> lines;
    std::vector<Glyph> glyphs;
    Vector2 size;       // what the text takes up
    Vector2 end;        // where the next character would begin
    int fontSize = 0;   // the one in use, after the best fit
    bool isCut = false; // some lines found no room
};

namespace TextSetting {

TextLayout LayOut(std::string_view text, const TextStyle& style, Vector2 box);
// Without its glyphs.
float PreferredWidth(std::string_view text, const TextStyle& style);
float PreferredHeight(std::string_view text, const TextStyle& style, float width);

// Makes a player's text safe inside a text with mark-up: it is shown as it was written.
std::string WithoutMarkup(std::string_view text);

// Glyphs are drawn into pages as they are needed, at `pixelsPerUnit` of the screen that shows them. `Texture` gives the
// page's texture. When a page is full or the scale changes, all are made anew and the version grows: whoever keeps
// glyphs sets their text again.
Shared<Texture> Page(int page);
uint32_t Version();
void SetPixelsPerUnit(float scale);

} // namespace TextSetting
