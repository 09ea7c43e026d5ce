#pragma once

#include "tools/art/common/Recipe.h"

// What a part of a stage does to the music, in a round of four bars that repeats.
struct Motion {
    static constexpr int Beats = 16;
    static constexpr float BeatSeconds = 0.5f; // without a song

    Vector3 sway, bob;  // degrees and metres to either side
    Vector3 spin;       // degrees in a round
    Vector3 hop, swell; // metres and parts of its size, on every beat
    float bars = 4;     // for swaying and bobbing there and back
    float phase = 0;    // as a part of that time, or of a beat
    Vector3 scroll;     // pictures in a round
    std::string pulse;  // a letter for each beat: "x" flashes, "o" does so faintly, "." rests
    float low = 0.3f;   // how bright it is at rest

    // Takes what the line says. True when that moves it, so that it needs a point to turn around.
    bool Read(const RecipeLine& line, int copy, bool isMirrored);
    float Brightness() const { return pulse.empty() ? 1 : (1 + low) / 2; } // on average
    // For a clip. `home` is the place of the target.
    std::string Tracks(const std::string& target, Vector3 home) const;

    friend bool operator==(const Motion&, const Motion&) = default;
};

std::string ToText(Vector3 vector);
std::string ToText(Color color);
