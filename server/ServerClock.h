#pragma once

#include "engine/core/DateTime.h"
#include "server/common/LocalServer.h"

#include <map>

// The servers' time. Where tests step it, it only goes on with the frames of the game.
class ServerClock {
public:
    ServerClock(LocalServer& server, bool isStepped) : _server(server), _isStepped(isStepped) {}
    void Pass(float seconds); // when it returns, everything that is due by then has been done

    DateTime Now() const;
    void After(float seconds, std::function<void()> call); // on the servers' thread

private:
    std::function<void()> TakeDue(); // or none

    LocalServer& _server;
    const bool _isStepped;
    mutable std::mutex _lock; // for the rest
    DateTime _stepped = DateTime::UtcNow();
    std::multimap<DateTime, std::function<void()>> _calls; // by the time at which they are due
};
