#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/mall/gacha/CostumeGachaUtility.h"

class BaseItemSlotUI;
class Button;
class Image;
class Slider;
class TextLabel;

// A machine as the player sees it, wherever he does: its art, how much of it he has collected, the reward for all of
// it, and the ways to its costumes and odds. One without art shows everything else.
class CostumeGachaMachineUI : public CommonBehaviour {
    COMPONENT(CostumeGachaMachineUI, CommonBehaviour)
public:
    void Show(const CostumeGachaUtility::MasterRow& machine);

private:
    void ShowArt();
    void ShowCompleteReward();
    void ShowProgress();

    void OnClickComplete();
    void OnClickCostumeGachaInfo();
    void OnClickCostumeGachaPreview();
    void OnClickCostumeGachaProbability(); // in sections of its own popup
    void OnClickProbInfo();                // in the popup of all draws

    Ref<Image> _stageImage, _costumeGachaBgImage, _costumeGachaTitleLogoImage;
    Ref<TextLabel> _titleText; // while there is no logo
    Ref<BaseItemSlotUI> _completeRewardItemSlot;
    Ref<Slider> _percentGaugeImage;
    Ref<TextLabel> _percentText;
    Ref<SceneObject> _completeIconObject, _completeHighlightObject;
    Ref<Button> _completeRewardBtn;
    CostumeGachaUtility::MasterRow _machine;
};
