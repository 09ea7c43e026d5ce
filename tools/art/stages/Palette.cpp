/*
 * Takes the named colours from a styles file and turns colour text into numbers, or names within
 * an SVG into their values.
 */
#include "tools/art/stages/Palette.h"

#include <cstdio>
#include <fstream>

void ReplaceAll(std::string& text, std::string_view from, std::string_view to) {
    // Goes on behind what it put in, so a `to` that holds `from` isn't replaced again.
    for (size_t at = text.find(from); at != text.npos; at = text.find(from, at + to.size()))
        text.replace(at, from.size(), to);
}

Palette::Palette(const std::string& stylesFile) {
    std::ifstream file(stylesFile);
    if (!file) throw std::runtime_error(stylesFile + ": can't be read");
    for (std::string line; std::getline(file, line);) {
        // Cut at the quotes, piece 1 is the name and piece 3 the value of the next attribute.
        std::vector<std::string> pieces = Split(line, '"');
        if (pieces.size() > 3 && pieces[0].ends_with("<Color name=")) _colors[pieces[1]] = pieces[3];
    }
}

Color Palette::Read(const RecipeLine& line, std::string text, bool isMirrored) const {
    float strength = 1;
    if (size_t star = text.find('*'); star != text.npos) {
        strength = line.Parse(text.substr(star + 1));
        text.resize(star);
    }
    if (isMirrored && (text == "warm" || text == "cool")) text = text == "warm" ? "cool" : "warm";
    if (auto named = _colors.find(text); named != _colors.end()) text = named->second;
    Color32 color;
    // Three pairs are enough, as the alpha may be left out.
    if (std::sscanf(text.c_str(), "#%2hhx%2hhx%2hhx%2hhx", &color.r, &color.g, &color.b, &color.a) < 3)
        line.Fail("\"" + text + "\" is no colour");
    // Strength dims the colour, not its alpha.
    return (Color(color) * strength).WithAlpha(Color(color).a);
}

std::string Palette::FillIn(std::string svg) const {
    for (const auto& [name, value] : _colors) ReplaceAll(svg, "var(--" + name + ")", value);
    return svg;
}
