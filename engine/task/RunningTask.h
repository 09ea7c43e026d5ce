#pragma once

#include "engine/task/Task.h"

// A started task, with the parts that it awaits. Shared by the runner and the handles. What a step needs lies together
// in the memory.
class alignas(64) RunningTask : public TaskStep {
public:
    explicit RunningTask(Task<> task) : root(std::move(task)) {}

    bool isStopped = false, isErrorClaimed = false;
    uint32_t phase = 0;
    double begin = 0;
    WaitUntil* until = nullptr;
    std::shared_ptr<RunningTask> awaited;

    Task<> root;
    std::exception_ptr error;
    Component* owner = nullptr;
};
