#include "client/data/SlangUtility.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/ChatTables.h"
#include "engine/core/Text.h"

using BannedWords = std::vector<TableRow<SlangCSVData>>;

static std::string FindFirst(std::string_view text, const BannedWords& own) {
    const BannedWords& common = CSVDataManager::SLANG_BOTH;
    for (const BannedWords* words : {&common, &own})
        for (const TableRow<SlangCSVData>& word : *words)
            if (Text::IndexOfIgnoreCase(text, word->Banword) >= 0) return word->Banword;
    return "";
}

std::string SlangUtility::SlangWordChat(std::string_view text) { return FindFirst(text, CSVDataManager::SLANG_CHAT); }
std::string SlangUtility::SlangWordName(std::string_view text) { return FindFirst(text, CSVDataManager::SLANG_LOGIN); }
