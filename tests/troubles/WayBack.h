#pragma once

#include "tests/troubles/Flow.h"

class Player;

// Leads a player back from wherever trouble has brought him, as a person would find it: he waits, confirms what he is
// told, uses the buttons and keys that lead back, and signs in again where the game shows its title. It is an error
// when he has to wait for ever or finds no way.
class WayBack {
public:
    explicit WayBack(Player& player) : _player(player) {}

    static bool IsAt(const Flow& flow); // where it begins
    void Take(const Flow& flow);        // to where it begins, or to the lobby
    void TakeToLobby() { Take({}); }
    void WaitWhileBlocked();
    void TakeStep(); // only one

private:
    bool HasArrived(const Flow& flow);
    void Confirm();
    void SignIn();

    Player& _player;
    float _danced = 0; // seconds of the song that he can't leave
};
