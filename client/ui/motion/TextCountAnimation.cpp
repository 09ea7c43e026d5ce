/*
 * Counts a label from its old number to a new one while its scale swells along a curve.
 * `_prevValue` is where a run starts and `_currentValue` where it ends. SetCount starts the tween,
 * ShowPart draws each moment of it, and UpdateEnd settles on the exact value and the resting
 * scale. An empty `_orgScale` means that Initialize hasn't run yet, which SetCount then makes up
 * for.
 */
#include "client/ui/motion/TextCountAnimation.h"

#include "client/app/language/LanguageUtility.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(TextCountAnimation, _animationText, _sclaeCurve, _scaleRate, _animationTime, _valueChangeAnimation, viewZero,
         _useComma, _usePlusMark, _useStringFormat, _stringFormatKey)

TextCountAnimation::TextCountAnimation() { _sclaeCurve.keys = {{0, 0}, {0.3f, 0.2f}, {1, 0}}; }

const Ref<TextLabel>& TextCountAnimation::AnimationText() {
    if (!_animationText) _animationText = GetComponent<TextLabel>();
    return _animationText;
}

// Somebody may have set the value before the object was active.
void TextCountAnimation::Wake() {
    CommonBehaviour::Wake();
    if (!_orgScale) Initialize(0);
}

void TextCountAnimation::Initialize(int64_t value) {
    if (_updateTween.IsRunning()) UpdateEnd(); // the text isn't at rest
    _orgScale = AnimationText()->GetTransform().LocalScale();
    _currentValue = value;
    UpdateEnd();
}

void TextCountAnimation::SetCount(int64_t count, float animationTime) {
    if (!_orgScale) Initialize(0);
    // A running count jumps to its goal first: with 0 to 100 under way, a call with 300 goes on
    // from 100.
    if (_updateTween.IsRunning()) UpdateEnd();
    _currentValue = count;
    if (animationTime <= 0) animationTime = _animationTime;
    // With no time from either the caller or the field, or with nothing to count, the value
    // appears at once.
    if (animationTime <= 0 || count == _prevValue) return UpdateEnd();
    _updateTween = Tween::Value(this, {0, 1}, animationTime, &TextCountAnimation::ShowPart,
                                {.onEnd = {this, &TextCountAnimation::UpdateEnd}});
}

void TextCountAnimation::ShowPart(float part) {
    float swell = _sclaeCurve.Evaluate(part) * _scaleRate;
    AnimationText()->GetTransform().SetLocalScale(*_orgScale + Vector3(swell, swell));
    double value = Lerp(static_cast<double>(_prevValue), static_cast<double>(_currentValue), part);
    constexpr double Most = 9e18; // what a whole number holds: a server may send any
    // From 100 to 200, a part of 0.25 shows 125. Converting a double beyond the range of int64_t
    // is undefined, hence the clamp; UpdateEnd later writes the exact number. Without
    // `_valueChangeAnimation` the goal stands there from the start and just the scale moves.
    SetCountText(_valueChangeAnimation ? static_cast<int64_t>(std::clamp(value, -Most, Most)) : _currentValue);
}

void TextCountAnimation::UpdateEnd() {
    _updateTween.Cancel();
    _prevValue = _currentValue;
    AnimationText()->GetTransform().SetLocalScale(*_orgScale);
    SetCountText(_currentValue);
}

void TextCountAnimation::SetCountText(int64_t count) {
    std::string text;
    // A zero without `viewZero` leaves the label empty, without even the format text.
    if (count != 0 || viewZero) {
        text = Format(_useComma ? "{0:n0}" : "{0}", count);
        // The order matters: 1500 gets its comma, then the plus, and the finished "+1,500" goes
        // into the format text. A negative number brings its own sign.
        if (_usePlusMark && count > 0) text = "+" + text;
        if (_useStringFormat) text = LanguageUtility::GetDescriptionFormat(_stringFormatKey, text);
    }
    AnimationText()->SetText(std::move(text));
}
