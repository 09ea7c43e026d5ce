/*
 * Cuts a text into fields at a separator and turns them into numbers or strings. The caller owns
 * the position and passes it from call to call; ReadSplitData moves it and the typed readers build
 * on that, while the readers ending in All take the rest and leave it alone. Numbers go through
 * Parse, which throws when the text doesn't fit the type.
 */
#include "protocol/SpanUtility.h"

#include "engine/core/Describe.h"
#include "engine/core/Text.h"

namespace SpanUtility {

// Trims the field first and lets the type description of T do the reading. The message quotes the
// field untrimmed, so stray blanks show up in it.
template <class T> static T Parse(std::string_view field) {
    T value{};
    if (!ParseText(TypeOf<T>(), Text::Trim(field), &value))
        throw std::invalid_argument("the field \"" + std::string(field) + "\" is no " + TypeOf<T>().name);
    return value;
}

// In "3|17" the first call returns "3" and moves the position from 0 to 2; the second finds no
// separator, returns "17" and stays at 2. The view points into the text and must not outlive it.
std::string_view ReadSplitData(std::string_view text, char separator, int& position) {
    if (position >= std::ssize(text)) {
        // One beyond the end, not at the end, so that ReadSplitDataAll can tell a missing field,
        // which throws, from an empty last one.
        position = static_cast<int>(text.size()) + 1;
        return {};
    }
    std::string_view rest = text.substr(position);
    size_t length = rest.find(separator);
    if (length != rest.npos) position += static_cast<int>(length) + 1;
    // Without a separator the length is npos, and substr then gives the whole rest.
    return rest.substr(0, length);
}

uint8_t ReadByte(std::string_view text, char separator, int& position) {
    return Parse<uint8_t>(ReadSplitData(text, separator, position));
}

int ReadInt(std::string_view text, char separator, int& position) {
    return Parse<int>(ReadSplitData(text, separator, position));
}

int64_t ReadLong(std::string_view text, char separator, int& position) {
    return Parse<int64_t>(ReadSplitData(text, separator, position));
}

std::string ReadString(std::string_view text, char separator, int& position) {
    return std::string(ReadSplitData(text, separator, position));
}

// Unlike ReadSplitData it also moves past the last field: in "3|17" it goes from 2 to 4, and
// reading the rest then gives an empty text.
void Skip(std::string_view text, char separator, int& position) {
    size_t found = text.find(separator, position);
    position = static_cast<int>(found == text.npos ? text.size() : found + 1);
}

std::string_view ReadSplitDataAll(std::string_view text, int position) {
    // A position equal to the size is allowed and gives an empty view.
    if (position > std::ssize(text)) throw std::out_of_range("a field is missing");
    return text.substr(position);
}
uint8_t ReadByteAll(std::string_view text, int position) { return Parse<uint8_t>(ReadSplitDataAll(text, position)); }
int ReadIntAll(std::string_view text, int position) { return Parse<int>(ReadSplitDataAll(text, position)); }
std::string ReadStringAll(std::string_view text, int position) { return std::string(ReadSplitDataAll(text, position)); }

} // namespace SpanUtility
