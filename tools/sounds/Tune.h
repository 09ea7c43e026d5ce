#pragma once

#include "tools/sounds/Harmony.h"
#include "tools/sounds/Instrument.h"

#include <optional>

// A piece of music, written as a plan:
//     tune Music/Sunrise.ogg tempo=120 key=Am
//         kick  deep-kick         level=-6          // a track: its name, its instrument, how loud it is
//         bass  round-bass C2 up  level=-7 duck=6   // from where its numbers count; "up": from the chord's root
//         pad   soft-pad   C4     level=-14 reverb=-10 duck=8
//     part verse 8                                  // so many bars
//         chords Am7 F C G,G7                       // one a bar, or several
//         kick  x...x...x...x...*7 x...x...x.x.xxX. // one word a bar; repeated to the end of the part
//         bass  1-..1.8...1-5-..                    // steps of the scale (a is 10); - holds, . is silent
//         pad   x--------------- lowpass=300>5000   // x is the whole chord, o softly, X with force
//     part chorus 8 like=verse                      // the same, but for the rows that follow
//     play verse chorus verse
class Tune {
public:
    Tune(const Instruments& instruments, const RecipeBlock& head);
    void Read(const RecipeBlock& block); // "part" or "play"
    Sound Play() const;

    double BarLength() const { return 240 / _tempo; }
    double Length() const { return _length; } // seconds, 0 when the plan names none
    std::vector<int> PartStarts() const;      // the bar with which each begins
    int FirstBar(const RecipeLine& line, const std::string& part) const;
    struct Onset {
        double start, length; // seconds
        int pitch;            // the highest that sounds
    };
    std::vector<Onset> Onsets(const RecipeLine& line, const std::string& track) const;

private:
    struct Range {
        float from, to;
    };
    struct Row {
        RecipeLine line;
        std::vector<std::string> bars;
        std::map<std::string, Range> moves; // of level, lowpass and highpass over the part
    };
    struct Part {
        int length = 0;                         // in bars
        Range level{0, 0};                      // of everything
        std::vector<std::vector<Chord>> chords; // of each bar
        std::map<std::string, Row> rows;
    };
    struct Track {
        std::string name;
        Instrument instrument;
        int from = 60;
        bool isDrum = false, isAboveChord = false;
        float level = -10, reverb = -99, echo = -99, duck = 0;
    };
    struct Step {
        char sign = '.';
        double place = 0, start = 0, end = 0; // in the bar, and seconds
        const Chord* chord = nullptr;
    };
    struct PlayedNote {
        double start;
        Note note;
    };

    void ReadTrack(const Instruments& instruments, const RecipeLine& line);
    static Range ReadRange(const RecipeLine& line, const std::string& text);
    void ReadRow(const RecipeLine& line, Part& part);
    double Swing(double beats) const;
    std::vector<Step> Steps(const Track& track) const;
    std::vector<PlayedNote> Notes(const Track& track) const;
    std::vector<int> Pitches(const Track& track, const Chord& chord, char sign) const;
    Sound PlayTrack(const Track& track, const std::vector<float>& duck) const;
    void Move(const Track& track, Sound& sound) const;
    std::vector<float> DuckCurve() const;

    RecipeLine _head;
    float _tempo = 120, _swing = 0, _level = 0, _reverb = 1.8f, _echo = 0.75f, _echoFeedback = 0.4f, _length = 0,
          _loops = 0;
    Key _key;
    std::vector<Track> _tracks;
    std::map<std::string, Part> _parts;
    std::vector<const Part*> _order;
};
