#pragma once

#include "tools/art/common/Recipe.h"

// The colours of the look by their names.
class Palette {
public:
    explicit Palette(const std::string& stylesFile);

    // "#FF8800", "#FF880080" or "warm"; "warm*.5" is half as bright. In a mirror the two lamps change places.
    Color Read(const RecipeLine& line, std::string text, bool isMirrored = false) const;
    std::string FillIn(std::string svg) const; // "var(--warm)"

private:
    std::map<std::string, std::string> _colors;
};

void ReplaceAll(std::string& text, std::string_view from, std::string_view to);
