#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"
#include "protocol/Enums.h"

class Hand;
class Pace;

// Plays the real client the way a person does: it sees what stands on the screen and touches what it sees. It does so
// without a window, as fast as the machine allows, with local servers that have a world of their own.
//
//     Player player;
//     player.Do("given Veteran\nopen PopMailBox\ntap $mail_box_btn_get_all");
//     EXPECT_TRUE(NetDataManager::MailNetData().IsEmpty());
//
// docs/scripts.md has the commands, and says how targets are written. A test that needs no C++ is a file in
// tests/scripts/<feature>/.
class Player {
public:
    // Somebody has signed in on this phone and agreed to the terms. Before the client starts.
    static void WasHereBefore(Provider provider = Provider::Guest, const std::string& id = "guest");
    // An earlier run of the game, in a process of its own: nothing is left of it but the data folder, the servers'
    // world and the date. Before the test makes its own player. False, and the test fails, when it fails in there.
    static bool PlayEarlier(const std::function<void(Player&)>& play, const std::string& gate = "");

    // A newly started client, without any scene. With a gate it plays against those servers, in real time.
    explicit Player(const std::string& gate = "");
    ~Player();

    // What a script says fails the test with the line that couldn't be done and the visible texts.
    void Do(std::string_view script);

    // These raise an error that says what didn't happen.
    void Tap(std::string_view target);
    void WaitFor(std::string_view target, float seconds = Patience);
    void WaitUntil(const std::function<bool()>& isDone, const std::string& failure, float seconds = Patience);

    void Frame();
    void Wait(float seconds);
    bool WaitAtMost(float seconds, const std::function<bool()>& isDone); // whether it is done
    void WaitForRest();                                                  // fades and opening movements have ended

    bool Sees(std::string_view target); // in this frame
    std::vector<std::string> VisibleTexts();

    Hand& GetHand() { return *_hand; }
    Pace& GetPace() { return *_pace; }

    static constexpr float FrameTime = 1 / 30.0f;
    static constexpr float Patience = 30; // seconds of the game

private:
    std::unique_ptr<Pace> _pace;
    std::unique_ptr<Hand> _hand;
};
