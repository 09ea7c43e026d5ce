/*
 * Drives coroutines from fixed places in the frame. Start wraps a task in a RunningTask, lists it
 * and resumes it up to its first wait, where the promise notes the handle to resume. StepFrame,
 * StepFixed and StepEndOfFrame give Step a test for waits that are over, and Step resumes those
 * tasks. Finished and stopped tasks pass through End, which frees the coroutine but leaves the
 * entry in _tasks until no step walks the list. Errors gather in _failed and are reported at the
 * end of the frame unless a waiting task has claimed them.
 */
#include "engine/task/TaskRunner.h"

#include "engine/core/Clock.h"
#include "engine/core/Errors.h"
#include "engine/scene/SceneObject.h"
#include "engine/task/RunningTask.h"
#include "engine/task/TaskCancelled.h"

bool TaskHandle::IsRunning() const { return _task && !_task->isEnded && !_task->isStopped; }

void TaskHandle::Stop() {
    if (!IsRunning()) return;
    _task->isStopped = true;
    // A task that stops itself still runs on the coroutine frame that End would destroy, so it is
    // only marked; Resume or StepFrame ends it once control is back.
    if (!_task->isExecuting) TaskRunner::Instance().End(*_task);
}

static RunningTask& TaskOf(TaskStep* step) { return *static_cast<RunningTask*>(step); }

void TaskPromise::NoteBegin() {
    RunningTask& task = TaskOf(_step);
    task.phase = TaskRunner::Instance()._phase;
    task.begin = task.wait.kind == Wait::Kind::RealSeconds ? Clock::RealTime() : Clock::Time();
}

void TaskPromise::SuspendUntil(WaitUntil& wait, std::coroutine_handle<> waiting) {
    RunningTask& task = TaskOf(_step);
    task.current = waiting;
    task.frame = Clock::FrameCount();
    task.wait.kind = Wait::Kind::Until;
    task.until = &wait;
}

void TaskPromise::SuspendFor(const TaskHandle& other, std::coroutine_handle<> waiting) {
    RunningTask& task = TaskOf(_step);
    task.current = waiting;
    task.wait.kind = Wait::Kind::Task;
    task.awaited = other._task;
}

// A part shares its parent's step, so its waits land in the same RunningTask and `current` becomes
// the innermost handle.
void TaskPromise::BeginPart(TaskPromise& part, std::coroutine_handle<> waiting) {
    part._step = _step;
    part._parentHandle = waiting;
}

static bool IsCancellation(const std::exception_ptr& error) {
    try {
        std::rethrow_exception(error);
    } catch (const TaskCancelled&) {
        return true;
    } catch (...) {
        return false;
    }
}

// A finished part hands over straight to the coroutine that awaited it. The root has no parent: it
// marks the task as ended and returns a handle that does nothing, which brings control back to
// Resume.
std::coroutine_handle<> TaskPromise::Finish() noexcept {
    if (_parentHandle) return _parentHandle;
    _step->isEnded = true;
    if (_error && !IsCancellation(_error)) TaskOf(_step).error = _error;
    return std::noop_coroutine();
}

void TaskPromise::HandleAwaiter::await_resume() {
    if (!handle._task || !handle._task->error) return;
    handle._task->isErrorClaimed = true;
    std::rethrow_exception(handle._task->error);
}

TaskRunner& TaskRunner::Instance() {
    static TaskRunner runner;
    return runner;
}

TaskHandle TaskRunner::Start(Task<> task, Component* owner) {
    if (!task) return nullptr;
    if (owner && (owner->_isDestroyed || !owner->GetObject().IsActive()))
        throw std::logic_error("a task can't start: the object \"" + owner->Name() + "\" is inactive or destroyed");
    auto running = std::make_shared<RunningTask>(std::move(task));
    running->root._handle.promise()._step = running.get();
    running->current = running->root._handle;
    running->owner = owner;
    if (owner) ++owner->_taskCount;
    // Listed before it runs, since End looks up a failed task in the list and the first stretch
    // may already throw.
    _tasks.push_back(running);
    Resume(*running);
    return TaskHandle(running);
}

void TaskRunner::Resume(RunningTask& task) {
    // Cleared before resuming, or the repeated walk in Step would see the ended task again and
    // resume this one out of a later wait.
    if (task.wait.kind == Wait::Kind::Task) [[unlikely]]
        task.awaited = nullptr;
    task.isExecuting = true;
    task.current.resume();
    task.isExecuting = false;
    if (task.isEnded || task.isStopped) End(task);
}

