#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"

// One touch on its way from down to up. The record of a finger lives as long as the game, so a handler may keep its
// address.
struct PointerEventData {
    int pointerId = 0; // the finger
    Vector2 position;  // in pixels from the lower left corner of the screen
    Vector2 delta;     // since the last event; of the wheel: in lines
    Vector2 pressPosition;
    Ref<SceneObject> pointerEnter;    // the topmost hit one, now
    Ref<SceneObject> rawPointerPress; // the topmost hit one when it went down
    Ref<SceneObject> pointerPress;    // who gets the up event. A handler may clear it: then there is no click
    Ref<SceneObject> pointerDrag;     // who handles the drag
    bool eligibleForClick = false;    // a handler may clear it: then there is no click
    bool dragging = false;
    bool useDragThreshold = true; // a potential-drag handler may clear it: then the drag begins with the first movement
};

// Components implement what they want to hear. An event goes to the nearest object from the hit one upwards that has an
// active component for its kind, and there to every such component.
// clang-format off
struct IPointerEnterHandler { virtual void OnPointerEnter(PointerEventData& data) = 0; };
struct IPointerExitHandler { virtual void OnPointerExit(PointerEventData& data) = 0; };
struct IPointerDownHandler { virtual void OnPointerDown(PointerEventData& data) = 0; };
struct IPointerUpHandler { virtual void OnPointerUp(PointerEventData& data) = 0; };
struct IPointerClickHandler { virtual void OnPointerClick(PointerEventData& data) = 0; };
struct IInitializePotentialDragHandler { virtual void OnInitializePotentialDrag(PointerEventData& data) = 0; };
struct IBeginDragHandler { virtual void OnBeginDrag(PointerEventData& data) = 0; };
struct IDragHandler { virtual void OnDrag(PointerEventData& data) = 0; };
struct IEndDragHandler { virtual void OnEndDrag(PointerEventData& data) = 0; };
struct IScrollHandler { virtual void OnScroll(PointerEventData& data) = 0; };
// clang-format on
// An object on which a hit depends, beside its rectangle: every such component on it or above it must agree.
struct IHitFilter {
    virtual bool IsHitValid(Vector2 screen) const = 0;
};

// Sends this frame's touches to the interface. Touch targets in the scene ask for themselves, see Colliders.h.
namespace EventSystem {

bool IsEnabled();
void SetEnabled(bool isEnabled); // off: nothing is sent, and touches on their way end without a click
int DragThreshold();             // in pixels
void SetDragThreshold(int pixels);

// What lies under a point of the screen, topmost first.
std::vector<Ref<SceneObject>> HitTest(Vector2 screen);
bool IsPointerOverUI(int finger = 0);

// Passes an event on: to every active component of the object that handles it. False when there is none.
template <class Handler>
bool Send(const SceneObject& object, void (Handler::*event)(PointerEventData&), PointerEventData& data) {
    std::vector<Ref<Handler>> handlers;
    for (Component* component : object.Components())
        if (component->IsActiveAndEnabled())
            if (auto* handler = dynamic_cast<Handler*>(component)) handlers.push_back(handler);
    for (const Ref<Handler>& handler : handlers) // one of them may end the others
        if (handler) Errors::Guard("a pointer event", [&] { ((*handler).*event)(data); });
    return !handlers.empty();
}
// To every ancestor of the object, the nearest first.
template <class Handler>
void SendToAncestors(const SceneObject& object, void (Handler::*event)(PointerEventData&), PointerEventData& data) {
    for (Ref<SceneObject> above = object.Parent(); above; above = above->Parent()) Send(*above, event, data);
}
// The nearest object upwards that handles the kind; none when there is none.
template <class Handler> Ref<SceneObject> FindHandler(const Ref<SceneObject>& object) {
    for (SceneObject* above = object.Get(); above; above = above->Parent())
        for (Component* component : above->Components())
            if (component->IsActiveAndEnabled() && dynamic_cast<Handler*>(component)) return above;
    return nullptr;
}

void Update(); // called by the engine once a frame
void Reset();  // forgets all touches

} // namespace EventSystem
