/*
 * Draws an ease as 25 points, with time across and progress upwards, and sends a dot along the
 * same curve again and again. Show adds to the points that are there, so it is meant for one call
 * per curve.
 */
#include "tests/showcase/EaseCurve.h"

#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(EaseCurve, _point, _dot, _name)

void EaseCurve::Show(TweenEaseType ease) {
    _name->SetText(Text::Replace(EnumName(ease), "ease", ""));
    constexpr int points = 24;
    SceneObject* graph = _point->GetObject().Parent();
    Vector2 size = graph->GetRect().Size();
    for (int i = 0; i <= points; ++i) {
        float way = static_cast<float>(i) / points;
        Instantiate(_point, graph)->SetAnchoredPosition({way * size.x, Ease(ease, way) * size.y});
    }
    // Later siblings are drawn on top, and the points were added after the dot.
    _dot->GetObject().SetAsLastSibling();
    Tween::AnchoredMove(*_dot, TweenAxis::X, {0, size.x}, 2, {.repeats = -1});
    Tween::AnchoredMove(*_dot, TweenAxis::Y, {0, size.y}, 2, {.ease = ease, .repeats = -1});
}
