#pragma once

#include "engine/device/Microphone.h"
#include "engine/device/local/StandIn.h"

// Somebody hums into it.
class LocalMicrophone : public Microphone, StandIn {
public:
    using StandIn::StandIn;
    std::vector<std::string> Names() const override;
    std::shared_ptr<AudioClip> Start(const std::string& name, float seconds, int rate) override;
    void Stop(const std::string&) override {}
};
