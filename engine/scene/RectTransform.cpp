/*
 * Derives the size and local position of a 2D rectangle from its anchors, pivot and parent. Size
 * asks the parent for its own size and so climbs until a parent has no rectangle, which counts as
 * zero. The setters go through Change, which calls MarkMoved only for a new value.
 */
#include "engine/scene/RectTransform.h"

#include "engine/scene/SceneObject.h"

// The position of a rectangle follows from the anchors, so it can't be set by the key of a plain object.
DESCRIBE(RectTransform, (_anchorMin, Key("anchorMin")), (_anchorMax, Key("anchorMax")), (_pivot, Key("pivot")),
         (_anchoredPosition, Key("anchoredPosition")), (_sizeDelta, Key("size")))

const RectTransform* RectTransform::ParentRect() const {
    const SceneObject* parent = GetObject().Parent();
    return parent && parent->HasRect() ? &parent->GetRect() : nullptr;
}

Vector2 RectTransform::ParentSize() const {
    const RectTransform* parent = ParentRect();
    return parent ? parent->Size() : Vector2();
}

Vector2 RectTransform::Size() const {
    if (!_isSizeValid) {
        // With anchors at 0 and 1, a parent 800 wide and a delta of -20, the width is 780.
        _size = (_anchorMax - _anchorMin) * ParentSize() + _sizeDelta;
        _isSizeValid = true;
    }
    return _size;
}

Rect RectTransform::GetRectangle() const {
    Vector2 size = Size(), corner = -(size * _pivot);
    return {corner.x, corner.y, size.x, size.y};
}

// The point between the anchors at which the pivot hangs, seen from the parent's pivot.
Vector2 RectTransform::AnchorPoint() const {
    const RectTransform* parent = ParentRect();
    if (!parent) return {};
    Vector2 anchor = _anchorMin + (_anchorMax - _anchorMin) * _pivot;
    // Anchors both at 1 in a parent 200 wide with its pivot at 0.5 give (1 - 0.5) * 200 = 100.
    return (anchor - parent->Pivot()) * parent->Size();
}

Vector3 RectTransform::ComputeLocalPosition() const {
    Vector2 position = AnchorPoint() + _anchoredPosition;
    return {position.x, position.y, _position.z};
}

// The inverse of ComputeLocalPosition; the two must change together. Depth has no anchor and is
// stored as it is.
void RectTransform::StoreLocalPosition(Vector3 position) {
    _anchoredPosition = position.XY() - AnchorPoint();
    _position.z = position.z;
}

// Fields set from outside bypass Change, so the move is reported here.
void RectTransform::OnFieldsSet() { MarkMoved(); }

template <class T> void RectTransform::Change(T& field, const T& value) {
    if (field == value) return;
    field = value;
    MarkMoved();
}

void RectTransform::SetAnchorMin(Vector2 anchor) { Change(_anchorMin, anchor); }
void RectTransform::SetAnchorMax(Vector2 anchor) { Change(_anchorMax, anchor); }
void RectTransform::SetPivot(Vector2 pivot) { Change(_pivot, pivot); }
void RectTransform::SetAnchoredPosition(Vector2 position) { Change(_anchoredPosition, position); }
void RectTransform::SetSizeDelta(Vector2 size) { Change(_sizeDelta, size); }

// Moves the lower left corner while the upper right stays. With size 100, pivot 0.5 and position
// 0, going from -50 to -70 is a growth of 20: size 120, position -10, and the other corner is
// still at 50. The growth is taken first, because both setters change what OffsetMin returns.
void RectTransform::SetOffsetMin(Vector2 offset) {
    Vector2 growth = OffsetMin() - offset;
    SetSizeDelta(_sizeDelta + growth);
    SetAnchoredPosition(_anchoredPosition - growth * (Vector2{1, 1} - _pivot));
}

void RectTransform::SetOffsetMax(Vector2 offset) {
    Vector2 growth = offset - OffsetMax();
    SetSizeDelta(_sizeDelta + growth);
    SetAnchoredPosition(_anchoredPosition + growth * _pivot);
}

// Solves Size for the delta: 300 wide between anchors 0 and 1 of an 800 wide parent needs -500.
// Between such anchors the width still follows later changes of the parent.
void RectTransform::SetWidth(float width) {
    SetSizeDelta({width - (_anchorMax.x - _anchorMin.x) * ParentSize().x, _sizeDelta.y});
}

void RectTransform::SetHeight(float height) {
    SetSizeDelta({_sizeDelta.x, height - (_anchorMax.y - _anchorMin.y) * ParentSize().y});
}

std::array<Vector3, 4> RectTransform::LocalCorners() const {
    Rect r = GetRectangle();
    return {Vector3(r.x, r.y), Vector3(r.x, r.YMax()), Vector3(r.XMax(), r.YMax()), Vector3(r.XMax(), r.y)};
}

std::array<Vector3, 4> RectTransform::WorldCorners() const {
    std::array<Vector3, 4> corners = LocalCorners();
    for (Vector3& corner : corners) corner = ToWorld(corner);
    return corners;
}
