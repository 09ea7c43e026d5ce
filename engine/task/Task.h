#pragma once

#include "engine/core/Clock.h"
#include "engine/core/Object.h"

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>

class Component;

// A longer flow, written as a coroutine that is stepped once a frame:
//
//     Task<> MailBox::OpenSlowly() {
//         co_await Wait::Seconds(0.5f);
//         co_await Wait::Until([this] { return _isLoaded; });
//         int choice = co_await AskPlayer("…");   // another Task<int>: a part of this one, which ends with it
//     }
//     StartTask(OpenSlowly());
//
// A Task does nothing until it is started or awaited. Arguments are taken by value, and a lambda that is a coroutine
// captures nothing: both would dangle at the first wait. The compiler refuses most such mistakes.
template <class T = void> class Task;

// What a running task can wait for.
class Wait {
public:
    enum class Kind : uint8_t { NextFrame, Seconds, RealSeconds, EndOfFrame, FixedStep, Until, Task };

    static Wait NextFrame() { return {Kind::NextFrame}; }
    // Scaled or real time. Resumes in the first frame in which it has passed, never in the one in which it began.
    static Wait Seconds(float seconds) { return {Kind::Seconds, seconds}; }
    static Wait RealSeconds(float seconds) { return {Kind::RealSeconds, seconds}; }
    static Wait EndOfFrame() { return {Kind::EndOfFrame}; }
    static Wait FixedStep() { return {Kind::FixedStep}; }
    // Asked once a frame, at once for the first time: when it already holds, nothing is waited for. What it throws is
    // thrown where the task waits.
    static struct WaitUntil Until(std::function<bool()> condition);

    Kind kind = Kind::NextFrame;
    float seconds = 0;
};

struct WaitUntil {
    std::function<bool()> condition;
    std::exception_ptr error;
};
inline WaitUntil Wait::Until(std::function<bool()> condition) { return {std::move(condition), nullptr}; }

// What every step of a started task reads and writes. It stands here so that a wait costs no call.
struct TaskStep {
    std::coroutine_handle<> current; // the innermost part, which waits
    int64_t frame = 0;               // in which the wait began
    Wait wait;
    bool isExecuting = false, isEnded = false;
};

class RunningTask;

// A started task. Copies name the same one; it may be over, or there may be none.
class TaskHandle {
public:
    TaskHandle() = default;
    TaskHandle(std::nullptr_t) {}
    bool IsRunning() const;
    // Can be repeated. A task that stops itself goes on to its next wait and is never resumed.
    void Stop();
    explicit operator bool() const { return _task != nullptr; }
    friend bool operator==(const TaskHandle&, const TaskHandle&) = default;

private:
    friend class TaskRunner;
    friend class TaskPromise;
    explicit TaskHandle(std::shared_ptr<RunningTask> task) : _task(std::move(task)) {}
    std::shared_ptr<RunningTask> _task;
};

// The part of a coroutine's promise that doesn't depend on its result.
class TaskPromise {
public:
    // A small coroutine fits into one line of the processor's cache when it begins with the line.
    static void* operator new(size_t size) { return ::operator new(size, CacheLine); }
    static void operator delete(void* memory) { ::operator delete(memory, CacheLine); }

    std::suspend_always initial_suspend() noexcept { return {}; }
    void unhandled_exception() noexcept { _error = std::current_exception(); }

    // Back to the coroutine that awaits this one, or out of the step.
    struct FinalAwaiter {
        bool await_ready() noexcept { return false; }
        template <class P> std::coroutine_handle<> await_suspend(std::coroutine_handle<P> ended) noexcept {
            return ended.promise().Finish();
        }
        void await_resume() noexcept {}
    };
    FinalAwaiter final_suspend() noexcept { return {}; }

    struct WaitAwaiter {
        Wait wait;
        bool await_ready() { return false; }
        template <class P> void await_suspend(std::coroutine_handle<P> waiting) {
            TaskStep& step = *waiting.promise()._step;
            step.current = waiting;
            step.frame = Clock::FrameCount();
            step.wait = wait;
            if (wait.kind != Wait::Kind::NextFrame) waiting.promise().NoteBegin();
        }
        void await_resume() {}
    };
    WaitAwaiter await_transform(Wait wait) { return {wait}; }

    struct UntilAwaiter {
        WaitUntil wait;
        bool await_ready() { return wait.condition(); }
        template <class P> void await_suspend(std::coroutine_handle<P> waiting) {
            waiting.promise().SuspendUntil(wait, waiting);
        }
        void await_resume() {
            if (wait.error) std::rethrow_exception(wait.error);
        }
    };
    UntilAwaiter await_transform(WaitUntil wait) { return {std::move(wait)}; }

