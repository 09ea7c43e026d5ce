/*
 * Cuts a script's line into words from the front. Drop removes what was taken together with the
 * blanks behind it, so what is left starts with a word or is empty, and Skip and Take rely on
 * that.
 */
#include "tests/playing/Words.h"

#include "engine/core/Describe.h"
#include "engine/core/Text.h"

Words::Words(std::string_view line) : _rest(Text::Trim(line)) {}

void Words::Drop(size_t length) { _rest.erase(0, _rest.find_first_not_of(' ', length)); }

bool Words::Skip(std::string_view words) {
    // Only whole words count: "in" isn't skipped at the start of "inside".
    if (!_rest.starts_with(words) || (_rest.size() > words.size() && _rest[words.size()] != ' ')) return false;
    Drop(words.size());
    return true;
}

std::string Words::Take() {
    if (IsEmpty()) throw std::runtime_error("the line ends too early");
    size_t end = 0;
    // A quotation mark or bracket jumps to its partner, or to the last character if there is none,
    // so an unclosed one takes the rest of the line.
    for (; end < _rest.size() && _rest[end] != ' '; ++end)
        if (_rest[end] == '"' || _rest[end] == '(')
            end = std::min(_rest.find(_rest[end] == '(' ? ')' : '"', end + 1), _rest.size() - 1);
    std::string word = _rest.substr(0, end);
    Drop(end);
    return word;
}

std::string Words::TakeTarget() {
    const std::string word = Take();
    return Skip("in") ? word + " in " + TakeTarget() : word;
}

float Words::TakeNumber() {
    const std::string word = Take();
    float number = 0;
    if (!ParseText(TypeOf<float>(), word, &number)) throw std::runtime_error(word + " is no number");
    return number;
}

std::string Words::TakeRest() {
    if (IsEmpty()) throw std::runtime_error("the line ends too early");
    return std::exchange(_rest, "");
}
