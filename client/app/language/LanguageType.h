#pragma once

#include "engine/core/Describe.h"

// Languages of texts, numbered as the servers do.
// clang-format off
enum class LanguageType : uint8_t {
    Korean, English, Japanese, Indonesian, ChineseSimplified, ChineseTraditional, Portuguese, Spanish, Arabic, Russian,
    Thai, French, German, Italian, Turkish, Vietnamese, Max
};
// clang-format on
DESCRIBED_ENUM(LanguageType)
