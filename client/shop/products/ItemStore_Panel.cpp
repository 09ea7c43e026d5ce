/*
 * Lists the items of one bag tab with their sales and limits, and opens a popup for the tapped one
 * once its price has been checked.
 */
#include "client/shop/products/ItemStore_Panel.h"

#include "client/data/CSVDataManager.h"
#include "client/data/tables/StoreTables.h"
#include "client/shop/StoreProductUtility.h"
#include "client/shop/buy/PopStoreItemBuy.h"

DESCRIBE(ItemStore_Panel, _itemTabGroup)

std::vector<StoreProduct> ItemStore_Panel::Products() const {
    auto products = VisibleProducts(
        SharedDefine_Store::StoreProductType::Item, CSVDataManager::STORE_ITEM, [](const StoreItemCSVData& row) {
            return StoreProduct{.SalePer = row.SalePer(),
                                .Item = ObtainTableUtility::GetObtainItemTableData(row.ObtainType, row.ObtainId),
                                .LimitType = row.LimitType};
        });
    // The tab is known only from the item, which is looked up during conversion, so this filter
    // has to come afterwards. Rows without an item go too.
    std::erase_if(products, [this](const StoreProduct& product) {
        return !product.Item || product.Item->TabType != _itemTabGroup;
    });
    return products;
}

void ItemStore_Panel::Buy(const StoreProduct& product) {
    // Checks the reduced price, not the base price.
    if (!StoreProductUtility::CheckBuyPrice(product.PriceType, product.GetSalePrice())) return;
    if (Ref<PopStoreItemBuy> popup = PopStoreItemBuy::CreatePopup()) popup->Open(product.TableIndex);
}
