/*
 * Turns pointer callbacks into short words and hands them to Say, which forwards them to the
 * ControlsPage found among the parents. The pad keeps no state, so the words come out in the order
 * in which the events arrive.
 */
#pragma once

#include "engine/ui/EventSystem.h"

// Tells every pointer event that it gets.
class TouchPad : public Component,
                 public IPointerEnterHandler,
                 public IPointerExitHandler,
                 public IPointerDownHandler,
                 public IPointerUpHandler,
                 public IPointerClickHandler,
                 public IBeginDragHandler,
                 public IDragHandler,
                 public IEndDragHandler {
    COMPONENT(TouchPad, Component)
public:
    void OnPointerEnter(PointerEventData&) override { Say("enter"); }
    void OnPointerExit(PointerEventData&) override { Say("leave"); }
    void OnPointerDown(PointerEventData&) override { Say("down"); }
    void OnPointerUp(PointerEventData&) override { Say("up"); }
    void OnPointerClick(PointerEventData&) override { Say("click"); }
    void OnBeginDrag(PointerEventData&) override { Say("begin drag"); }
    // Silent, because a drag can be reported many times between its begin and its end.
    void OnDrag(PointerEventData&) override {}
    void OnEndDrag(PointerEventData&) override { Say("end drag"); }

private:
    // The pad has to sit below a ControlsPage, as the one found is used directly.
    void Say(const std::string& event);
};
