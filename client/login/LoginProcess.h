#pragma once

// Brings the player from the start of the title into the game.
class LoginProcess {
public:
    static LoginProcess& Instance();
    void StartLoginProcess(bool isTitleSceneLogin);

    inline static bool isAllDone = false; // the player is in the game
    bool IsTitleSceneLogin = false;       // the title's screens follow the login
};
