/*
 * Turns the recipe of a tune into a finished sound. The constructor reads the head and its tracks;
 * Read then takes the parts and the line "play", which can name only parts that have been read
 * before. From there Steps lays a track's signs out in time, Notes joins them to notes, PlayTrack
 * makes these heard, and Play mixes the tracks with echo and reverb. All tracks are as long as the
 * curve from DuckCurve, so that they can be added frame by frame.
 */
#include "tools/sounds/Tune.h"

#include "tools/sounds/Filter.h"
#include "tools/sounds/Master.h"
#include "tools/sounds/Room.h"

#include <algorithm>

namespace {

// Runs what throws without a place, and says which line it was.
template <class Call> auto At(const RecipeLine& line, Call call) {
    try {
        return call();
    } catch (const std::exception& error) {
        line.Fail(error.what());
    }
}

// "x...x...*3 x.xx" are four bars.
std::vector<std::string> ReadBars(const RecipeLine& line, int length) {
    std::vector<std::string> bars;
    for (size_t i = 1; i < line.words.size(); ++i) {
        size_t star = line.words[i].find('*');
        int count = star == std::string::npos ? 1 : static_cast<int>(ParseNumber(line, line.words[i].substr(star + 1)));
        bars.insert(bars.end(), count, line.words[i].substr(0, star));
    }
    if (bars.empty()) line.Fail("the bars are missing");
    // Bars repeat until the part is full: 2 bars fit into a part of 8 four times, 3 would break
    // off.
    if (length % bars.size() != 0) line.Fail(std::to_string(bars.size()) + " bars don't fill the part");
    return bars;
}

bool IsWhole(char sign) { return sign == 'x' || sign == 'X' || sign == 'o'; } // chord, or a hit of a drum
bool IsSign(char sign) {
    return IsWhole(sign) || (sign >= '0' && sign <= '9') || (sign >= 'a' && sign <= 'f') || sign == '-' || sign == '.';
}

float Strength(char sign) {
    if (sign == 'X') return 1;
    if (sign == 'o') return 0.4f;
    return 0.75f;
}

// Drummers play what lies between the beats more softly.
float Accent(double place) {
    // The place runs from 0 to 1 over a bar of four beats: 0.25 is on a beat (1), 0.125 halfway
    // between two (0.9), 0.0625 a 16th (0.8).
    double beats = place * 4;
    if (beats == std::floor(beats)) return 1;
    return beats * 2 == std::floor(beats * 2) ? 0.9f : 0.8f;
}

void Add(Sound& to, const Sound& sound, float level) {
    for (size_t i = 0; i < to.size(); ++i) to[i] += sound[i] * level;
}

} // namespace

Tune::Tune(const Instruments& instruments, const RecipeBlock& head) : _head(head.head) {
    const SettingFields<Tune> fields = {{"tempo", {&Tune::_tempo}},
                                        {"swing", {&Tune::_swing}},
                                        {"level", {&Tune::_level}},
                                        {"reverb", {&Tune::_reverb}},
                                        {"echo", {&Tune::_echo, &Tune::_echoFeedback}},
                                        {"length", {&Tune::_length}},
                                        {"loops", {&Tune::_loops}}};
    _key = ParseKey("C");
    for (const auto& [name, value] : _head.settings)
        if (name == "key")
            _key = At(_head, [&] { return ParseKey(value); });
        else
            ApplySetting(_head, name, value, fields, *this);
    for (const RecipeLine& line : head.lines) ReadTrack(instruments, line);
}

void Tune::ReadTrack(const Instruments& instruments, const RecipeLine& line) {
    const SettingFields<Track> fields = {
        {"level", {&Track::level}}, {"reverb", {&Track::reverb}}, {"echo", {&Track::echo}}, {"duck", {&Track::duck}}};
    // The names left out here must be those of the fields above: they belong to the track, while
    // the others change the instrument.
    Track track{.name = line.Word(0, "the track"),
                .instrument = FindInstrument(instruments, line, 1, {"level", "reverb", "echo", "duck"})};
    // The third word is the pitch from which chords and degrees are placed; a line without it is a
    // drum.
    track.isDrum = line.words.size() < 3;
    if (!track.isDrum) track.from = At(line, [&] { return ParsePitch(line.words[2]); });
    track.isAboveChord = line.words.size() > 3 && line.words[3] == "up";
    for (const auto& [name, value] : line.settings)
        if (fields.contains(name)) ApplySetting(line, name, value, fields, track);
    _tracks.push_back(std::move(track));
}

