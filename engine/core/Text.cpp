/*
 * Works on UTF-8 text while counting positions and lengths in UTF-16 units, with ICU for the
 * character data. Next decodes one character and is the base of nearly everything that walks
 * through a text; ByteOf and Length convert between units and bytes, so each indexed call scans
 * from the start. FromCodePoint is the way back to UTF-8. Invalid bytes don't raise an error: they
 * count as one replacement character each.
 */
#include "engine/core/Text.h"

#include <unicode/ubrk.h>
#include <unicode/uchar.h>
#include <unicode/ucol.h>
#include <unicode/utf16.h>
#include <unicode/utf8.h>

namespace Text {

namespace {

constexpr char32_t Replacement = 0xFFFD;

// The character at `i`, which moves behind it. An invalid byte is a character of its own.
char32_t Next(std::string_view text, size_t& i) {
    size_t start = i;
    UChar32 c;
    U8_NEXT(text.data(), i, text.size(), c);
    if (c >= 0) return static_cast<char32_t>(c);
    // U8_NEXT may have passed several bytes of a broken sequence. Going back to one behind the
    // start makes each of them count on its own.
    i = start + 1;
    return Replacement;
}

// The byte at which the character of that UTF-16 unit begins, or the next one when the unit lies inside a character.
size_t ByteOf(std::string_view text, int unit) {
    size_t i = 0;
    // In "a😀b" the units 1 and 3 begin at bytes 1 and 5; unit 2 lies inside the emoji and gives 5
    // as well. A unit past the end gives the size of the text.
    for (int units = 0; units < unit && i < text.size();) units += U16_LENGTH(Next(text, i));
    return i;
}

template <class F> std::string Map(std::string_view text, F map) {
    std::string result;
    // Maps one character to exactly one. Invalid bytes come out as U+FFFD, so the result may be
    // longer in bytes.
    for (size_t i = 0; i < text.size();) result += FromCodePoint(static_cast<char32_t>(map(Next(text, i))));
    return result;
}

const UCollator* CollatorOf(std::string_view language) {
    struct Close {
        void operator()(UCollator* collator) const { ucol_close(collator); }
    };
    // Each thread opens its own collator once per language. A failed opening is kept as null, so
    // it isn't tried again.
    thread_local std::map<std::string, std::unique_ptr<UCollator, Close>, std::less<>> collators;
    auto found = collators.find(language);
    if (found == collators.end()) {
        std::string name(language);
        UErrorCode error = U_ZERO_ERROR;
        found = collators.emplace(name, ucol_open(name.c_str(), &error)).first;
    }
    return found->second.get();
}

} // namespace

int Length(std::string_view text) {
    int units = 0;
    for (size_t i = 0; i < text.size();) units += U16_LENGTH(Next(text, i));
    return units;
}

std::string Substring(std::string_view text, int start, int length) {
    size_t from = ByteOf(text, start), to = from;
    if (length < 0) return std::string(text.substr(from));
    // Counts from the start that was asked for, not from where ByteOf landed: in "a😀b", start 2
    // and length 1 cover only the rest of the emoji, so left is 3 - 3 = 0 and the result is empty.
    // The wide type keeps start + length from overflowing.
    int64_t left = int64_t(start) + length - Length(text.substr(0, from));
    for (size_t i = from; i < text.size(); to = i) {
        left -= U16_LENGTH(Next(text, i));
        // A character that fits only in part is left out whole.
        if (left < 0) break;
    }
    return std::string(text.substr(from, to - from));
}

int IndexOf(std::string_view text, std::string_view part, int start) {
    size_t found = text.find(part, ByteOf(text, start));
    return found == text.npos ? -1 : Length(text.substr(0, found));
}

bool IsEmptyOrBlank(std::string_view text) { return Trim(text).empty(); }

std::u16string ToUtf16(std::string_view text) {
    std::u16string result;
    for (size_t i = 0; i < text.size();) {
        char32_t c = Next(text, i);
        if (c > 0xFFFF)
            result += {static_cast<char16_t>(U16_LEAD(c)), static_cast<char16_t>(U16_TRAIL(c))};
        else
            result += static_cast<char16_t>(c);
    }
    return result;
}

std::string FromUtf16(std::u16string_view text) {
    std::string result;
    for (size_t i = 0; i < text.size();) {
        UChar32 c;
        U16_NEXT(text.data(), i, text.size(), c);
        // A surrogate without its partner arrives here as itself, and FromCodePoint replaces it.
        result += FromCodePoint(static_cast<char32_t>(c));
    }
    return result;
}

std::u32string ToCodePoints(std::string_view text) {
    std::u32string result;
    for (size_t i = 0; i < text.size();) result += Next(text, i);
    return result;
}

// Gives the places, in UTF-16 units, between what a reader sees as characters: an e with a
// combining accent and then an x give 0, 2, 3. The list begins with 0 and ends with the size, even
// when ICU can't open the iterator; an empty text gives just 0.
std::vector<int> Boundaries(std::u16string_view text) {
    UErrorCode error = U_ZERO_ERROR;
    std::unique_ptr<UBreakIterator, decltype(&ubrk_close)> places(
        ubrk_open(UBRK_CHARACTER, "", text.data(), int(text.size()), &error), ubrk_close);
    std::vector<int> boundaries{0};
    for (int at = places ? ubrk_next(places.get()) : UBRK_DONE; at != UBRK_DONE; at = ubrk_next(places.get()))
        boundaries.push_back(at);
    if (boundaries.back() != int(text.size())) boundaries.push_back(int(text.size()));
    return boundaries;
}

int LastBoundary(std::u16string_view text, int place) {
    std::vector<int> boundaries = Boundaries(text);
    // The last boundary at or before the place. As the list holds 0 and the place is at least 0,
    // there is always an element to step back to.
    return *std::prev(std::ranges::upper_bound(boundaries, std::max(place, 0)));
}

std::string FromCodePoint(char32_t c) {
    // Needed before U8_APPEND_UNSAFE, which checks nothing itself.
    if (c > 0x10FFFF || U_IS_SURROGATE(c)) c = Replacement;
    char bytes[U8_MAX_LENGTH];
    int length = 0;
    U8_APPEND_UNSAFE(bytes, length, c);
    return std::string(bytes, length);
}

std::string Replace(std::string_view text, std::string_view part, std::string_view by) {
    // Text that was put in isn't searched again: replacing "aa" by "b" in "aaa" gives "ba".
    return part.empty() ? std::string(text) : Join(Split(text, part), by);
}

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string> parts;
    // There is always at least one part, and empty ones are kept: "a,,b," gives "a", "", "b", "".
    // An empty separator leaves the text whole.
    while (!separator.empty()) {
        size_t end = text.find(separator);
        if (end == text.npos) break;
        parts.emplace_back(text.substr(0, end));
        text.remove_prefix(end + separator.size());
    }
    parts.emplace_back(text);
    return parts;
}

