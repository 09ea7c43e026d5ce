#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "engine/tween/TweenHandle.h"

class TextLabel;

// A text that is there for a fixed time; the next one begins that time anew.
class TossMessage : public DontDestroyOnLoadObject<TossMessage> {
    COMPONENT(TossMessage, DontDestroyOnLoadObject<TossMessage>)
public:
    void SetTossMessage(std::string msg);

protected:
    void OnAwake() override { Hide(); }

private:
    void Hide() { _uiGroup->SetActive(false); }

    Ref<SceneObject> _uiGroup;
    Ref<TextLabel> _messageText;
    float _durationTime = 1; // seconds
    TweenHandle _delayTween;
};
