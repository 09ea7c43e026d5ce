#pragma once

#include "engine/core/Vector.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

// Recipes are text. One begins at the margin with its kind and its name; what is indented belongs to it.
//
//   word word name=value     a line is words and settings; "//" begins a remark
//   | 1 2 x=3 | 4 5          rows, which belong to the line before them, also on lines of their own
//   <path d='…'/>            paint, which belongs to the line before it; words may stand in front of it
//   use NAME a=b             puts another recipe here, in which $a is b; its heading says what $a is otherwise
//   times=6                  makes copies, in which 1~5~2 runs through its values and 3?.5 varies by chance (seed=)
using Variables = std::map<std::string, std::string, std::less<>>;

struct RecipeLine {
    std::string file;
    int number = 0;
    std::vector<std::string> words;
    Variables settings;
    std::vector<RecipeLine> rows;
    std::vector<std::string> paint;

    bool Has(std::string_view name) const;                         // as a word or as a setting
    const std::string& Word(size_t index, const char* what) const; // an error when it is missing
    std::vector<float> Numbers() const;                            // the words that are numbers
    std::string Text(std::string_view name, std::string otherwise = "") const;
    std::vector<std::string> List(std::string_view name) const; // a,b,c
    float Number(std::string_view name, float otherwise = 0) const;
    Vector3 Vector(std::string_view name, Vector3 otherwise = {}) const; // x,y or x,y,z
    float Parse(std::string_view text) const;

    // A line with "~" or "?" is read through its copies, in which these are plain numbers.
    std::vector<RecipeLine> Copies() const;
    RecipeLine CopyAt(float share, unsigned seed) const; // 0 is the first copy, 1 the last

    [[noreturn]] void Fail(const std::string& problem) const; // says where
};

struct Recipe {
    RecipeLine head;
    std::vector<RecipeLine> lines;

    const std::string& Kind() const { return head.words[0]; }
    const std::string& Name() const { return head.words[1]; }
};

class RecipeBook {
public:
    // Returns the headings of the file's recipes, in their order.
    std::vector<RecipeLine> Read(const std::string& file);
    bool Has(std::string_view name) const { return _texts.contains(name); }
    // With all that it uses put in.
    Recipe Get(std::string_view name, Variables variables = {}) const;

private:
    struct TextLine {
        RecipeLine place;
        std::string text;
    };
    Recipe Expand(const std::vector<TextLine>& texts, Variables variables, int depth) const;
    void Use(const RecipeLine& line, const Variables& variables, int depth, Recipe& recipe) const;

    std::map<std::string, std::vector<TextLine>, std::less<>> _texts;
};

// The same numbers on every machine, so that the same recipe gives the same art.
class Luck {
public:
    explicit Luck(unsigned seed) : _state(seed * 7919 + 13) {}
    float Next(); // between -1 and 1

private:
    unsigned _state;
};

// Without empty pieces.
std::vector<std::string> Split(std::string_view text, char divider);
