/*
 * Lays a highlight over a target, with a hand that points at it, and passes the touch on to a
 * callback. SetData stores the target, and LateUpdate follows it in every frame: first the
 * position, then the size, then the hand, since each step reads what the earlier ones set.
 * HandPlaceOf is shared with the bubble, so that both agree on where the hand is.
 */
#include "client/tutorial/TutorialTouchPointUI.h"

#include "engine/scene/RectTransform.h"

#include <algorithm>

DESCRIBE(TutorialTouchPointUI::PointImageInfo, _type, _pointObject)
DESCRIBE(TutorialTouchPointUI, _positionObject, _sizeRectTransform, _hand, _pointImageInfo, OnClickPoint)

TutorialHandPlace HandPlaceOf(const Transform& target, Vector2 size, const RectTransform& screen) {
    constexpr float Large = 140, HandLength = 80;
    if (size.y >= Large) return TutorialHandPlace::Within;
    // On a screen whose lower edge is at -400, a target 100 high with its middle at -200 leaves
    // -250 - 80 = -330, so the hand fits below. With the middle at -300 it would reach -430 and
    // goes above.
    const float lowerEdge = screen.ToLocal(MiddleOf(target)).y - size.y / 2;
    return lowerEdge - HandLength > screen.GetRectangle().y ? TutorialHandPlace::Below : TutorialHandPlace::Above;
}

void TutorialTouchPointUI::SetData(const TutorialTargetObjectInfo& target, Action<void()> onClickCallback) {
    GetObject().SetActive(true);
    _target = target;
    _targetTransform = target.TargetObject;
    // A new target may not be active yet and must not count as lost.
    _hasSeenTarget = false;
    _onClickCallback = std::move(onClickCallback);
    LateUpdate();
}

// In every frame: a screen that has just opened gives its buttons their sizes a little later.
void TutorialTouchPointUI::ShowSize() {
    _sizeRectTransform->SetSizeDelta(_target->UISize());
    for (const PointImageInfo& image : _pointImageInfo)
        image._pointObject->SetActive(image._type == _target->TargetObjectType());
}

void TutorialTouchPointUI::Clear() {
    _targetTransform = nullptr;
    // Otherwise HasLostTarget would report a loss after the target is cleared on purpose.
    _hasSeenTarget = false;
    GetObject().SetActive(false);
}

void TutorialTouchPointUI::LateUpdate() {
    if (!_targetTransform) return;
    _positionObject->SetPosition(MiddleOf(*_targetTransform));
    // Once true, it stays so until SetData or Clear.
    _hasSeenTarget |= _targetTransform->GetObject().IsActive();
    ShowSize();
    PlaceHand();
}

void TutorialTouchPointUI::PlaceHand() {
    constexpr float HalfWidth = 64; // it stays on the screen
    const Vector2 size = _sizeRectTransform->Size();
    const TutorialHandPlace place = HandPlaceOf(*_targetTransform, size, GetRect());
    const Rect screen = GetRect().GetRectangle();
    const float x = GetRect().ToLocal(_positionObject->Position()).x;
    const float outside = size.y / 2 + 4;
    const float y = place == TutorialHandPlace::Within ? 0 : place == TutorialHandPlace::Below ? -outside : outside;
    // The offset counts from the target, hence the subtraction of x. On a screen from -360 to 360,
    // a target at 340 is clamped to 296, which moves the hand by -44. The clamp needs a screen at
    // least 128 wide.
    _hand->SetAnchoredPosition({std::clamp(x, screen.x + HalfWidth, screen.XMax() - HalfWidth) - x, y});
    _hand->SetLocalEulerAngles({0, 0, place == TutorialHandPlace::Above ? 180.0f : 0.0f});
}

bool TutorialTouchPointUI::HasLostTarget() const {
    // Covers both a target that is destroyed and one that is merely inactive.
    return _hasSeenTarget && !(_targetTransform && _targetTransform->GetObject().IsActive());
}
