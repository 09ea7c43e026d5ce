#pragma once

// The rules of the star episodes.
namespace LordOfStarUtility {

void ClearBundle(); // releases the packages

} // namespace LordOfStarUtility
