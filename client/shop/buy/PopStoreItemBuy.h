#pragma once

#include "client/data/tables/StoreTables.h"
#include "client/shop/buy/PopStoreCountBuy.h"

// Buys an item of the shop. Also for whoever only knows which item the player lacks:
//
//     PopStoreItemBuy::CreatePopup()->Open(ObtainType::Item_Global_Functional, ticketIndex, {this,
//     &Roulette::Refresh});
class PopStoreItemBuy : public PopStoreCountBuy {
    COMPONENT(PopStoreItemBuy, PopStoreCountBuy)
    PACKET_CALLBACK(PURCHASE_MINOR::GetStoreLimitInfo, PURCHASE_MINOR::PurchaseShopProduct,
                    PURCHASE_MINOR::PurchaseAdShopProduct)
public:
    static Ref<PopStoreItemBuy> CreatePopup() { return CreateFrom<PopStoreItemBuy>("Popup/Store/PopStoreItemBuy"); }
    void Open(int itemStoreIndex); // the row of the shop
    // The first row on sale that has the item. `closePopCallback` is called when the popup closes, for whatever reason.
    void Open(ObtainType obtainType, int64_t obtainIndex, Action<void()> closePopCallback = {});

    void PacketResultCallback(PacketHeader header, int result) override;

protected:
    void ClosePop() override;
    int SalePer() const override { return _curProductTableData->SalePer(); }
    bool IsBoundByWallet() const override { return true; }
    void OnOpenShop() override;
    void Purchase(int count) override;

private:
    Task<> ShowWithLimits();

    TableRow<StoreItemCSVData> _curProductTableData;
    Action<void()> _closePopCallback;
};
