#pragma once

#include "tests/Player.h"

class ArrowNoteController;
class GameSystemBase;

// Dances like somebody who can read the arrows: whatever row stands on the board he enters, key by key, and he presses
// the judge key when the next bar begins. In freestyle he begins with any key and follows what that shows.
class Dancer {
public:
    explicit Dancer(Player& player) : _player(player) {}
    void DanceUntil(const std::function<bool()>& isOver);
    void DanceToTheEnd(); // of the song

private:
    void Frame();
    std::string NextKey(const ArrowNoteController& board) const; // of the first row that shows; empty when it is full
    void Press(const ArrowNoteController& board, const std::string& key);

    Player& _player;
    bool _isHalfOver = false; // the bar in which the row was entered
};
