/*
 * Turns a key into text for the player: finds the row, picks the column of the language and, where
 * asked, puts values in. The language comes from the options, so these have to be loaded first.
 * The options in turn ask here for a language to start with, and raise the change event here.
 */
#include "client/app/language/LanguageUtility.h"

#include "client/app/language/SupportLanguageInfo.h"
#include "client/app/options/OptionDataManager.h"
#include "client/data/CSVDataManager.h"
#include "client/data/tables/TextTables.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/OperatingSystem.h"

// English stands for those that the game calls by no name; for the others there is no text at all.
static std::string TextOf(const LanguageCSVData& row, LanguageType type) {
    switch (type) {
    case LanguageType::Korean: return row.Korean;
    case LanguageType::Thai: return row.Thai;
    case LanguageType::English:
    case LanguageType::Arabic: return row.English;
    default: return type < LanguageType::Max ? "" : row.English;
    }
}

std::string LanguageUtility::GetDescription(std::string_view key) {
    return GetDescription(key, OptionDataManager::Instance().LanguageType());
}

std::string LanguageUtility::GetDescription(std::string_view key, LanguageType type) {
    // The default table is asked only when the first has no row for the key; a row with an empty
    // text still counts as found.
    TableRow<LanguageCSVData> row = CSVDataManager::LANGUAGE.Find(key);
    if (!row) row = CSVDataManager::DEFAULT_LANGUAGE.Find(key);
    return Text::Replace(row ? TextOf(*row, type) : std::string(key), "\\n", "\n");
}

std::string LanguageUtility::FormatDescription(std::string_view key, std::initializer_list<FormatValue> values) {
    std::string text = GetDescription(key);
    // The result is assigned only after formatting has succeeded, so a failure leaves the
    // unformatted text to return.
    Errors::Guard("a translated text", [&] { text = FormatList(text, values); });
    return text;
}

LanguageType LanguageUtility::GetDefaultLanguage() {
    // The only ones that any edition offers.
    static const std::map<std::string, LanguageType> languages = {
        {"en", LanguageType::English}, {"ko", LanguageType::Korean}, {"th", LanguageType::Thai}};
    // Example: a phone set to "ko" where only Thai and English are offered is found in the map,
    // fails the second test and gets Thai, the first offered.
    auto found = languages.find(Device::System().Language());
    return found != languages.end() && IsSupportLanguageType(found->second)
               ? found->second
               : SupportLanguageInfo::DefaultLanguageType();
}

bool LanguageUtility::IsSupportLanguageType(LanguageType type) {
    const std::vector<LanguageType>& offered = SupportLanguageInfo::SupportLanguageTypeList();
    return std::ranges::find(offered, type) != offered.end();
}

Event<>& LanguageUtility::ChangeLanguageCallback() {
    static Event<> callback;
    return callback;
}

void LanguageUtility::ChangeLanguage() { ChangeLanguageCallback()(); }
