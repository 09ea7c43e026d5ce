/*
 * Turns events that arrive at any time into a state that stays the same for a whole frame. Feed
 * only queues them; BeginFrame clears the edges of the last frame, then takes each event in or
 * leaves it in the queue. An event that is refused holds back the later ones of its source, so
 * their order is kept. Typed text goes through a queue of its own that is handed over whole, and
 * the getters just read the result.
 */
#include "engine/input/Input.h"

DESCRIBE_ENUM(KeyCode, None, Escape, Return, Backspace, Delete, Tab, Left, Right, Up, Down, Home, End, Space, F1, F2,
              F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, Num0, Num1, Num2, Num3, Num4, Num5, Num6, Num7, Num8, Num9, A,
              B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, LeftControl, LeftShift,
              LeftAlt, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9, Keypad0)

namespace {

struct State {
    std::vector<Input::Event> fed;
    std::vector<Input::Event> fedText;
    std::set<KeyCode> fedHeld; // at the end of all that was fed
    std::vector<Touch> touches;
    std::vector<int> waiting; // sources whose events stay for the next frame
    bool isMultiTouch = false;
    Vector2 mousePosition, scroll;
    std::set<KeyCode> down, up, held;
    std::vector<Input::Event> typed;
    std::optional<Rect> typingPlace;
} state;

Touch* FindTouch(int finger) {
    auto found = std::ranges::find(state.touches, finger, &Touch::finger);
    return found == state.touches.end() ? nullptr : &*found;
}

// These take an event into the frame, or refuse it because an edge of the same source is in it already.

bool TakeDown(const Input::Event& event) {
    // A finger that ended in this frame has to wait, because its old record stays until the next
    // BeginFrame.
    if (Touch* known = FindTouch(event.finger)) return !known->IsOver(); // pressed twice without an end: nothing new
    // While a finger is down, another one's press is taken and dropped. If all of them have just
    // ended, it waits for the next frame instead.
    if (!state.isMultiTouch && !state.touches.empty())
        return !std::ranges::all_of(state.touches, &Touch::IsOver); // ignored while another finger is down
    state.touches.push_back({event.finger, event.position});
    return true;
}

bool TakeChange(const Input::Event& event, TouchPhase phase) {
    Touch* touch = FindTouch(event.finger);
    if (!touch) return true; // a mouse that hovers, or an ignored finger
    // Began has to be seen for a frame before a move or an end may replace it.
    if (touch->phase == TouchPhase::Began || touch->IsOver()) return false;
    // Moves in one frame add up: from 10 to 14 to 20 makes a delta of 10. An end may still follow
    // them in the same frame.
    touch->delta += event.position - touch->position;
    touch->position = event.position;
    touch->phase = phase;
    return true;
}

bool TakeKey(const Input::Event& event) {
    bool isDown = event.kind == Input::Event::Kind::KeyDown;
    if (state.down.contains(event.key) || state.up.contains(event.key)) return false;
    // The key isn't put into held, so letting it go makes no edge either.
    if (isDown && event.key == KeyCode::Escape && state.typingPlace) return true; // it only closes the keyboard
    // A repeated press of a held key changes nothing here and so makes no edge; it still reaches
    // TypedText.
    bool isEdge = isDown ? state.held.insert(event.key).second : state.held.erase(event.key) > 0;
    if (isEdge) (isDown ? state.down : state.up).insert(event.key);
    return true;
}

bool Take(const Input::Event& event) {
    using Kind = Input::Event::Kind;
    switch (event.kind) {
    case Kind::TouchDown: return TakeDown(event);
    case Kind::TouchMove: return TakeChange(event, TouchPhase::Moved);
    case Kind::TouchUp: return TakeChange(event, TouchPhase::Ended);
    case Kind::TouchCancel: return TakeChange(event, TouchPhase::Canceled);
    case Kind::KeyDown:
    case Kind::KeyUp: return TakeKey(event);
    case Kind::Text:
    case Kind::Editing: return true; // are no edges
    case Kind::Scroll: state.scroll += event.position; return true;
    }
    return true;
}

// Fingers count from 0, and keys down from -1.
int Source(const Input::Event& event) {
    // Relies on the touch kinds standing first in Kind. None gives -1 and Escape -2, so no key
    // shares a source with a finger from 0 up.
    return event.kind <= Input::Event::Kind::TouchCancel ? event.finger : -1 - static_cast<int>(event.key);
}

// Runs when the event is fed, not when it is taken: if shift, a letter and shift's release arrive
// in one frame, the letter still counts as typed with shift.
void FeedText(Input::Event event) {
    using Kind = Input::Event::Kind;
    if (event.kind == Kind::KeyUp) state.fedHeld.erase(event.key);
    if (event.kind == Kind::KeyDown) state.fedHeld.insert(event.key);
    if (event.kind != Kind::KeyDown && event.kind != Kind::Text && event.kind != Kind::Editing) return;
    event.withShift = state.fedHeld.contains(KeyCode::LeftShift);
    event.withControl = state.fedHeld.contains(KeyCode::LeftControl);
    state.fedText.push_back(std::move(event));
}

bool IsInPhase(TouchPhase phase) {
    const Touch* first = FindTouch(0);
    return first && first->phase == phase;
}

} // namespace

