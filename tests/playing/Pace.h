#pragma once

#include <chrono>

class GameServers;

// Whom the client plays with, and how its time passes. With local servers all clocks advance by the same fixed step, as
// fast as the machine allows, but never ahead of a message that is on its way. With others, time is real.
class Pace {
public:
    Pace(const std::string& gate, const std::string& worldFile); // without a gate it starts local servers
    ~Pace();

    void Frame();
    GameServers& Servers(); // an error when they aren't local

private:
    using SteadyClock = std::chrono::steady_clock;

    void WaitForServers();
    double WaitForNextFrame(); // gives the seconds since the last one

    std::unique_ptr<GameServers> _servers;
    SteadyClock::time_point _lastFrame = SteadyClock::now();
};
