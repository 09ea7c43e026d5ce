/*
 * Turns the text of a recipe into blocks of lines, and pieces of that text into numbers. Each line
 * carries its file and number along, so that whoever reads it later can still report an error at
 * the right place through Fail, which throws.
 */
#include "tools/sounds/Recipe.h"

#include <charconv>
#include <fstream>
#include <sstream>

const std::string& RecipeLine::Word(size_t index, const char* what) const {
    if (index >= words.size()) Fail(std::string(what) + " is missing");
    return words[index];
}

void RecipeLine::Fail(const std::string& problem) const {
    throw std::runtime_error(file + ":" + std::to_string(number) + ": " + problem);
}

std::vector<std::string> Split(std::string_view text, char divider) {
    std::vector<std::string> parts;
    // The parts are one more than the dividers, empty ones included: "a::b" gives "a", "" and "b".
    // Empty text gives one empty part, so the result has a front and a back.
    for (size_t end; (end = text.find(divider)) != text.npos; text.remove_prefix(end + 1))
        parts.emplace_back(text.substr(0, end));
    parts.emplace_back(text);
    return parts;
}

float ParseNumber(const RecipeLine& line, std::string_view text) {
    float number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // Reading stops at the first character that doesn't fit, so "3x" is caught only by comparing
    // the end.
    if (error != std::errc() || end != text.data() + text.size())
        line.Fail("\"" + std::string(text) + "\" is not a number");
    return number;
}

std::vector<RecipeBlock> ReadRecipe(const std::string& file) {
    std::ifstream stream(file);
    if (!stream) throw std::runtime_error(file + ": can't be read");
    std::vector<RecipeBlock> blocks;
    std::string text;
    for (int number = 1; std::getline(stream, text); ++number) {
        RecipeLine line{.file = file, .number = number, .words = {}, .settings = {}};
        std::istringstream words(text);
        for (std::string word; words >> word;) {
            if (word.starts_with("//")) break;
            size_t equals = word.find('=');
            if (equals == word.npos)
                line.words.push_back(word);
            else
                line.settings.emplace_back(word.substr(0, equals), word.substr(equals + 1));
        }
        if (line.words.empty() && line.settings.empty()) continue;
        // Only lines with a word or a setting come this far, so the text has a first character.
        bool isIndented = text.front() == ' ' || text.front() == '\t';
        if (!isIndented)
            blocks.push_back({line, {}});
        else if (blocks.empty())
            line.Fail("an indented line needs a block above it");
        else
            blocks.back().lines.push_back(line);
    }
    return blocks;
}
