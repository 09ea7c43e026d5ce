#pragma once

#include "engine/device/local/KeyFingers.h"

struct SDL_KeyboardEvent;
struct SDL_TextInputEvent;

// What is typed at the window. Keys that are fingers lie in their place, whatever they write: a dance goes on when a
// Thai keyboard is on. Shortcuts go by their letter, and where the keyboard writes no Latin ones, by its place.
class WindowKeys {
public:
    void Read(const SDL_KeyboardEvent& event);
    void ReadText(const SDL_TextInputEvent& event);
    void Follow() { _fingers.Follow(); } // before each frame

private:
    KeyFingers _fingers;
    bool _isShortcut = false; // some keyboards write a letter all the same
};