void Input::Feed(Event event) {
    FeedText(event);
    state.fed.push_back(std::move(event));
}

void Input::BeginFrame() {
    // Ended touches stay for the frame in which they ended and go only now.
    std::erase_if(state.touches, &Touch::IsOver);
    for (Touch& touch : state.touches) {
        touch.phase = TouchPhase::Stationary;
        touch.delta = {};
    }
    state.down.clear();
    state.up.clear();
    state.typed = std::exchange(state.fedText, {});
    state.waiting.clear();
    state.scroll = {};
    auto left = state.fed.begin(); // where the next event that has to wait goes
    for (Event& event : state.fed) {
        int source = Source(event);
        // Down, up and down of one finger fed together take three frames: the up waits behind
        // Began, and the second down behind Ended.
        if (!std::ranges::count(state.waiting, source) && Take(event)) {
            // Also set by moves for which there is no touch, so a hovering mouse is followed.
            if (source == 0) state.mousePosition = event.position;
            continue;
        }
        state.waiting.push_back(source);
        // Waiting events close up towards the front in their order. Moving an event onto itself
        // could lose its text.
        if (&*left != &event) *left = std::move(event);
        ++left;
    }
    state.fed.erase(left, state.fed.end());
}

const std::vector<Touch>& Input::Touches() { return state.touches; }
bool Input::IsMultiTouch() { return state.isMultiTouch; }
void Input::SetMultiTouch(bool isOn) { state.isMultiTouch = isOn; }
Vector2 Input::MousePosition() { return state.mousePosition; }
bool Input::MouseDown(int button) { return button == 0 && IsInPhase(TouchPhase::Began); }
bool Input::MouseUp(int button) {
    // A cancelled touch counts as released too, so whoever waits for the release isn't left
    // hanging.
    return button == 0 && (IsInPhase(TouchPhase::Ended) || IsInPhase(TouchPhase::Canceled));
}
bool Input::MouseHeld(int button) {
    const Touch* first = FindTouch(0);
    // True from the frame of the press on, but no longer in that of the release.
    return button == 0 && first && !first->IsOver();
}
Vector2 Input::ScrollDelta() { return state.scroll; }
bool Input::KeyDown(KeyCode key) { return state.down.contains(key); }
bool Input::KeyUp(KeyCode key) { return state.up.contains(key); }
bool Input::KeyHeld(KeyCode key) { return state.held.contains(key); }
const std::vector<Input::Event>& Input::TypedText() { return state.typed; }

void Input::StartTyping(const Rect& place) { state.typingPlace = place; }
void Input::StopTyping() { state.typingPlace.reset(); }
const std::optional<Rect>& Input::TypingPlace() { return state.typingPlace; }

// Also drops queued events and the typing place, and turns multi-touch off.
void Input::Reset() { state = {}; }
