/*
 * Declares the training popup, which switches between the skill categories.
 */
#pragma once

#include "client/ui/PopUpBase.h"

class TrainingDetailBase;

// Where the player raises his skills.
class PopTraining : public PopUpBase {
    COMPONENT(PopTraining, PopUpBase)
public:
    static Ref<PopTraining> CreatePopup() { return CreateFrom<PopTraining>("Popup/Training/PopTraining"); }
    void OpenPop();
    void ClosePopUp(bool isUnconditional) override; // the tutorial comes first
    void SelectTab(SharedDefine_Skill::SkillCategoryType trainingType);

private:
    void OnClickGuide();
    void StartTutorial();

    // SelectTab finds a tab by its CategoryType, so their order here doesn't matter.
    std::vector<Ref<TrainingDetailBase>> _tab;
    Ref<Transform> _tutorial_HelpBtnObject, _tutorial_CloseBtnObject;
};
