#pragma once

#include "engine/device/DeviceResult.h"

// Messages that the game's servers send to the phone itself.
class PushMessages {
public:
    virtual ~PushMessages() = default;
    virtual void Start(DeviceAnswer<> done) = 0;
    virtual void RequestToken(DeviceAnswer<std::string> done) = 0; // the address of this phone
};
