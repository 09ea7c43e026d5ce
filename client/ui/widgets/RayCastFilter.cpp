/*
 * Decides whether a touch counts by bringing it into the rectangle's own coordinates and testing
 * it against the collider's box there.
 */
#include "client/ui/widgets/RayCastFilter.h"

#include "engine/input/Colliders.h"
#include "engine/ui/Canvas.h"

DESCRIBE(RayCastFilter)

bool RayCastFilter::IsHitValid(Vector2 screen) const {
    Ref<BoxCollider2D> box = GetComponent<BoxCollider2D>();
    if (!box) return true;
    std::optional<Vector2> place = Canvas::ScreenToLocal(GetRect(), screen);
    if (!place) return false;
    // From the middle to the box's lowest corner: with the centre and the offset at 0, a size of
    // 100 by 40 gives (-50, -20).
    Vector2 corner = GetRect().GetRectangle().Center() + box->offset - box->size / 2;
    return Rect(corner.x, corner.y, box->size.x, box->size.y).Contains(*place);
}
