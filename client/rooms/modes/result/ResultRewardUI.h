#pragma once

#include "client/base/CommonBehaviour.h"

class TextCountAnimation;
class TextLabel;
class Transform;

// One kind of what a dance has earned: how much, how much of that is a bonus, and a flash that runs over it.
class ResultRewardUI : public CommonBehaviour {
    COMPONENT(ResultRewardUI, CommonBehaviour)
public:
    void Initialize(int bonus); // nothing yet; a bonus of 0 isn't shown
    void Count(int reward);
    void Flash();

private:
    void ShowBonus(float part);

    Ref<TextCountAnimation> _countText;
    Ref<TextLabel> _bonusText;
    Ref<SceneObject> _bonusObject;
    Ref<Transform> _flashMoveObject, _flashMoveStartObject, _flashMoveEndObject; // none of them without a flash
    float _flashMoveAnimationTime = 0.5f;
    std::string _bonusFormat = "(+ {0:n0})";
    bool _countsBonus = false; // it comes with the reward and is counted, too
    int _bonus = 0;
};
