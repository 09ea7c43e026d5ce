#pragma once

#include <cstdint>

// What moves by itself and isn't a tween: animators, particles, skeleton graphics. It registers itself while it is
// enabled, and is stepped after the tweens.
class IAnimated {
public:
    virtual ~IAnimated() = default;
    virtual void Animate() = 0;
};

namespace Animating {

void Add(IAnimated& animated);
void Remove(IAnimated& animated);
void StepAll(); // once a frame

// The time of this frame for something that began in the given one: that frame adds none, nor does the one after a
// scene was loaded, which is long.
float DeltaTime(bool isRealTime, int64_t beginFrame);

} // namespace Animating
