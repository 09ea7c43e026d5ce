/*
 * Declares the popup for one package. It keeps no package itself: Open gives it to _package, and
 * OnClickBuy fetches it from there.
 */
#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/shop/packages/EventPackageInfo.h"
#include "client/ui/PopUpBase.h"

class EventPackageUI;
class PackageRewardList;

// A recommended package at full size, with all that it holds.
class PopStorePackageBuy : public PopUpBase, public IPacketCallbackBase {
    // The package's own Buy picks the request, so the popup listens for the answers to four kinds
    // of purchase.
    COMPONENT(PopStorePackageBuy, PopUpBase)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseShopProduct, PURCHASE_MINOR::PurchaseShopServerLimitProduct,
                    PURCHASE_MINOR::PurchaseAdShopProduct, PURCHASE_MINOR::PurchaseAdShopServerLimitProduct)
public:
    static Ref<PopStorePackageBuy> CreatePopup() {
        return CreateFrom<PopStorePackageBuy>("Popup/Store/PopStorePackageBuy");
    }
    // The package must not be null, as its table row is read at once.
    void Open(const Shared<EventPackageInfo>& package);

    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void OnClickBuy();

    Ref<EventPackageUI> _package;
    Ref<PackageRewardList> _rewardList;
};
