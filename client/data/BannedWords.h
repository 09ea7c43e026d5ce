#pragma once

#include "client/data/CSVTable.h"

struct SlangCSVData;

// A list of words, ready to be looked for in many texts. Empty ones, and those of hearts, which replace banned words,
// would be found in every text: they are left out.
class BannedWords {
public:
    BannedWords() = default;
    explicit BannedWords(const std::vector<TableRow<SlangCSVData>>& words);
    void push_back(const TableRow<SlangCSVData>& word);
    size_t size() const { return _words.size(); }
    bool empty() const { return _words.empty(); }

    // The first of the words that occurs in a text that went through Text::Fold; empty when there is none.
    std::string FindFirst(std::string_view folded) const;

private:
    std::vector<TableRow<SlangCSVData>> _words;
    std::string _folded;       // all of them, one after the other
    std::vector<size_t> _ends; // of each one there
};
