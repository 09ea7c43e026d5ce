/*
 * Lists the star coin rows of one tab and opens a popup for the tapped one if the price check
 * passes.
 */
#include "client/shop/products/StarCoinStore_Panel.h"

#include "client/data/CSVDataManager.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/buy/PopStoreStarCoinBuy.h"

DESCRIBE(StarCoinStore_Panel, _storeTabGroup)

std::vector<StoreProduct> StarCoinStore_Panel::Products() const {
    // Rows are narrowed by tab before VisibleProducts asks about visibility. Unlike in
    // ItemStore_Panel, a row whose item isn't found stays in the list, as an unknown product.
    auto rows = CSVDataManager::STORE_STARCOIN.Where(
        [this](const StoreStarCoinCSVData& row) { return row.TabGroup == _storeTabGroup; });
    return VisibleProducts(
        SharedDefine_Store::StoreProductType::StarCoinItem, rows, [](const StoreStarCoinCSVData& row) {
            return StoreProduct{.Item = ObtainTableUtility::GetObtainItemTableData(row.ObtainType, row.ObtainId),
                                .LimitType = row.LimitType};
        });
}

void StarCoinStore_Panel::Buy(const StoreProduct& product) {
    if (!StoreProductUtility::CheckBuyPrice(product.PriceType, product.Price)) return;
    if (Ref<PopStoreStarCoinBuy> popup = PopStoreStarCoinBuy::CreatePopup()) popup->Open(product.TableIndex);
}
