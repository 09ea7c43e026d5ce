#pragma once

// The rules of the couple store.
namespace CoupleStoreUtility {

void ClearCoupleCostumeBundle(); // releases the packages

} // namespace CoupleStoreUtility
