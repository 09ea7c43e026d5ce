#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/task/Task.h"
#include "engine/tween/TweenHandle.h"

class BaseItemSlotUI_Mini;
class Image;
class Slider;
class TextCountAnimation;
class Transform;

// All rounds of a stage are cleared: its stars fill their bar, and its prize grows in. It shows once, until the player
// begins the stage another time.
class StarAcademy_StageUI_AllClear : public CommonBehaviour {
    COMPONENT(StarAcademy_StageUI_AllClear, CommonBehaviour)
public:
    void Open(int stageIndex);
    void Close();
    static void Forget(int stageIndex); // it shall show again

private:
    void ShowReward(int stageIndex);
    void FillStars(float value);
    Task<> Direct(int stageIndex);

    Ref<TextCountAnimation> _starCountText;
    Ref<Slider> _starSlider;
    Ref<BaseItemSlotUI_Mini> _rewardSlot;
    Ref<Transform> _starObject, _obtainRewardTitleObject, _rewardObject, _radiaLightObject;
    std::vector<Ref<Image>> _dotImageList;
    Shared<Sprite> _dotOnSprite, _dotOffSprite;
    float _sliderDuration = 1, _sliderMoveDuration = 0.3f, _showTitleDuration = 0.3f, _rewardDuration = 0.4f; // seconds

    TaskHandle _directionCor;
    TweenHandle _Tween1;
};
