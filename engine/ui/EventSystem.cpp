/*
 * Turns touches and the wheel into events for the objects under them. Update hands each touch to
 * Follow, which passes it by phase to Press, Move and Release; the Pointer of a finger remembers
 * between frames who is hovered, pressed and dragged. Handlers run in the midst of these functions
 * and may switch all events off, which calls Release at once. That is why the state is asked again
 * after events were sent.
 */
#include "engine/ui/EventSystem.h"

#include "engine/input/Input.h"
#include "engine/ui/Canvas.h"

namespace {

struct Pointer {
    PointerEventData data;
    Ref<SceneObject> hovered; // who heard that the finger entered
    Ref<SceneObject> clicked; // who would hear a click
    bool isLeaving = false;   // its last events are being sent
};

struct State {
    bool isEnabled = true;
    int dragThreshold = 10;
    // Adding a finger to a map leaves the other entries where they are, so references to them
    // hold.
    std::map<int, Pointer> pointers; // each stays for the whole run
} state;

template <class Handler>
bool SendTo(const Ref<SceneObject>& object, void (Handler::*event)(PointerEventData&), PointerEventData& data) {
    return object && EventSystem::Send(*object, event, data);
}

// Both are found on the way up from the same object, so one lies above the other or they are the
// same. An object that handles just one of the two events can thus be hovered too.
Ref<SceneObject> FindHovered(const Ref<SceneObject>& hit) {
    Ref<SceneObject> enters = EventSystem::FindHandler<IPointerEnterHandler>(hit);
    Ref<SceneObject> leaves = EventSystem::FindHandler<IPointerExitHandler>(hit);
    return !enters || (leaves && leaves->IsChildOf(*enters)) ? leaves : enters; // the nearer one
}

void Hover(Pointer& pointer, const Ref<SceneObject>& hit) {
    pointer.data.pointerEnter = hit;
    Ref<SceneObject> hovered = FindHovered(hit);
    if (hovered == pointer.hovered) return;
    SendTo(std::exchange(pointer.hovered, hovered), &IPointerExitHandler::OnPointerExit, pointer.data);
    // The exit handler may have switched events off, and Release then cleared the hovered object;
    // in that case nobody is entered.
    if (pointer.hovered == hovered) SendTo(hovered, &IPointerEnterHandler::OnPointerEnter, pointer.data);
}

Ref<SceneObject> TopmostAt(Vector2 screen) {
    std::vector<Ref<SceneObject>> hits = EventSystem::HitTest(screen);
    return hits.empty() ? nullptr : hits.front();
}

void Press(Pointer& pointer, const Touch& touch) {
    PointerEventData& data = pointer.data;
    // Assigning the whole record drops what the last touch left, and sets useDragThreshold back to
    // true.
    data = {.pointerId = touch.finger, .position = touch.position, .pressPosition = touch.position};
    Ref<SceneObject> hit = TopmostAt(touch.position);
    Hover(pointer, hit);
    // If a hover handler switched events off, Release has already run, and what is filled in below
    // would stay behind.
    if (!state.isEnabled) return;
    data.rawPointerPress = hit;
    data.eligibleForClick = true;
    pointer.clicked = EventSystem::FindHandler<IPointerClickHandler>(hit);
    data.pointerPress = EventSystem::FindHandler<IPointerDownHandler>(hit);
    // Release wants a pressed object for a click, so one that handles clicks but not presses takes
    // that place.
    if (!data.pointerPress) data.pointerPress = pointer.clicked;
    data.pointerDrag = EventSystem::FindHandler<IDragHandler>(hit);
    SendTo(data.pointerPress, &IPointerDownHandler::OnPointerDown, data);
    if (!state.isEnabled) return;
    SendTo(EventSystem::FindHandler<IInitializePotentialDragHandler>(hit),
           &IInitializePotentialDragHandler::OnInitializePotentialDrag, data);
}

void BeginDrag(PointerEventData& data) {
    data.dragging = true;
    SendTo(data.pointerDrag, &IBeginDragHandler::OnBeginDrag, data);
    if (data.pointerPress == data.pointerDrag || !data.pointerDrag) return;
    // A button in a scrolling list gets its up event as soon as the list is dragged, and no click.
    // The field is cleared first, so Release doesn't send a second one. Where one object handles
    // both, the click stays possible.
    SendTo(std::exchange(data.pointerPress, nullptr), &IPointerUpHandler::OnPointerUp, data);
    data.eligibleForClick = false;
}

void Move(Pointer& pointer, const Touch& touch) {
    PointerEventData& data = pointer.data;
    if (touch.position == data.position) return;
    data.delta = touch.position - data.position;
    data.position = touch.position;
    Hover(pointer, TopmostAt(touch.position));
    // Measured from where the finger came down, not from the last event: with a threshold of 10,
    // steps of 4 pixels in one direction start the drag at the third, with 12.
    float distance = (data.position - data.pressPosition).Length();
    if (data.pointerDrag && !data.dragging && (!data.useDragThreshold || distance >= state.dragThreshold))
        BeginDrag(data);
    // The movement that begins a drag also counts as its first step. The flag is read again
    // because the begin handler may have ended the touch.
    if (data.dragging) SendTo(data.pointerDrag, &IDragHandler::OnDrag, data);
}

void Release(Pointer& pointer, bool mayClick) {
    PointerEventData& data = pointer.data;
    if (std::exchange(pointer.isLeaving, true)) { // a handler of these events switched all events off
        data.eligibleForClick = false;
        return;
    }
    // The up event may change the scene, so the click is decided before.
    Ref<SceneObject> clicked = mayClick ? EventSystem::FindHandler<IPointerClickHandler>(data.pointerEnter) : nullptr;
    // The finger must leave over the same click handler on which it came down.
    bool isClick = data.pointerPress && clicked && clicked == pointer.clicked;
    SendTo(data.pointerPress, &IPointerUpHandler::OnPointerUp, data);
    if (isClick && data.eligibleForClick) SendTo(clicked, &IPointerClickHandler::OnPointerClick, data);
    if (data.dragging) SendTo(data.pointerDrag, &IEndDragHandler::OnEndDrag, data);
    // A lifted finger is over nothing, so the hovered object hears the exit.
    Hover(pointer, nullptr);
    data.pointerPress = data.pointerDrag = data.rawPointerPress = pointer.clicked = nullptr;
    data.eligibleForClick = data.dragging = pointer.isLeaving = false;
}

void Follow(const Touch& touch) {
    Pointer& pointer = state.pointers[touch.finger];
    pointer.data.pointerId = touch.finger; // it may have come down while nothing was sent
    if (touch.phase == TouchPhase::Began) return Press(pointer, touch);
    // An ending touch is moved first, so the release happens at its last position.
    Move(pointer, touch);
    if (touch.phase == TouchPhase::Ended) Hover(pointer, TopmostAt(touch.position)); // something may have come over it
    if (touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Canceled)
        Release(pointer, touch.phase == TouchPhase::Ended);
}

void TurnWheel(Vector2 lines) {
    // The wheel has a record of its own and leaves those of the fingers alone.
    PointerEventData data{.position = Input::MousePosition(), .delta = lines};
    SendTo(EventSystem::FindHandler<IScrollHandler>(TopmostAt(data.position)), &IScrollHandler::OnScroll, data);
}

} // namespace

