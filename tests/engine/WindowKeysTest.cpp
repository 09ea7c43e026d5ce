/*
 * Feeds SDL key and text events straight into WindowKeys and looks at what reaches the widgets on
 * a canvas. A press is read as key down, text and key up, with frames run after the text and after
 * the release, so that widgets get to see both states. The first test keeps the place of a key and
 * varies what it writes; the second varies both and expects the same shortcut each time.
 */
#include "engine/app/WindowKeys.h"

#include "engine/ui/InputField.h"
#include "engine/ui/PointerEvents.h"
#include "tests/engine/WidgetTest.h"

#include <SDL.h>

namespace {

// Presses keys of other keyboards than the American one: a key has its place there, and writes something else.
class WindowKeysTest : public WidgetTest {
protected:
    struct Key {
        SDL_Scancode place;
        SDL_Keycode writes;
        const char* text;
    };

    // The text is handed over even when a modifier is held, so a shortcut that lets its letter
    // through would show up in the field.
    void Press(const Key& key, uint16_t modifiers = KMOD_NONE) {
        SDL_KeyboardEvent event{.type = SDL_KEYDOWN, .keysym = {key.place, key.writes, modifiers, 0}};
        keys.Read(event);
        SDL_TextInputEvent text{};
        std::strcpy(text.text, key.text);
        keys.ReadText(text);
        Frames(1);
        event.type = SDL_KEYUP;
        keys.Read(event);
        Frames(2);
    }

    WindowKeys keys;
};

// SDL gives a key that writes a character the Unicode code point as its code, and has no names of
// its own for these letters.
constexpr int ThaiPho = 0xE1C, ThaiFo = 0xE1F, CyrillicYa = 0x44F;

TEST_F(WindowKeysTest, FingersLieInTheirPlacesOnEveryKeyboard) {
    Make(R"(<Rect name="Key_Z" size="100 100"><Image/><PointerEvents/></Rect>)");
    PointerEvents& lane = Get<PointerEvents>("Key_Z");
    lane.onDown.Add(&lane, [this] { Hear("down"); });
    const Key lowerLeft[] = {{SDL_SCANCODE_Z, SDLK_z, "z"},
                             {SDL_SCANCODE_Z, ThaiPho, "ผ"},
                             {SDL_SCANCODE_Z, CyrillicYa, "я"},
                             {SDL_SCANCODE_Z, SDLK_w, "w"},  // French
                             {SDL_SCANCODE_Z, SDLK_y, "y"}}; // German
    for (const Key& key : lowerLeft) {
        Press(key);
        // Taking empties the record, so each keyboard has to cause a "down" of its own.
        EXPECT_EQ(TakeHeard(), "down") << key.text;
    }
    Press({SDL_SCANCODE_W, SDLK_z, "z"});
    EXPECT_EQ(TakeHeard(), "") << "the French Z lies elsewhere";
}

TEST_F(WindowKeysTest, ShortcutsWorkOnEveryKeyboardAndWriteNothing) {
    Make("<Rect name='field' size='300 90'><Image/><InputField label='Text'/>"
         "<Rect name='Text' anchor='fill'><TextLabel/></Rect></Rect>");
    InputField& field = Get<InputField>("field");
    field.Focus();
    Frames(1);
    const Key all[] = {
        {SDL_SCANCODE_A, SDLK_a, "a"}, {SDL_SCANCODE_A, ThaiFo, "ฟ"}, {SDL_SCANCODE_Q, SDLK_a, "a"}}; // French
    for (const Key& key : all) {
        field.SetText("");
        Press(key);
        EXPECT_EQ(field.Text(), key.text);
        // Press only sets the modifier bits of its own event, so Control itself is fed to Input
        // around it: down before the letter, up after it.
        Input::Feed({.kind = Kind::KeyDown, .key = KeyCode::LeftControl});
        Press(key, KMOD_LCTRL);
        Input::Feed({.kind = Kind::KeyUp, .key = KeyCode::LeftControl});
        EXPECT_EQ(field.Text(), key.text) << "a shortcut is no text";
        // Typing replaces a selection. Had the shortcut not chosen all, the x would stand beside
        // the old letter, as in "ax".
        Press({SDL_SCANCODE_X, SDLK_x, "x"});
        EXPECT_EQ(field.Text(), "x") << "all was chosen";
    }
}

} // namespace
