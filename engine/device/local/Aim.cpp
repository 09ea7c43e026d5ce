/*
 * Works out where on the screen a touch should land to meet an object, and what would keep it from
 * getting there. Aim::At measures interface objects by their rectangle and others through a
 * camera; both ways ask EventSystem::HitTest, since the interface can take the touch first. An
 * empty obstacle means that the touch arrives. Aim::FindActive looks objects up by path.
 */
#include "engine/device/local/Aim.h"

#include "engine/core/Text.h"
#include "engine/input/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/RectMask.h"

#include <span>

namespace {

// A text and the picture beside it are parts of the same button, or of the same list.
bool HaveSameHandler(SceneObject& a, SceneObject& b) {
    Ref<SceneObject> clicked = EventSystem::FindHandler<IPointerClickHandler>(&a);
    // Two objects without a click handler pass this test as equal, so the return below still
    // demands a handler that they really share.
    if (clicked != EventSystem::FindHandler<IPointerClickHandler>(&b)) return false;
    Ref<SceneObject> dragged = EventSystem::FindHandler<IDragHandler>(&a);
    return clicked || (dragged && dragged == EventSystem::FindHandler<IDragHandler>(&b));
}

// A row that a list has scrolled away is still there, and a touch at its place would meet what the list lies on.
const SceneObject* FindWhatCutsOff(const SceneObject& object, Vector2 place) {
    // Begins at the parent: a mask on the object itself isn't considered.
    for (const SceneObject* above = object.Parent(); above; above = above->Parent()) {
        Ref<RectMask> mask = above->GetComponent<RectMask>();
        if (!mask || !mask->IsEnabled()) continue;
        std::optional<Vector2> local = Canvas::ScreenToLocal(above->GetRect(), place);
        // A place that can't be converted into the mask's space counts as cut off.
        if (!local || !mask->Area().Contains(*local)) return above;
    }
    return nullptr;
}

// `aside` shifts the touch from the centre by a share of the size: 0.25 of a width of 40 is 10, of
// 400 it would be 100 and is held to 24.
Aim AtInterface(SceneObject& object, Vector2 aside) {
    constexpr float MostAside = 24; // however large it is
    const RectTransform& rect = object.GetRect();
    const Rect area = rect.GetRectangle();
    const Vector2 beside{std::clamp(aside.x * area.width, -MostAside, MostAside),
                         std::clamp(aside.y * area.height, -MostAside, MostAside)};
    Vector2 place = Canvas::WorldToScreen(rect, rect.ToWorld(area.Center() + beside));
    // Comes before the hit test, or a scrolled-away row would be reported as covered by whatever
    // lies there.
    if (const SceneObject* list = FindWhatCutsOff(object, place)) return {place, "is cut off by " + list->Name()};
    std::vector<Ref<SceneObject>> hits = EventSystem::HitTest(place);
    if (hits.empty()) return {place, "takes no touches"};
    SceneObject& top = *hits.front();
    // Touching a label inside a button, or the button around a label, counts as reaching either.
    bool isReached = top.IsChildOf(object) || object.IsChildOf(top) || HaveSameHandler(object, top);
    return {place, isReached ? "" : "is covered by " + top.Name()};
}

// Tries the ray first, then the flat point without its z. A ray that meets another object doesn't
// end the search.
bool HitsCollider(const Camera& camera, Vector2 place, const SceneObject& object) {
    if (auto hit = Colliders::Raycast(camera.ScreenRay(place), camera.Layers()); hit && hit->object->IsChildOf(object))
        return true;
    Ref<SceneObject> flat = Colliders::PointHit(camera.ScreenToWorld(Vector3(place)).XY(), camera.Layers());
    return flat && flat->IsChildOf(object);
}

// The first camera that draws to the screen and sees the layer decides; later ones aren't asked,
// even if this one finds an obstacle.
Aim AtScene(const SceneObject& object) {
    for (const Camera* camera : Camera::All()) {
        if (camera->Target() || !camera->SeesLayer(object.Layer())) continue;
        Vector2 place = camera->WorldToScreen(object.GetTransform().Position()).XY();
        if (std::vector<Ref<SceneObject>> hits = EventSystem::HitTest(place); !hits.empty())
            return {place, "is covered by " + hits.front()->Name()};
        return {place, HitsCollider(*camera, place, object) ? "" : "takes no touches"};
    }
    return {.obstacle = "is seen by no camera"};
}

// `names` is what the objects above have left of the path.
void Collect(SceneObject& object, std::span<const std::string> names, std::vector<Ref<SceneObject>>& found) {
    // An inactive object hides its whole branch.
    if (!object.IsActive()) return;
    // An object that doesn't match passes the names on unchanged, so levels may be left out:
    // "Shop/Buy" also finds Shop, Panel, Buy. The last name is kept after a find, so that matches
    // nested inside it are found too.
    if (names.front().empty() || object.Name() == names.front()) {
        if (names.size() == 1)
            found.push_back(&object);
        else
            names = names.subspan(1);
    }
    for (SceneObject* child : object.Children()) Collect(*child, names, found);
}

} // namespace

Aim Aim::At(SceneObject& object, Vector2 aside) {
    // Without a rectangle there is no size to take a share of, so `aside` has no effect.
    return object.HasRect() ? AtInterface(object, aside) : AtScene(object);
}

std::vector<Ref<SceneObject>> Aim::FindActive(std::string_view path) {
    const std::vector<std::string> names = Text::Split(path, "/");
    std::vector<Ref<SceneObject>> found;
    // Every root starts with the full path; `names` must outlive the loop because Collect only
    // views it.
    for (const Ref<SceneObject>& root : Scenes::Roots()) Collect(*root, names, found);
    return found;
}
