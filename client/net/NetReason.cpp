/*
 * Translates a message up to its first ": " or " / " and appends the rest unchanged.
 */
#include "client/net/NetReason.h"

#include "client/app/language/LanguageUtility.h"

std::string NetReason::Translate(const std::string& errorMsg) {
    // A find without a match gives npos, which is larger than any size, so the whole message is
    // then the key.
    const size_t end = std::min({errorMsg.find(": "), errorMsg.find(" / "), errorMsg.size()});
    return LanguageUtility::GetDescription(errorMsg.substr(0, end)) + errorMsg.substr(end);
}
