/*
 * Gives the servers their time and runs calls when they are due. The time is the date at the
 * start, plus the machine's ticks since then unless it is stepped, plus whatever Pass and Skip
 * have added. Calls wait in order of their due time; Pass hands them to the server to run, while
 * Skip runs them right where it is called.
 */
#include "server/ServerClock.h"

#include "engine/core/Errors.h"
#include "engine/core/MachineClock.h"

ServerClock::ServerClock(LocalServer& server, bool isStepped)
    : _server(server), _isStepped(isStepped), _start(DateTime::UtcNow()), _startTicks(MachineClock::Ticks()) {}

DateTime ServerClock::Now() const {
    std::lock_guard guard(_lock);
    return _start + TimeSpan{_isStepped ? 0 : MachineClock::Ticks() - _startTicks} + _ahead;
}

void ServerClock::After(double seconds, std::function<void()> call) {
    // Now takes the lock itself, and it isn't recursive, so this comes before the guard.
    DateTime due = Now().AddSeconds(seconds);
    {
        std::lock_guard guard(_lock);
        _calls.emplace(due, std::move(call));
    }
    // Only a call that is now the first needs a new wake; for later ones the wake already posted
    // is early enough.
    if (NextDue() == due) WakeWhenDue();
}

void ServerClock::Pass(float seconds) {
    {
        std::lock_guard guard(_lock);
        // Not in whole milliseconds: in a song that would lose a bar against the game's clock.
        _ahead = _ahead + TimeSpan{std::llround(static_cast<double>(seconds) * TimeSpan::TicksPerSecond)};
    }
    if (std::optional<DateTime> due = NextDue(); due && *due <= Now()) _server.Run([this] { RunDue(); });
}

void ServerClock::Skip(TimeSpan time) {
    {
        std::lock_guard guard(_lock);
        _ahead = _ahead + time;
    }
    RunDue();
}

std::optional<DateTime> ServerClock::NextDue() const {
    std::lock_guard guard(_lock);
    return _calls.empty() ? std::nullopt : std::optional(_calls.begin()->first);
}

void ServerClock::RunDue() {
    for (std::optional<DateTime> due; (due = NextDue()) && *due <= Now();) {
        std::unique_lock guard(_lock);
        // Taken out under the lock but run without it, since the call may itself use After or Now.
        // What it adds is run in this loop too if already due.
        std::function<void()> call = std::move(_calls.extract(_calls.begin()).mapped());
        guard.unlock();
        Errors::Guard("a local server", call);
    }
    WakeWhenDue();
}

void ServerClock::WakeWhenDue() {
    constexpr double LongestWait = 1; // the machine may sleep meanwhile, and no wait counts that
    std::optional<DateTime> due = NextDue();
    if (_isStepped || !due) return;
    // Each wake has a number, and a newer one makes the older ones do nothing when they arrive.
    auto wake = [this, wake = ++_lastWake] {
        if (wake == _lastWake) RunDue();
    };
    // For a call 5 seconds away it wakes after 1, finds nothing due, and posts the next wake.
    _server.Post(wake, static_cast<float>(std::min((*due - Now()).TotalSeconds(), LongestWait)));
}
