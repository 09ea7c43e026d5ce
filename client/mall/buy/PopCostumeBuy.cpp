/*
 * Lets the player choose a period and, if he has one, a ticket for a single costume, then sends
 * the order. Opening turns the table row into a CostumeOffer, and what follows asks that offer,
 * with the mall row needed just for the look, the points and the mall's own checks. Each change of
 * period or ticket goes through UpdateBuyInfo, which drops a ticket that doesn't fit before it
 * draws the rest. Buying checks the costume first, then the ticket or the money, and the popup
 * stays open until the reply reports success.
 */
#include "client/mall/buy/PopCostumeBuy.h"

#include "client/app/language/LanguageUtility.h"
#include "client/items/OwnObtainItemInfo.h"
#include "client/items/slots/BaseItemSlotUI.h"
#include "client/mall/ShoppingMallGradeUtility.h"
#include "client/mall/buy/CostumeBuyPeriodSlot.h"
#include "client/mall/buy/CostumeOfferUI.h"
#include "client/mall/buy/PopShoppingMallSelectCostumeTicket.h"
#include "client/shop/StoreProductUtility.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeGradeUIInfo, costumeGradeType, bgSprite)
DESCRIBE(PopCostumeBuy, _titleText, _costumeGradeUIInfos, _gradeBgImage, _itemSlot, _offer, _periodSlots,
         _emptyTicketGroup, _ticketGroup, _ticketImage, _ticketNameText, _pointObject, _pointText, OnClickSelectTicket,
         OnClickBuy)

using LanguageUtility::GetDescription;

void PopCostumeBuy::Open(const TableRow<CostumeCSVData>& buyItem) {
    _titleText->SetText(GetDescription("notice_pop_shopping_buy"));
    Open(CostumeOffer::Of(buyItem));
}

void PopCostumeBuy::Open(const TableRow<Couple_CostumeCSVData>& buyItem) {
    _titleText->SetText(GetDescription("notice_pop_couplestore_buy"));
    Open(CostumeOffer::Of(buyItem));
}

void PopCostumeBuy::Open(Shared<CostumeOffer> costume) {
    // Of may yield no offer, and everything below dereferences it.
    if (!costume) return ClosePop();
    _costume = std::move(costume);
    // Kept from the moment of opening and sent with the order as its UseSale, even if the offer's
    // sale changes while the popup is open.
    _hadSale = _costume->IsOnSale();
    OpenPop();
    ShowCostume();
    ShowPeriods();
    // Also does the first drawing of ticket, price and points, so it needs _costume set and at
    // least one period.
    OnSelectPeriod(_costume->Periods()[0]);
}

void PopCostumeBuy::ShowCostume() {
    const TableRow<CostumeCSVData> mallRow = _costume->MallRow();
    // An offer without a mall row takes the couple look. If no entry matches, the background keeps
    // the sprite it has.
    auto look = std::ranges::find(_costumeGradeUIInfos, mallRow ? mallRow->CostumeGrade : CostumeShopType::Couple,
                                  &CostumeGradeUIInfo::costumeGradeType);
    if (look != _costumeGradeUIInfos.end()) _gradeBgImage->SetSprite(look->bgSprite);
    _itemSlot->SetItemData(_costume->Row(), /*useOptionIconBtn=*/true);
    _pointObject->SetActive(mallRow && ShoppingMallGradeUtility::GetSavePointType(mallRow->CostumeGrade) !=
                                           ShoppingMallUtility::SavePointType::None);
}

void PopCostumeBuy::ShowPeriods() {
    const std::vector<CostumeOffer::PeriodType> periods = _costume->Periods();
    // The slots are fixed and reused: with 4 slots and 2 periods, slots 0 and 1 are filled and 2
    // and 3 hidden. Periods beyond the number of slots don't appear.
    for (size_t i = 0; i < _periodSlots.size(); ++i) {
        _periodSlots[i]->GetObject().SetActive(i < periods.size());
        if (i < periods.size()) _periodSlots[i]->SetPeriodData(*_costume, periods[i]);
    }
}

void PopCostumeBuy::OnSelectPeriod(CostumeOffer::PeriodType period) {
    _selectPeriod = period;
    for (const Ref<CostumeBuyPeriodSlot>& slot : _periodSlots) slot->SetSelectType(period);
    UpdateBuyInfo();
}

void PopCostumeBuy::UpdateBuyInfo() {
    // Must come first, because it may clear the ticket that both ShowTicket and the free price
    // below read.
    CheckTicket(/*useErrorMsg=*/true);
    ShowTicket();
    _offer->Show(*_costume, _selectPeriod, /*isFree=*/_selectCostumeTicketInfo != nullptr);
    _pointText->SetText(Format("+{0:n0}", _costume->SavePoints(_selectPeriod)));
}

