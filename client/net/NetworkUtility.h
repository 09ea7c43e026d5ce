#pragma once

#include "engine/core/DateTime.h"

// The network as the rest of the game uses it.
namespace NetworkUtility {

void DisConnectAll();

// Points in time travel as ticks. Below 1 there is none: the earliest date.
constexpr DateTime ToDateTime(int64_t ticks) { return DateTime(ticks); }

} // namespace NetworkUtility
