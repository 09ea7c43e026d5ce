/*
 * Declares the ticket variant of the discount popup, which answers the base's questions from the
 * offer and period type given to Open.
 */
#pragma once

#include "client/mall/buy/PopSelectDiscountItem.h"

// A ticket that pays for a costume.
class PopShoppingMallSelectCostumeTicket : public PopSelectDiscountItem {
    COMPONENT(PopShoppingMallSelectCostumeTicket, PopSelectDiscountItem)
public:
    static Ref<PopShoppingMallSelectCostumeTicket> CreatePopup() {
        return CreateFrom<PopShoppingMallSelectCostumeTicket>("Popup/Store/PopShoppingMallSelectCostumeTicket");
    }
    void Open(const Shared<CostumeOffer>& selectItem, CostumeOffer::PeriodType targetPeriodType,
              const OwnItem& selectCostumeTicketData, Action<void(const OwnItem&)> onSelectCostumeTicket);

protected:
    std::vector<OwnItem> Items() const override;
    bool Fits(const OwnItem& item) const override;
    std::string Description(const OwnItem& item) const override;
    std::string CountText(int count) const override;
    std::string EmptyText() const override;
    std::string ExpiredText() const override;

private:
    // Reads the offer without a null check, so it works only after Open has been given one.
    bool IsForCouple() const { return bool(_selectItem->CoupleRow()); }

    // Holds a share in the offer, which therefore lives at least as long as the popup refers to
    // it.
    Shared<CostumeOffer> _selectItem;
    CostumeOffer::PeriodType _targetPeriodType{};
};
