#pragma once

#include "client/mall/buy/CostumeOffer.h"

// A line of the cart popup.
struct CostumeBuyCartSlotInfo {
    Shared<CostumeOffer> costume;
    CostumeOffer::PeriodType periodType{};
    bool isSelect = false;  // the player ticked it
    bool useCoupon = false; // the chosen coupon lowers its price

    void SetPeriod(CostumeOffer::PeriodType period) { // stays as it is when the costume isn't sold for so long
        if (std::ranges::count(costume->Periods(), period) > 0) periodType = period;
    }
    bool IsBuyable() const { return costume->WhyNotInCart() == CostumeOffer::Refusal::None; }
    CostumeOrder::Line Order() const { return {costume, periodType, costume->IsOnSale()}; }
};
