#pragma once

#include "tools/sounds/Sound.h"

// What a room and an echo answer to a sound. Where the whole loops, they answer as if it had played before.
Sound MakeReverb(const Sound& sound, float seconds, bool loops);
// Thrown from side to side; each answer has this part of the last one's strength.
Sound MakeEcho(const Sound& sound, float delay, float feedback, bool loops);
