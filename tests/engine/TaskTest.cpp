/*
 * Tests when coroutine tasks run, wait, stop and fail under the TaskRunner. The tasks write what
 * they do into a list of steps, and the tests drive the clock and the runner by hand and compare
 * that list. Clock and runner are shared by all tests, so the clock is reset before each one and
 * leftover tasks are cleared after it.
 */
#include "engine/core/Clock.h"
#include "engine/core/Errors.h"
#include "engine/scene/SceneObject.h"
#include "engine/task/TaskRunner.h"

#include <gtest/gtest.h>

namespace {

using Steps = std::vector<std::string>;

class TaskTest : public testing::Test {
protected:
    void SetUp() override { Clock::Reset(); }
    void TearDown() override { TaskRunner::Instance().Clear(); }
    // The clock has to move before the runner steps: without that, StepFrame still belongs to the
    // same frame and doesn't resume a task that began in it.
    static void Frame(double seconds = 0.1) {
        Clock::Advance(seconds);
        TaskRunner::Instance().StepFrame();
        TaskRunner::Instance().StepEndOfFrame();
    }
};

// Leaves the name when it begins and the name with "!" when it is resumed. The name is taken by
// value because it is used again after the wait, when the caller's temporary string is gone.
Task<> Note(Steps* steps, std::string name, Wait wait) {
    steps->push_back(name);
    co_await wait;
    steps->push_back(name + "!");
}

TEST_F(TaskTest, RunsAtOnceAndGivesUpAtLeastOneFrame) {
    Steps steps;
    for (Wait wait : {Wait::NextFrame(), Wait::Seconds(0), Wait::RealSeconds(0)}) {
        steps.clear();
        StartGlobalTask(Note(&steps, "a", wait));
        EXPECT_EQ(steps, Steps{"a"});
        TaskRunner::Instance().StepFrame(); // the frame in which it began
        EXPECT_EQ(steps, Steps{"a"});
        Frame();
        EXPECT_EQ(steps, (Steps{"a", "a!"}));
    }
}

TEST_F(TaskTest, ScaledWaitsStandStillWithTheTimeScale) {
    Steps steps;
    StartGlobalTask(Note(&steps, "scaled", Wait::Seconds(0.25f)));
    StartGlobalTask(Note(&steps, "real", Wait::RealSeconds(0.25f)));
    Clock::SetTimeScale(0);
    // Three frames of 0.1 make 0.3 seconds, enough for a wait of 0.25. The scaled wait gains
    // nothing from them at scale 0 and needs three more afterwards.
    for (int i = 0; i < 3; ++i) Frame();
    EXPECT_EQ(steps, (Steps{"scaled", "real", "real!"}));
    Clock::SetTimeScale(1);
    for (int i = 0; i < 3; ++i) Frame();
    EXPECT_EQ(steps.back(), "scaled!");
}

Task<int> Add(int a, int b) {
    co_await Wait::NextFrame();
    if (b < 0) throw std::runtime_error("negative");
    co_return a + b;
}

Task<> Sum(Steps* steps) {
    int sum = co_await Add(1, 2);
    steps->push_back(std::to_string(sum));
    try {
        co_await Add(1, -1);
    } catch (const std::exception& error) {
        steps->push_back(error.what());
    }
}

TEST_F(TaskTest, PartsGiveTheirResultAndTheirErrorToTheWaiter) {
    Steps steps;
    TaskHandle sum = StartGlobalTask(Sum(&steps));
    // The first frame gives 3, and the second Add begins within it. That one waits for the next
    // frame before it throws, hence two frames.
    Frame();
    Frame();
    EXPECT_EQ(steps, (Steps{"3", "negative"}));
    EXPECT_FALSE(sum.IsRunning());
}

Task<> WaitFor(TaskHandle other, Steps* steps) {
    co_await other;
    steps->push_back("over");
}

TEST_F(TaskTest, WaitersGoOnWhenATaskEndsOrIsStopped) {
    Steps steps;
    TaskHandle noted = StartGlobalTask(Note(&steps, "a", Wait::NextFrame()));
    StartGlobalTask(WaitFor(noted, &steps));
    Frame();
    EXPECT_EQ(steps, (Steps{"a", "a!", "over"})) << "in the same frame";
    noted = StartGlobalTask(Note(&steps, "b", Wait::NextFrame()));
    TaskHandle waiter = StartGlobalTask(WaitFor(noted, &steps));
    // Stopping twice must do no harm, and the waiter goes on though the task never got to its end.
    noted.Stop();
    noted.Stop();
    Frame();
    EXPECT_EQ(steps.back(), "over");
    EXPECT_FALSE(waiter.IsRunning());
}

// Lives in a coroutine as a local, so its note shows when the coroutine's locals are destroyed.
struct AtEnd {
    Steps* steps;
    ~AtEnd() { steps->push_back("freed"); }
};

Task<> StopItself(std::shared_ptr<TaskHandle> self, Steps* steps) {
    AtEnd end{steps};
    // The task runs at once up to here, before StartGlobalTask has returned the handle that is put
    // into self. Stop may be called through it only after this wait.
    co_await Wait::NextFrame();
    self->Stop();
    steps->push_back("goes on");
    co_await Wait::NextFrame();
    steps->push_back("never");
}

TEST_F(TaskTest, AStoppedTaskGoesOnToItsNextWaitOnly) {
    Steps steps;
    auto self = std::make_shared<TaskHandle>();
    *self = StartGlobalTask(StopItself(self, &steps));
    Frame();
    Frame();
    EXPECT_EQ(steps, (Steps{"goes on", "freed"}));
}

TEST_F(TaskTest, AConditionMayStopItsOwnTask) {
    auto self = std::make_shared<TaskHandle>();
    *self = StartGlobalTask([](std::shared_ptr<TaskHandle> self) -> Task<> {
        co_await Wait::Until([self] {
            self->Stop();
            return self->IsRunning();
        });
    }(self));
    Frame();
    Frame();
    EXPECT_FALSE(self->IsRunning());
    // The runner has to let go of a task that is stopped while its condition is being asked.
    EXPECT_EQ(TaskRunner::Instance().Count(), 0u);
}

TEST_F(TaskTest, AnErrorThatReachesNobodyIsReported) {
    Steps reported;
    Errors::SetListener([&](const std::string& message) { reported.push_back(message); });
    StartGlobalTask(
        []() -> Task<> { co_await Wait::Until([]() -> bool { throw std::runtime_error("bad condition"); }); }());
    Frame();
    ASSERT_EQ(reported.size(), 1u);
    EXPECT_NE(reported[0].find("bad condition"), std::string::npos);
}

TEST_F(TaskTest, EndsWithTheObjectOfItsComponent) {
    Steps steps;
    SceneObject& object = SceneObject::Create();
    TaskHandle task = object.GetTransform().StartTask(Note(&steps, "a", Wait::NextFrame()));
    // Switching the object off ends the task at once, with no frame in between.
    object.SetActive(false);
    EXPECT_FALSE(task.IsRunning());
    DestroyNow(&object);
}

TEST_F(TaskTest, EndOfFrameAndFixedStepsHaveTheirPlaces) {
    Steps steps;
    StartGlobalTask(Note(&steps, "end", Wait::EndOfFrame()));
    StartGlobalTask(Note(&steps, "fixed", Wait::FixedStep()));
    TaskRunner::Instance().StepFrame();
    // Just the two notes from the start: StepFrame resumes neither of these waits.
    EXPECT_EQ(steps.size(), 2u);
    TaskRunner::Instance().StepEndOfFrame();
    EXPECT_EQ(steps.back(), "end!");
    TaskRunner::Instance().StepFixed();
    EXPECT_EQ(steps.back(), "fixed!");
}

} // namespace