bool EventSystem::IsEnabled() { return state.isEnabled; }
void EventSystem::SetEnabled(bool isEnabled) {
    state.isEnabled = isEnabled;
    // Pointers without a touch are released too; their objects are null, so SendTo does nothing
    // for them.
    if (!isEnabled)
        for (auto& [finger, pointer] : state.pointers) Release(pointer, /*mayClick=*/false);
}

int EventSystem::DragThreshold() { return state.dragThreshold; }
void EventSystem::SetDragThreshold(int pixels) { state.dragThreshold = pixels; }

std::vector<Ref<SceneObject>> EventSystem::HitTest(Vector2 screen) { return Canvas::HitTest(screen); }

bool EventSystem::IsPointerOverUI(int finger) {
    for (const Touch& touch : Input::Touches())
        if (touch.finger == finger) return bool(TopmostAt(touch.position));
    // Finger 0 without a touch stands for the mouse.
    return finger == 0 && TopmostAt(Input::MousePosition());
}

void EventSystem::Update() {
    if (!state.isEnabled) return;
    // A handler may switch events off midway; the remaining touches are then skipped.
    for (const Touch& touch : std::vector<Touch>(Input::Touches()))
        if (state.isEnabled) Follow(touch);
    if (Input::ScrollDelta() != Vector2()) TurnWheel(Input::ScrollDelta());
}

// The switch and the drag threshold return to their defaults as well, and no handler hears of it.
void EventSystem::Reset() { state = {}; }
