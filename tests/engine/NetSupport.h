#pragma once

#include "engine/app/Worker.h"
#include "engine/core/Clock.h"
#include "engine/task/TaskRunner.h"

#include <thread>

// Lets frames pass until the condition holds; false when it doesn't within a minute.
inline bool PassFramesUntil(const std::function<bool()>& condition) {
    auto latest = std::chrono::steady_clock::now() + std::chrono::minutes(1);
    while (!condition()) {
        if (std::chrono::steady_clock::now() > latest) return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Worker::DeliverResults();
    }
    return true;
}

// The same with the clock of the game, which goes on by so many seconds in each frame, and its tasks.
inline bool PassFramesUntil(const std::function<bool()>& condition, double frameTime) {
    return PassFramesUntil([&] {
        Clock::Advance(frameTime);
        TaskRunner::Instance().StepFrame();
        return condition();
    });
}

// A port of this machine where nobody listens.
int FindClosedPort();

// Stands before a local server and speaks TLS, with a certificate of its own for "localhost".
class TlsFront {
public:
    explicit TlsFront(int serverPort);
    ~TlsFront();
    int Port() const;

    // Has connections that begin meanwhile trust the certificate.
    class Trust {
    public:
        explicit Trust(const TlsFront& front);
        ~Trust();
    };

private:
    struct State;
    std::unique_ptr<State> _state;
};
