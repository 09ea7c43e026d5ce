#pragma once

#include <string>
#include <string_view>
#include <vector>

// Texts are UTF-8 everywhere, but every limit and cut of the game counts UTF-16 units, as its servers do. Invalid bytes
// count as one unit each and are never a reason to fail.
namespace Text {

int Length(std::string_view text); // in UTF-16 units
// Cuts never divide a character: one that lies only partly inside is left out.
std::string Substring(std::string_view text, int start, int length = -1);
int IndexOf(std::string_view text, std::string_view part, int start = 0); // in UTF-16 units, -1 when absent
bool IsEmptyOrBlank(std::string_view text);

std::u16string ToUtf16(std::string_view text);
std::string FromUtf16(std::u16string_view text); // a lone surrogate becomes U+FFFD
std::u32string ToCodePoints(std::string_view text);
// The places between characters as readers see them, such as a letter with its marks or a family in one emoji; with
// both ends of the text.
std::vector<int> Boundaries(std::u16string_view text);
int LastBoundary(std::u16string_view text, int place); // that isn't beyond the place
std::string FromCodePoint(char32_t c);

std::string Replace(std::string_view text, std::string_view part, std::string_view by);
std::vector<std::string> Split(std::string_view text, std::string_view separator);
std::string Join(const std::vector<std::string>& parts, std::string_view separator);
std::string Trim(std::string_view text);    // white space of any script
std::string ToUpper(std::string_view text); // without regard to a language
std::string ToLower(std::string_view text);
std::string Fold(std::string_view text); // what two texts that differ only in letter case have in common
bool EqualsIgnoreCase(std::string_view a, std::string_view b);
int IndexOfIgnoreCase(std::string_view text, std::string_view part, int start = 0);
// Orders names as a reader of the language ("th", "en") expects.
int Compare(std::string_view a, std::string_view b, std::string_view language);

enum class CharacterClass { Letter, Digit, NonSpacingMark, Space, Surrogate, Other };
CharacterClass ClassOf(char32_t c);

} // namespace Text
