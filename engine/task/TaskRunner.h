#pragma once

#include "engine/task/Task.h"

#include <vector>

// Steps all running tasks in the order in which they were started.
class TaskRunner {
public:
    static TaskRunner& Instance();

    // Runs the task at once up to its first wait. It belongs to the component and ends when the component's object is
    // deactivated or destroyed; without one it belongs to the whole run.
    TaskHandle Start(Task<> task, Component* owner);
    void StopAll(const Component& owner);

    // The places of the frame at which tasks go on.
    void StepFrame();
    void StepFixed();
    void StepEndOfFrame();
    void Clear(); // stops everything

    size_t Count() const { return _tasks.size(); }

private:
    void Step(Wait::Kind from, Wait::Kind to);
    std::vector<std::shared_ptr<RunningTask>> _tasks;
    int _stepping = 0;
    bool _hasEnded = false;
};

// For flows that belong to no component and outlive scenes.
inline TaskHandle StartGlobalTask(Task<> task) { return TaskRunner::Instance().Start(std::move(task), nullptr); }