    // Waits for a task that was started for itself. It goes on when this one is stopped; when it is stopped, this one
    // goes on; what it throws is thrown here.
    struct HandleAwaiter {
        TaskHandle handle;
        bool await_ready() { return !handle.IsRunning(); }
        template <class P> void await_suspend(std::coroutine_handle<P> waiting) {
            waiting.promise().SuspendFor(handle, waiting);
        }
        void await_resume();
    };
    HandleAwaiter await_transform(TaskHandle handle) { return {std::move(handle)}; }

    template <class T> struct PartAwaiter;
    template <class T> PartAwaiter<T> await_transform(Task<T> part);

protected:
    void RethrowError() const {
        if (_error) std::rethrow_exception(_error);
    }

private:
    friend class TaskRunner;
    friend class RunningTask;
    static constexpr std::align_val_t CacheLine{64};
    std::coroutine_handle<> Finish() noexcept;
    void NoteBegin();                                                    // of a wait for more than the next frame
    void SuspendUntil(WaitUntil& wait, std::coroutine_handle<> waiting); // it lives in the waiting coroutine
    void SuspendFor(const TaskHandle& other, std::coroutine_handle<> waiting);
    void BeginPart(TaskPromise& part, std::coroutine_handle<> handle);

    TaskStep* _step = nullptr; // of the started task that this coroutine is, or is a part of
    std::coroutine_handle<> _parentHandle;
    std::exception_ptr _error;
};

template <class T> class [[nodiscard("start or await the task")]] Task {
public:
    struct promise_type : TaskPromise {
        Task get_return_object() { return Task(std::coroutine_handle<promise_type>::from_promise(*this)); }
        template <class U> void return_value(U&& value) { result.emplace(std::forward<U>(value)); }
        T TakeResult() {
            RethrowError();
            return std::move(*result);
        }
        std::optional<T> result;
    };
    Task(Task&& other) noexcept : _handle(std::exchange(other._handle, nullptr)) {}
    Task& operator=(Task&& other) noexcept {
        std::swap(_handle, other._handle);
        return *this;
    }
    ~Task() {
        if (_handle) _handle.destroy();
    }

private:
    friend class TaskPromise;
    friend class TaskRunner;
    explicit Task(std::coroutine_handle<promise_type> handle) : _handle(handle) {}
    std::coroutine_handle<promise_type> _handle;
};

template <> class [[nodiscard("start or await the task")]] Task<void> {
public:
    struct promise_type : TaskPromise {
        Task get_return_object() { return Task(std::coroutine_handle<promise_type>::from_promise(*this)); }
        void return_void() {}
        void TakeResult() { RethrowError(); }
    };
    Task() = default; // ends at once when it is started or awaited
    Task(Task&& other) noexcept : _handle(std::exchange(other._handle, nullptr)) {}
    Task& operator=(Task&& other) noexcept {
        std::swap(_handle, other._handle);
        return *this;
    }
    ~Task() {
        if (_handle) _handle.destroy();
    }
    explicit operator bool() const { return bool(_handle); }

private:
    friend class TaskPromise;
    friend class TaskRunner;
    explicit Task(std::coroutine_handle<promise_type> handle) : _handle(handle) {}
    std::coroutine_handle<promise_type> _handle;
};

template <class T> struct TaskPromise::PartAwaiter {
    Task<T> part;
    TaskPromise& parent;
    bool await_ready() { return !part._handle; }
    template <class P> std::coroutine_handle<> await_suspend(std::coroutine_handle<P> waiting) {
        parent.BeginPart(part._handle.promise(), waiting);
        return part._handle;
    }
    T await_resume() {
        if (part._handle) return part._handle.promise().TakeResult();
        if constexpr (!std::is_void_v<T>) throw std::logic_error("an empty task has no result");
    }
};
template <class T> TaskPromise::PartAwaiter<T> TaskPromise::await_transform(Task<T> part) {
    return {std::move(part), *this};
}

// Refuses arguments that would dangle after the first wait. The first one may be the object of a member function, or a
// lambda: its type isn't complete yet, so that nobody can check here that it captures nothing.
namespace TaskArguments {
template <class A> constexpr bool IsKept = !std::is_reference_v<A>;
template <class A>
concept Complete = requires { sizeof(std::remove_cvref_t<A>); };
template <class A> constexpr bool MayBeObject = true;
template <Complete A> constexpr bool MayBeObject<A> =
    IsKept<A> || (std::is_class_v<std::remove_cvref_t<A>> && !std::is_const_v<std::remove_reference_t<A>>);
template <class...> constexpr bool AreSafe = true;
template <class First, class... Rest> constexpr bool AreSafe<First, Rest...> =
    MayBeObject<First> && (IsKept<Rest> && ...);
} // namespace TaskArguments

template <class T, class... A> struct std::coroutine_traits<Task<T>, A...> {
    static_assert(TaskArguments::AreSafe<A...>, "a task takes its arguments by value and captures nothing");
    using promise_type = typename Task<T>::promise_type;
};
