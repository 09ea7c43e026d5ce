/*
 * Fills the badge, sale mark and price of one costume, leaving the choice between plain and
 * struck-through price to CostumePriceUI.
 */
#include "client/mall/buy/CostumeOfferUI.h"

#include "client/mall/buy/CostumePriceUI.h"
#include "engine/core/Format.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeOfferUI, _badgeList, _saleObject, _salePerText, _price)

void CostumeOfferUI::ShowBadge(CostumeOffer::BadgeType badge) {
    // Types count from 1 and the list from 0, so badge 1 lights entry 0; a badge of 0 turns every
    // entry off.
    for (size_t i = 0; i < _badgeList.size(); ++i) _badgeList[i]->SetActive(i + 1 == static_cast<size_t>(badge));
}

void CostumeOfferUI::Show(const CostumeOffer& costume, CostumeOffer::PeriodType period, bool isFree) {
    ShowBadge(costume.Badge());
    const int sale = costume.SaleValue();
    _saleObject->SetActive(sale > 0);
    _salePerText->SetText(Format("{0:n0}%", sale));
    std::optional<int64_t> newPrice;
    if (sale > 0) newPrice = costume.Price(period);
    // Comes after the sale so that a ticket wins over it.
    if (isFree) newPrice = 0;
    _price->Show(costume.PriceType(), costume.BasePrice(period), newPrice);
}
