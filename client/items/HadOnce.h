#pragma once

#include "client/data/tables/ItemTables.h"

// Of costumes, frames and the like there is none or one, and more of it holds for longer. Coupons, tickets and
// memberships also show how long they hold, but each of them is used up.
inline bool IsHadOnce(const IObtainItemTableData& item) {
    using enum ObtainType;
    const bool isUsedUp = item.ObtainType == Item_ShoppingMall_Coupon || item.ObtainType == Item_ShoppingMall_Ticket ||
                          item.ObtainType == Item_ShoppingMall_Functional;
    return item.QtyViewType == ItemQtyViewType::Period && !isUsedUp;
}
