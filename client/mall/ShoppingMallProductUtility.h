#pragma once

// What the costume mall sells, and for how much.
namespace ShoppingMallProductUtility {

// Whether a sale runs; with `newSalePass` one for new costumes alone doesn't count.
bool CheckSaleEvent_Store(bool newSalePass);

} // namespace ShoppingMallProductUtility
