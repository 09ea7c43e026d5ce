#pragma once

#include "engine/audio/AudioClip.h"

#include <string>

class Microphone {
public:
    virtual ~Microphone() = default;
    virtual std::vector<std::string> Names() const = 0; // none on a phone without one
    // Fills the clip from now on, as fast as the time goes, until it is full or somebody stops it.
    virtual std::shared_ptr<AudioClip> Start(const std::string& name, float seconds, int rate) = 0;
    virtual void Stop(const std::string& name) = 0;
};
