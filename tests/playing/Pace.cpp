#include "tests/playing/Pace.h"

#include "client/net/NetworkUtility.h"
#include "engine/app/Engine.h"
#include "engine/app/Worker.h"
#include "engine/core/Clock.h"
#include "engine/net/Http.h"
#include "server/GameServers.h"

#include <thread>

Pace::Pace(const std::string& gate, const std::string& worldFile, DateTime start) {
    if (gate.empty()) {
        Clock::SetDate(start.ticks); // follows the frames from now on
        _servers = std::make_unique<GameServers>(GameServers::Settings{.worldFile = worldFile, .isStepped = true});
    }
    NetworkUtility::SetGateURI(_servers ? _servers->GateAddress() : gate);
    setenv("KIVENDO_GATE", NetworkUtility::GateURI().c_str(), 1); // as ./play does
    NetworkUtility::ClearAllService();
}

Pace::~Pace() = default;

GameServers& Pace::Servers() {
    if (!_servers) throw std::runtime_error("only local servers take commands, and KIVENDO_GATE names others");
    return *_servers;
}

void Pace::Frame() {
    if (_servers)
        Frame(frameTime);
    else
        Engine::Step(WaitForNextFrame());
    if (afterFrame) afterFrame();
}

void Pace::Frame(float seconds) {
    WaitForServers(); // they deal with the requests of a frame at the time of that frame
    _servers->PassTime(seconds);
    WaitForServers();
    Engine::Step(seconds);
}

void Pace::Jump(float seconds, float longFrame) {
    for (const double end = Clock::RealTime() + seconds; Clock::RealTime() < end;) {
        if (_servers)
            Frame(longFrame);
        else
            Frame();
        if (interrupt) interrupt();
    }
}

// Hundreds of frames pass here while a server thinks, but in the game it answers at once. What it holds back on purpose
// isn't waited for.
void Pace::WaitForServers() {
    const auto latest = SteadyClock::now() + _patience;
    for (std::string awaited; !(awaited = FindAwaited()).empty();) {
        if (SteadyClock::now() > latest) {
            _patience = std::chrono::seconds(5); // whoever plays on may have to wait in each frame
            throw std::runtime_error("time stands still, since " + awaited + " doesn't come");
        }
        std::this_thread::sleep_for(std::chrono::microseconds(50));
    }
}

std::string Pace::FindAwaited() {
    if (CountAwaitedCalls() > 0) return "a web answer";
    if (Worker::IsWorking()) return "the result of a worker";
    return TcpConnection::CountTraffic() != _servers->CountTraffic() ? "a message" : "";
}

// The servers don't know whether the client still waits for what they hold back. When there are fewer calls than that,
// it has given some up, and those that it makes meanwhile will be answered. The oldest are forgotten first.
int Pace::CountAwaitedCalls() {
    const int heldBack = _servers->CountHeldBack(), running = HttpCall::CountRunning();
    const int forgotten = std::max(0, std::exchange(_heldBack, heldBack) - heldBack);
    _givenUp = std::max({0, _givenUp - forgotten, heldBack - running});
    return running - (heldBack - _givenUp);
}

double Pace::WaitForNextFrame() {
    using Seconds = std::chrono::duration<double>;
    std::this_thread::sleep_until(_lastFrame + Seconds(Player::FrameTime));
    SteadyClock::time_point now = SteadyClock::now();
    return Seconds(now - std::exchange(_lastFrame, now)).count();
}
