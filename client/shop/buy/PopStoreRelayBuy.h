#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/shop/packages/RelayPackageInfo.h"
#include "client/ui/PopUpBase.h"

class Button;
class Image;
class PackageRewardList;
class RelayStepList;
class TextLabel;

// All steps of a relay package. The player looks at any of them and buys the next one, until he has them all.
class PopStoreRelayBuy : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopStoreRelayBuy, PopUpBase)
    PACKET_CALLBACK(PURCHASE_MINOR::PurchaseShopProduct, PURCHASE_MINOR::PurchaseAdShopProduct)
public:
    using Step = RelayPackageInfo::Step;

    static Ref<PopStoreRelayBuy> CreatePopup() { return CreateFrom<PopStoreRelayBuy>("Popup/Store/PopStoreRelayBuy"); }
    void Open(const Shared<RelayPackageInfo>& relay);
    void SelectStep(const Step& step);
    const RelayPackageInfo& Relay() const { return *_relay; }

    void PacketResultCallback(PacketHeader header, int result) override;

private:
    void UpdateUI();
    void OnClickBuy();

    Ref<TextLabel> _packageItemNameText, _packageLimitTimeText;
    Ref<Image> _packageThumbImage;
    Ref<PackageRewardList> _rewardList;
    Ref<RelayStepList> _stepList;
    Ref<Button> _buyButton;
    Ref<SceneObject> _goodsPriceObject;
    Ref<Image> _priceIcon;
    Ref<TextLabel> _priceValue, _buyCompleteText;

    Shared<RelayPackageInfo> _relay;
    Step _curStep; // the one that is shown
    int _boughtSteps = 0;
};
