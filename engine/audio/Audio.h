#pragma once

#include "engine/core/Action.h"
#include "engine/core/Vector.h"

// The sound of the device as a whole.
namespace Audio {

// Opens the device. Without one, or in tests, sounds run silently and keep the same times.
void Start(bool isSilent);
void Shutdown();
bool IsSilent();
// Once a frame. Playback times change only here, so that all of a frame see the same; a silent run counts the frame's
// time, so that tests are exact.
void Update();
void SetPaused(bool isPaused); // in the background
// The seconds from this frame until a sound is heard that starts now. Whoever counts along with a song begins so late.
double Delay();
void SetListener(Vector3 position);
Vector3 Listener();
float Volume();
void SetVolume(float volume); // of everything
// Headphones were plugged in or out, or the device went away and another one took over. What was playing has stopped by
// now, except for loops: whoever needs the rest of a song starts it again where it should be.
Event<>& OnDeviceChanged();

} // namespace Audio
