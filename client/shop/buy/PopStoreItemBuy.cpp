/*
 * Opens the count popup for an item, either by its shop row or by the item that the player needs.
 * Both ways begin hidden and give the row to SetProduct before UpdateUI. The second way first asks
 * the server about limits if the product has any, and PacketResultCallback then decides whether
 * the popup is shown or closed.
 */
#include "client/shop/buy/PopStoreItemBuy.h"

#include "client/app/language/LanguageUtility.h"
#include "client/net/PacketManager.h"
#include "client/shop/PurchasePacket.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "client/ui/messages/SnackMessageUtility.h"

using SharedDefine_Store::StoreProductType;

DESCRIBE(PopStoreItemBuy)

void PopStoreItemBuy::Open(int itemStoreIndex) {
    OpenHidden();
    _curProductTableData = StoreProductUtility::GetStoreItemTableData(itemStoreIndex);
    if (!SetProduct(StoreProductType::Item, _curProductTableData)) return ClosePop();
    UpdateUI();
}

void PopStoreItemBuy::Open(ObtainType obtainType, int64_t obtainIndex, Action<void()> closePopCallback) {
    OpenHidden();
    // Stored before any path that may close the popup, so that the caller hears of an early end
    // too.
    _closePopCallback = std::move(closePopCallback);
    const auto onSale = StoreProductUtility::GetStoreItemTableDataList(obtainType, obtainIndex);
    if (onSale.empty()) {
        // The message gets this for both of its callbacks, so the hidden popup ends together with
        // it.
        const Action<void()> close(this, &PopStoreItemBuy::ClosePop);
        return MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("shop_server_error_03"), close,
                                                    close);
    }
    _curProductTableData = onSale.front();
    if (!SetProduct(StoreProductType::Item, _curProductTableData)) return ClosePop();
    if (_product.IsLimited())
        StartTask(ShowWithLimits());
    else
        UpdateUI();
}

// The answer shows it: see PacketResultCallback.
Task<> PopStoreItemBuy::ShowWithLimits() {
    auto& purchase = PacketManager::GetPacketProc<PurchasePacket>();
    if (!co_await purchase.RequestGetStoreLimitInfo(StoreProductType::Item).Succeeds()) ClosePop();
}

void PopStoreItemBuy::PacketResultCallback(PacketHeader header, int result) {
    // An answer to a purchase closes the popup only on success. The answer about limits goes on
    // below, where a failure closes it too, since it has not been shown yet.
    if (header != PURCHASE_MINOR::GetStoreLimitInfo) {
        if (Succeeded(result)) ClosePop();
        return;
    }
    if (!Succeeded(result)) return ClosePop();
    if (!IsLimitUsedUp()) return UpdateUI();
    SnackMessageUtility::SetSnackMessage(LanguageUtility::GetDescription("shop_item_msg_buy_max_count_error"));
    ClosePop();
}

void PopStoreItemBuy::OnOpenShop() {
    if (_product.PriceType == StoreProductPriceType::Ruby) ClosePop();
}

void PopStoreItemBuy::Purchase(int count) {
    PacketManager::GetPacketProc<PurchasePacket>().RequestPurchaseShopProduct(StoreProductType::Item, _product.Index,
                                                                              count);
}

void PopStoreItemBuy::ClosePop() {
    // Taken out of the member before closing, so a second ClosePop finds it empty and the caller
    // is told only once.
    const Action<void()> onClose = std::exchange(_closePopCallback, {});
    PopStoreCountBuy::ClosePop();
    onClose();
}
