#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/ui/EventSystem.h"

// Spare: no screen uses it yet.
// Tells how far a finger moves along one axis, from one event to the next.
class DragCheck : public CommonBehaviour, public IBeginDragHandler, public IDragHandler, public IEndDragHandler {
    COMPONENT(DragCheck, CommonBehaviour)
public:
    enum class DragEvent { Horizontal, Vertical };

    Action<void(float)> RateCallback; // in lengths of `_distance`
    Action<void(float)> PosCallback;  // in lengths of `_canvasDistance`
    Action<void()> DragdoneCallback;

    void OnBeginDrag(PointerEventData& data) override;
    void OnDrag(PointerEventData& data) override;
    void OnEndDrag(PointerEventData& data) override;

protected:
    void Wake() override;

private:
    DragEvent _checkEvent = DragEvent::Horizontal;
    float _distance = 100; // in pixels of a screen of the default resolution
    Vector2 _defaultResolution{1280, 720};
    float _canvasDistance = 100;
    Vector2 _beginPos;
};
DESCRIBED_ENUM(DragCheck::DragEvent)
