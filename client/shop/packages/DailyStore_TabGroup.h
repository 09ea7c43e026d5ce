#pragma once

#include "client/shop/Store_TabGroup.h"

// The daily packages for this player, each with a tab of its own. A dot tells that one has something for him.
class DailyStore_TabGroup : public Store_DynamicTabGroup, public IPacketCallbackBase {
    COMPONENT(DailyStore_TabGroup, Store_DynamicTabGroup)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseShopProduct, PURCHASE_MINOR::PurchaseAdShopProduct,
                    PURCHASE_MINOR::ReceiveDailyPackageReward)
public:
    void PacketResultCallback(PacketHeader, int) override { RefreshNotice(); }

protected:
    void LoadTab() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    // The package of the short cut, or the one with that place in the table; the first tab when there is neither.
    bool IsSelected(const Store_TabUI& tab, int tabIndex, int shortCutIndex) const override;
    void RefreshNotice();

    Ref<SceneObject> _emptyGroup, _tabs; // one in place of the other
};
