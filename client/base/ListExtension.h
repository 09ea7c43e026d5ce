#pragma once

#include "client/base/SeededRandom.h"
#include "engine/core/Object.h"
#include "engine/core/Random.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace ListExtension {

template <class L> void Shuffle(L& list) {
    for (auto& element : list) std::swap(element, list[Random::Range(0, static_cast<int>(list.size()))]);
}
// The same order on every client that has the seed. It draws from the whole list each time, not only from the rest.
template <class L> void Shuffle(L& list, int seed) {
    SeededRandom random(seed);
    for (auto& element : list) std::swap(element, list[random.Next(0, static_cast<int>(list.size()))]);
}

// For lists of those who want to hear of something. Whoever was destroyed is dropped on the way.
template <class T> void AddOnce(std::vector<Ref<T>>& list, const Ref<T>& listener) {
    std::erase(list, nullptr);
    if (listener && std::ranges::find(list, listener) == list.end()) list.push_back(listener);
}

} // namespace ListExtension
