#pragma once

#include "engine/core/TypeInfo.h"

#include <random>

// Fills records with what no server should send: numbers at their limits, texts that are none, lists of any length.
class Malice {
public:
    // Everywhere the same; a list in a list has three entries at most.
    Malice(int64_t number, std::string text, int listLength);
    // A list of things that are all different: their numbers count up.
    static Malice Crowd(int listLength);
    // Always something else, in the same order in every run. Some of the numbers are good ones, so that a record isn't
    // passed over because of its first field.
    explicit Malice(std::vector<int64_t> goodNumbers = {}, unsigned seed = 1);

    void Fill(const TypeInfo& type, void* value);
    AnyValue Make(const TypeInfo& type);

private:
    template <class T> const T& Pick(const std::vector<T>& list) { return list[_random() % list.size()]; }

    std::vector<int64_t> _numbers;
    std::vector<std::string> _fractions, _texts;
    std::vector<int> _lengths;
    void PutEnclosed(const TypeInfo& type, void* record);

    int _depth = 0;   // of lists
    size_t _turn = 0; // of the kinds of enclosed records
    std::mt19937 _random;
};
