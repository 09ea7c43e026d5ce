#pragma once

#include <map>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// Recipes are text. A line that isn't indented opens a block, to which the indented lines below it belong. Every line
// is words and settings ("decay=0.3", "glide=12:0.05"); a line that begins with "//" is a remark.
struct RecipeLine {
    std::string file;
    int number = 0;
    std::vector<std::string> words;
    std::vector<std::pair<std::string, std::string>> settings;

    const std::string& Word(size_t index, const char* what) const; // an error when it is missing
    [[noreturn]] void Fail(const std::string& problem) const;      // says where
};

struct RecipeBlock {
    RecipeLine head;
    std::vector<RecipeLine> lines;
};

std::vector<RecipeBlock> ReadRecipe(const std::string& file);

std::vector<std::string> Split(std::string_view text, char divider);
float ParseNumber(const RecipeLine& line, std::string_view text);

// What settings set: each name has the fields for its numbers, which colons divide.
template <class T> using SettingFields = std::map<std::string, std::vector<float T::*>, std::less<>>;

template <class T> void ApplySetting(const RecipeLine& line, const std::string& name, const std::string& value,
                                     const SettingFields<T>& fields, T& to) {
    auto found = fields.find(name);
    if (found == fields.end()) line.Fail("there is no setting \"" + name + "\" here");
    std::vector<std::string> numbers = Split(value, ':');
    if (numbers.size() > found->second.size()) line.Fail("\"" + name + "\" takes fewer numbers");
    for (size_t i = 0; i < numbers.size(); ++i) to.*found->second[i] = ParseNumber(line, numbers[i]);
}
