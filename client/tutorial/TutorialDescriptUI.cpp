/*
 * Places a speech bubble beside a target and fills it with text. SetData stores the target and the
 * direction, and LateUpdate then works out the place again in every frame, so the bubble follows a
 * target that moves or changes size. PlaceOf turns direction, target size and hand place into a
 * pivot and an offset from the target's middle, and PutOnScreen corrects that offset at the
 * screen's edges. A null _targetTransform, as Clear leaves it, stops the updates.
 */
#include "client/tutorial/TutorialDescriptUI.h"

#include "client/tutorial/TutorialTouchPointUI.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/TextLabel.h"

#include <algorithm>

DESCRIBE(TutorialDescriptUI, _bgSprites, _positionObject, _layoutGroupObject, _bgImage, _descriptText)

namespace {

struct Place {
    Vector2 pivot, position;
};

// The bubble reaches a little past the middle of its target, so that its point meets it, and leaves room for the hand
// that taps there.
Place PlaceOf(TutorialDescriptDirType dir, Vector2 targetSize, TutorialHandPlace hand) {
    // Offsets count from the target's middle, with y upwards. A target of 200 x 100 gives w = 90
    // and h = 45; with the hand below, Bottom_Left puts the bubble's top right corner at (64,
    // -121), since 45 + 76 = 121. A size of zero, with the hand Within, leaves just the overlap of
    // 64.
    constexpr float Overlap = 64;
    constexpr Vector2 Hand{64, 76};
    const auto [w, h] = targetSize * 0.45f;
    const float right = w > 0 ? std::max(w, Hand.x) : 0;
    const float above = hand == TutorialHandPlace::Above ? h + Hand.y : h;
    const float below = hand == TutorialHandPlace::Below ? h + Hand.y : h > 0 ? std::max(h, Hand.y) : 0;
    switch (dir) {
    case TutorialDescriptDirType::Top_Left: return {{1, 0}, {Overlap, above}};
    case TutorialDescriptDirType::Top_Right: return {{0, 0}, {-Overlap, above}};
    case TutorialDescriptDirType::Bottom_Left: return {{1, 1}, {Overlap, -below}};
    case TutorialDescriptDirType::Bottom_Right: return {{0, 1}, {-Overlap, -below}};
    case TutorialDescriptDirType::Left_Top: return {{1, 0}, {-w, -Overlap}};
    case TutorialDescriptDirType::Left_Bottom: return {{1, 1}, {-w, Overlap}};
    case TutorialDescriptDirType::Right_Top: return {{0, 0}, {right, -Overlap}};
    case TutorialDescriptDirType::Right_Bottom: return {{0, 1}, {right, Overlap}};
    default: return {};
    }
}

} // namespace

void TutorialDescriptUI::SetData(const TutorialTargetObjectInfo& target, const std::string& msg,
                                 TutorialDescriptDirType dir, bool useUISize) {
    GetObject().SetActive(true);
    _target = target;
    _targetTransform = target.TargetObject;
    _keepsClear = useUISize;
    _dir = dir;
    // Directions count from 1 here. A direction of 0 wraps round to the largest size_t, fails the
    // bounds check and gets no sprite.
    size_t background = static_cast<size_t>(dir) - 1;
    _bgImage->SetSprite(background < _bgSprites.size() ? _bgSprites[background] : nullptr);
    _descriptText->SetText(msg);
    Layouts::Refresh(*_layoutGroupObject); // the bubble's size counts for its place
    // Places the bubble at once, so that it does not show for a frame where the last target was.
    LateUpdate();
}

void TutorialDescriptUI::Clear() {
    _targetTransform = nullptr;
    GetObject().SetActive(false);
}

void TutorialDescriptUI::LateUpdate() {
    if (!_targetTransform) return;
    // Must come before PutOnScreen, which reads this position back as the target's place.
    _positionObject->SetPosition(MiddleOf(*_targetTransform));
    const Vector2 size = _keepsClear ? _target->UISize() : Vector2();
    const auto hand = _keepsClear ? HandPlaceOf(*_targetTransform, size, GetRect()) : TutorialHandPlace::Within;
    const auto [pivot, position] = PlaceOf(_dir, size, hand);
    // The pivot goes first, because the rectangle that PutOnScreen measures is relative to it.
    _layoutGroupObject->SetPivot(pivot);
    PutOnScreen(position);
}

// Beside a target at the edge, part of the bubble would lie outside.
void TutorialDescriptUI::PutOnScreen(Vector2 place) {
    constexpr float Margin = 8;
    // Gives the shift that brings a span inside the margins, 0 if it fits. On a screen from 0 to
    // 500, a bubble 100 wide at 450 may start at 392 at most, so it moves by -58. If it is wider
    // than the screen, the outer max wins and its beginning stays in view.
    auto wayInside = [](float from, float size, float begin, float end) {
        return std::max(begin + Margin, std::min(from, end - Margin - size)) - from;
    };
    const Rect screen = GetRect().GetRectangle(), bubble = _layoutGroupObject->GetRectangle();
    const Vector3 target = GetRect().ToLocal(_positionObject->Position());
    const Vector2 corner = Vector2{target.x, target.y} + place + bubble.Position();
    _layoutGroupObject->SetAnchoredPosition(place +
                                            Vector2{wayInside(corner.x, bubble.width, screen.x, screen.XMax()),
                                                    wayInside(corner.y, bubble.height, screen.y, screen.YMax())});
}
