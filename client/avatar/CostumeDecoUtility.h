#pragma once

// The rules of costume decorations.
namespace CostumeDecoUtility {

void ClearCostumeDecoBundle(); // releases the packages

} // namespace CostumeDecoUtility
