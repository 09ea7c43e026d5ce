#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/mall/buy/CostumeOffer.h"

class CostumePriceUI;
class TextLabel;

// What there is to say about a costume on offer: its badge, its sale and its price. The style `costume-offer` has the
// parts.
class CostumeOfferUI : public CommonBehaviour {
    COMPONENT(CostumeOfferUI, CommonBehaviour)
public:
    void Show(const CostumeOffer& costume, CostumeOffer::PeriodType period, bool isFree = false); // with a ticket
    void Show(const CostumeOffer& costume) { Show(costume, costume.Periods()[0]); }
    void ShowBadge(CostumeOffer::BadgeType badge); // in place of the costume's first one

private:
    std::vector<Ref<SceneObject>> _badgeList; // in the order of their types
    Ref<SceneObject> _saleObject;
    Ref<TextLabel> _salePerText;
    Ref<CostumePriceUI> _price;
};
