/*
 * Builds a sound file in memory, with a header and 16-bit samples on one channel, for tests that
 * need a known level.
 */
#pragma once

#include "engine/audio/Mixer.h"

#include <string>
#include <vector>

// A wave file that holds one level.
inline std::string Hum(int16_t level, int seconds = 1) {
    std::vector<int16_t> samples(Mixer::Rate * seconds, level);
    uint32_t size = static_cast<uint32_t>(samples.size() * 2);
    // The fields lie without gaps and make 44 bytes. The first size leaves out the eight bytes up
    // to its own end, hence the 36 added to the samples.
    struct Head {
        char riff[4] = {'R', 'I', 'F', 'F'};
        uint32_t size;
        char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
        uint32_t formatSize = 16;
        uint16_t format = 1, channels = 1;
        uint32_t rate = Mixer::Rate, bytesPerSecond = Mixer::Rate * 2;
        uint16_t frameSize = 2, bits = 16;
        char data[4] = {'d', 'a', 't', 'a'};
        uint32_t dataSize;
    } head{.size = size + 36, .dataSize = size};
    std::string file(reinterpret_cast<const char*>(&head), sizeof head);
    return file.append(reinterpret_cast<const char*>(samples.data()), size);
}
