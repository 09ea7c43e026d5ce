#pragma once

// The rules of costumes.
namespace CostumeUtility {

void ClearCustumeBundle(); // releases the packages

} // namespace CostumeUtility
