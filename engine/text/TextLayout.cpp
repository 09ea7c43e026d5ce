/*
 * Sets shaped text into a box. The text is cut into lines at one font size, which the best fit
 * does anew for each size it tries; the lines are then aligned, each character gets its place, and
 * the glyphs are looked up in the pages and put there. Measuring stops after the lines and never
 * touches the pages. Sizes in ems become units of the interface here, and y points up, so lines
 * further down have smaller values.
 */
#include "engine/text/TextLayout.h"

#include "engine/text/GlyphPages.h"
#include "engine/text/ShapedText.h"

#include <unicode/ubidi.h>

DESCRIBE_ENUM(FontStyle, Normal, Bold, Italic, BoldAndItalic)
DESCRIBE_ENUM(TextAnchor, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft,
              LowerCenter, LowerRight)
DESCRIBE(TextStyle, font, fontSize, fontStyle, alignment, lineSpacing, (hasMarkup, Key("markup")), (wraps, Key("wrap")),
         cutsLines, bestFit, minSize, maxSize)

namespace {

// Boxes that were made to measure hold their text in spite of rounding.
constexpr float Tolerance = 0.01f;
constexpr float LargestSize = 1000;

// A line runs from `start` up to, but without, `end`, and the next begins right there. Tags and
// the character that ends the line are included.
struct SetLine {
    int start, end;
    bool isWrapped = false; // the text goes on in the next line
    float width = 0;
    float fontSize = 0; // the largest in it
};

// A shaped text at one size, cut into lines.
class SetText {
public:
    // Keeps references to the text and the style, so both must outlive it. Without wrapping the
    // width is infinite, and lines end only where the text says so.
    SetText(const ShapedText& text, const TextStyle& style, float fontSize, float width)
        : _text(text),
          _style(style),
          _fontSize(std::clamp(fontSize, 1.0f, LargestSize)),
          _width(style.wraps ? width + Tolerance : std::numeric_limits<float>::infinity()) {
        BreakLines();
        for (SetLine& line : lines) Measure(line);
    }

    std::vector<SetLine> lines;
    bool hasBrokenWord = false;

    float SizeOf(int unit) const {
        // A text of nothing but tags has units but no pieces. A size from a tag shrinks and grows
        // with the label: at a font size of 24 that the best fit lowered to 12, a size of 48
        // becomes 24.
        int size = _text.pieces.empty() ? 0 : _text.pieces[_text.units[unit].piece].size;
        return size == 0 ? _fontSize : std::min(size * _fontSize / std::max(_style.fontSize, 1), LargestSize);
    }
    float Advance(int unit) const { return _text.units[unit].advance * SizeOf(unit); }
    float LineHeight(const SetLine& line) const { return (_text.faces->ascent + _text.faces->descent) * line.fontSize; }
    // How many lines there is room for. The first is always shown.
    size_t CountLines(float height) const {
        float top = 0;
        for (size_t i = 0; i < lines.size(); ++i) {
            // The last line needs its bare height, without the spacing. Three lines of height 10
            // with a spacing of 1.5 start at 0, 15 and 30 and need 40, so a height of 30 has room
            // for two.
            if (i > 0 && top + LineHeight(lines[i]) > height + Tolerance) return i;
            top += LineHeight(lines[i]) * _style.lineSpacing;
        }
        return lines.size();
    }
    Vector2 Size(size_t count) const {
        Vector2 size;
        for (size_t i = 0; i < count; ++i) {
            size.x = std::max(size.x, lines[i].width);
            size.y += LineHeight(lines[i]) * (i + 1 == count ? 1 : _style.lineSpacing);
        }
        return size;
    }
    Vector2 Size() const { return Size(lines.size()); }

private:
    // Neither a space nor a part of a tag.
    static bool IsSeen(const ShapedText::Unit& unit) { return !unit.isSpace && unit.advance > 0; }

    void BreakLines() {
        int start = 0, count = _text.units.size();
        int wordStart = 0, clusterStart = 0; // the last places for a break; before the first character there is none
        bool isEmpty = true, mayBreak = false;
        float x = 0;
        auto startLine = [&](int unit) {
            start = wordStart = clusterStart = unit;
            isEmpty = true;
            mayBreak = false;
            x = 0;
        };
        for (int i = 0; i < count; ++i) {
            const ShapedText::Unit& unit = _text.units[i];
            // A break may be allowed at a unit that begins no cluster; it is remembered until the
            // next one that does.
            mayBreak |= unit.mayStartLine;
            if (unit.startsCluster) {
                if (!isEmpty) clusterStart = i;
                if (!isEmpty && mayBreak) wordStart = i;
                isEmpty = mayBreak = false;
            }
            // Only seen characters can overflow. The last condition leaves at least one cluster on
            // every line, however narrow the box, without which the loop would never move on.
            if (IsSeen(unit) && x + Advance(i) > _width && clusterStart > start) {
                int next = wordStart > start && FitsOnALine(wordStart) ? wordStart : clusterStart;
                // Compared by place, not by the choice above: a cluster that begins where the word
                // does breaks no word.
                hasBrokenWord |= next != wordStart;
                lines.push_back({start, next, true});
                startLine(next);
                // The loop adds 1 again, so what moves to the new line is measured once more from
                // its start.
                i = next - 1;
                continue;
            }
            x += Advance(i);
            if (unit.endsLine) {
                lines.push_back({start, i + 1});
                startLine(i + 1);
            }
        }
        // This line is added even if it is empty, so there is always at least one, and a text that
        // ends with a line break has an empty line after it.
        lines.push_back({start, count});
    }

