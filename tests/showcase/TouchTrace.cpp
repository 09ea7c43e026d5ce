/*
 * Drops a ring at each finger that isn't resting within its rectangle; the ring grows, fades and
 * then destroys itself.
 */
#include "tests/showcase/TouchTrace.h"

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

DESCRIBE(TouchTrace, _ring, _colors)

void TouchTrace::OnEnabled() {
    Component::OnEnabled();
    Input::SetMultiTouch(true);
}

void TouchTrace::OnDisabled() {
    // The setting is global, so it is taken back when the component goes.
    Input::SetMultiTouch(false);
    Component::OnDisabled();
}

void TouchTrace::Update() {
    for (const Touch& touch : Input::Touches()) {
        std::optional<Vector2> place = Canvas::ScreenToLocal(GetRect(), touch.position);
        // A resting finger is skipped, or it would pile up a ring in each frame.
        if (!place || !GetRect().GetRectangle().Contains(*place) || touch.phase == TouchPhase::Stationary) continue;
        Ref<Image> ring = Instantiate(_ring, &GetObject());
        ring->GetObject().SetActive(true);
        ring->GetRect().SetAnchoredPosition(*place);
        // Finger numbers wrap around: with 4 colors, finger 5 gets color 1. There must be at least
        // one color.
        ring->SetColor(_colors.at(touch.finger % _colors.size()));
        Tween::Scale(ring->GetTransform(), Vector3(2, 2, 1), 0.8f, {.ease = TweenEaseType::easeOutCubic});
        Tween::Fade(*ring, 0, 0.8f, {.onEnd = {ring.Get(), [ring] { Destroy(Ref<SceneObject>(&ring->GetObject())); }}});
    }
}
