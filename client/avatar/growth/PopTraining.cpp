/*
 * Runs the training popup, which shows one skill category at a time and leads through a tutorial
 * while one is due. Until that is done, normal closing and the guide button do nothing.
 */
#include "client/avatar/growth/PopTraining.h"

#include "client/avatar/growth/TrainingDetailBase.h"
#include "client/avatar/growth/TutorialSenario_Training.h"
#include "client/lobby/GuideController.h"
#include "client/tutorial/TutorialUtility.h"

DESCRIBE(PopTraining, _tab, _tutorial_HelpBtnObject, _tutorial_CloseBtnObject, SelectTab, OnClickGuide)

static bool HasTutorial() { return TutorialUtility::HasTutorial(TutorialType::Training, /*checkPlay=*/true); }

void PopTraining::OpenPop() {
    Base::OpenPop();
    SelectTab(SharedDefine_Skill::SkillCategoryType::Judgement);
    if (HasTutorial()) StartTutorial();
}

void PopTraining::StartTutorial() {
    using enum TutorialSenario_Training::PhaseType;
    TutorialUtility::AddTargetObject({TutorialType::Training, TrainingHelpTargetDes, _tutorial_HelpBtnObject});
    // This target gets ClosePop itself, because ClosePopUp would refuse as long as the tutorial is
    // due.
    TutorialUtility::AddTargetObject(
        {TutorialType::Training, TrainingCloseBtn, _tutorial_CloseBtnObject, {this, &PopTraining::ClosePop}});
    TutorialUtility::CheckTutorialStart(TutorialType::Training, {TrainingEnterDes});
}

void PopTraining::ClosePopUp(bool isUnconditional) {
    // An unconditional close goes through even during the tutorial.
    if (isUnconditional || !HasTutorial()) ClosePop();
}

void PopTraining::SelectTab(SharedDefine_Skill::SkillCategoryType trainingType) {
    // The others are closed before the chosen one opens, so two categories are never shown
    // together. A type that no tab has leaves them all closed.
    for (const Ref<TrainingDetailBase>& tab : _tab)
        if (tab->CategoryType() != trainingType) tab->CloseUI();
    for (const Ref<TrainingDetailBase>& tab : _tab)
        if (tab->CategoryType() == trainingType) tab->OpenUI();
}

void PopTraining::OnClickGuide() {
    if (!HasTutorial()) GuideController::Instance()->Show(GuideType::training_guide_btn);
}
