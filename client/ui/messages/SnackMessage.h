#pragma once

#include "client/base/DontDestroyOnLoadObject.h"
#include "engine/tween/Tween.h"

class CanvasGroup;
class TextLabel;

// A short message that needs no answer. A new one takes the place of the one shown.
class SnackMessage : public DontDestroyOnLoadObject<SnackMessage> {
    COMPONENT(SnackMessage, DontDestroyOnLoadObject<SnackMessage>)
public:
    void SetSnackMessage(std::string message, float durationTime);
    void Clear();

protected:
    void OnAwake() override { Hide(); }

private:
    Task<> Show(std::string message, float durationTime);
    void Hide();
    void SetSize(float value); // 0 to 1

    Ref<SceneObject> _uiGroup, _scaleObject;
    Ref<TextLabel> _msgText;
    Ref<CanvasGroup> _canvasGroup;
    float _durationTime = 3; // seconds, growing included
    float _appearAnimationTime = 0.2f, _disAppearAnimationTime = 0.2f;
    TweenEaseType _appearTweenType = TweenEaseType::linear, _disAppearTweenType = TweenEaseType::linear;
    TweenHandle _tween;
    TaskHandle _showing;
};