    // A word that is longer than any line is divided anyway, so it begins where it stands.
    bool FitsOnALine(int wordStart) const {
        float x = 0;
        for (int i = wordStart, count = _text.units.size(); i < count; ++i) {
            const ShapedText::Unit& unit = _text.units[i];
            if (unit.endsLine || (unit.mayStartLine && i > wordStart)) break;
            x += Advance(i);
            if (IsSeen(unit) && x > _width) return false;
        }
        return true;
    }

    // Spaces at the end of a line hang over the edge.
    void Measure(SetLine& line) const {
        float x = 0, withoutSpaces = 0;
        for (int i = line.start; i < line.end; ++i) {
            x += Advance(i);
            if (IsSeen(_text.units[i]) && !_text.units[i].endsLine) withoutSpaces = x;
            // Units that start no cluster, such as those of tags, don't count, so a tag can't make
            // a line higher.
            if (_text.units[i].startsCluster) line.fontSize = std::max(line.fontSize, SizeOf(i));
        }
        // At the end of a paragraph spaces count up to the edge: with a box of 100, letters up to
        // 95 and spaces up to 110, the width is 100.
        line.width = line.isWrapped ? withoutSpaces : std::min(x, std::max(withoutSpaces, _width - Tolerance));
        // A line without characters is as high as one in the label's own size.
        if (line.fontSize == 0) line.fontSize = _fontSize;
    }

    const ShapedText& _text;
    const TextStyle& _style;
    float _fontSize, _width;
};

// Halves the range between a size taken to fit and one that doesn't, as if smaller sizes fit
// whenever a larger one does. If 27 is the largest that fits between 10 and 40, it tries 40, 25,
// 32, 28, 26 and 27. The smallest size is never tried and is the answer even when it is too large.
int BestSize(const ShapedText& text, const TextStyle& style, Vector2 box) {
    auto fits = [&](int size) {
        SetText set(text, style, size, box.x);
        Vector2 needed = set.Size();
        return needed.x <= box.x + Tolerance && needed.y <= box.y + Tolerance &&
               (!set.hasBrokenWord || text.breaksWords);
    };
    int smallest = std::max(style.minSize, 1), largest = std::min<int>(style.maxSize, LargestSize);
    if (largest > smallest && fits(largest)) return largest;
    while (largest - smallest > 1) {
        int middle = (smallest + largest) / 2;
        (fits(middle) ? smallest : largest) = middle;
    }
    return smallest;
}

// The part of the free space that lies before the text.
Vector2 Alignment(TextAnchor anchor) {
    // Relies on the order of the enum, three columns in each of three rows: LowerCenter is 7,
    // which gives column 1 and row 2, so 0.5 and 1.
    int place = static_cast<int>(anchor);
    return {place % 3 * 0.5f, place / 3 * 0.5f};
}

// Good for a single call of `Set`, which moves the layout out.
class Setter {
public:
    Setter(const ShapedText& text, const TextStyle& style, Vector2 box)
        : _text(text), _style(style), _box(box), _set(Fit()) {}

    TextLayout Set() {
        _layout.characters.resize(_text.length);
        size_t shown = _style.cutsLines ? _set.CountLines(_box.y) : _set.lines.size();
        _layout.size = _set.Size(shown);
        _layout.isCut = shown < _set.lines.size();
        // With a height of 100 and a text of 40 in the middle this is -30, so the text begins 30
        // below the upper edge. A text higher than the box gives a positive value and sticks out
        // above.
        float top = (_layout.size.y - _box.y) * Alignment(_style.alignment).y;
        for (const SetLine& line : _set.lines) { // those that aren't shown can be measured, too
            SetCharacters(line, top);
            if (_layout.lines.size() < shown)
                _layout.lines.push_back({line.start, top, _set.LineHeight(line), line.width});
            top -= _set.LineHeight(line) * _style.lineSpacing;
        }
        // The glyphs take their places from the characters, so these must be set first. At least
        // one line is always shown, so the index is valid.
        DrawGlyphs(_set.lines[shown - 1].end);
        return std::move(_layout);
    }

private:
    SetText Fit() {
        _layout.fontSize = _style.bestFit ? BestSize(_text, _style, _box) : _style.fontSize;
        return SetText(_text, _style, _layout.fontSize, _box.x);
    }

