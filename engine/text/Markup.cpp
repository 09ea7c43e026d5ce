/*
 * Turns text with tags into a list of styled pieces. Tags are first found and judged by their
 * spelling alone, then matched with each other; in the end the text is cut at the matched ones,
 * while a stack remembers the style around each open tag. Positions count UTF-16 units throughout.
 */
#include "engine/text/Markup.h"

#include "engine/core/TypeOf.h"
#include "engine/text/TextLayout.h"

#include <charconv>

namespace {

enum Kind { ColorTag, BoldTag, ItalicTag, SizeTag, KindCount };

struct Tag {
    int start, end;
    Kind kind;
    bool isClosing;
    Color color;
    int size = 0;
    bool hasPartner = false;
};

std::optional<Kind> KindNamed(std::string_view name) {
    if (name == "color") return ColorTag;
    if (name == "b") return BoldTag;
    if (name == "i") return ItalicTag;
    if (name == "size") return SizeTag;
    return {};
}

// What stands between < and >, in lower case.
std::optional<Tag> ReadTag(std::string_view text) {
    Tag tag{};
    tag.isClosing = text.starts_with('/');
    if (tag.isClosing) text.remove_prefix(1);
    size_t equals = text.find('=');
    std::string_view name = text.substr(0, equals);
    std::string_view value = equals == text.npos ? "" : text.substr(equals + 1);
    // The length check keeps a lone quote from counting as both ends of a pair.
    if (value.size() > 1 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);

    std::optional<Kind> kind = KindNamed(name);
    if (!kind) return {};
    tag.kind = *kind;
    bool takesValue = !tag.isClosing && (tag.kind == ColorTag || tag.kind == SizeTag);
    // A value must be there exactly when it is needed: color without one, b=1 and /size=3 are all
    // rejected.
    if (takesValue != (equals != text.npos)) return {};
    if (takesValue && tag.kind == ColorTag) {
        if (!ParseText(TypeOf<Color>(), value, &tag.color)) return {};
    } else if (takesValue) {
        auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), tag.size);
        // The number must fill the whole value, so 12px fails, as does one too large for an int.
        // Sizes below 1 fail because 0 stands for the label's own size.
        if (error != std::errc() || end != value.data() + value.size() || tag.size < 1) return {};
    }
    return tag;
}

std::vector<Tag> FindTags(std::u16string_view text) {
    constexpr size_t longest = 24;
    std::vector<Tag> tags;
    // The search goes on right behind the last "<", so of two in a row the second can still start
    // a tag.
    for (size_t start = text.find(u'<'); start != text.npos; start = text.find(u'<', start + 1)) {
        std::string inside;
        size_t i = start + 1;
        for (; i < text.size() && inside.size() < longest && text[i] != u'>' && text[i] < 0x80; ++i)
            inside += text[i] >= 'A' && text[i] <= 'Z' ? text[i] + 32 : text[i];
        if (i == text.size() || text[i] != u'>') continue;
        if (auto tag = ReadTag(inside)) {
            tag->start = start;
            tag->end = i + 1;
            tags.push_back(*tag);
        }
    }
    return tags;
}

// An opening tag that is crossed by the end of an outer one stays without a partner.
void FindPartners(std::vector<Tag>& tags) {
    // These point into `tags`, which must not grow meanwhile.
    std::vector<Tag*> open;
    int openOfKind[KindCount] = {};
    for (Tag& tag : tags) {
        if (!tag.isClosing) {
            open.push_back(&tag);
            ++openOfKind[tag.kind];
        } else if (openOfKind[tag.kind] > 0) {
            // For b, i, /b, /i the third tag drops i and pairs with b; then no i is open, so /i
            // finds no partner either. The count above zero guarantees that the loop meets its
            // kind before the stack is empty.
            while (open.back()->kind != tag.kind) {
                --openOfKind[open.back()->kind];
                open.pop_back();
            }
            open.back()->hasPartner = tag.hasPartner = true;
            --openOfKind[tag.kind];
            open.pop_back();
        }
    }
}

} // namespace

std::vector<Markup::Piece> Markup::Read(std::u16string_view text) {
    std::vector<Tag> tags = FindTags(text);
    FindPartners(tags);
    std::vector<Piece> pieces, outer;
    Piece piece;
    for (const Tag& tag : tags) {
        if (!tag.hasPartner) continue;
        piece.end = tag.start;
        if (piece.end > piece.start) pieces.push_back(piece);
        if (tag.isClosing) {
            // Brings back the style from before the opening tag; the old start that comes with it
            // is replaced below.
            piece = outer.back();
            outer.pop_back();
        } else {
            outer.push_back(piece);
            if (tag.kind == ColorTag) piece.color = tag.color;
            if (tag.kind == BoldTag) piece.isBold = true;
            if (tag.kind == ItalicTag) piece.isItalic = true;
            if (tag.kind == SizeTag) piece.size = tag.size;
        }
        piece.start = tag.end;
    }
    piece.end = text.size();
    if (piece.end > piece.start) pieces.push_back(piece);
    return pieces;
}

std::string TextSetting::WithoutMarkup(std::string_view text) {
    // An invisible character behind each "<" keeps it from starting a tag.
    std::string result;
    // Going byte by byte is enough, as in UTF-8 the byte of "<" is never part of another
    // character.
    for (char c : text) {
        result += c;
        if (c == '<') result += "\u2060";
    }
    return result;
}
