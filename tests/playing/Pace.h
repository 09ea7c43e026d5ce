#pragma once

#include "tests/Player.h"

#include <chrono>
#include <functional>

class GameServers;

// Whom the client plays with, and how its time passes. With local servers all clocks advance by the same fixed step, as
// fast as the machine allows, but never ahead of a message that is on its way. With others, time is real.
class Pace {
public:
    // Without a gate it starts local servers, whose time begins at `start`.
    Pace(const std::string& gate, const std::string& worldFile, DateTime start);
    ~Pace();

    void Frame();
    void Jump(float seconds, float longFrame = 1); // with local servers in these frames, for who waits for a time-out
    void WaitForServers();                         // until all that is on its way has arrived, on both sides
    GameServers& Servers();                        // an error when they aren't local

    float frameTime = Player::FrameTime; // longer ones are cheaper, for who doesn't dance
    std::function<void()> interrupt;     // called while the player waits for something; what it throws ends his command
    std::function<void()> afterFrame;    // for who films

private:
    using SteadyClock = std::chrono::steady_clock;

    void Frame(float seconds);
    std::string FindAwaited(); // empty when time may go on
    int CountAwaitedCalls();
    double WaitForNextFrame(); // gives the seconds since the last one

    std::unique_ptr<GameServers> _servers;
    int _heldBack = 0, _givenUp = 0;    // answers, and those of them that nobody awaits any more
    std::chrono::seconds _patience{60}; // for what should come at once
    SteadyClock::time_point _lastFrame = SteadyClock::now();
};
