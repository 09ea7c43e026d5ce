/*
 * Unfolds and folds a small menu by scaling it, with _isOpenSubMenu as the state to reach.
 */
#include "client/lobby/MainSocialIconUI.h"

#include "engine/tween/Tween.h"

DESCRIBE(MainSocialIconUI, _subMenuGroup, _actionTime, _isOpenSubMenu, OnClickSocialIcon)

void MainSocialIconUI::Wake() {
    CommonBehaviour::Wake();
    _subMenuGroup->SetActive(_isOpenSubMenu);
}

void MainSocialIconUI::SetActiveSubMenu(bool isOpen) {
    _isOpenSubMenu = isOpen;
    // On for closing too, so that the shrinking can be seen. The end of the tween switches it off.
    _subMenuGroup->SetActive(true);
    _openTween.Cancel();
    const Vector3 closed, open{1, 1, 1};
    _openTween = Tween::Scale(_subMenuGroup->GetTransform(),
                              isOpen ? TweenRange<Vector3>{closed, open} : TweenRange<Vector3>{open, closed},
                              _actionTime, {.onEnd = {this, [this] { _subMenuGroup->SetActive(_isOpenSubMenu); }}});
}
