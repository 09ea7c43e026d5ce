#pragma once

#include "engine/device/local/KeyFingers.h"

class Player;

// A player's fingers. They wait for their target as a person does: until it is there, nothing covers it, and it has
// come to rest. What keeps moving or stays disabled is touched all the same, a little later. They never hit the middle.
class Hand {
public:
    explicit Hand(Player& player) : _player(player) {}

    static Vector2 Miss(); // by which part of its size a finger lands beside the middle: each time another one

    void Hold(std::string_view target, float seconds);
    void Drag(std::string_view target, Vector2 way);
    void Drag(std::string_view target, std::string_view goal);
    void Type(const std::string& text);
    void Press(KeyCode key); // on the keyboard of the desk, whose keys may be fingers
    // Anywhere, and always in the same way, as long as it goes on.
    void PlayAround(int touches, const std::function<bool()>& goesOn = [] { return true; });

private:
    Vector2 Reach(std::string_view target);
    void Touch(Vector2 from, Vector2 to, float seconds);

    Player& _player;
    KeyFingers _keys;
};
