#pragma once

#include "protocol/Purchase.h"
#include "server/Caller.h"

// The packages of the shop, daily, for events and in relays, as families/Purchase.cpp sells them.
namespace StorePackages {

using SharedDefine_Store::StoreProductType;

struct Product {
    StoreProductPriceType PriceType{};
    int Price = 0, AdCoolTime_Min = 0;
    int LimitCount = 0, LimitTotalCount = 0; // for a player and for all; 0: no limit
    std::vector<Messages::GiftItemInfo> Contents;
};

void AddTo(Caller& caller, Messages::EnterProductStoreRes& answer); // when they are on sale, and how far the caller is
// Refuses what the caller can't buy now: also a step of a relay that isn't his next one, and a second daily package.
Product Find(Caller& caller, StoreProductType type, int tableIndex);
DateTime EndOfEventSale(Caller& caller, int tableIndex); // of the present one; none of what is sold for good
Messages::StorePurchaseResult Bought(Caller& caller, StoreProductType type, int tableIndex); // after he has paid

} // namespace StorePackages
