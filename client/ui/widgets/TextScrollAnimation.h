#pragma once

#include "client/base/CommonBehaviour.h"

class TextLabel;

// Lets a text that is wider than this rectangle run through it without end, followed by a copy of itself. The text is
// as wide as its words (ContentFitter), and a RectMask cuts off the rest.
class TextScrollAnimation : public CommonBehaviour {
    COMPONENT(TextScrollAnimation, CommonBehaviour)
public:
    enum class DirectionType { Left, Right };

    void ResetPosition(); // begins anew

protected:
    void Update() override;

private:
    bool HasNewSize();
    void Move(TextLabel& text, float way) const;

    Ref<TextLabel> _originText;
    DirectionType direction = DirectionType::Left;
    float _moveSpeed = 100;     // units per second
    float _spacingRatio = 0.5f; // the gap before the copy, in widths of this rectangle

    Ref<TextLabel> _cloneText;
    float limitPositionX = 0; // whoever gets beyond it goes back to the place where the copy began
    float _resetPositionX = 0;
    float _maskWidth = 0, _textWidth = 0; // when it began
};
DESCRIBED_ENUM(TextScrollAnimation::DirectionType)
