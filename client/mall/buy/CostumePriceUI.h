#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class Image;
class TextLabel;

// What a costume costs: its money and its price, or the old price, struck through, and the new one.
class CostumePriceUI : public CommonBehaviour {
    COMPONENT(CostumePriceUI, CommonBehaviour)
public:
    void Show(MonetaryType money, int64_t basePrice, std::optional<int64_t> newPrice = {});

private:
    Ref<Image> _moneyImage;
    Ref<TextLabel> _priceText, _basePriceText, _salePriceText;
    Ref<SceneObject> _salePriceGroup;
    Shared<Sprite> _rubySprite, _denSprite;
};
