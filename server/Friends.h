#pragma once

#include "server/World.h"

// What other families ask of friendships.
namespace Friends {

bool Are(const World& world, int64_t userSeq, int64_t other);
bool HasBlocked(const World& world, int64_t userSeq, int64_t other); // the other one can't reach him

} // namespace Friends
