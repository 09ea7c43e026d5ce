/*
 * Declares a speech bubble that takes a message and puts itself away, also when it is disabled.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/tween/TweenHandle.h"

class TextLabel;

// What somebody says, for a few seconds.
class SponsorChanceSpeechBubbleUI : public CommonBehaviour {
    COMPONENT(SponsorChanceSpeechBubbleUI, CommonBehaviour)
public:
    void SetSpeechBubbleMessage(const std::string& message);

protected:
    void OnDisabled() override;

private:
    void Hide();

    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _messageText;
    float _speechBubbleUIMinTime = 2, _speechBubbleUIMaxTime = 3; // seconds
    // The pending hide, kept so that a new message can cancel it.
    TweenHandle _hiding;
};
