#pragma once

#include "engine/scene/Transform.h"

// A rectangle of the 2D interface; y points up. Its corners hang on anchors, which are fractions of the parent's
// rectangle. Where the anchors of an axis coincide, the size on that axis is SizeDelta; where they are apart, SizeDelta
// is added to the distance between them. The anchored position is that of the pivot, seen from the same point between
// the anchors.
class RectTransform : public Transform {
    COMPONENT(RectTransform, Transform)
public:
    Vector2 AnchorMin() const { return _anchorMin; }
    Vector2 AnchorMax() const { return _anchorMax; }
    void SetAnchorMin(Vector2 anchor);
    void SetAnchorMax(Vector2 anchor);
    Vector2 Pivot() const { return _pivot; }
    void SetPivot(Vector2 pivot);
    Vector2 AnchoredPosition() const { return _anchoredPosition; }
    void SetAnchoredPosition(Vector2 position);
    Vector2 SizeDelta() const { return _sizeDelta; }
    void SetSizeDelta(Vector2 size);

    // The distances of the lower left and the upper right corner from their anchors.
    Vector2 OffsetMin() const { return _anchoredPosition - _sizeDelta * _pivot; }
    Vector2 OffsetMax() const { return _anchoredPosition + _sizeDelta * (Vector2{1, 1} - _pivot); }
    void SetOffsetMin(Vector2 offset);
    void SetOffsetMax(Vector2 offset);

    // The rectangle seen from its own pivot.
    Rect GetRectangle() const;
    Vector2 Size() const;
    void SetWidth(float width); // the real one, whatever the anchors
    void SetHeight(float height);
    // Lower left, upper left, upper right, lower right.
    std::array<Vector3, 4> LocalCorners() const;
    std::array<Vector3, 4> WorldCorners() const;

protected:
    Vector3 ComputeLocalPosition() const override;
    void StoreLocalPosition(Vector3 position) override;
    void OnFieldsSet() override;

private:
    friend class LayoutPass;
    const RectTransform* ParentRect() const;
    Vector2 ParentSize() const;
    Vector2 AnchorPoint() const;
    template <class T> void Change(T& field, const T& value);

    Vector2 _anchorMin{0.5f, 0.5f}, _anchorMax{0.5f, 0.5f};
    Vector2 _pivot{0.5f, 0.5f};
    Vector2 _anchoredPosition;
    Vector2 _sizeDelta{100, 100};
    mutable Vector2 _size;

    // How the layout of the interface left this object; while both are the same, there is nothing to do below it.
    uint32_t _laidOutChanges = ~0u;
    Vector2 _laidOutSize;
};
