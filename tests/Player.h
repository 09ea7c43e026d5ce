#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"
#include "protocol/Enums.h"

class GameServers;

// Plays the real client the way a person does: it sees what stands on the screen and touches what it sees. All clocks
// advance by the same fixed step, as fast as the machine allows, but never ahead of an answer that a server still owes.
// The servers are local ones, with a world of their own.
//
// Scripts have one command a line; a target is a text on the screen in quotes, or the name or path of an object:
//
//     start Logo              loads a scene; the first command
//     do login/SignIn         another script: this one brings a new player into the lobby
//     screen 2340 1080        another phone, or this one turned; a third number is the width of a notch on the left
//     tap "Mail"              hold "Mail" 1.5
//     drag List by 0 -300     drag Card to Slot
//     type Hello              into the focused field
//     press Return            back
//     play 300                touches anything so many times, always in the same way; nothing may fail or block
//     wait 2                  seconds
//     wait for "Welcome"      wait until gone Loading
//     see "Welcome"           not see "Error"
//     see the end             the player has left the game
//     server kick 3           tells the servers something; server/GameServers.h has the commands
//     print                   the visible texts
//     picture Mail            build/pictures/Mail.png
class Player {
public:
    // Somebody has signed in on this phone and agreed to the terms. Before the client starts.
    static void WasHereBefore(Provider provider = Provider::Guest, const std::string& id = "guest");

    Player(); // a newly started client, without any scene
    ~Player();

    // What a script says fails the test with the line that couldn't be done and the visible texts.
    void Do(std::string_view script);

    void Tap(std::string_view target);
    void Wait(float seconds);
    void WaitFor(std::string_view target, bool isGone = false);
    bool Sees(std::string_view target);
    std::vector<std::string> VisibleTexts();
    void Frame();

    static constexpr float FrameTime = 1 / 30.0f;
    float patience = 30; // seconds of the game for which it waits for something to appear

private:
    void Run(std::string_view script); // an error says where it stopped
    void Command(const std::string& line);
    Vector2 Place(std::string_view target); // where a finger reaches it; an error when something covers it for long
    Vector2 FindPlace(std::string_view target);
    void Touch(Vector2 from, Vector2 to, float seconds);
    void PlayAround(int touches);
    void WaitForAnswers();

    std::unique_ptr<GameServers> _servers;
    int _notices = 0; // of the servers, up to the last frame
};
