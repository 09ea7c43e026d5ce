#pragma once

#include "client/app/language/SupportLanguageInfo.h"
#include "client/data/CSVDataManager.h"
#include "engine/content/Content.h"

// A table of the game by the name of its file, as "Costume.csv".
inline const CSVDataManager::TableFile& FindTableFile(std::string_view name) {
    const auto& files = CSVDataManager::TableFiles();
    auto file = std::ranges::find(files, name, &CSVDataManager::TableFile::name);
    if (file == files.end()) throw std::runtime_error("there is no table " + std::string(name));
    return *file;
}
inline void LoadTable(std::string_view name, std::string_view text) { FindTableFile(name).load(text); }

// All that texts are written in; a build for one country offers fewer.
inline std::vector<LanguageType> AllLanguages() {
    SupportLanguageInfo::Init(LanguageTargetType::Korea);
    std::vector<LanguageType> languages = SupportLanguageInfo::SupportLanguageTypeList();
    SupportLanguageInfo::Init(LanguageTargetType::Thai);
    return languages;
}

// With the rows that players download.
inline void LoadSampleTable(std::string_view name) {
    const CSVDataManager::TableFile& file = FindTableFile(name);
    file.load(Content::ReadBytes("packages/" + file.Path()));
}
