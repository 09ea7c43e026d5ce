/*
 * Decides at the start of a drag whether this view or a handler above it gets the movement, and
 * keeps to that until the drag ends or the view is disabled. The view's own actions are called
 * either way.
 */
#include "client/ui/widgets/CommonScrollRectEx.h"

DESCRIBE(CommonScrollRectEx)

void CommonScrollRectEx::OnInitializePotentialDrag(PointerEventData& data) {
    // Those above are prepared too, since the direction isn't known yet and the drag may become
    // theirs.
    EventSystem::SendToAncestors(GetObject(), &IInitializePotentialDragHandler::OnInitializePotentialDrag, data);
    Base::OnInitializePotentialDrag(data);
}

void CommonScrollRectEx::OnBeginDrag(PointerEventData& data) {
    Vector2 way = data.position - data.pressPosition;
    float across = std::abs(way.x), along = std::abs(way.y);
    _routed = &data;
    // For a view that scrolls only vertically, a way of (30, 10) goes to the parent and (10, 30)
    // stays. Equal parts stay here.
    routeToParent = (!IsHorizontal() && across > along) || (!IsVertical() && along > across);
    if (routeToParent)
        EventSystem::SendToAncestors(GetObject(), &IBeginDragHandler::OnBeginDrag, data);
    else
        Base::OnBeginDrag(data);
    _onBeginDragAction(data);
}

void CommonScrollRectEx::OnDrag(PointerEventData& data) {
    if (routeToParent)
        EventSystem::SendToAncestors(GetObject(), &IDragHandler::OnDrag, data);
    else
        Base::OnDrag(data);
    _onDragAction(data);
}

void CommonScrollRectEx::OnEndDrag(PointerEventData& data) {
    if (std::exchange(routeToParent, false))
        EventSystem::SendToAncestors(GetObject(), &IEndDragHandler::OnEndDrag, data);
    else
        Base::OnEndDrag(data);
    _onEndDragAction(data);
}

// A list puts rows away that have left it, also the one in which the finger came down.
void CommonScrollRectEx::OnDisabled() {
    if (std::exchange(routeToParent, false))
        _routed->pointerDrag = EventSystem::FindHandler<IDragHandler>(GetObject().Parent());
    Base::OnDisabled();
}
