#pragma once

#include <cstdint>
#include <functional>
#include <stdexcept>
#include <unordered_map>
#include <utility>
#include <vector>

// Iterates in insertion order, and a new key takes the place of the most recently removed one. Several rules of the game
// are defined by that order.
template <class K, class V> class OrderedMap;
