#pragma once

#include "engine/core/Describe.h"

// The texts of one language key. There are none in other languages than these.
struct LanguageCSVData {
    RECORD(LanguageCSVData)
    std::string Key;
    std::string Korean;
    std::string English;
    std::string Thai;
};
