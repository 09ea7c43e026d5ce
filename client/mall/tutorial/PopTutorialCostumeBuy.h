#pragma once

#include "client/data/tables/CostumeTables.h"
#include "client/mall/ShoppingMallUtility.h"
#include "client/ui/PopUpBase.h"

class BaseItemSlotUI;
class Button;
class CostumeOfferUI;

// Where a new player takes his first costume: like PopCostumeBuy, but it costs nothing.
class PopTutorialCostumeBuy : public PopUpBase {
    COMPONENT(PopTutorialCostumeBuy, PopUpBase)
public:
    struct PeriodButton {
        RECORD(PeriodButton)
        ShoppingMallUtility::PeriodType Period{};
        Ref<::Button> Button;
    };

    static Ref<PopTutorialCostumeBuy> CreatePopup() {
        return CreateFrom<PopTutorialCostumeBuy>("Popup/Tutorial/PopTutorialCostumeBuy");
    }
    void Open(); // closes at once when there is no such costume
    void ClosePopUp(bool isUnconditional) override;

private:
    using PeriodType = ShoppingMallUtility::PeriodType;
    void StartTutorial();
    Task<> GoOnWhenTaken();
    void SelectPeriod(PeriodType period);
    void OnClickBuy();
    void OnClickClose() { ClosePop(); }

    Ref<BaseItemSlotUI> _baseItemSlotUI;
    Ref<CostumeOfferUI> _offer;
    std::vector<PeriodButton> _periodBtnInfos;
    Ref<Transform> _tutorial_periodBtnObject, _tutorial_buyBtnObject;
    std::vector<PeriodType> _curItemPeriodArray; // that are offered
    PeriodType _selectPeriod{};
};
