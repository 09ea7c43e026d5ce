#pragma once

#include "protocol/Enums.h"

// The option that turns arrows around, for a bonus. Level 0 is without it.
namespace ReverseUtility {

int GetReverseValueUI(int level);           // the bonus in percent
bool IsValidReverse(GameCategory category); // whether that can be danced with it

} // namespace ReverseUtility
