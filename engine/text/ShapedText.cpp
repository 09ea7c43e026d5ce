/*
 * Turns a text into glyphs and widths that don't depend on size, with ICU for the properties of
 * characters and HarfBuzz for the shaping. The text is first copied without what isn't drawn,
 * along with a table that leads from each copied unit back to its place in the original. Line
 * breaks, reading directions and glyphs are found on the copy and written to the original's units
 * through that table. Finished texts are kept in two generations of a cache, which callers share
 * read-only.
 */
#include "engine/text/ShapedText.h"

#include "engine/core/Text.h"

#include <hb.h>
#include <unicode/ubidi.h>
#include <unicode/ubrk.h>
#include <unicode/uchar.h>
#include <unicode/utf16.h>

namespace {

// More than this is not shown of a text: nobody could read it, and it would hold up the frame.
constexpr size_t LongestText = 1 << 16;
constexpr int LongestRun = 1000; // some scripts look back as far as it goes
constexpr int MostMarksOnALetter = 6;

bool IsMark(char32_t c) { return U_GET_GC_MASK(c) & U_GC_M_MASK; }

// Only letters with a strong direction count; digits and punctuation alone don't make a text run
// both ways.
bool IsFromRight(char32_t c) {
    UCharDirection direction = u_charDirection(c);
    return direction == U_RIGHT_TO_LEFT || direction == U_RIGHT_TO_LEFT_ARABIC;
}

// Serves for one text: the copy and its table grow while it works and are never cleared. The
// result must outlive it and have its faces set before `Shape`.
class Shaper {
public:
    Shaper(ShapedText& result, std::u16string text) : _result(result), _text(std::move(text)) {}

    void Shape(bool hasMarkup, FontStyle style) {
        // The full length is noted before the text is cut, so that a layout can still have a
        // character for every unit.
        _result.length = _text.size();
        _text.resize(std::min(_text.size(), LongestText));
        _result.units.resize(_text.size());
        if (hasMarkup)
            _result.pieces = Markup::Read(_text);
        else
            _result.pieces = {{0, static_cast<int>(_text.size())}};
        for (Markup::Piece& piece : _result.pieces) {
            // The label's style is added to that of the tags, so a tag can make a word bold but
            // never take boldness away.
            piece.isBold |= style == FontStyle::Bold || style == FontStyle::BoldAndItalic;
            piece.isItalic |= style == FontStyle::Italic || style == FontStyle::BoldAndItalic;
        }
        for (size_t i = 0; i < _result.pieces.size(); ++i) CollectPiece(i);
        // The steps below need the finished copy, and the runs are cut by the levels, so they come
        // last.
        FindLineBreaks();
        if (_result.runsBothWays) FindLevels();
        ShapeRuns();
    }

private:
    void CollectPiece(int number) {
        const Markup::Piece& piece = _result.pieces[number];
        for (int i = piece.start, next = i; i < piece.end; i = next) {
            UChar32 c;
            U16_NEXT(_text, next, piece.end, c);
            // Both halves of a surrogate pair get the number. Units of tags belong to no piece and
            // keep 0, with no width. A tag has at least three units, so 65,536 of them give at
            // most 21,846 pieces, which fits into 16 bits.
            for (int unit = i; unit < next; ++unit) _result.units[unit].piece = number;
            ShapedText::Unit& unit = _result.units[i];
            if (c >= ' ' && c < 0x7f) {
                unit.isSpace = c == ' ';
                _marks = 0;
                // Plain ASCII takes this short way without asking ICU.
                Show(c, i);
            } else if (c == '\n' || c == '\v' || c == '\f' || c == 0x85 || c == 0x2028 || c == 0x2029 ||
                       (c == '\r' && (next == piece.end || _text[next] != '\n'))) {
                // All line ends become one character in the copy. A carriage return before a line
                // feed in the same piece gets past this condition and is dropped below as a
                // control character, so the two end one line, not two.
                unit.endsLine = true;
                Show('\n', i);
            } else if (c == '\t') {
                unit.isSpace = true;
                Show(0x2003, i); // as wide as the letters are high
            } else if (u_charType(c) != U_CONTROL_CHAR) {
                unit.isSpace = u_isWhitespace(c);
                _result.breaksWords |= c == 0xa0;
                _result.runsBothWays |= c >= 0x590 && IsFromRight(c);
                _marks = IsMark(c) ? _marks + 1 : 0;
                // Marks beyond the sixth in a row are left out of the copy; their units remain,
                // with no width.
                if (_marks <= MostMarksOnALetter) Show(c, i);
            }
        }
    }

