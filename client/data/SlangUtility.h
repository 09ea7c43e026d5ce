#pragma once

#include <string>
#include <string_view>

// Finds banned words, whatever their letter case: the first one of the lists that occurs in the text. Empty when there
// is none.
namespace SlangUtility {

std::string SlangWordChat(std::string_view text);
std::string SlangWordName(std::string_view text);
// Each of its characters by this text, wherever the word stands.
std::string Replace(std::string text, std::string_view word, std::string_view by);

} // namespace SlangUtility
