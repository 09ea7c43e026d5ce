/*
 * Finds store products by going through the two CSV tables. The lists leave out rows whose
 * IsView() is false, while GetProductTableData looks at the index alone, so it also finds a
 * product that the lists don't show.
 */
#include "client/guild/store/FamStoreProductUtility.h"

#include "client/data/CSVDataManager.h"

using ProductList = std::vector<TableRow<IFamStoreProduct>>;

ProductList FamStoreProductUtility::GetNormalStoreProductList(int famLevel) {
    ProductList products;
    for (const auto& product : CSVDataManager::FAMSTORE_NORMAL_PRODUCT)
        if (product->IsView() && product->FamLevel == famLevel) products.push_back(product);
    return products;
}

ProductList FamStoreProductUtility::GetSeasonStoreProductList(int relayGroupId) {
    ProductList products;
    for (const auto& product : CSVDataManager::FAMSTORE_SEASON_PRODUCT)
        if (product->IsView() && product->RelayGroupId == relayGroupId) products.push_back(product);
    return products;
}

TableRow<IFamStoreProduct> FamStoreProductUtility::GetProductTableData(FamStoreType store, int index) {
    auto isWanted = [index](const IFamStoreProduct& product) { return product.Index == index; };
    if (store == FamStoreType::FamNormalStore) return CSVDataManager::FAMSTORE_NORMAL_PRODUCT.First(isWanted);
    if (store == FamStoreType::FamSeasonStore) return CSVDataManager::FAMSTORE_SEASON_PRODUCT.First(isWanted);
    // Any other store gives an empty row, as no table belongs to it, so the caller has to test the
    // result.
    return {};
}
