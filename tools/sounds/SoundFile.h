#pragma once

#include "tools/sounds/Sound.h"

#include <string>

// Writes a .wav or .ogg file. The same sound gives the same bytes.
void WriteSound(const std::string& file, const Sound& sound);
