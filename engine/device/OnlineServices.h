#pragma once

#include "engine/device/DeviceResult.h"

// The online services that belong to the engine.
class OnlineServices {
public:
    virtual ~OnlineServices() = default;
    virtual void Start(std::string environment, DeviceAnswer<> done) = 0;
};
