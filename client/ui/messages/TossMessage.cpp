/*
 * Shows a text and hides it by a delayed call, which each new text cancels and sets up again.
 */
#include "client/ui/messages/TossMessage.h"

#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(TossMessage, _uiGroup, _messageText, _durationTime)

void TossMessage::SetTossMessage(std::string msg) {
    _messageText->SetText(std::move(msg));
    _uiGroup->SetActive(true);
    _delayTween.Cancel();
    _delayTween = Tween::DelayedCall(this, _durationTime, &TossMessage::Hide);
}
