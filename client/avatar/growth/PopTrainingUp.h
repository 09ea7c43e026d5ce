/*
 * Declares the popup for a raised skill; OpenPop takes only the new level and works out the
 * earlier value from the one below it.
 */
#pragma once

#include "client/ui/CelebrationPopUp.h"

class Animator;
class Image;
class TextLabel;

// A skill has risen.
class PopTrainingUp : public CelebrationPopUp {
    COMPONENT(PopTrainingUp, CelebrationPopUp)
public:
    static Ref<PopTrainingUp> CreatePopup() { return CreateFrom<PopTrainingUp>("Popup/Training/PopTrainingUp"); }
    void OpenPop(SharedDefine_Skill::SkillType skillType, int level); // the new one

private:
    Ref<Image> _bg, _trainingIconImage;
    Ref<Animator> _skillAnimator;
    Ref<TextLabel> _trainingText, _trainingLevelText, _prevLevelValueText, _currentLevelValueText;
};
