/*
 * Reads each key twice: its meaning goes to Input as a KeyCode, its place on the keyboard to the
 * KeyFingers. Read also notes whether the key belongs to a shortcut, and ReadText, which SDL calls
 * for after the key, drops the text if so.
 */
#include "engine/app/WindowKeys.h"

#include <SDL.h>

// Counts on KeyCode listing its keys in the same unbroken order as SDL: A and 2 steps give C.
static KeyCode InRow(KeyCode first, int steps) { return static_cast<KeyCode>(static_cast<int>(first) + steps); }

static KeyCode FindKey(SDL_Keycode key) {
    if (key >= SDLK_a && key <= SDLK_z) return InRow(KeyCode::A, key - SDLK_a);
    if (key >= SDLK_0 && key <= SDLK_9) return InRow(KeyCode::Num0, key - SDLK_0);
    if (key >= SDLK_F1 && key <= SDLK_F12) return InRow(KeyCode::F1, key - SDLK_F1);
    // SDL puts the keypad's 0 after its 9, so it is 9 steps from Keypad1, and KeyCode has to keep
    // that order.
    if (key >= SDLK_KP_1 && key <= SDLK_KP_0) return InRow(KeyCode::Keypad1, key - SDLK_KP_1);
    switch (key) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return KeyCode::Escape;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return KeyCode::Return;
    case SDLK_BACKSPACE: return KeyCode::Backspace;
    case SDLK_DELETE: return KeyCode::Delete;
    case SDLK_TAB: return KeyCode::Tab;
    case SDLK_LEFT: return KeyCode::Left;
    case SDLK_RIGHT: return KeyCode::Right;
    case SDLK_UP: return KeyCode::Up;
    case SDLK_DOWN: return KeyCode::Down;
    case SDLK_HOME: return KeyCode::Home;
    case SDLK_END: return KeyCode::End;
    case SDLK_SPACE: return KeyCode::Space;
    case SDLK_LCTRL:
    case SDLK_RCTRL: return KeyCode::LeftControl;
    case SDLK_LSHIFT:
    case SDLK_RSHIFT: return KeyCode::LeftShift;
    case SDLK_LALT: return KeyCode::LeftAlt;
    default: return KeyCode::None;
    }
}

// What an American keyboard has there.
static KeyCode FindPlace(const SDL_Keysym& key) {
    if (key.scancode >= SDL_SCANCODE_A && key.scancode <= SDL_SCANCODE_Z)
        return InRow(KeyCode::A, key.scancode - SDL_SCANCODE_A);
    // SDL's scancodes run from 1 to 9 and then 0, while KeyCode's row begins with Num0, so 0 is
    // handled apart.
    if (key.scancode >= SDL_SCANCODE_1 && key.scancode <= SDL_SCANCODE_9)
        return InRow(KeyCode::Num1, key.scancode - SDL_SCANCODE_1);
    return key.scancode == SDL_SCANCODE_0 ? KeyCode::Num0 : FindKey(key.sym);
}

static KeyCode FindMeaning(const SDL_Keysym& key) {
    // Keys without a character, such as arrows, carry the mask and go by FindKey. A Russian ф is
    // 1092, above 127, so its place decides and it becomes A.
    const bool isLetter = !(key.sym & SDLK_SCANCODE_MASK), isLatin = key.sym < 128;
    return isLetter && !isLatin ? FindPlace(key) : FindKey(key.sym);
}

void WindowKeys::Read(const SDL_KeyboardEvent& event) {
    using Kind = Input::Event::Kind;
    const bool isDown = event.type == SDL_KEYDOWN;
    Input::Feed({.kind = isDown ? Kind::KeyDown : Kind::KeyUp, .key = FindMeaning(event.keysym)});
    _isShortcut = (event.keysym.mod & KMOD_CTRL) && !(event.keysym.mod & KMOD_ALT); // both together write signs
    // On a French keyboard the key beside Tab means A above but is Q here.
    if (isDown)
        _fingers.Press(FindPlace(event.keysym));
    else
        _fingers.Release(FindPlace(event.keysym));
}

void WindowKeys::ReadText(const SDL_TextInputEvent& event) {
    // The flag is from the latest key event, up or down.
    if (!_isShortcut) Input::Feed({.kind = Input::Event::Kind::Text, .text = event.text});
}
