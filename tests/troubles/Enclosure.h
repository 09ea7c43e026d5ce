#pragma once

#include "engine/core/TypeInfo.h"

// Some records hold another one as JSON in a text. Which one it is says a number beside the text, if anything.
struct Enclosure {
    struct Kind {
        int64_t number;
        const TypeInfo* record;
    };
    const char* numberField; // or none
    const char* textField;
    std::vector<Kind> kinds;

    static const Enclosure* Find(const TypeInfo& holder); // none for most
    void Put(const TypeInfo& holder, void* record, const Kind& kind, const AnyValue& content) const;
};
