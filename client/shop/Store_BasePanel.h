#pragma once

#include "client/net/PacketCallbackBase.h"

// What a tab of the shop shows. While it is open it shows the shop's state anew after every purchase, and when its
// limits have been asked for again:
//
//     class DailyStore_Panel : public Store_BasePanel {
//         COMPONENT(DailyStore_Panel, Store_BasePanel)
//         void OpenPanel(int shortCutIndex) override; // the base's first
//         void RefreshPanel() override;
class Store_BasePanel : public PacketCallbackBase {
    COMPONENT(Store_BasePanel, PacketCallbackBase)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseShopProduct, PURCHASE_MINOR::PurchaseShopServerLimitProduct,
                    PURCHASE_MINOR::PurchaseAdShopProduct, PURCHASE_MINOR::PurchaseAdShopServerLimitProduct,
                    PURCHASE_MINOR::ReceiveDailyPackageReward, PURCHASE_MINOR::PurchaseStarCoinShopProduct,
                    PURCHASE_MINOR::GetStoreLimitInfo)
public:
    virtual void InitializePanel() {} // when the shop opens
    // `shortCutIndex` is the row that somebody wants to see there, or 0.
    virtual void OpenPanel(int shortCutIndex) { GetObject().SetActive(true); }
    virtual void ClosePanel() { GetObject().SetActive(false); }
    virtual void RefreshPanel() {}
    void PacketResultCallback(PacketHeader header, int result) override { RefreshPanel(); }

    // The row that a panel stands for, where there is one panel for each.
    int TableIndex() const { return _tableIndex; }
    void SetTableIndex(int tableIndex) { _tableIndex = tableIndex; }

private:
    int _tableIndex = 0;
};
