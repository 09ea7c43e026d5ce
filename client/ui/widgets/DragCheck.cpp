/*
 * Turns a drag into steps along one axis and reports each in two units, then tells when the drag
 * is done. OnBeginDrag must come first, as it sets where the first step starts.
 */
#include "client/ui/widgets/DragCheck.h"

#include "engine/app/Screen.h"

DESCRIBE_ENUM(DragCheck::DragEvent, Horizontal, Vertical)
DESCRIBE(DragCheck, _checkEvent, _distance, _defaultResolution, _canvasDistance)

void DragCheck::Wake() {
    Base::Wake();
    _distance *= Screen::Width() / (_checkEvent == DragEvent::Horizontal ? _defaultResolution.x : _defaultResolution.y);
}

void DragCheck::OnBeginDrag(PointerEventData& data) { _beginPos = data.position; }

void DragCheck::OnDrag(PointerEventData& data) {
    // The start moves along: positions 10, 15 and 25 give steps of 5 and 10.
    Vector2 way = data.position - std::exchange(_beginPos, data.position);
    float length = _checkEvent == DragEvent::Horizontal ? way.x : way.y;
    RateCallback(length / _distance);
    PosCallback(length / _canvasDistance);
}

void DragCheck::OnEndDrag(PointerEventData& data) {
    // Reports the last step before the end is announced.
    OnDrag(data);
    DragdoneCallback();
}
