#include "engine/device/local/KeyFingers.h"

#include "engine/app/Screen.h"
#include "engine/content/Content.h"
#include "engine/core/Errors.h"
#include "engine/core/Text.h"
#include "engine/device/local/Aim.h"

#include <sstream>

using Kind = Input::Event::Kind;

constexpr const char* ListFile = "Phone/Keys.txt";
constexpr int FirstFinger = 10; // after those of two hands on a touch screen
constexpr int FingerCount = 32;

std::vector<KeyFingers::Pair> KeyFingers::ReadList(std::string_view text) {
    std::vector<Pair> list;
    for (const std::string& line : Text::Split(text, "\n")) {
        if (Text::IsEmptyOrBlank(line) || line.starts_with('#')) continue;
        std::vector<std::string> sides = Text::Split(line, "=");
        if (sides.size() != 2) throw std::runtime_error("\"" + line + "\" should read OBJECT = KEYS");
        std::istringstream names(sides[1]);
        for (std::string name; names >> name;) {
            std::optional<KeyCode> key = ParseEnum<KeyCode>(name);
            if (!key) throw std::runtime_error("\"" + line + "\": there is no key " + name);
            list.push_back({*key, Text::Trim(sides[0])});
        }
    }
    return list;
}

const std::vector<KeyFingers::Pair>& KeyFingers::List() {
    if (_list) return *_list;
    _list.emplace();
    Errors::Guard(ListFile, [this] { _list = ReadList(Content::ReadBytes(ListFile)); });
    return *_list;
}

Ref<SceneObject> KeyFingers::FindObject(KeyCode key) {
    for (const Pair& pair : List()) {
        if (pair.key != key) continue;
        for (const Ref<SceneObject>& object : Aim::FindActive(pair.path))
            if (Aim::At(*object).IsFree()) return object;
    }
    return nullptr;
}

// Presses within one frame keep their order: those of one finger follow each other frame by frame, and different
// fingers come down in the same frame.
int KeyFingers::TakeNumber() {
    if (!Input::IsMultiTouch()) return FirstFinger;
    for (int tries = 0; tries < FingerCount; ++tries) {
        int number = FirstFinger + ++_presses % FingerCount;
        if (std::ranges::none_of(_fingers, [&](const auto& down) { return down.second.number == number; }))
            return number;
    }
    return FirstFinger;
}

void KeyFingers::Press(KeyCode key) {
    if (!_held.insert(key).second || Input::TypingPlace()) return;
    Ref<SceneObject> object = FindObject(key);
    if (!object) return Slide(key);
    if (!Input::IsMultiTouch())
        for (const auto& [before, finger] : std::exchange(_fingers, {})) Lift(finger);
    Finger finger{TakeNumber(), object, Aim::At(*object).place, {}};
    Input::Feed({.kind = Kind::TouchDown, .finger = finger.number, .position = finger.place});
    _fingers[key] = finger;
}

static Vector2 DirectionOf(KeyCode arrow) {
    switch (arrow) {
    case KeyCode::Left: return {-1, 0};
    case KeyCode::Right: return {1, 0};
    case KeyCode::Up: return {0, 1};
    case KeyCode::Down: return {0, -1};
    default: return {};
    }
}

void KeyFingers::Slide(KeyCode arrow) {
    constexpr float Way = 0.1f; // of the screen's height
    Vector2 slide = DirectionOf(arrow) * (Screen::Size().y * Way);
    if (slide == Vector2()) return;
    for (auto& [key, finger] : _fingers) finger.slide = slide;
    Follow();
}

void KeyFingers::Release(KeyCode key) {
    _held.erase(key);
    if (auto lifted = _fingers.extract(key)) Lift(lifted.mapped());
}

void KeyFingers::Lift(const Finger& finger) {
    Input::Feed({.kind = Kind::TouchUp, .finger = finger.number, .position = finger.place});
}

void KeyFingers::Follow() {
    std::erase_if(_fingers, [](const auto& down) { // where one finger counts, it would keep the mouse from everything
        const Finger& finger = down.second;
        const bool isGone = !finger.object || !finger.object->IsActive();
        if (isGone) Lift(finger);
        return isGone;
    });
    for (auto& [key, finger] : _fingers) {
        Vector2 place = Aim::At(*finger.object).place + finger.slide;
        if (std::exchange(finger.place, place) != place)
            Input::Feed({.kind = Kind::TouchMove, .finger = finger.number, .position = place});
    }
}
