#pragma once

#include "engine/audio/AudioClip.h"

// Sounds that are computed.
namespace Drums {

enum Kind { Kick, Snare, Hat, Clap, Bass, Bell };

Shared<AudioClip> Make(Kind kind);
Shared<AudioClip> MakeLoop(); // two bars of a beat, in stereo

} // namespace Drums
