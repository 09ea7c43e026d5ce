#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/mall/buy/CostumeOffer.h"

class Button;
class TextLabel;

// A period for which the costume of PopCostumeBuy can be bought.
class CostumeBuyPeriodSlot : public CommonBehaviour {
    COMPONENT(CostumeBuyPeriodSlot, CommonBehaviour)
public:
    void SetPeriodData(const CostumeOffer& costume, CostumeOffer::PeriodType periodType);
    void SetSelectType(CostumeOffer::PeriodType selectPeriodType);

private:
    void OnClickPeriod();

    Ref<TextLabel> _periodText;
    Ref<Button> _periodBtn;
    CostumeOffer::PeriodType _periodType{};
};
