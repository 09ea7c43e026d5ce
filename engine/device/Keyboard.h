#pragma once

#include "engine/device/DeviceResult.h"

#include <string>

// The phone's own keyboard with a line above it, for a text that has no field in the game. Where there is one, the
// player opens the keyboard by touching it.
class Keyboard {
public:
    virtual ~Keyboard() = default;
    virtual bool IsSupported() const = 0;
    virtual void Open(int characterLimit, DeviceAnswer<std::string> done) = 0; // cancelled when put away without Done
};
