#pragma once

#include "client/fam/store/FamStoreProductUtility.h"
#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"

class BaseItemSlotUI;
class CountChooser;
class FamStoreProductPriceUI;
class TextLabel;

// A product of the fam's stores, and how many of it the player wants.
class PopFamStoreItemBuy : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopFamStoreItemBuy, PopUpBase)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseFamStoreProduct)
public:
    static Ref<PopFamStoreItemBuy> CreatePopup() {
        return CreateFrom<PopFamStoreItemBuy>("Popup/Fam/PopFamStoreItemBuy");
    }
    void Open(FamStoreProductUtility::FamStoreType storeType, int productIndex);
    void PacketResultCallback(PacketHeader header, int result) override;

private:
    int MaxBuyCount() const; // that he can pay and may have
    void UpdatePrice();
    void OnClickBuy();

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<TextLabel> _itemDesText;
    Ref<SceneObject> _masterTargetIcon;
    Ref<CountChooser> _customCountGroup;
    Ref<FamStoreProductPriceUI> _price;
    FamStoreProductUtility::Product _curProductTableData;
};
