/*
 * Shows one line of the cart popup and passes the player's touches on to that popup. UpdateContent
 * fills the whole cell from the line, with the period and the block shown according to whether the
 * costume can be bought. The line is shared, so the handlers change it in place and then let the
 * popup update the cart.
 */
#include "client/mall/buy/CostumeBuyItemUI.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/OwnCostumeInfo.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/buy/CostumeOfferUI.h"
#include "client/mall/buy/PopCostumeBuyCart.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeBuyItemUI, _itemSlot, _nameText, _offer, _couponObject, _selectObject, _periodDropdown,
         _hotPeriodObject, _hotPeriodText, _blockObject, _removeObject, _blockText, OnClickSelect, OnClickHotPeriod,
         OnChangePeriod, OnClickRemove)

void CostumeBuyItemUI::UpdateContent(const Shared<CostumeBuyCartSlotInfo>& line) {
    _line = line;
    const CostumeOffer& costume = *line->costume;
    // Gives null when the costume isn't owned or its entry is of another type; the slot then gets
    // decoration 0.
    auto own = std::dynamic_pointer_cast<OwnCostumeInfo>(costume.Owned());
    _itemSlot->SetItemData(costume.Row(), /*useOptionIconBtn=*/true, own ? own->DecoIndex : 0);
    _nameText->SetText(costume.Row()->ItemName());
    _offer->Show(costume, line->periodType);
    _couponObject->SetActive(line->useCoupon);
    ShowPeriod();
    const CostumeOffer::Refusal refusal = costume.WhyNotInCart();
    // A line can stay ticked while its costume is refused, so the mark needs both.
    _selectObject->SetActive(refusal == CostumeOffer::Refusal::None && line->isSelect);
    ShowBlock(refusal);
}

void CostumeBuyItemUI::ShowPeriod() {
    // OnChangePeriod reads the dropdown's index in this same reversed order; the two must agree.
    const std::vector<CostumeOffer::PeriodType> periods = _line->costume->Periods(/*isReverse=*/true);
    const bool isBuyable = _line->IsBuyable();
    _periodDropdown->GetObject().SetActive(isBuyable && periods.size() > 1);
    _hotPeriodObject->SetActive(isBuyable && periods.size() == 1);
    // Needs at least one period. With exactly one, this text replaces the dropdown and the rest is
    // skipped.
    _hotPeriodText->SetText(_line->costume->PeriodName(periods[0]));
    if (periods.size() == 1) return;
    std::vector<std::string> names;
    for (CostumeOffer::PeriodType period : periods) names.push_back(_line->costume->PeriodName(period));
    _periodDropdown->SetTexts(names);
    // Without a notification, as otherwise showing the line would count as the player's choice and
    // run OnChangePeriod.
    _periodDropdown->SetValueWithoutNotify(
        static_cast<int>(std::ranges::find(periods, _line->periodType) - periods.begin()));
}

void CostumeBuyItemUI::ShowBlock(CostumeOffer::Refusal refusal) {
    using enum CostumeOffer::Refusal;
    _blockObject->SetActive(refusal != None);
    // Only the cart tab offers removal, and only for a line that is refused.
    _removeObject->SetActive(refusal != None && Popup().CurrentTab() == PopCostumeBuyCart::SubTabType::CartTab);
    _blockText->SetText(LanguageUtility::GetDescription(refusal == Owned     ? "shopping_cart_pop_costume_owns"
                                                        : refusal == NoGrade ? "shopping_cart_pop_costume_shopgrade"
                                                                             : "shopping_cart_pop_costume_notsell"));
}

void CostumeBuyItemUI::OnClickSelect() {
    _line->isSelect = !_line->isSelect;
    Popup().UpdateCart();
}

void CostumeBuyItemUI::OnClickHotPeriod() {
    MessageBoxUtility::MessageBoxConfirm(LanguageUtility::GetDescription("shopping_buy_pop_hot_msg"));
}

void CostumeBuyItemUI::OnChangePeriod(int index) {
    _line->periodType = _line->costume->Periods(/*isReverse=*/true).at(index);
    Popup().UpdateCart();
}

void CostumeBuyItemUI::OnClickRemove() { Popup().AskRemove(*_line->costume); }