std::string Join(const std::vector<std::string>& parts, std::string_view separator) {
    std::string text;
    for (const std::string& part : parts) {
        if (&part != &parts.front()) text += separator;
        text += part;
    }
    return text;
}

std::string Trim(std::string_view text) {
    // These values stay as they are when the text is all blank, so start isn't below end and the
    // result is empty.
    size_t start = text.size(), end = 0;
    for (size_t i = 0; i < text.size();) {
        size_t at = i;
        if (u_isUWhiteSpace(Next(text, i))) continue;
        start = std::min(start, at);
        end = i;
    }
    return std::string(start < end ? text.substr(start, end - start) : "");
}

std::string ToUpper(std::string_view text) { return Map(text, u_toupper); }
std::string ToLower(std::string_view text) { return Map(text, u_tolower); }
// Folds character by character, so "ß" doesn't equal "ss".
std::string Fold(std::string_view text) {
    return Map(text, [](char32_t c) { return u_foldCase(c, U_FOLD_CASE_DEFAULT); });
}
bool EqualsIgnoreCase(std::string_view a, std::string_view b) { return Fold(a) == Fold(b); }

int IndexOfIgnoreCase(std::string_view text, std::string_view part, int start) {
    return IndexOf(Fold(text), Fold(part), start); // folding one character keeps its number of UTF-16 units
}

int Compare(std::string_view a, std::string_view b, std::string_view language) {
    const UCollator* collator = CollatorOf(language);
    // Without a collator the order is that of the bytes. Either way only the sign of the result
    // has a meaning.
    if (!collator) return a.compare(b);
    UErrorCode error = U_ZERO_ERROR;
    return ucol_strcollUTF8(collator, a.data(), int(a.size()), b.data(), int(b.size()), &error);
}

CharacterClass ClassOf(char32_t c) {
    if (u_isalpha(c)) return CharacterClass::Letter;
    // Comes before the categories because a tab or line break is a control character there and
    // would end up as Other.
    if (u_isUWhiteSpace(c)) return CharacterClass::Space;
    switch (u_charType(c)) {
    case U_DECIMAL_DIGIT_NUMBER: return CharacterClass::Digit;
    case U_NON_SPACING_MARK: return CharacterClass::NonSpacingMark;
    case U_SURROGATE: return CharacterClass::Surrogate;
    default: return CharacterClass::Other;
    }
}

} // namespace Text
