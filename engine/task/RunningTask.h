#pragma once

#include "engine/task/Task.h"

// A started task, with the parts that it awaits. Shared by the runner and the handles.
class RunningTask {
public:
    explicit RunningTask(Task<> task) : root(std::move(task)) {}

    std::coroutine_handle<> current; // the innermost part, which waits
    Wait* wait = nullptr;      // lives in that part; none while it waits for another task
    std::shared_ptr<RunningTask> awaited;
    double begin = 0;
    int64_t frame = 0;
    uint32_t phase = 0;
    bool isExecuting = false, isEnded = false, isStopped = false, isErrorClaimed = false;

    Task<> root;
    std::exception_ptr error;
    Component* owner = nullptr;
};
