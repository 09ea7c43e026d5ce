/*
 * Collects the objects under a screen position by sending a ray down a canvas's tree. Visit moves
 * the ray into each child's coordinates with Inner, meets its plane with MeetPlane and asks the
 * graphic whether it is hit there; IsReachable then walks back up to see whether something
 * withholds the touch. Hits of several Search calls pile up in the order of the calls until
 * TakeHits.
 */
#include "engine/ui/TouchFinder.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/RectMask.h"
#include "engine/ui/UINode.h"

static Ray Inner(const Ray& ray, const Transform& transform) {
    Vector3 scale = transform.LocalScale();
    Quaternion back = transform.LocalRotation().Inverse();
    auto shrink = [&](Vector3 v) { // a flat object has no inside: nothing can hit it
        return Vector3(v.x / scale.x, v.y / scale.y, scale.z != 0 ? v.z / scale.z : v.z);
    };
    // Undoes position, rotation and scale in that order: a child at x = 10 with scale 2 sees a
    // point at 30 as 10.
    return {shrink(back * (ray.origin - transform.LocalPosition())), shrink(back * ray.direction)};
}

static std::optional<Vector2> MeetPlane(const Ray& ray) {
    // Measured against the ray's length, because the scales met on the way down change it.
    if (std::abs(ray.direction.z) < 1e-6f * ray.direction.Length()) return std::nullopt;
    return (ray.origin - ray.direction * (ray.origin.z / ray.direction.z)).XY();
}

void TouchFinder::Search(const Canvas& canvas) {
    std::optional<Ray> ray = canvas.LocalRay(_screen);
    if (!ray) return;
    size_t first = _hits.size();
    Visit(canvas.GetObject(), UINode(canvas.GetObject()), *ray);
    // Turns round only this canvas's part; hits of canvases searched before stay in front.
    std::reverse(_hits.begin() + first, _hits.end()); // found in the order in which they are drawn
}

void TouchFinder::Visit(const SceneObject& object, const UINode& node, const Ray& ray) {
    // IsReachable comes last, as it walks up the whole tree. A miss doesn't spare the children,
    // which can stick out of their parent.
    if (node.graphic && node.graphic->IsTouchable())
        if (std::optional<Vector2> place = MeetPlane(ray); place && node.graphic->IsHit(*place) && IsReachable(object))
            _hits.push_back(const_cast<SceneObject*>(&object));
    for (const SceneObject* child : object.Children()) {
        if (!child->IsActive()) continue;
        UINode childNode(*child);
        if (childNode.canvas && !childNode.canvas->IsDrawnByParent())
            continue; // it has a place of its own in the order
        Visit(*child, childNode, Inner(ray, child->GetTransform()));
    }
}

// Groups, masks and filters above an object can keep touches from it.
bool TouchFinder::IsReachable(const SceneObject& object) const {
    bool countsGroups = true;
    for (const SceneObject* above = &object; above; above = above->Parent()) {
        UINode node(*above);
        if (node.group && countsGroups) {
            if (!node.group->BlocksTouches()) return false;
            // This ends the say of groups farther up, but not that of masks and filters.
            countsGroups = !node.group->IgnoresParents();
        }
        // An object's own mask doesn't limit it, and a mask without a graphic has no shape to
        // test.
        if (above != &object && (node.rectMask || (node.mask && node.graphic))) {
            std::optional<Vector2> place = Canvas::ScreenToLocal(above->GetRect(), _screen);
            if (!place) return false;
            if (node.rectMask && !node.rectMask->Area().Contains(*place)) return false;
            if (node.mask && node.graphic && !node.graphic->IsHit(*place)) return false;
        }
        for (const Component* component : above->Components())
            if (auto* filter = dynamic_cast<const IHitFilter*>(component))
                if (component->IsActiveAndEnabled() && !filter->IsHitValid(_screen)) return false;
    }
    return true;
}
