#pragma once

#include "client/ui/PopUpBase.h"

class ShoppingMallGradeCardUI;
class ShoppingMallGradeConditionUI;
class TextLabel;

// The player's shopping grade beside the one that follows, as his points stand. The mall reminds him in the last week.
class PopShoppingMallNextGrade : public PopUpBase {
    COMPONENT(PopShoppingMallNextGrade, PopUpBase)
public:
    static Ref<PopShoppingMallNextGrade> CreatePopup() {
        return CreateFrom<PopShoppingMallNextGrade>("Popup/Store/PopShoppingMallNextGrade");
    }
    void Open();

private:
    void OnClickSeasonGuide();

    Ref<ShoppingMallGradeCardUI> _curGradeCard, _nextGradeCard;
    Ref<TextLabel> _centerSeasonEndTimeText;
    Ref<ShoppingMallGradeConditionUI> _seasonInfo;
};
