#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/FamTables.h"
#include "engine/core/Action.h"

// The rules of the fam's stores. What is left of a product is in FamStoreProductNetData, what things cost in
// StoreProductUtility.
namespace FamStoreProductUtility {

using SharedDefine_Store::FamStoreType;
using Product = TableRow<IFamStoreProduct>;

// What is on sale, in the order of the tables.
std::vector<Product> GetNormalStoreProductList(int famLevel);
std::vector<Product> GetSeasonStoreProductList(int relayGroupId);

Product GetProductTableData(FamStoreType store, int index);
FamStoreType StoreOf(const Product& product);
bool IsForManagers(const Product& product); // not every member may buy it

// Whether the player may buy so many and can pay. If not, he is told; who follows that to the shop calls onShop.
bool IsBuyableProduct(const Product& product, int buyCount, Action<void()> onShop = {});

} // namespace FamStoreProductUtility
