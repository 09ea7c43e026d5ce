/*
 * Delayed calls run as tasks of the behaviour: Invoke moves the action into a coroutine, which
 * waits and then calls it.
 */
#include "client/app/CommonBehaviour.h"

DESCRIBE(CommonBehaviour)

static Task<> CallLater(Action<void()> action, float delay) {
    co_await Wait::Seconds(delay);
    action();
}

TaskHandle CommonBehaviour::Invoke(Action<void()> action, float delay) {
    return StartTask(CallLater(std::move(action), delay));
}

std::string CommonBehaviour::ToString() const { return "[" + GetType().name + "] " + Name(); }
