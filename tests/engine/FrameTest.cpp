/*
 * Records the order in which the parts of a frame run. Witness adds a word to the shared list at
 * each hook it takes part in, and its task and tween do the same. A test first steps the engine
 * once to get the start over with, clears the list, and compares what follows. The last test uses
 * the machine's clock instead, to see which game clocks count a sleep.
 */
#include "engine/animation/Animating.h"
#include "engine/app/Engine.h"
#include "engine/app/Worker.h"
#include "engine/core/Clock.h"
#include "engine/core/MachineClock.h"
#include "engine/core/Text.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/task/TaskRunner.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

#include <gtest/gtest.h>

namespace {

std::vector<std::string> calls;

// Takes part in every phase of a frame. Its graphic is filled when the frame is drawn.
class Witness : public Image, public IAnimated, public IPointerDownHandler {
    COMPONENT(Witness, Image)
public:
    void Animate() override { calls.push_back("animation"); }
    void OnPointerDown(PointerEventData&) override { calls.push_back("input"); }
    void Fill(Geometry& geometry) const override {
        calls.push_back("drawing");
        Image::Fill(geometry);
    }

protected:
    // The image is enabled before it joins the animated ones and leaves them before it is
    // disabled, so Animate isn't called on a disabled one.
    void OnEnabled() override {
        Image::OnEnabled();
        Animating::Add(*this);
    }
    void OnDisabled() override {
        Animating::Remove(*this);
        Image::OnDisabled();
    }
    void OnApplicationPause(bool isPaused) override { calls.push_back(isPaused ? "background" : "foreground"); }
    void FixedStep() override { calls.push_back("fixed step"); }
    void Start() override {
        calls.push_back("start");
        StartTask(Watch());
        Tween::DelayedCall(this, 0, [] { calls.push_back("tween"); });
    }
    void Update() override { calls.push_back("update"); }
    void LateUpdate() override {
        calls.push_back("late update");
        SetColor({0, 0, static_cast<float>(calls.size()) / 100}); // so that it has to be drawn anew
    }
    void OnDestroyed() override { calls.push_back("destroyed"); }

private:
    // Runs on from frame to frame and never returns by itself, so a frame shows where a task wakes
    // at its start and at its end.
    Task<> Watch() {
        for (;;) {
            co_await Wait::NextFrame();
            calls.push_back("task");
            co_await Wait::EndOfFrame();
            calls.push_back("end of frame");
        }
    }
};
DESCRIBE(Witness)

TEST(Frame, HasItsPhasesInOrder) {
    Engine::Start({.title = "test", .hasWindow = false, .hasGraphics = false});
    SceneObject::Create("Camera").AddComponent<Camera>()->GetObject().SetTag("MainCamera");
    SceneObject& canvas = SceneObject::CreateRect("Canvas");
    canvas.AddComponent<Canvas>();
    Ref<Witness> witness = SceneObject::CreateRect("Witness", &canvas).AddComponent<Witness>();
    Engine::Step(0.02);
    calls.clear();

    // These are asked for in another order than the expected one, so the list shows the engine's
    // order. The tween's delay of 0.01 is over within the step of 0.02.
    Worker::Post([] { calls.push_back("result"); });
    Input::Feed({.kind = Input::Event::Kind::TouchDown, .position = {640, 360}});
    Tween::DelayedCall(witness.Get(), 0.01f, [] { calls.push_back("tween"); });
    // Destruction waits for the end of the frame: the witness still goes through each phase before
    // its last word.
    Destroy(witness);
    Engine::Step(0.02);
    EXPECT_EQ(Text::Join(calls, ", "),
              "result, input, fixed step, update, task, tween, animation, late update, drawing, "
              "end of frame, destroyed");
    Engine::Shutdown();
}

// What a component does in the background's hook may need a frame to take effect, and no other one comes.
TEST(Frame, FollowsTheWayIntoTheBackgroundAlsoWhenTheGameEnds) {
    Engine::Start({.title = "test", .hasWindow = false, .hasGraphics = false});
    SceneObject::CreateRect("Witness").AddComponent<Witness>();
    Engine::Step(0.01);
    calls.clear();
    // Quitting comes before the loop starts, and Run must still call the pause hook and play one
    // whole frame. Without a canvas nothing is drawn.
    Engine::Quit();
    Engine::Run();
    EXPECT_EQ(Text::Join(calls, ", "), "background, update, task, animation, late update, end of frame");
    Engine::Shutdown();
}

TEST(Frame, CountsTheTimeAsleepAsInTheBackground) {
    constexpr double Night = 8 * 60 * 60;
    Engine::Start({.title = "test", .hasWindow = false, .hasGraphics = false});
    // The lambda captures nothing, so its coroutine can outlive the temporary that started it.
    StartGlobalTask([]() -> Task<> {
        co_await Wait::NextFrame();
        MachineClock::LetSleep(Night);
        co_await Wait::NextFrame();
        MachineClock::LetSleep(-Night / 2); // as far as the game can tell, when it is held up while it reads its clocks
        co_await Wait::NextFrame();
        Engine::Quit();
    }());
    Engine::Run();
    // The step back must not be taken off: counting it would leave four hours instead of eight.
    EXPECT_NEAR(Clock::Uptime(), Night, 60);
    EXPECT_LT(Clock::RealTime(), 60) << "music, dances and time-outs go on where they were";
    Engine::Shutdown();
}

} // namespace
