// Stepping 10,000 waiting tasks, against bare coroutine resumes. At most 3 times as long.
#include "bench/Bench.h"
#include "engine/core/Clock.h"
#include "engine/task/TaskRunner.h"

namespace {

struct Bare {
    struct promise_type {
        Bare get_return_object() { return {std::coroutine_handle<promise_type>::from_promise(*this)}; }
        // A new coroutine waits before its body, so creating one adds nothing to the count.
        std::suspend_always initial_suspend() { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() {}
    };
    std::coroutine_handle<> handle;
};

Bare CountBare(int* count) {
    // The increment comes after the wait: the first resume only reaches the first suspension, and
    // the count rises from the second one on.
    for (;; ++*count) co_await std::suspend_always();
}

Task<> CountFrames(int* count) {
    for (;; ++*count) co_await Wait::NextFrame();
}

} // namespace

int main() {
    int count = 0;
    std::vector<std::coroutine_handle<>> bare;
    for (int i = 0; i < 10'000; ++i) {
        bare.push_back(CountBare(&count).handle);
        StartGlobalTask(CountFrames(&count));
    }
    auto step = [] {
        Clock::Advance(0.01);
        TaskRunner::Instance().StepFrame();
    };
    auto resume = [&] {
        // One round resumes all 10,000 handles, which matches one StepFrame over as many tasks, so
        // the ratio holds for a single task as well.
        for (std::coroutine_handle<> handle : bare) handle.resume();
    };
    Bench::PrintRatio("stepping a task / resuming a coroutine", Bench::MeasureRatio(step, resume), 1, 3);
}
