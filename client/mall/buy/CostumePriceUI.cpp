/*
 * Shows either a single price or the pair of old and new price, depending on whether a new price
 * is given.
 */
#include "client/mall/buy/CostumePriceUI.h"

#include "engine/core/Format.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumePriceUI, _moneyImage, _priceText, _basePriceText, _salePriceText, _salePriceGroup, _rubySprite,
         _denSprite)

void CostumePriceUI::Show(MonetaryType money, int64_t basePrice, std::optional<int64_t> newPrice) {
    const bool isRuby = money == MonetaryType::Ruby;
    // The image may be left unset; the texts and the sale group may not.
    if (_moneyImage) {
        _moneyImage->GetObject().SetActive(isRuby || money == MonetaryType::Den);
        _moneyImage->SetSprite(isRuby ? _rubySprite : _denSprite);
    }
    // Tests whether there is a new price, not its value, so a new price of 0 still shows the pair.
    _priceText->GetObject().SetActive(!newPrice);
    _salePriceGroup->SetActive(newPrice.has_value());
    _priceText->SetText(Format("{0:n0}", basePrice));
    _basePriceText->SetText(Format("{0:n0}", basePrice));
    _salePriceText->SetText(Format("{0:n0}", newPrice.value_or(basePrice)));
}
