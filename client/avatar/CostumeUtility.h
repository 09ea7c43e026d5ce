#pragma once

#include "engine/core/Asset.h"

struct CostumeCSVData;
class Sprite;

// The rules of costumes.
namespace CostumeUtility {

Shared<Sprite> GetCostumeThumb(const CostumeCSVData& costume); // none for pets
void ClearCustumeBundle();                                     // releases the packages

} // namespace CostumeUtility
