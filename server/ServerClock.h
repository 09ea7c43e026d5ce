#pragma once

#include "engine/core/DateTime.h"
#include "server/common/LocalServer.h"

#include <map>

// The servers' time. It begins with the machine's date, which may be set while they run: they go on by a clock that
// nobody can set. Where tests step it, it only goes on with the frames of the game.
class ServerClock {
public:
    ServerClock(LocalServer& server, bool isStepped);
    void Pass(float seconds); // when it returns, everything that is due by then has been done
    DateTime Now() const;

    // On the servers' thread.
    void After(double seconds, std::function<void()> call);
    void Skip(TimeSpan time); // a jump: what was due meanwhile is done now, once

private:
    void RunDue();
    void WakeWhenDue();
    std::optional<DateTime> NextDue() const;

    LocalServer& _server;
    const bool _isStepped;
    const DateTime _start;
    const int64_t _startTicks; // of the machine
    int _lastWake = 0;
    mutable std::mutex _lock;                              // for the rest
    TimeSpan _ahead;                                       // of the real time, or of the start where it is stepped
    std::multimap<DateTime, std::function<void()>> _calls; // by the time at which they are due
};
