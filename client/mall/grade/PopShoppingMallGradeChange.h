#pragma once

#include "client/ui/CelebrationPopUp.h"

class Animator;
class Graphic;
class ShoppingMallGradeCardUI;
class TextLabel;

// Hands the player the card of his new shopping grade. Those from Black on shine at their edges, too.
class PopShoppingMallGradeChange : public CelebrationPopUp {
    COMPONENT(PopShoppingMallGradeChange, CelebrationPopUp)
public:
    static Ref<PopShoppingMallGradeChange> CreatePopup() {
        return CreateFrom<PopShoppingMallGradeChange>("Popup/Store/PopShoppingMallGradeChange");
    }
    void Open();

private:
    Ref<ShoppingMallGradeCardUI> _gradeCard;
    Ref<TextLabel> _desText;
    Ref<Animator> _animator;
    Ref<Graphic> _borderLight;
    std::vector<Color> _borderLightGradeColors; // from Welcome on
};
