/*
 * Splits words at blanks into a sorted set without repeats; HasAll relies on that order.
 */
#include "engine/figure/Tags.h"

#include "engine/core/Text.h"

Tags::Tags(std::string_view words) {
    for (std::string& word : Text::Split(words, " "))
        if (!word.empty()) _words.insert(std::move(word));
}

bool Tags::HasAll(const Tags& others) const { return std::ranges::includes(_words, others._words); }
