#include "client/data/BannedWords.h"

#include "client/data/tables/ChatTables.h"
#include "engine/core/Text.h"

BannedWords::BannedWords(const std::vector<TableRow<SlangCSVData>>& words) {
    for (const TableRow<SlangCSVData>& word : words) push_back(word);
}

void BannedWords::push_back(const TableRow<SlangCSVData>& word) {
    if (Text::IsEmptyOrBlank(Text::Replace(word->Banword, "♡", ""))) return;
    _words.push_back(word);
    _folded += Text::Fold(word->Banword);
    _ends.push_back(_folded.size());
}

std::string BannedWords::FindFirst(std::string_view folded) const {
    size_t begin = 0;
    for (size_t i = 0; i < _words.size(); begin = _ends[i++])
        if (folded.find(std::string_view(_folded).substr(begin, _ends[i] - begin)) != std::string_view::npos)
            return _words[i]->Banword;
    return "";
}
