#pragma once

#include "client/app/SeededRandom.h"
#include "engine/core/Random.h"

#include <utility>

namespace ListExtension {

template <class L> void Shuffle(L& list) {
    for (auto& element : list) std::swap(element, list[Random::Range(0, static_cast<int>(list.size()))]);
}
// The same order on every client that has the seed. It draws from the whole list each time, not only from the rest.
template <class L> void Shuffle(L& list, int seed) {
    SeededRandom random(seed);
    for (auto& element : list) std::swap(element, list[random.Next(0, static_cast<int>(list.size()))]);
}

} // namespace ListExtension