    void SetCharacters(const SetLine& line, float top) {
        // All sizes in a line stand on one base line, which lies below the top by the ascent of
        // the largest.
        Vector2 pen{(_box.x - line.width) * Alignment(_style.alignment).x, top - _text.faces->ascent * line.fontSize};
        auto add = [&](int i) {
            _layout.characters[i] = {pen, _set.Advance(i), (_text.units[i].level & 1) != 0};
            pen.x += _layout.characters[i].width;
        };
        if (_text.runsBothWays)
            for (int i : OrderFromLeft(line)) add(i);
        else
            for (int i = line.start; i < line.end; ++i) add(i);
        // Each line overwrites this, so the last one remains. After a character read from the
        // right, the next would begin at its left end.
        _layout.end = pen;
        if (line.end > line.start && _layout.characters[line.end - 1].isFromRight)
            _layout.end = _layout.characters[line.end - 1].position;
    }

    std::vector<int> OrderFromLeft(const SetLine& line) const {
        std::vector<UBiDiLevel> levels;
        for (int i = line.start; i < line.end; ++i) levels.push_back(_text.units[i].level);
        for (int i = line.end; line.isWrapped && i > line.start && _text.units[i - 1].isSpace; --i)
            levels[i - 1 - line.start] = 0; // spaces at the end of a line don't count, so they stand beyond it
        std::vector<int> order(levels.size());
        // Yields, for each place from the left, the index of the unit that stands there, counted
        // from the start of the line.
        ubidi_reorderVisual(levels.data(), static_cast<int>(levels.size()), order.data());
        for (int& unit : order) unit += line.start;
        return order;
    }

    void DrawGlyphs(int end) {
        uint32_t version;
        int attempts = 0;
        do { // again, when the pages became full on the way
            version = TextSetting::Version();
            _layout.glyphs.clear();
            // The glyphs are already cleared here, so after two vain attempts none are left that
            // point into outdated pages.
            if (++attempts > 2) return; // more than all pages hold
            _layout.glyphs.reserve(_text.glyphs.size());
            // Glyphs read from the right are stored in falling order, so each must be checked; the
            // loop can't stop at the first one beyond the end.
            for (const ShapedText::Glyph& glyph : _text.glyphs)
                if (glyph.unit < end) Draw(glyph);
        } while (version != TextSetting::Version());
    }

    // Glyphs stand on whole pixels, seen from the corner of the box.
    void Draw(const ShapedText::Glyph& glyph) {
        float scale = GlyphPages::PixelsPerUnit(), size = _set.SizeOf(glyph.unit);
        Vector2 pen = (_layout.characters[glyph.unit].position + glyph.offset * size) * scale;
        // Rounds to a fraction of a pixel before splitting off the whole ones. With 4 steps, 10.3
        // becomes pixel 10 and step 1, while 10.9 becomes pixel 11 and step 0, never step 4.
        float steps = std::round(pen.x * GlyphPages::Steps);
        float x = std::floor(steps / GlyphPages::Steps), y = std::round(pen.y);
        GlyphPages::Picture picture =
            GlyphPages::Find(glyph.face, glyph.id, size * scale, static_cast<int>(steps - x * GlyphPages::Steps));
        if (picture.page < 0) return;
        Rect rect{(x + picture.rect.x) / scale, (y + picture.rect.y) / scale, picture.rect.width / scale,
                  picture.rect.height / scale};
        _layout.glyphs.push_back({rect, picture.texture, picture.page, ColorOf(glyph.unit), picture.isColorful});
    }

    // A label that fades takes its coloured words along.
    Color ColorOf(int unit) const {
        // A glyph comes from a unit within a piece, so there is one here. Letters drawn as one
        // take the colour of the first.
        const auto& color = _text.pieces[_text.units[unit].piece].color;
        return color ? color->WithAlpha(color->a * _style.color.a) : _style.color;
    }

    const ShapedText& _text;
    const TextStyle& _style;
    Vector2 _box;
    TextLayout _layout;
    // Must stay the last member: `Fit` reads the members above and writes the font size into the
    // layout, so they have to exist by then.
    SetText _set;
};

} // namespace

TextLayout TextSetting::LayOut(std::string_view text, const TextStyle& style, Vector2 box) {
    // Held until the end of the call, as the setter only refers to it and the cache may let it go.
    // The layout itself keeps no reference to it.
    auto shaped = ShapedText::Of(text, style);
    return Setter(*shaped, style, box).Set();
}

// With no limit to the width, only the text's own line breaks count, and the widest line decides.
// The best fit is ignored here and below: both measure at the style's font size.
float TextSetting::PreferredWidth(std::string_view text, const TextStyle& style) {
    auto shaped = ShapedText::Of(text, style);
    return SetText(*shaped, style, style.fontSize, std::numeric_limits<float>::infinity()).Size().x;
}

float TextSetting::PreferredHeight(std::string_view text, const TextStyle& style, float width) {
    auto shaped = ShapedText::Of(text, style);
    return SetText(*shaped, style, style.fontSize, width).Size().y;
}
