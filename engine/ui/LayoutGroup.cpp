/*
 * Supplies what concrete groups need to place children: which ones take part, how much room the
 * padding leaves, where a block of a given size begins, and how a child is put there. Positions
 * are counted from the left or top edge, and Place turns them into anchors and offsets.
 */
#include "engine/ui/LayoutGroup.h"

#include "engine/ui/LayoutElement.h"
#include "engine/ui/UINode.h"

DESCRIBE(LayoutGroup, (_padding, Key("padding")), (_alignment, Key("alignment")))

std::vector<RectTransform*> LayoutGroup::Children() const {
    std::vector<RectTransform*> children;
    for (SceneObject* child : GetObject().Children()) {
        if (!child->IsActive() || !child->HasRect()) continue;
        UINode node(*child);
        if (!node.element || !node.element->IgnoresLayout()) children.push_back(&child->GetRect());
    }
    return children;
}

float LayoutGroup::PaddingAlong(Axis axis) const {
    return axis == Axis::Horizontal ? _padding.left + _padding.right : _padding.top + _padding.bottom;
}

float LayoutGroup::InnerSize(Axis axis) const {
    return std::max(Along(axis, GetRect().Size()) - PaddingAlong(axis), 0.0f);
}

// The alignment is read as a cell of a 3 by 3 grid, counted row by row from the upper left. With
// 60 units free, columns 0, 1 and 2 add 0, 30 and 60 to the left padding. Free room is negative
// when the children are too large, so centred ones stick out on both sides.
float LayoutGroup::Begin(Axis axis, float size) const {
    int place = static_cast<int>(_alignment);
    float free = Along(axis, GetRect().Size()) - PaddingAlong(axis) - size;
    return axis == Axis::Horizontal ? _padding.left + free * (place % 3) / 2 : _padding.top + free * (place / 3) / 2;
}

void LayoutGroup::Place(RectTransform& child, Axis axis, float begin, float size) {
    Vector2 anchorMin = child.AnchorMin(), anchorMax = child.AnchorMax();
    Vector2 delta = child.SizeDelta(), position = child.AnchoredPosition();
    bool isHorizontal = axis == Axis::Horizontal;
    // Both anchors go to the same edge, so that the size delta is the size itself. Vertical
    // offsets count upwards, hence the minus: begin 10, size 40 and pivot 0.5 give 30 across, but
    // -30 down from the top. The other axis keeps its values.
    Along(axis, anchorMin) = Along(axis, anchorMax) = isHorizontal ? 0 : 1;
    Along(axis, delta) = size;
    float pivot = Along(axis, child.Pivot());
    Along(axis, position) = isHorizontal ? begin + size * pivot : -begin - size * (1 - pivot);
    child.SetAnchorMin(anchorMin);
    child.SetAnchorMax(anchorMax);
    child.SetSizeDelta(delta);
    child.SetAnchoredPosition(position);
}
