/*
 * Shows a line of speech and hides it again after a random time between the two limits.
 */
#include "client/minigames/sponsor/SponsorChanceSpeechBubbleUI.h"

#include "engine/core/Random.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(SponsorChanceSpeechBubbleUI, _uiGroup, _messageText, _speechBubbleUIMinTime, _speechBubbleUIMaxTime)

void SponsorChanceSpeechBubbleUI::SetSpeechBubbleMessage(const std::string& message) {
    Hide(); // so that the next one springs up anew
    _messageText->SetText(message);
    _uiGroup->SetActive(true);
    _hiding = Tween::DelayedCall(this, Random::Range(_speechBubbleUIMinTime, _speechBubbleUIMaxTime),
                                 &SponsorChanceSpeechBubbleUI::Hide);
}

void SponsorChanceSpeechBubbleUI::Hide() {
    // A timer left running would cut the next line short: one due at 3 seconds would hide a line
    // begun at 2 after a single second.
    _hiding.Cancel();
    _uiGroup->SetActive(false);
}

void SponsorChanceSpeechBubbleUI::OnDisabled() {
    CommonBehaviour::OnDisabled();
    Hide();
}
