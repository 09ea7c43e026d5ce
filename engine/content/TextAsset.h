#pragma once

#include "engine/core/Asset.h"

#include <string>

// A ".txt", ".csv" or ".json" file as it stands, but for a byte order mark: Content::Load<TextAsset>(path)->Text()
class TextAsset : public Asset {
public:
    explicit TextAsset(std::string text) : _text(std::move(text)) {}
    const std::string& Text() const { return _text; }

private:
    std::string _text;
};
