/*
 * Shows the community panel with its two ways on, each open or barred, and a guide for each. The
 * two flags remember what is barred: the setters store them, and Open applies them to the buttons
 * and covers again.
 */
#include "client/lobby/MainCommunity.h"

#include "client/app/scenes/SceneLoader.h"
#include "client/lobby/GuideController.h"
#include "engine/ui/Button.h"

DESCRIBE(MainCommunity, _coupleButton, _famButton, _coupleOffImage, _famOffImage, _isCoupleUsePossible,
         _isFamUsePossible, OnClickCouple, OnClickFam, OnClickCoupleGuide, OnClickFamGuide)

void MainCommunity::Open() {
    OpenPanel("back_community");
    CoupleMenuUsePossible(_isCoupleUsePossible);
    FamMenuUsePossible(_isFamUsePossible);
}

void MainCommunity::CoupleMenuUsePossible(bool isPossible) {
    _isCoupleUsePossible = isPossible;
    // The cover shows exactly when the button can't be pressed, so the two must change together.
    _coupleButton->SetInteractable(isPossible);
    _coupleOffImage->SetActive(!isPossible);
}

void MainCommunity::FamMenuUsePossible(bool isPossible) {
    _isFamUsePossible = isPossible;
    _famButton->SetInteractable(isPossible);
    _famOffImage->SetActive(!isPossible);
}

void MainCommunity::OnClickCouple() { SceneLoader::SceneLoad(SceneType::Couple); }
void MainCommunity::OnClickFam() { SceneLoader::SceneLoad(SceneType::Fam); }
void MainCommunity::OnClickCoupleGuide() { GuideController::Instance()->Show(GuideType::couple_guide_btn); }
void MainCommunity::OnClickFamGuide() { GuideController::Instance()->Show(GuideType::fam_guide_btn); }
