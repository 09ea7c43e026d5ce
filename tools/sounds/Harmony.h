#pragma once

#include <string>
#include <vector>

// Pitches are numbered in semitones as in MIDI: middle C, written C4, is 60.
int ParsePitch(const std::string& text); // "F#5"; an error for what isn't one

struct Key {
    int tonic = 0; // from 0 for C to 11
    std::vector<int> scale;
};
Key ParseKey(const std::string& text); // "A" or "F#m"

struct Chord {
    int root = 0, bass = 0;
    std::vector<int> tones; // above the root
};
Chord ParseChord(const std::string& text); // "Am7", "Fmaj9", "G/B"

// The tones of a chord from this pitch up, all within an octave: neighbouring chords then lie close together.
std::vector<int> Voicing(const Chord& chord, int from);
// The note so many steps up the scale (1 is the first), counted from a note of the key at or above `from`. Where the
// chord has a tone outside the key, it stands for its neighbour: the melody fits the chord.
int ScaleNote(const Key& key, const Chord& chord, int start, int from, int degree);
