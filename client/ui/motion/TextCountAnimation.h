#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Vector.h"
#include "engine/tween/AnimationCurve.h"
#include "engine/tween/TweenHandle.h"

class TextLabel;

// A number that counts up to its new value and swells meanwhile.
class TextCountAnimation : public CommonBehaviour {
    COMPONENT(TextCountAnimation, CommonBehaviour)
public:
    TextCountAnimation();
    void Initialize(int64_t value); // shows it at once; the text rests in the size that it has now
    void SetCount(int64_t count, float animationTime = 0); // without a time, that of the template
    void SetCountText(int64_t count);

    int64_t CurrentValue() const { return _currentValue; } // also while it is still counted up to
    const Ref<TextLabel>& AnimationText();

protected:
    void Wake() override;

private:
    void ShowPart(float part);
    void UpdateEnd();

    Ref<TextLabel> _animationText;     // by default that of the object
    AnimationCurve _sclaeCurve;        // how far the text swells in the course of the count …
    float _scaleRate = 1.2f;           // … times this
    float _animationTime = 0.5f;       // seconds
    bool _valueChangeAnimation = true; // otherwise the new value shows from the start
    bool viewZero = true, _useComma = true, _usePlusMark = false;
    bool _useStringFormat = false;
    std::string _stringFormatKey; // of a text with the number as {0}

    TweenHandle _updateTween;
    int64_t _currentValue = 0, _prevValue = 0;
    std::optional<Vector3> _orgScale; // of the text at rest; none before the first value
};