    // Adds one character to the copy and, for each of its units, the place it came from. The two
    // must stay equally long, as every later step uses an index into one for the other.
    void Show(char32_t c, int unit) {
        if (c > 0xffff) {
            _shown += U16_LEAD(c);
            _source.push_back(unit++);
            c = U16_TRAIL(c);
        }
        _shown += c;
        _source.push_back(unit);
    }

    void FindLineBreaks() {
        UErrorCode error = U_ZERO_ERROR;
        static UBreakIterator* lines = ubrk_open(UBRK_LINE, "", nullptr, 0, &error);
        if (!lines) return; // without its data, lines are broken where they are full
        ubrk_setText(lines, _shown.data(), _shown.size(), &error);
        // The first call already moves past the start, and the end of the text is excluded because
        // the table has no entry for it.
        for (int at = ubrk_next(lines); at != UBRK_DONE && at < static_cast<int>(_shown.size()); at = ubrk_next(lines))
            _result.units[_source[at]].mayStartLine = true;
    }

    void FindLevels() {
        UErrorCode error = U_ZERO_ERROR;
        static UBiDi* paragraphs = ubidi_open();
        // Each paragraph takes its direction from its first strong letter, or left to right if it
        // has none. On failure the levels stay 0, so everything is read from left to right.
        ubidi_setPara(paragraphs, _shown.data(), _shown.size(), UBIDI_DEFAULT_LTR, nullptr, &error);
        const UBiDiLevel* levels = ubidi_getLevels(paragraphs, &error);
        if (U_FAILURE(error)) return;
        for (size_t i = 0; i < _shown.size(); ++i) _result.units[_source[i]].level = levels[i];
    }

    // A run is drawn from one face, in one direction.
    void ShapeRuns() {
        int start = 0, family = 0, letterStart = 0;
        char32_t letter = 0;
        const Markup::Piece* style = nullptr;
        // Shapes what lies before `at` with the old family and style, so a caller must change
        // `style` only afterwards. For the first character the run is still empty and nothing is
        // shaped.
        auto startRun = [&](int at, int itsFamily) {
            ShapeRun(start, at, family, style);
            start = at;
            family = itsFamily;
        };
        for (int i = 0, next = 0, length = _shown.size(); i < length; i = next) {
            UChar32 c;
            U16_NEXT(_shown, next, length, c);
            bool isMark = IsMark(c);
            int itsFamily = _result.faces->FamilyOf(c, family);
            const Markup::Piece& piece = _result.pieces[_result.units[_source[i]].piece];
            // Colour is not compared: a word that changes only its colour stays one run, so its
            // letters can still join. A run that has grown too long is cut before a letter, never
            // before a mark.
            if (!style || piece.isBold != style->isBold || piece.isItalic != style->isItalic ||
                piece.size != style->size || (i - start > LongestRun && !isMark)) {
                startRun(i, itsFamily);
                style = &piece;
            } else if (_result.units[_source[i]].level != _result.units[_source[start]].level) {
                startRun(i, itsFamily);
            } else if (itsFamily != family) {
                // A letter is drawn from the face that has its mark, so that they fit.
                bool takesLetter = isMark && letterStart >= start && _result.faces->Has(itsFamily, letter);
                // If the letter opened the current run, nothing is left before it and that run
                // vanishes. A letter from before the current run is already shaped and can't be
                // taken along.
                startRun(takesLetter ? letterStart : i, itsFamily);
            }
            if (!isMark) {
                letter = c;
                letterStart = i;
            }
        }
        startRun(_shown.size(), 0);
    }

    void ShapeRun(int start, int end, int family, const Markup::Piece* style) {
        if (start >= end) return;
        static hb_buffer_t* buffer = hb_buffer_create();
        static hb_language_t language = hb_language_from_string("en", -1);
        StyledFace face = _result.faces->Find(family, style->isBold, style->isItalic);
        hb_buffer_clear_contents(buffer);
        hb_buffer_set_flags(buffer, static_cast<hb_buffer_flags_t>(HB_BUFFER_FLAG_REMOVE_DEFAULT_IGNORABLES |
                                                                   HB_BUFFER_FLAG_DO_NOT_INSERT_DOTTED_CIRCLE));
        // HarfBuzz gets the whole copy and the range within it, so letters at the edge of a run
        // can take the form that suits their neighbours. It also makes the clusters count from the
        // start of the copy.
        hb_buffer_add_utf16(buffer, reinterpret_cast<const uint16_t*>(_shown.data()), _shown.size(), start,
                            end - start);
        hb_buffer_set_language(buffer, language);
        bool isFromRight = _result.units[_source[start]].level & 1;
        hb_buffer_set_direction(buffer, isFromRight ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
        // This fills in only what is not yet set, here the script, so the direction from the
        // levels stands.
        hb_buffer_guess_segment_properties(buffer);
        hb_shape(face.face->Shaper(), buffer, nullptr, 0);
        TakeGlyphs(buffer, face, end, isFromRight);
    }

    // They come from left to right, whatever the direction in which they are read.
    void TakeGlyphs(hb_buffer_t* buffer, const StyledFace& face, int end, bool isFromRight) {
        unsigned count;
        const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer, &count);
        const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer, &count);
        float em = face.face->UnitsPerEm();
        float pen = 0;
        for (unsigned i = 0; i < count; ++i) {
            int cluster = infos[i].cluster;
            // A line end has no glyph and starts no cluster.
            if (_shown[cluster] == '\n') continue;
            _result.glyphs.push_back({face,
                                      static_cast<int>(infos[i].codepoint),
                                      _source[cluster],
                                      {pen + positions[i].x_offset / em, positions[i].y_offset / em}});
            pen += positions[i].x_advance / em;
            bool isLast = i + 1 == count;
            if (isLast || infos[i + 1].cluster != infos[i].cluster) {
                // From left to right a cluster ends where the next begins. From right to left the
                // clusters come in falling order, so each ends where the one taken before it
                // began.
                ShareWidth(cluster, isFromRight || isLast ? end : infos[i + 1].cluster, pen, isFromRight);
                if (isFromRight) end = cluster;
                pen = 0;
            }
        }
    }