void Tune::Read(const RecipeBlock& block) {
    const RecipeLine& head = block.head;
    if (head.words[0] == "play") {
        for (size_t i = 1; i < head.words.size(); ++i) {
            auto part = _parts.find(head.words[i]);
            if (part == _parts.end()) head.Fail("there is no part \"" + head.words[i] + "\"");
            // This is a pointer, so a part that is read again later under the same name changes
            // here too.
            _order.push_back(&part->second);
        }
        return;
    }
    Part part;
    // Settings work in the order they stand: like= takes over the whole part with its level, so
    // level= has to follow it to count.
    for (const auto& [name, value] : head.settings)
        if (name == "like" && _parts.contains(value))
            part = _parts[value];
        else if (name == "level")
            part.level = ReadRange(head, value);
        else
            head.Fail("only like= with a part above and level= can stand here");
    part.length = static_cast<int>(ParseNumber(head, head.Word(2, "the number of bars")));
    for (const RecipeLine& line : block.lines) ReadRow(line, part);
    // They may also come from the part that like= names. Steps divides by their number, so there
    // must be some.
    if (part.chords.empty()) head.Fail("the chords are missing");
    _parts[head.Word(1, "the name")] = std::move(part);
}

// "-9" stays, "-9>0" moves over the part.
Tune::Range Tune::ReadRange(const RecipeLine& line, const std::string& text) {
    std::vector<std::string> ends = Split(text, '>');
    return {ParseNumber(line, ends.front()), ParseNumber(line, ends.back())};
}

void Tune::ReadRow(const RecipeLine& line, Part& part) {
    if (line.Word(0, "the track") == "chords") {
        part.chords.clear();
        for (const std::string& bar : ReadBars(line, part.length)) {
            std::vector<Chord>& chords = part.chords.emplace_back();
            for (const std::string& chord : Split(bar, ','))
                chords.push_back(At(line, [&] { return ParseChord(chord); }));
        }
        return;
    }
    if (std::ranges::none_of(_tracks, [&](const Track& track) { return track.name == line.words[0]; }))
        line.Fail("there is no track \"" + line.words[0] + "\"");
    Row row{.line = line, .bars = {}, .moves = {}};
    if (line.words.size() > 1)
        row.bars = ReadBars(line, part.length);
    else
        row.bars = part.rows[line.words[0]].bars; // only its moves change
    // 96 lets through 16 and 32 steps as well as 12 and 24 for triplets, but not 5 or 10.
    for (const std::string& signs : row.bars)
        if (96 % signs.size() != 0 || !std::ranges::all_of(signs, IsSign))
            line.Fail("\"" + signs + "\" is no bar: it has 16 steps, or another number that divides it evenly");
    for (const auto& [name, value] : line.settings) {
        if (name != "level" && name != "lowpass" && name != "highpass")
            line.Fail("\"" + name + "\" can't change in a part");
        row.moves[name] = ReadRange(line, value);
    }
    // Replaces the whole row: moves taken over by like= are gone unless the line repeats them.
    part.rows[line.words[0]] = std::move(row);
}

// The second of two 16ths comes later, by up to a third of its length.
double Tune::Swing(double beats) const {
    // Each half beat is a pair of 16ths whose ends stay put while its middle moves. With swing 1
    // the middle is at 2/3, so beat 0.25 becomes 0.333; shorter steps are stretched or squeezed
    // along with it.
    double pair = std::floor(beats * 2), place = beats * 2 - pair, middle = 0.5 + _swing / 6;
    place = place < 0.5 ? place * 2 * middle : middle + (place - 0.5) * 2 * (1 - middle);
    return (pair + place) / 2;
}

std::vector<Tune::Step> Tune::Steps(const Track& track) const {
    std::vector<Step> steps;
    double bar = 0;
    for (const Part* part : _order) {
        auto row = part->rows.find(track.name);
        for (int i = 0; i < part->length; ++i, ++bar) {
            std::string signs = row == part->rows.end() ? "." : row->second.bars[i % row->second.bars.size()];
            const std::vector<Chord>& chords = part->chords[i % part->chords.size()];
            double length = 1.0 / signs.size();
            // Chords share the bar evenly: with 2 chords and 16 steps, k * 2 / 16 is 0 up to step
            // 7 and 1 from step 8. Counted from 0, step 4 of bar 2 begins at (2 + 0.25) * 4 = 9
            // beats, which is 4.5 seconds at tempo 120.
            for (size_t k = 0; k < signs.size(); ++k)
                steps.push_back({.sign = signs[k],
                                 .place = k * length,
                                 .start = Swing((bar + k * length) * 4) * 60 / _tempo,
                                 .end = Swing((bar + (k + 1) * length) * 4) * 60 / _tempo,
                                 .chord = &chords[k * chords.size() / signs.size()]});
        }
    }
    return steps;
}

