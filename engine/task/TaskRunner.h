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
    friend class TaskHandle;
    friend class TaskPromise;
    template <class Due> void Step(Due isDue);
    void Resume(RunningTask& task);
    void End(RunningTask& task);
    void RemoveEnded();
    void ReportUnclaimedErrors();

    std::vector<std::shared_ptr<RunningTask>> _tasks;
    std::vector<std::shared_ptr<RunningTask>> _failed; // what they threw may still reach somebody who waits
    uint32_t _phase = 1; // grows with every step, so that no wait ends in the step in which it began
    int _stepping = 0;
    bool _hasEnded = false;
};

// For flows that belong to no component and outlive scenes.
inline TaskHandle StartGlobalTask(Task<> task) { return TaskRunner::Instance().Start(std::move(task), nullptr); }
