#pragma once

#include "engine/core/Describe.h"

// Languages of texts, numbered as the servers do.
enum class LanguageType : uint8_t {
    Korean, English, Japanese, Indonesian, ChineseSimplified, ChineseTraditional, Portuguese, Spanish, Arabic, Russian,
    Thai, French, German, Italian, Turkish, Vietnamese, Max
};
DESCRIBED_ENUM(LanguageType)
