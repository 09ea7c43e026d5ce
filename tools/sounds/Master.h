#pragma once

#include "tools/sounds/Sound.h"

// How loud a sound is to the ear, in LUFS: highs count more than lows, quiet passages don't count. Blocks are as long
// as the ear takes to judge.
float MeasureLoudness(const Sound& sound, double blockSeconds = 0.4);

// Brings a sound to a loudness without letting a peak pass the ceiling (1 is full scale).
void Master(Sound& sound, float loudness, float ceiling, double blockSeconds, bool loops);
