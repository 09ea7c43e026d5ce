#pragma once

#include "engine/core/Action.h"
#include "engine/task/Task.h"

// Brings the player from the start of the title into the game.
class LoginProcess {
public:
    static LoginProcess& Instance();
    void StartLoginProcess(bool isTitleSceneLogin);
    void StopLoginProcess() {}
    TaskHandle WaitServerQueue() { return {}; }
    void StopCheckValidte() {}
    Event<> OnDownloadStart, OnDownloadCompleted;
    Event<int, int, float, std::string> OnProgress;
    bool IsWaitDownLoad = false;

    inline static bool isAllDone = false; // the player is in the game
    bool IsTitleSceneLogin = false;       // the title's screens follow the login
};