std::vector<int> Tune::Pitches(const Track& track, const Chord& chord, char sign) const {
    // Each hit of a drum is at 60, the pitch that a Note has by default.
    if (track.isDrum) return {60};
    if (IsWhole(sign)) return Voicing(chord, track.from);
    int degree = sign >= 'a' ? sign - 'a' + 10 : sign - '0';
    return {ScaleNote(_key, chord, track.isAboveChord ? chord.bass : _key.tonic, track.from, degree)};
}

std::vector<Tune::PlayedNote> Tune::Notes(const Track& track) const {
    std::vector<PlayedNote> notes;
    char sign = '.'; // of the last notes
    std::vector<int> held;
    for (const Step& step : Steps(track)) {
        // The sign outlives bars and parts, so "-" can hold a note over from one to the next;
        // after "." it goes on resting.
        if (step.sign != '-') sign = step.sign;
        if (sign == '.') continue;
        std::vector<int> pitches = Pitches(track, *step.chord, sign);
        // What is held goes on, but a whole chord moves with the harmony.
        if (step.sign == '-' && (pitches == held || !IsWhole(sign))) {
            // A strike appends its notes and keeps their pitches in `held`, so the last
            // held.size() notes are those still sounding. At tempo 120 without swing, "x---" in a
            // bar of 16 grows from 0.125 to 0.5 seconds.
            for (size_t i = notes.size() - held.size(); i < notes.size(); ++i)
                notes[i].note.length = static_cast<float>(step.end - notes[i].start);
            continue;
        }
        Note note{.length = static_cast<float>(step.end - step.start), .velocity = Strength(sign)};
        if (track.isDrum) {
            note.velocity *= Accent(step.place);
            // The 16th within the beat picks one of four takes, so hits at the same place can
            // share one sound in PlayTrack.
            note.take = static_cast<int>(step.place * 16) % 4;
        }
        for (int pitch : pitches) {
            note.pitch = static_cast<float>(pitch);
            notes.push_back({step.start, note});
        }
        held = std::move(pitches);
    }
    return notes;
}

std::vector<int> Tune::PartStarts() const {
    std::vector<int> starts;
    int bar = 0;
    for (const Part* part : _order) {
        starts.push_back(bar);
        bar += part->length;
    }
    return starts;
}

int Tune::FirstBar(const RecipeLine& line, const std::string& name) const {
    auto part = _parts.find(name);
    // The order is searched by address, so a part played several times gives its first place. An
    // unknown name ends like one that isn't played.
    auto place = part == _parts.end() ? _order.end() : std::ranges::find(_order, &part->second);
    if (place == _order.end()) line.Fail("the part \"" + name + "\" isn't played");
    return PartStarts()[place - _order.begin()];
}

std::vector<Tune::Onset> Tune::Onsets(const RecipeLine& line, const std::string& name) const {
    auto track = std::ranges::find(_tracks, name, &Track::name);
    if (track == _tracks.end()) line.Fail("there is no track \"" + name + "\"");
    std::vector<Onset> onsets;
    for (const PlayedNote& played : Notes(*track)) {
        int pitch = static_cast<int>(played.note.pitch);
        // Notes of one step have the very same start, so an exact comparison is enough to join a
        // chord, which counts with its highest pitch.
        if (!onsets.empty() && onsets.back().start == played.start)
            onsets.back().pitch = std::max(onsets.back().pitch, pitch);
        else
            onsets.push_back({played.start, played.note.length, pitch});
    }
    return onsets;
}

// How far the other tracks make way for the kick drum, from 0 to 1 in every frame.
std::vector<float> Tune::DuckCurve() const {
    int bars = 0;
    for (const Part* part : _order) bars += part->length;
    // This sets the length of the whole tune: its bars, or more when `length` asks for it, which
    // leaves room to ring out. Without a kick the curve stays at 0.
    std::vector<float> curve(ToFrames(std::max<double>(bars * BarLength(), _length)));
    auto kick = std::ranges::find(_tracks, "kick", &Track::name);
    if (kick == _tracks.end()) return curve;
    constexpr double Hold = 0.04;
    double recovery = 45 / _tempo; // three quarters of a beat
    for (const PlayedNote& played : Notes(*kick))
        for (size_t start = ToFrames(played.start), i = start; i < curve.size(); ++i) {
            double time = static_cast<double>(i - start) / Rate - Hold;
            if (time > recovery) break;
            // A new hit overwrites what is left of the last one, so they don't add up. After the
            // hold the curve falls along half a cosine: to 0.5 of the velocity midway, to 0 at the
            // end.
            curve[i] = played.note.velocity * (time < 0 ? 1 : 0.5 + 0.5 * std::cos(std::numbers::pi * time / recovery));
        }
    float soft = 0;
    // Spreads the jump at each hit over some hundred frames; as a sudden change of level it would
    // click.
    for (float& value : curve) value = soft += (value - soft) * 0.01f;
    return curve;
}

