#pragma once

#include "engine/core/Describe.h"
#include "engine/core/Vector.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };

struct Touch {
    int finger = 0;
    Vector2 position; // in pixels from the lower left corner
    Vector2 delta;    // since the last frame
    TouchPhase phase = TouchPhase::Began;

    bool IsOver() const { return phase == TouchPhase::Ended || phase == TouchPhase::Canceled; }
};

// clang-format off
enum class KeyCode {
    None, Escape, Return, Backspace, Delete, Tab, Left, Right, Up, Down, Home, End, Space,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Num0, Num1, Num2, Num3, Num4, Num5, Num6, Num7, Num8, Num9,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    LeftControl, LeftShift, LeftAlt,
    Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9, Keypad0,
};
// clang-format on
DESCRIBED_ENUM(KeyCode)

// What the player does in this frame. The mouse counts as finger 0. Escape is the phone's back key.
namespace Input {

const std::vector<Touch>& Touches();
bool IsMultiTouch();
void SetMultiTouch(bool isOn);  // off: other fingers are ignored while one is down
Vector2 MousePosition();        // of finger 0, also while it isn't down
bool MouseDown(int button = 0); // in this frame; there is no button but the first
bool MouseUp(int button = 0);
bool MouseHeld(int button = 0);
Vector2 ScrollDelta();     // of the wheel in this frame, in lines
bool KeyDown(KeyCode key); // in this frame; while a field takes text, the back key only closes the keyboard
bool KeyUp(KeyCode key);
bool KeyHeld(KeyCode key);

// While an input field takes text, the system shows its keyboard and candidates near the place, in pixels of the
// screen.
void StartTyping(const Rect& place);
void StopTyping();
const std::optional<Rect>& TypingPlace(); // none while nobody types

// Fed by the window or by a test; seen from the next frame on. Each edge of a finger or of a key lasts one frame, and
// the next one of the same waits for its own; what is typed never waits.
struct Event {
    enum class Kind { TouchDown, TouchMove, TouchUp, TouchCancel, KeyDown, KeyUp, Text, Editing, Scroll };
    Kind kind;
    int finger = 0;
    Vector2 position; // of Scroll: how far
    KeyCode key = KeyCode::None;
    std::string text;                            // of Text; of Editing what isn't decided yet
    bool withShift = false, withControl = false; // these were held when TypedText's key was pressed
};
void Feed(Event event);
void BeginFrame();
const std::vector<Event>& TypedText(); // this frame's texts and pressed keys in their order, for input fields
void Reset();

} // namespace Input
