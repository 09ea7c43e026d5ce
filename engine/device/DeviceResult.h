#pragma once

#include "engine/core/Action.h"

#include <string>

// How a request to the phone ended.
struct DeviceResult {
    enum Kind { Succeeded, Cancelled, Failed }; // cancelled by the player

    Kind kind = Succeeded;
    std::string error; // why it failed, in the words of the service

    explicit operator bool() const { return kind == Succeeded; }
};

// Takes the answer to a request; what comes besides the result only counts when it succeeded.
template <class... Values> using DeviceAnswer = Action<void(DeviceResult, Values...)>;
