#pragma once

#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"

#include <map>

// A mouse is one finger; at a desk, keys are the others. "Phone/Keys.txt" in the content pairs them with objects:
//
//     Pads/Left = Left Keypad4
//
// A key touches its object while it is held. It does nothing while a field takes text, or while a finger couldn't reach
// the object. An arrow that touches nothing itself slides the fingers of the keys that are held. The game only ever
// sees touches.
class KeyFingers {
public:
    struct Pair {
        KeyCode key;
        std::string path;
    };
    static std::vector<Pair> ReadList(std::string_view text); // an error names the line that isn't understood

    KeyFingers() = default; // with the list of the content
    explicit KeyFingers(std::vector<Pair> list) : _list(std::move(list)) {}

    void Press(KeyCode key); // where only one finger counts, it lifts the key before
    void Release(KeyCode key);
    void Follow(); // before each frame: the fingers stay on objects that move, and lift when these have gone

private:
    struct Finger {
        int number;
        Ref<SceneObject> object;
        Vector2 place;
        Vector2 slide; // away from the object
    };

    const std::vector<Pair>& List();
    Ref<SceneObject> FindObject(KeyCode key);
    int TakeNumber();
    void Slide(KeyCode arrow);
    static void Lift(const Finger& finger);

    std::optional<std::vector<Pair>> _list;
    std::set<KeyCode> _held; // also those that touch nothing: what the keyboard repeats is no new press
    std::map<KeyCode, Finger> _fingers;
    int _presses = 0;
};
