#pragma once

#include "engine/core/Action.h"
#include "engine/core/Format.h"
#include "protocol/Enums.h"

// Texts by key. No text that a player reads stands in the code.
namespace LanguageUtility {

// In the language of the options. A key that no table knows is its own text; a key without a text in this language
// gives an empty one.
std::string GetDescription(std::string_view key);
std::string GetDescription(std::string_view key, LanguageType type);
// With values for {0}, {1}… When the text of the table doesn't fit them, it stays as it is.
std::string FormatDescription(std::string_view key, std::initializer_list<FormatValue> values);
template <class... T> std::string GetDescriptionFormat(std::string_view key, const T&... values) {
    return FormatDescription(key, {FormatValue(values)...});
}

LanguageType GetDefaultLanguage(); // that of the phone, where it is offered
bool IsSupportLanguageType(LanguageType type);

// Whoever shows a text for long hears when it has to be looked up again.
Event<>& ChangeLanguageCallback();
void ChangeLanguage();

} // namespace LanguageUtility
