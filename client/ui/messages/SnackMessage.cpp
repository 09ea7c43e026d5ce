/*
 * Shows one short text that grows in, stays and shrinks away. There is no queue: SetSnackMessage
 * clears what is shown and starts the Show task anew, which drives SetSize through two tweens.
 */
#include "client/ui/messages/SnackMessage.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SnackMessage, _uiGroup, _scaleObject, _msgText, _canvasGroup, _durationTime, _appearAnimationTime,
         _appearTweenType, _disAppearAnimationTime, _disAppearTweenType)

void SnackMessage::SetSnackMessage(std::string message, float durationTime) {
    Clear();
    _showing = StartTask(Show(std::move(message), durationTime > 0 ? durationTime : _durationTime));
}

// In real time: it must not stay while the game is paused.
Task<> SnackMessage::Show(std::string message, float durationTime) {
    _msgText->SetText(message);
    _uiGroup->SetActive(true);
    _tween = Tween::Value(this, {0, 1}, _appearAnimationTime, &SnackMessage::SetSize,
                          {.ease = _appearTweenType, .isRealTime = true});
    // Counted from the start of the growing: with 3 and 0.2 seconds it stands at full size for 2.8
    // and is gone after 3.2.
    co_await Wait::RealSeconds(durationTime);
    _tween = Tween::Value(this, {1, 0}, _disAppearAnimationTime, &SnackMessage::SetSize,
                          {.ease = _disAppearTweenType, .isRealTime = true});
    co_await Wait::RealSeconds(_disAppearAnimationTime);
    Hide();
}

void SnackMessage::Clear() {
    _showing.Stop();
    Hide();
}

// Show ends with this from inside its own task, so stopping the task is left to Clear.
void SnackMessage::Hide() {
    _tween.Cancel();
    _uiGroup->SetActive(false);
    SetSize(0);
}

void SnackMessage::SetSize(float value) {
    _scaleObject->GetTransform().SetLocalScale({1, value, 1});
    _canvasGroup->SetAlpha(value);
}
