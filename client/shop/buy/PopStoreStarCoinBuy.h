#pragma once

#include "client/shop/buy/PopStoreCountBuy.h"

// Buys a product of the star-coin shop.
class PopStoreStarCoinBuy : public PopStoreCountBuy {
    COMPONENT(PopStoreStarCoinBuy, PopStoreCountBuy)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseStarCoinShopProduct)
public:
    static Ref<PopStoreStarCoinBuy> CreatePopup() {
        return CreateFrom<PopStoreStarCoinBuy>("Popup/Store/PopStoreStarCoinBuy");
    }
    void Open(int itemStoreIndex); // the row of the shop

    void PacketResultCallback(PacketHeader, int) override { ClosePop(); } // also after a refusal, which has been shown

protected:
    bool IsBoundByWallet() const override { return _product.PriceType == StoreProductPriceType::StarCoin; }
    void Purchase(int count) override;
};
