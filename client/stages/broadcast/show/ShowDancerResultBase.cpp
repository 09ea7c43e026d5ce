/*
 * Holds what success and failure share at the end of a stage: how it is left, and the tutorial's
 * step on the okay button. IsValidBtn is false while the tutorial is due, and OnRevealed uses the
 * same answer to decide whether to lead the player.
 */
#include "client/stages/broadcast/show/ShowDancerResultBase.h"

#include "client/stages/broadcast/show/ShowDancerUtility.h"
#include "client/stages/broadcast/show/TutorialSenario_ShowDancer.h"
#include "client/tutorial/TutorialUtility.h"
#include "engine/ui/Button.h"

DESCRIBE(ShowDancerResultBase)

bool ShowDancerResultBase::IsValidBtn() const {
    return !TutorialUtility::HasTutorial(TutorialType::ShowDancer, /*checkPlay=*/true);
}

void ShowDancerResultBase::LeaveStage() { ShowDancerUtility::OnClickResultErrorConfirm(); }

void ShowDancerResultBase::OnRevealed() {
    using enum TutorialSenario_ShowDancer::PhaseType;
    if (IsValidBtn()) return;
    // The target is registered before the phase is started, so that the tutorial finds the button.
    TutorialUtility::AddTargetObject({TutorialType::ShowDancer,
                                      ShowDancerResult,
                                      OkayButton()->GetObject().GetTransform(),
                                      {this, &ShowDancerResultBase::OnClickOkay}});
    TutorialUtility::CheckTutorialStart(TutorialType::ShowDancer, {ShowDancerResult});
}
