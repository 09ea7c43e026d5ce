/*
 * Computes drum sounds and tones from formulas. Sound gives the level of one kind at a time since
 * its stroke; Make samples it for 0.6 seconds in mono, and MakeLoop mixes several kinds into four
 * seconds of interleaved stereo.
 */
#include "tests/showcase/Drums.h"

#include "engine/core/Vector.h"

namespace {

constexpr int Rate = 22050;
constexpr float Beat = 0.5f;

// Hashes the number of the sample, so it needs no state and gives the same noise each time. The
// upper 24 bits divided by 2^23, less 1, lie between -1 and just below 1.
float Noise(int sample) {
    uint32_t mixed = static_cast<uint32_t>(sample) * 2654435761u;
    mixed = (mixed ^ (mixed >> 15)) * 2246822519u;
    return static_cast<float>(mixed >> 8) / (1 << 23) - 1;
}

float Sound(Drums::Kind kind, float t) {
    int sample = static_cast<int>(t * Rate);
    auto tone = [&](float pitch) { return std::sin(2 * Pi * pitch * t); };
    switch (kind) {
    // The phase belongs to a falling pitch, 50 + 180 * exp(-30 * t), which starts at 230 Hz and
    // sinks towards 50.
    case Drums::Kick: return std::sin(2 * Pi * (50 * t + 6 * (1 - std::exp(-30 * t)))) * std::exp(-9 * t);
    case Drums::Snare: return (0.6f * Noise(sample) + 0.4f * tone(185)) * std::exp(-16 * t);
    case Drums::Hat: return (Noise(sample) - Noise(sample - 1)) * 0.3f * std::exp(-45 * t);
    case Drums::Clap: return Noise(sample) * std::exp(-18 * t) * (t < 0.03f ? std::abs(std::sin(300 * t)) : 1) * 0.7f;
    case Drums::Bass: return (tone(55) + 0.4f * tone(110)) * std::exp(-5 * t) * 0.6f;
    default: return (tone(880) + 0.5f * tone(1320) + 0.3f * tone(2217)) * std::exp(-5 * t) * 0.4f;
    }
}

// Maps -1, 0 and 1 to -32767, 0 and 32767. Louder levels are cut there instead of wrapping round.
int16_t ToSample(float level) { return static_cast<int16_t>(std::lround(Clamp01(level / 2 + 0.5f) * 65534) - 32767); }

} // namespace

Shared<AudioClip> Drums::Make(Kind kind) {
    std::vector<int16_t> samples;
    for (int i = 0; i < Rate * 6 / 10; ++i)
        samples.push_back(ToSample(Sound(kind, static_cast<float>(i) / Rate) * 0.8f));
    return std::make_shared<AudioClip>(std::move(samples), 1, Rate);
}

Shared<AudioClip> Drums::MakeLoop() {
    std::vector<int16_t> samples;
    for (int i = 0; i < static_cast<int>(Rate * Beat * 8); ++i) {
        float t = static_cast<float>(i) / Rate, beat = t / Beat;
        // sinceHalf starts anew at 0.25 s, 0.75 s and so on, which puts hat and bass between the
        // beats.
        float sinceBeat = std::fmod(t, Beat), sinceHalf = std::fmod(t + Beat / 2, Beat);
        float middle = Sound(Kick, sinceBeat) * 0.6f + (static_cast<int>(beat) % 2 ? Sound(Clap, sinceBeat) * 0.4f : 0);
        float left = Sound(Hat, sinceHalf) * 0.5f, right = Sound(Bass, sinceHalf) * 0.4f;
        samples.push_back(ToSample(middle + left));
        samples.push_back(ToSample(middle + right));
    }
    return std::make_shared<AudioClip>(std::move(samples), 2, Rate);
}
