/*
 * Gives the product tabs their common frame: a derived panel supplies Products(), and this code
 * shows either the list or the empty notice.
 */
#include "client/shop/products/ProductStore_Panel.h"

#include "client/net/NetDataManager.h"
#include "client/shop/StoreProductNetData.h"
#include "client/shop/products/StoreProduct_ScrollController.h"

DESCRIBE(ProductStore_Panel, _emptyGroup, _itemScrollGroup, _scrollController)

bool ProductStore_Panel::IsView(SharedDefine_Store::StoreProductType type, int tableIndex) {
    return NetDataManager::StoreProductNetData().IsView(type, tableIndex);
}

void ProductStore_Panel::OpenPanel(int shortCutIndex) {
    Store_BasePanel::OpenPanel(shortCutIndex);
    LoadScrollList();
    // Only opening goes back to the top; RefreshPanel skips this. It follows loading, so it acts
    // on the new list.
    _scrollController->ResetScrollPosition();
}

void ProductStore_Panel::LoadScrollList() {
    const std::vector<StoreProduct> products = Products();
    _emptyGroup->SetActive(products.empty());
    _itemScrollGroup->SetActive(!products.empty());
    _scrollController->LoadItems(products);
}
