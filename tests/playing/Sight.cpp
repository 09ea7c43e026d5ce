/*
 * Works out, in screen pixels, how much of an interface object is left to see and whether that is
 * enough. ToScreen projects a rectangle, SeenPart cuts it with Overlap, first by the screen and
 * then by the masks, and IsOnScreen adds the fading of the groups. IsVisible starts that chain
 * with the object's own colour. Nothing is kept between calls, so an answer holds only for the
 * moment.
 */
#include "tests/playing/Sight.h"

#include "client/app/scenes/SceneBase.h"
#include "engine/app/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/RectMask.h"

SceneType Sight::CurrentScene() {
    const Ref<SceneBase> scene = SceneBase::Current();
    return scene ? scene->GetSceneType() : SceneType::None;
}

Rect Sight::Overlap(Rect a, Rect b) {
    const Vector2 low{std::max(a.x, b.x), std::max(a.y, b.y)};
    // Rectangles that lie apart get a negative size: 0 to 10 and 15 to 20 give a width of 10 - 15
    // = -5. IsEmpty takes that as empty, and further cuts can't make it positive again.
    return {low.x, low.y, std::min(a.XMax(), b.XMax()) - low.x, std::min(a.YMax(), b.YMax()) - low.y};
}

bool Sight::IsEmpty(Rect area) { return area.width <= 1 || area.height <= 1; }

Rect Sight::ToScreen(const RectTransform& rect, Rect area) {
    Vector2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
    // All four corners are projected, since on a turned rectangle the extremes may lie at any of
    // them.
    for (float x : {area.x, area.XMax()})
        for (float y : {area.y, area.YMax()}) {
            const Vector2 point = Canvas::WorldToScreen(rect, rect.ToWorld({x, y}));
            low = {std::min(low.x, point.x), std::min(low.y, point.y)};
            high = {std::max(high.x, point.x), std::max(high.y, point.y)};
        }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

Rect Sight::SeenPart(const SceneObject& object) {
    Rect seen = Overlap(ToScreen(object.GetRect(), object.GetRect().GetRectangle()),
                        {0, 0, Screen::Size().x, Screen::Size().y});
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (Ref<RectMask> mask = above->GetComponent<RectMask>(); mask && mask->IsEnabled())
            seen = Overlap(seen, ToScreen(above->GetRect(), mask->Area()));
    return seen;
}

bool Sight::IsOnScreen(const SceneObject& object, float alpha) {
    if (!object.HasRect()) return true;
    // The fading of nested groups multiplies: 0.2 within 0.2 leaves 0.04, which is under Faint.
    for (const SceneObject* above = &object; above; above = above->Parent())
        if (Ref<CanvasGroup> group = above->GetComponent<CanvasGroup>()) alpha *= group->Alpha();
    return alpha >= Faint && !IsEmpty(SeenPart(object));
}

bool Sight::IsVisible(const SceneObject& object) {
    Ref<Graphic> graphic = object.GetComponent<Graphic>();
    // Without a graphic only the groups and the area decide; a disabled graphic counts as alpha 0
    // and so always fails.
    return IsOnScreen(object, !graphic ? 1 : graphic->IsEnabled() ? graphic->GetColor().a : 0);
}

std::string Sight::PathOf(const SceneObject& object) {
    std::string path = object.Name();
    for (const SceneObject* above = object.Parent(); above; above = above->Parent()) path = above->Name() + "/" + path;
    return path;
}
