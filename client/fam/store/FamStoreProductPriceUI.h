#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/fam/store/FamStoreProductUtility.h"

class Image;
class Selectable;
class TextLabel;

// What a product of the fam's stores costs, how many are left for the player and for his fam, and the way to buy it.
class FamStoreProductPriceUI : public CommonBehaviour {
    COMPONENT(FamStoreProductPriceUI, CommonBehaviour)
public:
    void SetData(const FamStoreProductUtility::Product& product, int count = 1);

private:
    Ref<Image> _priceIconImage;
    Ref<TextLabel> _priceText;
    Ref<SceneObject> _userBuyLimitParent, _famBuyLimitParent, _soldoutObject;
    Ref<TextLabel> _userBuyLimitText, _famBuyLimitText;
    Ref<Selectable> _buyBtn;
    Color _defaultColor, _soldoutColor{1, 86 / 255.0f, 86 / 255.0f};
};
