#pragma once

#include "engine/device/OnlineServices.h"
#include "engine/device/local/StandIn.h"

class LocalOnlineServices : public OnlineServices, StandIn {
public:
    using StandIn::StandIn;
    void Start(std::string, DeviceAnswer<> done) override { Answer(_settings.startOnlineServices, done); }
};
