/*
 * Fills one product cell of a store grid and leads a click on it to the purchase popup.
 * UpdateContent keeps the row it draws, and both the click and a refresh work from that kept row.
 */
#include "client/fam/store/FamStoreScrollController.h"

#include "client/fam/store/FamStoreProductPriceUI.h"
#include "client/fam/store/PopFamStoreItemBuy.h"
#include "client/items/slots/BaseItemSlotUI.h"

using FamStoreProductUtility::Product;

DESCRIBE(FamStoreScrollController)
DESCRIBE(FamStoreScrollItem)
DESCRIBE(FamStoreScrollItemUI, _itemSlotUI, _masterTargetIcon, _price, OnClickBuy)

void FamStoreScrollItemUI::UpdateContent(const Product& product) {
    _curItemInfo = product;
    const auto item = ObtainTableUtility::GetObtainItemTableData(product->ObtainType, product->ObtainId);
    _itemSlotUI->SetItemData(item, /*useOptionIconBtn=*/true);
    if (item) _itemSlotUI->SetObtainQtyText(item->QtyViewType, product->Qty, product->Period_Min);
    _masterTargetIcon->SetActive(FamStoreProductUtility::IsForManagers(product));
    if (_price) _price->SetData(product);
}

void FamStoreScrollItemUI::OnClickBuy() {
    // A count of 1 only tests whether buying can begin; the popup tests again with the count
    // chosen there.
    if (FamStoreProductUtility::IsBuyableProduct(_curItemInfo, 1))
        PopFamStoreItemBuy::CreatePopup()->Open(FamStoreProductUtility::StoreOf(_curItemInfo), _curItemInfo->Index);
}