    // Letters that are drawn as one get equal parts of its width; marks have none of their own. From right to left the
    // first letter takes all, as the picture begins at the left of the last one.
    void ShareWidth(int start, int end, float width, bool isFromRight) {
        auto isLetter = [&](int i) {
            return !isFromRight && !U16_IS_TRAIL(_shown[i]) && !IsMark(_shown[i]) &&
                   !u_hasBinaryProperty(_shown[i], UCHAR_DEFAULT_IGNORABLE_CODE_POINT);
        };
        // The first unit always counts. An "ffi" drawn as one glyph 0.9 wide has three letters,
        // and each gets 0.3.
        int letters = 1;
        for (int i = start + 1; i < end; ++i) letters += isLetter(i);
        for (int i = start; i < end; ++i)
            if (i == start || isLetter(i)) _result.units[_source[i]].advance = width / letters;
        _result.units[_source[start]].startsCluster = true;
    }

    ShapedText& _result;
    std::u16string _text;
    std::u16string _shown;    // without tags, control characters and marks beyond reason
    std::vector<int> _source; // where each of its units stands in the text
    int _marks = 0;
};

// All that shaping depends on. Size, width and colour are missing, so labels that differ only in
// these share an entry.
struct Key {
    std::string text;
    Shared<Font::Faces> faces;
    FontStyle style;
    bool hasMarkup;

    friend bool operator==(const Key&, const Key&) = default;
};
// The faces are left out of the hash; texts that differ only in them collide and are told apart by
// the comparison.
struct KeyHash {
    size_t operator()(const Key& key) const {
        return std::hash<std::string>()(key.text) ^ static_cast<size_t>(key.style) << 1 ^ key.hasMarkup;
    }
};

} // namespace

Shared<const ShapedText> ShapedText::Of(std::string_view text, const TextStyle& style) {
    // What wasn't asked for while the recent ones filled up once is forgotten.
    constexpr size_t mostUnits = 50'000;
    // A text found in `older` moves back to `recent` below. The maps, like the static ICU and
    // HarfBuzz objects above, are used without a lock, so this must run on one thread at a time.
    static std::unordered_map<Key, Shared<const ShapedText>, KeyHash> recent, older;
    static size_t recentUnits = 0;

    Key key{std::string(text), (style.font ? style.font : Font::Default())->GetFaces(), style.fontStyle,
            style.hasMarkup};
    if (auto known = recent.find(key); known != recent.end()) return known->second;

    Shared<const ShapedText> result;
    if (auto known = older.find(key); known != older.end()) {
        result = known->second;
    } else {
        auto made = std::make_shared<ShapedText>();
        made->faces = key.faces;
        Shaper(*made, Text::ToUtf16(text)).Shape(style.hasMarkup, style.fontStyle);
        result = std::move(made);
    }
    // A text that was cut is not kept, as its key would hold the whole of it while only the shown
    // units are counted.
    if (result->length > LongestText) return result;
    constexpr size_t smallest = 20; // what an entry takes up besides its text
    recentUnits += result->units.size() + smallest;
    if (recentUnits > mostUnits) {
        // Labels of 10 units count 30 each, so the 1,667th brings the sum to 50,010 and starts a
        // new generation. This comes before the entry is added, which therefore lands in the fresh
        // one.
        older = std::exchange(recent, {});
        recentUnits = result->units.size() + smallest;
    }
    recent.emplace(std::move(key), result);
    return result;
}
