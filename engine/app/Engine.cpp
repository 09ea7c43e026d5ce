#include "engine/app/Engine.h"

#include "engine/animation/Animating.h"
#include "engine/app/Screen.h"
#include "engine/app/Window.h"
#include "engine/app/Worker.h"
#include "engine/audio/Audio.h"
#include "engine/content/Preferences.h"
#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"
#include "engine/core/MachineClock.h"
#include "engine/input/Input.h"
#include "engine/render/Drawable.h"
#include "engine/render/GraphicsDevice.h"
#include "engine/scene/SceneWorld.h"
#include "engine/task/TaskRunner.h"
#include "engine/tween/TweenRunner.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"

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

void Engine::Start(const Settings& settings) {
    run = {};
    Screen::Reset();
    Input::Reset();
    EventSystem::Reset();
    if (settings.hasWindow)
        Window::Open(settings.title);
    else if (settings.hasGraphics)
        GraphicsDevice::Instance().StartWithoutWindow();
    Audio::Start(!settings.hasWindow); // its thread reads settings of the library that the window has changed
}

void Engine::Step(double seconds) {
    SceneWorld& world = SceneWorld::Instance();
    Clock::Advance(seconds);
    Worker::DeliverResults();
    Audio::Update();
    Input::BeginFrame();
    world.ContinueLoading();
    EventSystem::Update();
    RunFixedSteps();
    world.RunUpdates();
    TaskRunner::Instance().StepFrame();
    TweenRunner::Instance().Step();
    Animating::StepAll();
    world.RunLateUpdates();
    Canvas::RefreshAll();
    if (Window::IsOpen()) Drawing::DrawAll(); // otherwise only pictures are drawn
    TaskRunner::Instance().StepEndOfFrame();
    world.FreeDestroyed();
    Preferences::SaveWhenSettled();
}

// And begins to count anew.
static double SecondsSince(SteadyClock::time_point& last) {
    SteadyClock::time_point now = SteadyClock::now();
    return std::chrono::duration<double>(now - std::exchange(last, now)).count();
}

// The steady clock stands still meanwhile. It is read last: a wait between the two never passes for sleep.
static double SecondsAsleep() {
    const double on = TimeSpan{MachineClock::Ticks()}.TotalSeconds();
    return on - std::chrono::duration<double>(SteadyClock::now().time_since_epoch()).count();
}

void Engine::Run() {
    SteadyClock::time_point last = SteadyClock::now();
    double asleep = SecondsAsleep();
    int quickFrames = 0;
    double rest = 0; // of the frame that the way into the background cut off: its sound was heard
    while (!run.isQuitting) {
        const double asleepBefore = asleep;
        asleep = std::max(asleep, SecondsAsleep()); // or the clock would go back after such a wait
        Clock::PassInBackground(asleep - asleepBefore);
        bool wasInBackground = run.isInBackground;
        Window::ReadEvents();
        if (run.isInBackground) {
            if (!wasInBackground) rest += SecondsSince(last);
            Window::WaitForEvents(100);
            Clock::PassInBackground(SecondsSince(last));
            continue;
        }
        double seconds = SecondsSince(last) + std::exchange(rest, 0);
        Errors::Guard("a frame", [&] { Step(seconds); }); // whatever is wrong with it, the next one comes
        Window::Show();
        // The display holds frames back until it shows them. Where none does, the clock has to: a processor that draws
        // as much as it can leaves no time for the sound.
        std::chrono::nanoseconds length(1'000'000'000 / run.targetFrameRate);
        quickFrames = SteadyClock::now() - last < length * 2 / 5 ? quickFrames + 1 : 0;
        if (quickFrames > 10 || GraphicsDevice::Instance().IsProcessor()) std::this_thread::sleep_until(last + length);
    }
    SetInBackground(true); // as a phone does before it ends a game
}

void Engine::Quit() { run.isQuitting = true; }
bool Engine::IsQuitting() { return run.isQuitting; }
void Engine::SetTargetFrameRate(int framesPerSecond) { run.targetFrameRate = std::clamp(framesPerSecond, 1, 1000); }

void Engine::SetInBackground(bool isInBackground) {
    if (run.isInBackground == isInBackground) return;
    run.isInBackground = isInBackground;
    if (!isInBackground) Audio::SetPaused(false);
    SceneWorld::Instance().PauseApplication(isInBackground);
    if (isInBackground) Errors::Guard("the last frame", [] { Step(0); }); // there may be no other one
    Preferences::Save();
    if (isInBackground) Audio::SetPaused(true); // not before: Run counts the time of all this
}

void Engine::Shutdown() {
    SceneWorld::Instance().QuitApplication();
    Worker::WaitForAll();
    TaskRunner::Instance().Clear();
    TweenRunner::Instance().Clear();
    SceneWorld::Instance().Clear();
    Audio::Shutdown();
    Preferences::Save();
    if (Window::IsOpen())
        Window::Close();
    else
        GraphicsDevice::Instance().Shutdown();
}
