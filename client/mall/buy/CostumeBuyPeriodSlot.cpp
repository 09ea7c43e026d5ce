/*
 * Shows one period as a button and reports a touch to the PopCostumeBuy above it, so SetPeriodData
 * must come before the other calls.
 */
#include "client/mall/buy/CostumeBuyPeriodSlot.h"

#include "client/mall/buy/PopCostumeBuy.h"
#include "engine/ui/Button.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CostumeBuyPeriodSlot, _periodText, _periodBtn, OnClickPeriod)

void CostumeBuyPeriodSlot::SetPeriodData(const CostumeOffer& costume, CostumeOffer::PeriodType periodType) {
    _periodType = periodType;
    _periodText->SetText(costume.PeriodName(periodType));
}

void CostumeBuyPeriodSlot::SetSelectType(CostumeOffer::PeriodType selectPeriodType) {
    // The button of the chosen period is locked, the others stay open.
    _periodBtn->SetInteractable(_periodType != selectPeriodType);
}

void CostumeBuyPeriodSlot::OnClickPeriod() { GetComponentInParent<PopCostumeBuy>()->OnSelectPeriod(_periodType); }