Sound Tune::PlayTrack(const Track& track, const std::vector<float>& duck) const {
    Sound sound(duck.size());
    std::map<Note, Sound> played; // many notes return
    for (const PlayedNote& next : Notes(track)) {
        Note note = next.note;
        // Lengths worked out from swing and tempo can differ in their last digits; whole
        // milliseconds let equal notes meet in the map.
        note.length = std::round(note.length * 1000) / 1000;
        auto [found, isNew] = played.try_emplace(note);
        if (isNew) found->second = PlayNote(track.instrument, note);
        AddSound(found->second, sound, ToFrames(next.start), _loops != 0);
    }
    // Measured before Move and ducking, so that these really change the level instead of being
    // evened out.
    float gain = FromDecibels(track.level - MeasureLoudness(sound));
    for (Frame& frame : sound) frame = frame * gain;
    Move(track, sound);
    if (track.duck > 0)
        for (size_t i = 0; i < sound.size(); ++i) sound[i] = sound[i] * FromDecibels(-track.duck * duck[i]);
    return sound;
}

// Carries out what rows say about level and filters.
void Tune::Move(const Track& track, Sound& sound) const {
    constexpr size_t Step = 32;
    Filter low, high;
    bool isFiltered = false;
    size_t partStart = 0;
    int firstBar = 0;
    for (const Part* part : _order) {
        firstBar += part->length;
        // Counted from the beginning of the tune, so that rounding doesn't add up from part to
        // part.
        size_t partEnd = ToFrames(firstBar * BarLength());
        auto row = part->rows.find(track.name);
        auto move = [&](const char* name, float normal, float place, bool isOctaves) {
            if (row == part->rows.end() || !row->second.moves.contains(name)) return normal;
            auto [from, to] = row->second.moves.at(name);
            // Frequencies move by equal ratios: from 200 to 3200 the middle is 200 * 16^0.5 = 800.
            // Levels, being in dB, move in a straight line.
            return isOctaves ? from * std::pow(to / from, place) : from + (to - from) * place;
        };
        // Once on, the filters stay on to the end, wide open where a part asks for nothing, so
        // that their state isn't cut off at the border of a part.
        if (row != part->rows.end())
            isFiltered |= row->second.moves.contains("lowpass") || row->second.moves.contains("highpass");
        for (size_t start = partStart; start < partEnd; start += Step) {
            float place = static_cast<float>(start - partStart) / (partEnd - partStart);
            float all = part->level.from + (part->level.to - part->level.from) * place;
            float level = FromDecibels(all + move("level", 0, place, /*isOctaves=*/false));
            if (isFiltered) {
                low.Set(move("lowpass", 21000, place, /*isOctaves=*/true), 0.2f);
                high.Set(move("highpass", 10, place, /*isOctaves=*/true), 0.2f);
            }
            // Stops at the end of the part; what rings on after the last part keeps its level and
            // isn't filtered.
            for (size_t i = start; i < std::min(start + Step, partEnd); ++i) {
                if (isFiltered) sound[i] = high.High(low.Low(sound[i]));
                sound[i] = sound[i] * level;
            }
        }
        partStart = partEnd;
    }
}

Sound Tune::Play() const {
    if (_order.empty()) _head.Fail("the line \"play\" is missing");
    constexpr float Loudness = -12, Ceiling = 0.84f;
    bool loops = _loops != 0;
    std::vector<float> duck = DuckCurve();
    Sound mix(duck.size()), room(duck.size()), echo(duck.size());
    for (const Track& track : _tracks) {
        Sound sound = PlayTrack(track, duck);
        Add(mix, sound, 1);
        // At -99 or less nothing is sent. Sends are taken after level, moves and ducking, so they
        // fall with the track.
        if (track.reverb > -99) Add(room, sound, FromDecibels(track.reverb));
        if (track.echo > -99) Add(echo, sound, FromDecibels(track.echo));
    }
    // Up to here `echo` holds what the tracks send, from here on what comes back. It must be ready
    // before the reverb, which gets a part of it.
    echo = MakeEcho(echo, _echo * 60 / _tempo, _echoFeedback, loops);
    Add(mix, echo, 1);
    Add(room, echo, 0.3f);
    Add(mix, MakeReverb(room, _reverb, loops), 1);
    // A loop has to keep its end as it is, to join its beginning.
    if (!loops) FadeOut(mix, 0.5);
    // Comes last because it fits the loudness and peaks of the whole mix: a level of 3 aims at -9
    // LUFS.
    Master(mix, Loudness + _level, Ceiling, 0.4, loops);
    return mix;
}
