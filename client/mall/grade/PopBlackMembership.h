#pragma once

#include "client/net/IPacketCallbackBase.h"
#include "client/ui/PopUpBase.h"
#include "protocol/Enums.h"

class Image;
class ShoppingMallGradeTextList;
class Sprite;
class TextLabel;

// What the black grade gives, and the membership that brings it, while it is on sale.
class PopBlackMembership : public PopUpBase, public IPacketCallbackBase {
    COMPONENT(PopBlackMembership, PopUpBase)
    PACKET_CALLBACK(SHOPPINGMALL_MINOR::BuyMembership, SHOPPINGMALL_MINOR::MembershipInfo)
public:
    static Ref<PopBlackMembership> CreatePopup() {
        return CreateFrom<PopBlackMembership>("Popup/Store/PopBlackMembership");
    }
    void Open();
    void PacketResultCallback(PacketHeader header, int result) override;
    void PacketErrorCallback(PacketHeader header, const std::string& errorMsg) override { ClosePop(); }

private:
    void UpdateUI();
    Shared<Sprite> GetPriceIconSprite(MonetaryType priceType) const;
    void OnClickRegist();
    void OnClickSeasonGuide();

    Shared<Sprite> _rubySprite, _denSprite;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText;
    Ref<ShoppingMallGradeTextList> _benefitScrollController;
    Ref<SceneObject> _eventOffGroup, _eventOnGroup; // while none is on sale, and while one is
    Ref<TextLabel> _eventOnPlateText, _eventOnDescriptText;
    Ref<SceneObject> _registBtnGroup;
};
