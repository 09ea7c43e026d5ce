/*
 * Announces an open promotion with an animated letter. CheckPopOpen_PromotionNotification decides
 * whether the popup is due and creates it, Open resets the widgets, and the OpenUI task plays the
 * animation by time. _isDone links the task with ClosePopUp: until it is set, an ordinary request
 * to close is ignored.
 */
#include "client/stages/broadcast/promotion/PopDancerGradePromotionNotification.h"

#include "client/data/tables/PlayerTables.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/stages/broadcast/promotion/DancerGradePromotionNetData.h"
#include "client/ui/motion/SkelAnimUtility.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PopDancerGradePromotionNotification, _mailSpine, _spineAniName, _gradeImage, _messageBoxImage, _text,
         _closeButton, _spineWaitTime, _spineEndX, _gradeImageDelay, _textBoxImageTweenTime, OnClickClose)

Ref<PopDancerGradePromotionNotification> PopDancerGradePromotionNotification::CreatePopup() {
    return CreateFrom<PopDancerGradePromotionNotification>(
        "Popup/DancerGradePromotion/PopDancerGradePromotionNotification");
}

Ref<IPopUp> PopDancerGradePromotionNotification::CheckPopOpen_PromotionNotification() {
    DancerGradePromotionNetData& promotion = NetDataManager::DancerGradePromotionNetData();
    auto grade = DancerGradeUtility::GetDancerGradeInfo(NetDataManager::PlayerData().DancerGrade);
    // The grade is needed for its NextDancerGrade, so without a table entry nothing opens, and
    // IsFirstNotification below keeps its value.
    if (!promotion.HasNotification() || !grade) return nullptr;
    promotion.IsFirstNotification = false;
    Ref<PopDancerGradePromotionNotification> popup = CreatePopup();
    // The badge shows the grade after the player's present one.
    if (popup) popup->Open(grade->NextDancerGrade);
    return popup;
}

// Puts all parts back to their hidden state before the task starts. The grade has to be stored by
// then, since the delayed call in OpenUI reads it.
void PopDancerGradePromotionNotification::Open(int gradeIndex) {
    OpenPop();
    _gradeIndex = gradeIndex;
    _isDone = false;
    _gradeImage->GetObject().SetActive(false);
    _messageBoxImage->SetFillAmount(0);
    _text->GetObject().SetActive(false);
    _closeButton->SetInteractable(false);
    StartTask(OpenUI());
}

// With the default times the letter arrives after 1 s, the message box is unfolded and the button
// usable after 1.5 s, and the badge appears at 1.667 s. The badge has its own timer and doesn't
// hold up the steps below.
Task<> PopDancerGradePromotionNotification::OpenUI() {
    Tween::AnchoredMove(_mailSpine->GetRect(), TweenAxis::X, _spineEndX, _spineWaitTime,
                        {.ease = TweenEaseType::easeInOutCubic});
    // Played once, alongside the move that was started above; neither is awaited, and the wait
    // below covers the time of the flight.
    SkelAnimUtility::SetAnimation(_mailSpine, _spineAniName, /*loop=*/false);
    Tween::DelayedCall(this, _gradeImageDelay, [this] {
        _gradeImage->GetObject().SetActive(true);
        DancerGradeUtility::SetSpriteDancerGradeName(_gradeImage, _gradeIndex);
    });
    co_await Wait::Seconds(_spineWaitTime);
    // Fills the box from 0 to 1. The text is switched on at the start of this, not at its end.
    Tween::Value(this, {0, 1}, _textBoxImageTweenTime, [this](float part) { _messageBoxImage->SetFillAmount(part); });
    _text->GetObject().SetActive(true);
    co_await Wait::Seconds(_textBoxImageTweenTime);
    _closeButton->SetInteractable(true);
    _isDone = true;
}

// An unconditional close works at any time, even in the middle of the animation.
void PopDancerGradePromotionNotification::ClosePopUp(bool isUnconditional) {
    if (isUnconditional || _isDone) ClosePop();
}
