#pragma once

// The rules of motions.
namespace MotionUtility {

void ClearMotionBundle(); // releases the packages

} // namespace MotionUtility
