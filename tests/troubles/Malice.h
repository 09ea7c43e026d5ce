#pragma once

#include "engine/core/TypeInfo.h"

#include <random>

// Fills records with what no server should send: numbers at their limits, texts that are none, lists of any length.
class Malice {
public:
    // Everywhere the same; a list in a list has one entry at most.
    Malice(int64_t number, std::string text, int listLength);
    // Always something else, in the same order in every run. Some of the numbers are good ones, so that a record isn't
    // passed over because of its first field.
    explicit Malice(std::vector<int64_t> goodNumbers = {});

    void Fill(const TypeInfo& type, void* value);
    AnyValue Make(const TypeInfo& type);

private:
    template <class T> const T& Pick(const std::vector<T>& list) { return list[_random() % list.size()]; }

    std::vector<int64_t> _numbers;
    std::vector<std::string> _fractions, _texts;
    std::vector<int> _lengths;
    int _depth = 0; // of lists
    std::mt19937 _random{1};
};
