#pragma once

#include "client/base/CommonBehaviour.h"

class Slider;
class TextLabel;

// How far the player is on his way to the grade after the one that he has earned.
class ShoppingMallGradeConditionUI : public CommonBehaviour {
    COMPONENT(ShoppingMallGradeConditionUI, CommonBehaviour)
public:
    void Show();

private:
    Ref<TextLabel> _seasonInfoTitleText, _seasonInfoConditionText;
    Ref<SceneObject> _seasonInfoConditionPointObject;
    Ref<Slider> _gauge;
    std::string _seasonInfoLessColorCode = "FF5656", _seasonInfoOverColorCode = "8C91FF";
};
