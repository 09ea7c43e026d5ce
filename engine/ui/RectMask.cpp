/*
 * Describes the mask's settings and works out the area in which things stay visible.
 */
#include "engine/ui/RectMask.h"

#include "engine/scene/SceneObject.h"

DESCRIBE(RectMask, (_fade, Key("fade")), (_outset, Key("outset")))

Rect RectMask::Area() const {
    // The outset counts on both sides: 10 on a width of 100 begins 10 earlier and is 120 wide.
    Rect rect = GetRect().GetRectangle();
    return {rect.x - _outset.x, rect.y - _outset.y, rect.width + 2 * _outset.x, rect.height + 2 * _outset.y};
}

void RectMask::OnFieldsSet() { GetObject().MarkChanged(); }
