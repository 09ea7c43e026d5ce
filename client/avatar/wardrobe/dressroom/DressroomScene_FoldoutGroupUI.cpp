/*
 * Animates the menu with two tweens that follow each other: the first moves _openness, which sets
 * the background's size and the arrow's angle, the second fades the buttons in. FoldoutAction
 * starts them, for a click or for the screen.
 */
#include "client/avatar/wardrobe/dressroom/DressroomScene_FoldoutGroupUI.h"

#include "client/statusbar/StatusBarUI.h"
#include "engine/tween/Tween.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE(DressroomScene_FoldoutGroupUI, _foldoutBgImage, _foldoutStartVec2, _foldoutendVec2, _foldoutObject,
         _foldoutduration, _foldoutArrowTransform, _foldOutBtnGroupParentTransform, _foldOutBtnCanvasGroup,
         OnClickFoldOutBtn)

void DressroomScene_FoldoutGroupUI::FoldoutAction(bool action, bool appear) {
    constexpr float ButtonsTime = 0.2f;
    _isFoldoutBtnGroup = appear;
    // Both must stop first, or an older tween would go on writing the same values against the new
    // one.
    _bgTween.Cancel();
    _btnGroupTween.Cancel();
    SetButtonsVisible(0);
    float duration = action ? _foldoutduration : 0;
    // Starts from the present openness, so a click halfway turns the movement round without a
    // jump.
    _bgTween =
        Tween::Value(this, {_openness, appear ? 1.0f : 0.0f}, duration, &DressroomScene_FoldoutGroupUI::SetOpenness);
    // The buttons wait for the background: with 0.3 seconds for it, they fade in from 0.3 to 0.5.
    // On closing they stay hidden from the start.
    if (appear)
        _btnGroupTween = Tween::Value(this, {0, 1}, action ? ButtonsTime : 0,
                                      &DressroomScene_FoldoutGroupUI::SetButtonsVisible, {.delay = duration});
}

// The small chat would lie on the buttons.
void DressroomScene_FoldoutGroupUI::OnClickFoldOutBtn() {
    FoldoutAction(/*action=*/true, !_isFoldoutBtnGroup);
    // FoldoutAction has already turned the flag, so this is true when the menu opens.
    if (_isFoldoutBtnGroup) StatusBarUI::Instance()->MenuUI()->CloseMiniChat();
}

void DressroomScene_FoldoutGroupUI::SetOpenness(float openness) {
    _openness = openness;
    // Halfway from {60, 60} to {230, 80} is {145, 70}, with the arrow at 90 degrees.
    _foldoutBgImage->SetSizeDelta(_foldoutStartVec2 + (_foldoutendVec2 - _foldoutStartVec2) * openness);
    _foldoutArrowTransform->SetLocalEulerAngles({0, 0, 180 * (1 - openness)});
}

void DressroomScene_FoldoutGroupUI::SetButtonsVisible(float visibility) {
    constexpr float HiddenBelow = 20;
    _foldoutObject->SetActive(visibility > 0);
    _foldOutBtnCanvasGroup->SetAlpha(visibility);
    _foldOutBtnGroupParentTransform->SetAnchoredPosition(
        {_foldOutBtnGroupParentTransform->AnchoredPosition().x, -HiddenBelow * (1 - visibility)});
}