void TaskRunner::End(RunningTask& task) {
    task.isEnded = true;
    _hasEnded = true;
    if (task.owner) --task.owner->_taskCount;
    task.owner = nullptr;
    // Destructors of what the coroutine held may do anything, also ask for this very task.
    Task<> root = std::move(task.root);
    task.current = nullptr;
    task.awaited = nullptr;
    if (!task.error) return;
    for (const auto& running : _tasks)
        if (running.get() == &task) _failed.push_back(running);
}

void TaskRunner::StopAll(const Component& owner) {
    if (!owner._taskCount) return;
    // By index, since Stop can run destructors, and a task started there may move the vector's
    // storage.
    for (size_t i = 0; i < _tasks.size(); ++i)
        if (_tasks[i]->owner == &owner) TaskHandle(_tasks[i]).Stop();
    // A task that runs right now ends at its next wait, and must not look at its owner any more.
    for (const auto& task : _tasks)
        if (task->owner == &owner) {
            // Without an owner, End won't lower the count a second time.
            task->owner = nullptr;
            --owner._taskCount;
        }
}

// Whoever waits for a task goes on in the step in which that one ended, so the walk is repeated while tasks end.
template <class Due> void TaskRunner::Step(Due isDue) {
    ++_phase;
    ++_stepping;
    // Tasks started during the walk are left out: Start has already run them to their first wait.
    size_t count = _tasks.size();
    for (size_t i = 0; i < count; ++i) {
        // They and their coroutines lie all over the memory: asking for them ahead saves a third of the time.
        __builtin_prefetch(_tasks[std::min(i + 8, count - 1)].get());
        __builtin_prefetch(_tasks[std::min(i + 4, count - 1)]->current.address());
        RunningTask& task = *_tasks[i];
        if (!task.isEnded && !task.isExecuting && isDue(task)) Resume(task);
    }
    // If A waits for B and B for C, the end of C resumes B; should B end too, A follows in the
    // same pass or the next, wherever it stands in the list.
    for (bool goesOn = _hasEnded; goesOn;) {
        goesOn = false;
        for (size_t i = 0; i < _tasks.size(); ++i) {
            auto task = _tasks[i];
            if (!task->awaited || !task->awaited->isEnded || task->isEnded || task->isExecuting) continue;
            Resume(*task);
            goesOn = true;
        }
    }
    // Steps may be nested, and removing entries would shift the indices of the outer walks, so the
    // outermost one does it.
    if (--_stepping == 0 && _hasEnded) RemoveEnded();
}

void TaskRunner::RemoveEnded() {
    _hasEnded = false;
    std::erase_if(_tasks, [](const auto& task) { return task->isEnded && !task->isExecuting; });
}

void TaskRunner::StepFrame() {
    const int64_t frame = Clock::FrameCount();
    const double time = Clock::Time(), realTime = Clock::RealTime();
    Step([=, this](RunningTask& task) {
        if (task.frame >= frame) return false;
        if (task.wait.kind == Wait::Kind::NextFrame) [[likely]]
            return true;
        switch (task.wait.kind) {
        // As 32-bit numbers, so that a tenth of a second has passed after a frame of a tenth.
        case Wait::Kind::Seconds: return static_cast<float>(time - task.begin) >= task.wait.seconds;
        case Wait::Kind::RealSeconds: return static_cast<float>(realTime - task.begin) >= task.wait.seconds;
        case Wait::Kind::Until: {
            // Stays true when the condition throws, so that the task is resumed with the error
            // kept in `until`.
            bool holds = true;
            task.isExecuting = true; // the condition lies in the coroutine, and may stop this very task
            try {
                holds = task.until->condition();
            } catch (...) {
                task.until->error = std::current_exception();
            }
            task.isExecuting = false;
            if (task.isStopped) End(task);
            return holds && !task.isEnded;
        }
        default: return false;
        }
    });
}

void TaskRunner::StepFixed() {
    // The phase is captured before Step raises it. With 7 here the step runs as 8: a wait noted at
    // 7 or less may end, one that begins during the step notes 8 and stays for the next.
    Step([phase = _phase](const RunningTask& task) {
        return task.wait.kind == Wait::Kind::FixedStep && task.phase <= phase;
    });
}

void TaskRunner::StepEndOfFrame() {
    Step([phase = _phase](const RunningTask& task) {
        return task.wait.kind == Wait::Kind::EndOfFrame && task.phase <= phase;
    });
    ReportUnclaimedErrors();
}

void TaskRunner::ReportUnclaimedErrors() {
    for (const auto& task : std::exchange(_failed, {}))
        if (!task->isErrorClaimed) Errors::Report(task->error, "a task");
}

void TaskRunner::Clear() {
    for (size_t i = 0; i < _tasks.size(); ++i) TaskHandle(_tasks[i]).Stop();
    if (!_stepping) RemoveEnded();
    ReportUnclaimedErrors();
}
