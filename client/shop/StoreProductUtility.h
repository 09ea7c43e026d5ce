#pragma once

#include "engine/core/Action.h"
#include "protocol/Enums.h"

// The rules of prices.
namespace StoreProductUtility {

// Whether the player has so much. If not, a box offers the shop, unless that isn't wanted.
bool CheckBuyPrice(MonetaryType monetaryType, int buyPrice, bool usePopStore = true, Action<void()> onConfirm = {},
                   Action<void()> onCancel = {});

} // namespace StoreProductUtility
