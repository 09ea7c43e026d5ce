/*
 * Moves a text and its copy by the same way each frame, and sends each back to the far side once
 * it has gone a full round. Both go back to their starting places when the width of the text or of
 * the rectangle changes. A text narrower than the rectangle stands still, without a copy.
 */
#include "client/ui/widgets/TextScrollAnimation.h"

#include "engine/core/Clock.h"
#include "engine/ui/TextLabel.h"

DESCRIBE_ENUM(TextScrollAnimation::DirectionType, Left, Right)
DESCRIBE(TextScrollAnimation, _originText, direction, _moveSpeed, _spacingRatio)

static void PlaceAt(const TextLabel& text, float x) {
    text.GetRect().SetAnchoredPosition({x, text.GetRect().AnchoredPosition().y});
}

void TextScrollAnimation::Update() {
    CommonBehaviour::Update();
    if (GetRect().Size().x > _originText->GetRect().Size().x) {
        PlaceAt(*_originText, 0);
        if (_cloneText) DestroyNow(_cloneText->GetObject());
        return;
    }
    bool isNew = !_cloneText;
    if (isNew) _cloneText = Instantiate(_originText, &GetObject());
    _cloneText->SetText(_originText->Text());
    _cloneText->SetColor(_originText->GetColor());
    // HasNewSize stands first because it also stores the sizes. Behind `isNew` it would be skipped
    // for a new copy, and the next frame would start over once more.
    if (HasNewSize() || isNew) return ResetPosition();
    float way = Clock::DeltaTime() * _moveSpeed * (direction == DirectionType::Left ? -1 : 1);
    Move(*_originText, way);
    Move(*_cloneText, way);
}

bool TextScrollAnimation::HasNewSize() {
    float mask = GetRect().Size().x, text = _originText->GetRect().Size().x;
    bool isSame = _maskWidth == mask && _textWidth == text;
    _maskWidth = mask;
    _textWidth = text;
    return !isSame;
}

void TextScrollAnimation::Move(TextLabel& text, float way) const {
    float x = text.GetRect().AnchoredPosition().x + way;
    PlaceAt(text, std::abs(x) > limitPositionX ? _resetPositionX : x);
}

void TextScrollAnimation::ResetPosition() {
    const RectTransform& text = _originText->GetRect();
    // A rectangle of 200, a ratio of 0.5 and a text of 300 at scale 1 give 400. Running left, the
    // copy starts at 400, and a text that passes -400 goes back there.
    limitPositionX = GetRect().Size().x * _spacingRatio + text.Size().x * text.LocalScale().x;
    _resetPositionX = direction == DirectionType::Left ? limitPositionX : -limitPositionX;
    PlaceAt(*_originText, 0);
    if (_cloneText) PlaceAt(*_cloneText, _resetPositionX);
}
