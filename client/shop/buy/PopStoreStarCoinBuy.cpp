/*
 * Opens the count popup for a star-coin product and sends its purchase.
 */
#include "client/shop/buy/PopStoreStarCoinBuy.h"

#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"

using SharedDefine_Store::StoreProductType;

DESCRIBE(PopStoreStarCoinBuy)

void PopStoreStarCoinBuy::Open(int itemStoreIndex) {
    OpenHidden();
    // A row that SetProduct refuses closes the popup while it is still hidden.
    if (!SetProduct(StoreProductType::StarCoinItem, StoreProductUtility::GetStoreStarCoinItemTableData(itemStoreIndex)))
        return ClosePop();
    UpdateUI();
}

void PopStoreStarCoinBuy::Purchase(int count) {
    // _product comes from SetProduct, so Open must have succeeded before this runs.
    PacketManager::GetPacketProc<PurchasePacket>().RequestPurchaseStarCoinShopProduct(StoreProductType::StarCoinItem,
                                                                                      _product.Index, count);
}
