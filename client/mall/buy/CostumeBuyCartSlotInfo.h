#pragma once

#include "client/mall/buy/CostumeOffer.h"

// A line of the cart popup.
struct CostumeBuyCartSlotInfo {
    Shared<CostumeOffer> costume;
    CostumeOffer::PeriodType periodType{};
    bool isSelect = false;  // the player ticked it
    bool useCoupon = false; // the chosen coupon lowers its price

    bool IsBuyable() const { return costume->WhyNotInCart() == CostumeOffer::Refusal::None; }
    CostumeOrder::Line Order() const { return {costume, periodType, costume->IsOnSale()}; }
};
