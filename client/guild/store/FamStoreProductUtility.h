#pragma once

#include "client/data/CSVTable.h"
#include "client/data/tables/FamTables.h"

// The rules of the fam's stores.
namespace FamStoreProductUtility {

using SharedDefine_Store::FamStoreType;

// What is on sale, in the order of the tables.
std::vector<TableRow<IFamStoreProduct>> GetNormalStoreProductList(int famLevel);
std::vector<TableRow<IFamStoreProduct>> GetSeasonStoreProductList(int relayGroupId);

TableRow<IFamStoreProduct> GetProductTableData(FamStoreType store, int index);

} // namespace FamStoreProductUtility
