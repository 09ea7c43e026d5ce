#include "engine/app/Engine.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneWorld.h"
#include "engine/task/TaskRunner.h"
#include "engine/tween/TweenRunner.h"

#include <thread>

namespace {

struct Run {
    bool isQuitting = false, isInBackground = false;
    int targetFrameRate = 60;
    double fixedTime = 0; // that the fixed steps are behind
} run;

using SteadyClock = std::chrono::steady_clock;

void RunFixedSteps() {
    run.fixedTime += Clock::DeltaTime();
    for (; run.fixedTime >= Clock::FixedDeltaTime(); run.fixedTime -= Clock::FixedDeltaTime()) {
        SceneWorld::Instance().RunFixedSteps();
        TaskRunner::Instance().StepFixed();
    }
}

} // namespace

void Engine::Start(const Settings& settings) { run = {}; }

void Engine::Step(double seconds) {
    SceneWorld& world = SceneWorld::Instance();
    Clock::Advance(seconds);
    world.ContinueLoading();
    RunFixedSteps();
    world.RunUpdates();
    TaskRunner::Instance().StepFrame();
    TweenRunner::Instance().Step();
    world.RunLateUpdates();
    TaskRunner::Instance().StepEndOfFrame();
    world.FreeDestroyed();
}

void Engine::Run() {
    SteadyClock::time_point last = SteadyClock::now();
    while (!run.isQuitting) {
        SteadyClock::time_point now = SteadyClock::now();
        if (run.isInBackground) {
            std::this_thread::sleep_for(std::chrono::milliseconds(50));
            last = SteadyClock::now();
            continue;
        }
        Step(std::chrono::duration<double>(now - last).count());
        last = now;
        std::this_thread::sleep_until(now + std::chrono::nanoseconds(1'000'000'000 / run.targetFrameRate));
    }
}

void Engine::Quit() { run.isQuitting = true; }
void Engine::SetTargetFrameRate(int framesPerSecond) { run.targetFrameRate = std::clamp(framesPerSecond, 1, 1000); }

void Engine::SetInBackground(bool isInBackground) {
    if (run.isInBackground == isInBackground) return;
    run.isInBackground = isInBackground;
    SceneWorld::Instance().PauseApplication(isInBackground);
}

void Engine::Shutdown() {
    SceneWorld::Instance().QuitApplication();
    TaskRunner::Instance().Clear();
    TweenRunner::Instance().Clear();
    SceneWorld::Instance().Clear();
}
