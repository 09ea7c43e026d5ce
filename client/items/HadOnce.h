#pragma once

#include "client/data/tables/ItemTables.h"

// Of costumes, frames and the like there is none or one, and more of it holds for longer. Coupons and tickets also show
// how long they hold, but each of them is for one purchase.
inline bool IsHadOnce(const IObtainItemTableData& item) {
    return item.QtyViewType == ItemQtyViewType::Period && item.ObtainType != ObtainType::Item_ShoppingMall_Coupon &&
           item.ObtainType != ObtainType::Item_ShoppingMall_Ticket;
}
