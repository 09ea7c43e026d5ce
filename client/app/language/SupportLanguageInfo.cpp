/*
 * Keeps the offered languages in one list whose first entry is also the default and the table
 * language. Until Init is called, the Thai list stands.
 */
#include "client/app/language/SupportLanguageInfo.h"

static std::vector<LanguageType> offered = {LanguageType::Thai, LanguageType::English};

const std::vector<LanguageType>& SupportLanguageInfo::SupportLanguageTypeList() { return offered; }
LanguageType SupportLanguageInfo::DefaultLanguageType() { return offered.front(); }
LanguageType SupportLanguageInfo::TableLanguageType() { return offered.front(); }

// Replaces the list's contents, so references handed out earlier show the new languages. An
// unknown target throws and leaves the list unchanged.
void SupportLanguageInfo::Init(LanguageTargetType languageTargetType) {
    using enum LanguageType;
    switch (languageTargetType) {
    case LanguageTargetType::Korea: offered = {Korean, English, Thai}; return;
    case LanguageTargetType::English: offered = {English, Korean, Thai}; return;
    case LanguageTargetType::Thai: offered = {Thai, English}; return;
    default: throw std::out_of_range("languageTargetType");
    }
}
