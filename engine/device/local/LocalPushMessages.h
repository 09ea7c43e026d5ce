#pragma once

#include "engine/device/PushMessages.h"
#include "engine/device/local/Secrets.h"
#include "engine/device/local/StandIn.h"

class LocalPushMessages : public PushMessages, StandIn {
public:
    using StandIn::StandIn;
    void Start(DeviceAnswer<> done) override { Answer(_settings.startPushMessages, done); }
    void RequestToken(DeviceAnswer<std::string> done) override {
        Answer(_settings.pushToken, [=](DeviceResult result) { done(result, result ? Secrets::RandomKey() : ""); });
    }
};
