/*
 * Looks for banned words in folded text, first in the list that chats and names share, then in the
 * one of their own. Replace masks a word that was found.
 */
#include "client/data/SlangUtility.h"

#include "client/data/CSVDataManager.h"
#include "engine/core/Text.h"

static std::string FindFirst(std::string_view text, const BannedWords& own) {
    const std::string folded = Text::Fold(text);
    std::string common = CSVDataManager::SLANG_BOTH.FindFirst(folded);
    return common.empty() ? own.FindFirst(folded) : common;
}

std::string SlangUtility::SlangWordChat(std::string_view text) { return FindFirst(text, CSVDataManager::SLANG_CHAT); }
std::string SlangUtility::SlangWordName(std::string_view text) { return FindFirst(text, CSVDataManager::SLANG_LOGIN); }

std::string SlangUtility::Replace(std::string text, std::string_view word, std::string_view by) {
    std::string replacement;
    for (int length = Text::Length(word); length > 0; --length) replacement += by;
    // The search goes on behind each replacement, so it never meets its own output. With "ab" by
    // "x", "abab" becomes "xxab", the search resumes at 2 and the result is "xxxx".
    for (int at = 0; (at = Text::IndexOfIgnoreCase(text, word, at)) >= 0; at += Text::Length(replacement))
        text = Text::Substring(text, 0, at) + replacement + Text::Substring(text, at + Text::Length(word));
    return text;
}
