#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/mall/gacha/CostumeGachaUtility.h"

class Button;
class Image;
class TextLabel;

// Draws from a machine, once or five times, and says what that costs: tickets while there are enough of them, else
// money, cheaper in a carnival.
class CostumeGachaBuyButton : public CommonBehaviour {
    COMPONENT(CostumeGachaBuyButton, CommonBehaviour)
public:
    CostumeGachaUtility::CostumeGachaBuyType BuyType() const { return _buyType; }
    void UpdateBuyButton(const CostumeGachaUtility::MasterRow& machine);

private:
    void ShowTickets(const OwnObtainItemInfo& ticketItem);
    void ShowPrice();
    void OnClickBuy();
    bool IsValidBuyBtnAction() const;
    Task<> Buy(CostumeGachaUtility::MasterRow machine);
    Task<bool> PaysRest(CostumeGachaUtility::MasterRow machine, int tickets);

    CostumeGachaUtility::CostumeGachaBuyType _buyType{};
    Ref<Button> _buyBtn;
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText, _saleBasePriceText, _salePriceText;
    Ref<SceneObject> _salePriceGroup, _saleIconGroup;
    Shared<Sprite> _rubySprite, _denSprite;

    CostumeGachaUtility::MasterRow _machine;
    TaskHandle _buying;
};