bool PopCostumeBuy::CheckTicket(bool useErrorMsg) {
    // No ticket counts as fine; false means that one has just been dropped.
    if (!_selectCostumeTicketInfo) return true;
    if (_costume->IsValidTicket(_selectPeriod, _selectCostumeTicketInfo, useErrorMsg)) return true;
    _selectCostumeTicketInfo = nullptr;
    return false;
}

void PopCostumeBuy::ShowTicket() {
    const OwnItem& ticket = _selectCostumeTicketInfo;
    _emptyTicketGroup->SetActive(!ticket);
    _ticketGroup->SetActive(ticket != nullptr);
    if (!ticket) return;
    _ticketImage->SetSprite(ObtainTableUtility::GetSprite_ObtainItemThumb(ticket->BaseTableData));
    _ticketNameText->SetText(ticket->BaseTableData->ItemName());
}

void PopCostumeBuy::OnClickSelectTicket() {
    PopShoppingMallSelectCostumeTicket::CreatePopup()->Open(_costume, _selectPeriod, _selectCostumeTicketInfo,
                                                            {this, &PopCostumeBuy::OnSelectCostumeTicket});
}

void PopCostumeBuy::OnSelectCostumeTicket(const OwnItem& ticket) {
    // Taken over without a check here, since UpdateBuyInfo tests it against the selected period at
    // once.
    _selectCostumeTicketInfo = ticket;
    UpdateBuyInfo();
}

// The text of a low grade names the one that is needed.
static std::string TextOf(CostumeOffer::Refusal refusal, CostumeShopType shop) {
    using enum CostumeOffer::Refusal;
    // The last branch is for Owned. None would end there too, so callers must sort it out
    // beforehand.
    const std::string key = refusal == NotSold       ? "shopping_pop_fail_msg_01"
                            : refusal == WrongGender ? "error_gender_check_fail"
                            : refusal == NoGrade     ? "shopping_pop_fail_msg_03"
                                                     : "shopping_pop_fail_msg_02";
    return LanguageUtility::GetDescriptionFormat(
        key, ShoppingMallGradeUtility::GetGradeLanguage(ShoppingMallGradeUtility::GetValidStoreMinLevel(shop),
                                                        /*kr=*/true));
}

bool PopCostumeBuy::CheckCostume() {
    const TableRow<CostumeCSVData> mallRow = _costume->MallRow();
    const CostumeOffer::Refusal refusal = _costume->WhyNotAlone();
    // A costume that isn't sold is refused straight away. For the others the mall must be up to
    // date first; if it isn't, this attempt ends here and OnClickBuy is handed over to run again
    // from the start.
    if (mallRow && refusal != CostumeOffer::Refusal::NotSold &&
        !CostumeOrder::CheckMallIsUpToDate({this, &PopCostumeBuy::OnClickBuy}))
        return false;
    if (refusal == CostumeOffer::Refusal::None) return true;
    MessageBoxUtility::MessageBoxConfirm(TextOf(refusal, mallRow ? mallRow->CostumeGrade : CostumeShopType::Couple));
    return false;
}

bool PopCostumeBuy::CheckPrice() {
    // A ticket pays for the costume, so the player's money isn't looked at. If the ticket has
    // stopped fitting, the purchase ends and the popup is redrawn with the real price, so that he
    // doesn't pay money he hasn't been shown.
    if (_selectCostumeTicketInfo) {
        if (CheckTicket(/*useErrorMsg=*/true)) return true;
        UpdateBuyInfo();
        return false;
    }
    // Only a price in Ruby hands over an action that closes this popup; for other money it stays
    // empty.
    Action<void()> close;
    if (_costume->PriceType() == MonetaryType::Ruby) close = {this, [this] { ClosePop(); }};
    return StoreProductUtility::CheckBuyPrice(_costume->PriceType(), _costume->Price(_selectPeriod),
                                              /*usePopStore=*/true, close);
}

void PopCostumeBuy::OnClickBuy() {
    if (CheckCostume() && CheckPrice())
        CostumeOrder::Request({{_costume, _selectPeriod, _hadSale}}, /*isFromCart=*/false, /*coupon=*/nullptr,
                              _selectCostumeTicketInfo);
}

void PopCostumeBuy::PacketResultCallback(PacketHeader, int result) {
    // After a failure the popup stays, with period and ticket as they were.
    if (Succeeded(result)) ClosePop();
}
