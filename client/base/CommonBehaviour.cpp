/*
 * Runs delayed calls as tasks started on the component itself, and describes a component as its
 * type in brackets and its name.
 */
#include "client/base/CommonBehaviour.h"

#include "client/base/CommonUtility.h"

DESCRIBE(CommonBehaviour)

TaskHandle CommonBehaviour::Invoke(Action<void()> action, float delay) {
    return StartTask(CommonUtility::CallAfter(Wait::Seconds(delay), std::move(action)));
}

std::string CommonBehaviour::ToString() const { return "[" + GetType().name + "] " + Name(); }
