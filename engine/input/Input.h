#pragma once

#include "engine/core/Vector.h"

#include <cstdint>
#include <vector>

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };

struct Touch {
    int finger = 0;
    Vector2 position; // in pixels from the lower left corner
    Vector2 delta;    // since the last frame
    TouchPhase phase = TouchPhase::Began;
};

enum class KeyCode { None, Escape, Return, Backspace, Delete, Tab, Left, Right, Up, Down, Home, End, Space, F1, F2, F3, F4, F5, F6,
                     F7, F8, F9, F10, F11, F12, Num0, Num1, Num2, Num3, Num4, Num5, Num6, Num7, Num8, Num9, A, B, C, D, E, F, G, H,
                     I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, LeftControl, LeftShift, LeftAlt };

// What the player does in this frame. The mouse counts as finger 0. Escape is the phone's back key.
namespace Input {

const std::vector<Touch>& Touches();
bool IsMultiTouch();
void SetMultiTouch(bool isOn); // off: other fingers are ignored while one is down
Vector2 MousePosition();
bool MouseDown(int button = 0); // in this frame
bool MouseUp(int button = 0);
bool MouseHeld(int button = 0);
bool KeyDown(KeyCode key); // in this frame
bool KeyUp(KeyCode key);
bool KeyHeld(KeyCode key);
Vector2 Acceleration(); // how the phone is held; 0 here

// Fed by the window or by a test; seen from the next frame on, in which every edge of every finger lasts one frame.
struct Event {
    enum class Kind { TouchDown, TouchMove, TouchUp, TouchCancel, KeyDown, KeyUp, Text, Editing, Scroll };
    Kind kind;
    int finger = 0;
    Vector2 position;
    KeyCode key = KeyCode::None;
    std::string text; // of Text; of Editing what isn't decided yet
};
void Feed(Event event);
void BeginFrame();
const std::vector<Event>& TypedText(); // this frame's texts and keys in their order, for input fields
void Reset();

} // namespace Input
