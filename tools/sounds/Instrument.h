#pragma once

#include "tools/sounds/Recipe.h"
#include "tools/sounds/Sound.h"

#include <set>

enum class Wave { Sine, Triangle, Saw, Square, Noise, Metal, String };

// One of the sounds that make up an instrument. Times are in seconds, pitches in semitones, levels in dB.
struct Layer {
    Wave wave = Wave::Sine;
    float level = 0, pan = 0;                // pan from -1 to 1
    float pitch = 0, hz = 0;                 // above the note, or always the same
    float voices = 1, detune = 0, width = 0; // so many at once, so many semitones apart, spread from side to side
    float glide = 0, glideTime = 0.05f;      // begins so far off its pitch; time 0: moves as long as the note lasts
    float vibrato = 0, vibratoDepth = 0.3f, vibratoDelay = 0;
    float tremolo = 0, tremoloDepth = 0.5f; // from side to side
    float fmRatio = 0, fmDepth = 1, fmTime = 0;
    // After the attack the sound falls to the part `sustain` of its level. What falls to nothing rings on after the
    // end of its note, unless it has a release.
    float attack = 0.001f, decay = 0.3f, sustain = 0, release = 0;
    float bursts = 1, burstGap = 0.01f; // a clap is several short ones
    float lowpass = 0, highpass = 0, bandpass = 0, resonance = 0;
    float sweep = 0, sweepTime = 0.1f; // octaves that the filters begin off their place; time 0 as above
    float track = 0;                   // how far the filters follow the note, from middle C on
    float damp = 0.3f;                 // of a string: 0 steel, 1 felt
    float drive = 0;
};

using Instrument = std::vector<Layer>;
using Instruments = std::map<std::string, Instrument, std::less<>>;

Instruments ReadInstruments(const std::vector<RecipeBlock>& blocks); // the blocks "instrument NAME"
// The instrument, or the wave, that a word of the line names, changed by the line's settings but for some.
Instrument FindInstrument(const Instruments& instruments, const RecipeLine& line, size_t word = 0,
                          const std::set<std::string>& ignored = {});

struct Note {
    float pitch = 60; // as in MIDI, with parts of semitones
    float length = 0.1f, velocity = 1;
    int take = 0; // no drummer hits the same way twice
    auto operator<=>(const Note&) const = default;
};
Sound PlayNote(const Instrument& instrument, const Note& note);

// Adds a sound at a frame. Where the whole loops, what sticks out at its end is heard at its beginning.
void AddSound(const Sound& sound, Sound& to, size_t at, bool loops);
