/*
 * Reads the names of notes, keys and chords and finds the pitches that belong to them. The parsers
 * share TakeName, which takes the letter and its sign off the text and leaves the rest to the
 * caller: an octave, a mode or a kind of chord. Voicing and ScaleNote then place these tones,
 * which have no octave of their own, at or above a given pitch. Text that can't be read ends in an
 * exception.
 */
#include "tools/sounds/Harmony.h"

#include <algorithm>
#include <charconv>
#include <map>
#include <stdexcept>
#include <string_view>

namespace {

// In C++ the remainder of a negative number is negative or zero: -1 must become 11.
int Wrap(int pitch) { return ((pitch % 12) + 12) % 12; }
// The lowest pitch at or above `from` with the name of the tone: from 60, tone 7 gives 67 and tone
// 0 gives 60 itself.
int UpFrom(int from, int tone) { return from + Wrap(tone - from); }

// Reads a name like "F#" and takes it off the text.
int TakeName(std::string_view& text) {
    constexpr int white[] = {9, 11, 0, 2, 4, 5, 7}; // from A
    if (text.empty() || text[0] < 'A' || text[0] > 'G') throw std::runtime_error("a note begins with A to G");
    int tone = white[text[0] - 'A'];
    text.remove_prefix(1);
    if (text.starts_with('#') || text.starts_with('b')) {
        tone += text[0] == '#' ? 1 : -1;
        text.remove_prefix(1);
    }
    return tone;
}

// Semitones above the root, which must come first because Voicing may skip the first entry. Tones
// above 12 are those of the next octave, such as 14 for the ninth.
const std::map<std::string, std::vector<int>, std::less<>> chordTones = {{"", {0, 4, 7}},
                                                                         {"m", {0, 3, 7}},
                                                                         {"7", {0, 4, 7, 10}},
                                                                         {"maj7", {0, 4, 7, 11}},
                                                                         {"m7", {0, 3, 7, 10}},
                                                                         {"6", {0, 4, 7, 9}},
                                                                         {"m6", {0, 3, 7, 9}},
                                                                         {"9", {0, 4, 7, 10, 14}},
                                                                         {"add9", {0, 4, 7, 14}},
                                                                         {"madd9", {0, 3, 7, 14}},
                                                                         {"maj9", {0, 4, 7, 11, 14}},
                                                                         {"m9", {0, 3, 7, 10, 14}},
                                                                         {"sus4", {0, 5, 7}},
                                                                         {"sus2", {0, 2, 7}},
                                                                         {"7sus4", {0, 5, 7, 10}},
                                                                         {"13", {0, 4, 7, 10, 21}},
                                                                         {"dim", {0, 3, 6}},
                                                                         {"m7b5", {0, 3, 6, 10}},
                                                                         {"aug", {0, 4, 8}},
                                                                         {"5", {0, 7}},
                                                                         {"m11", {0, 3, 7, 10, 17}},
                                                                         {"9sus4", {0, 5, 7, 10, 14}},
                                                                         {"7b9", {0, 4, 7, 10, 13}},
                                                                         {"69", {0, 4, 7, 9, 14}}};

} // namespace

// "F#5" is 6 + 12 * 6 = 78. The octave must take up all the text that is left, so "F#" and "F#5x"
// are errors; "C-1" is 0.
int ParsePitch(const std::string& text) {
    std::string_view rest = text;
    int tone = TakeName(rest), octave = 0;
    auto [end, error] = std::from_chars(rest.data(), rest.data() + rest.size(), octave);
    if (error != std::errc() || end != rest.data() + rest.size()) throw std::runtime_error("an octave ends a note");
    return tone + 12 * (octave + 1);
}

Key ParseKey(const std::string& text) {
    std::string_view rest = text;
    Key key{.tonic = Wrap(TakeName(rest)), .scale = {0, 2, 4, 5, 7, 9, 11}};
    if (rest == "m")
        key.scale = {0, 2, 3, 5, 7, 8, 10};
    else if (!rest.empty())
        throw std::runtime_error("a key is major (\"A\") or minor (\"Am\")");
    return key;
}

// "G/B" has the root 7, the bass 11 and the empty kind, which is major. Without a slash the bass
// is the root. As a slash begins the bass, the chord with sixth and ninth is written "69".
Chord ParseChord(const std::string& text) {
    std::string_view rest = text;
    Chord chord;
    chord.root = chord.bass = Wrap(TakeName(rest));
    if (size_t slash = rest.find('/'); slash != rest.npos) {
        std::string_view bass = rest.substr(slash + 1);
        chord.bass = Wrap(TakeName(bass));
        rest = rest.substr(0, slash);
    }
    auto found = chordTones.find(rest);
    if (found == chordTones.end()) throw std::runtime_error("there is no chord \"" + text + "\"");
    chord.tones = found->second;
    return chord;
}

// "Am7" from 60 gives 60, 64, 67, 69: the root A isn't the lowest, as each tone goes to its first
// place from 60 up.
std::vector<int> Voicing(const Chord& chord, int from) {
    std::vector<int> pitches;
    // Of five tones the bass has the root.
    for (size_t i = chord.tones.size() > 4 ? 1 : 0; i < chord.tones.size(); ++i)
        pitches.push_back(UpFrom(from, chord.root + chord.tones[i]));
    std::ranges::sort(pitches);
    return pitches;
}

// In C major from 60, with start 0, degree 3 goes 60, 62, 64. Degree 1 stays on the first note,
// and 0 is one step below it. The scale must not be empty, or the searches find no note to stop
// at.
int ScaleNote(const Key& key, const Chord& chord, int start, int from, int degree) {
    auto isInKey = [&](int pitch) { return std::ranges::count(key.scale, Wrap(pitch - key.tonic)) > 0; };
    auto isInChord = [&](int pitch) {
        return std::ranges::any_of(chord.tones, [&](int tone) { return Wrap(chord.root + tone - pitch) == 0; });
    };
    int pitch = UpFrom(from, start);
    while (!isInKey(pitch)) ++pitch;
    for (int step = degree - 1; step != 0; step -= step > 0 ? 1 : -1) do
            pitch += step > 0 ? 1 : -1;
        while (!isInKey(pitch));
    if (isInChord(pitch)) return pitch;
    // In C major over A7, the note C (60) gives way to C# (61), which is in the chord but not in
    // the key. Over a C chord an F stays, since its neighbour E belongs to the key.
    for (int neighbour : {pitch + 1, pitch - 1})
        if (isInChord(neighbour) && !isInKey(neighbour)) return neighbour;
    return pitch;
}
