/*
 * Cleans up text by the kind of the target type, then leaves the parsing to ParseText.
 */
#include "client/base/ParseUtility.h"

#include "engine/core/Text.h"

bool ParseUtility::TryParse(const TypeInfo& type, std::string_view text, void* value) {
    std::string trimmed = Text::Trim(text);
    switch (type.kind) {
    case TypeKind::Bool: trimmed = Text::ToLower(trimmed); break;
    case TypeKind::Float:
        if (trimmed.find_first_not_of("+-.,0123456789eE") != trimmed.npos) return false; // no "inf"
        // Commas count as separators of thousands: "1,234.5" is read as 1234.5, and "1,5" as 15.
        std::erase(trimmed, ',');
        break;
    case TypeKind::Enum: {
        int64_t number = 0;
        // A number is written as it is, without a check against the enum's names; other text goes
        // on to ParseText.
        if (!ParseText(TypeOf<int64_t>(), trimmed, &number)) break;
        WriteInteger(type, value, number);
        return true;
    }
    default: break;
    }
    return ParseText(type, trimmed, value);
}

void ParseUtility::Fail(std::string_view text, const TypeInfo& type) {
    throw std::invalid_argument("\"" + std::string(text) + "\" is no " + type.name);
}
