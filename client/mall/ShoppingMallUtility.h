#pragma once

#include "engine/core/DateTime.h"

#include <string>

// The rules of the costume mall.
namespace ShoppingMallUtility {

// How long something can still be used: "3 d", in the largest unit that fits.
std::string ToStringRemaindTime(TimeSpan remaindtime, bool isInfinity);
std::string ToStringRemaindTime(DateTime toDt, bool isInfinity);

} // namespace ShoppingMallUtility
