#include "server/ServerClock.h"

#include "engine/core/Errors.h"

DateTime ServerClock::Now() const {
    std::lock_guard guard(_lock);
    return _isStepped ? _stepped : DateTime::UtcNow();
}

void ServerClock::After(float seconds, std::function<void()> call) {
    if (!_isStepped) return _server.Post(std::move(call), seconds);
    std::lock_guard guard(_lock);
    _calls.emplace(_stepped.AddSeconds(seconds), std::move(call));
}

void ServerClock::Pass(float seconds) {
    {
        std::lock_guard guard(_lock);
        _stepped = _stepped.AddSeconds(seconds);
        if (_calls.empty() || _calls.begin()->first > _stepped) return;
    }
    _server.Run([this] {
        while (std::function<void()> call = TakeDue()) Errors::Guard("a local server", call);
    });
}

std::function<void()> ServerClock::TakeDue() {
    std::lock_guard guard(_lock);
    if (_calls.empty() || _calls.begin()->first > _stepped) return nullptr;
    return std::move(_calls.extract(_calls.begin()).mapped());
}
