/*
 * Builds instruments from recipe lines and renders their notes. An instrument is a list of layers;
 * FindInstrument copies a wave or known instrument and applies the settings of a line to the copy.
 * PlayNote renders each layer with AddLayer and sums them. There a source fills small blocks,
 * which pass through the filters, the envelope, the drive and the tremolo in this order. Pitch,
 * filters and envelope are worked out anew for each block from the time since the note began.
 */
#include "tools/sounds/Instrument.h"

#include "tools/sounds/Filter.h"
#include "tools/sounds/Source.h"

namespace {

// So many frames share one pitch, loudness and filter setting.
constexpr int Step = 16;

const std::map<std::string, Wave, std::less<>> waves = {
    {"sine", Wave::Sine},   {"triangle", Wave::Triangle}, {"saw", Wave::Saw},      {"square", Wave::Square},
    {"noise", Wave::Noise}, {"metal", Wave::Metal},       {"string", Wave::String}};

// The values of a setting go to the members in the order given here.
const SettingFields<Layer> layerFields = {
    {"level", {&Layer::level}},
    {"pan", {&Layer::pan}},
    {"pitch", {&Layer::pitch}},
    {"hz", {&Layer::hz}},
    {"voices", {&Layer::voices, &Layer::detune}},
    {"width", {&Layer::width}},
    {"glide", {&Layer::glide, &Layer::glideTime}},
    {"vibrato", {&Layer::vibrato, &Layer::vibratoDepth, &Layer::vibratoDelay}},
    {"tremolo", {&Layer::tremolo, &Layer::tremoloDepth}},
    {"fm", {&Layer::fmRatio, &Layer::fmDepth, &Layer::fmTime}},
    {"attack", {&Layer::attack}},
    {"decay", {&Layer::decay}},
    {"sustain", {&Layer::sustain}},
    {"release", {&Layer::release}},
    {"bursts", {&Layer::bursts, &Layer::burstGap}},
    {"lowpass", {&Layer::lowpass}},
    {"highpass", {&Layer::highpass}},
    {"bandpass", {&Layer::bandpass}},
    {"resonance", {&Layer::resonance}},
    {"sweep", {&Layer::sweep, &Layer::sweepTime}},
    {"track", {&Layer::track}},
    {"damp", {&Layer::damp}},
    {"drive", {&Layer::drive}},
};

// Such a layer dies away by its decay alone, and the length of the note has no effect on its
// envelope.
bool RingsOut(const Layer& layer) { return layer.sustain == 0 && layer.release == 0; }
// Never quite 0, so that a note cut off by its length fades instead of breaking off.
double Release(const Layer& layer) { return std::max(layer.release, 0.01f); }

// With attack 0.01, one burst and decay 0.5, a layer falls silent after 0.01 + 0.7 = 0.71 seconds.
// If it has no sustain but a release of 0.1, a note of 0.2 seconds ends it sooner, at 0.34.
double Duration(const Layer& layer, const Note& note) {
    constexpr double Silence = 1.4; // times the time for 60 dB
    double fallen = layer.attack + (layer.bursts - 1) * layer.burstGap + layer.decay * Silence;
    if (RingsOut(layer)) return fallen;
    double released = note.length + Release(layer) * Silence;
    return layer.sustain == 0 ? std::min(fallen, released) : released;
}

float Envelope(const Layer& layer, double time, double length) {
    // After the end of the note, the loudness reached there fades. The inner call has time equal
    // to length, so it goes no deeper.
    if (time > length && !RingsOut(layer)) return Envelope(layer, length, length) * Fade(time - length, Release(layer));
    // Each burst but the last lasts one gap, and time is then counted from the next. With three
    // bursts 0.01 apart, 0.025 seconds becomes 0.005 in the last one, which alone has the attack
    // and decay.
    for (int burst = 1; burst < layer.bursts; ++burst, time -= layer.burstGap)
        if (time < layer.burstGap) return Fade(time, layer.burstGap * 1.5);
    if (time < layer.attack) return std::pow(static_cast<float>(time / layer.attack), 1.5f);
    return layer.sustain + (1 - layer.sustain) * Fade(time - layer.attack, layer.decay);
}

// What is left of a glide or sweep: it dies away, or takes as long as the note.
float Offset(float start, float seconds, double time, const Note& note) {
    // Also keeps layers without a glide or sweep from dividing by the length of the note. Without
    // a time, a glide of 12 is down to 6 halfway through the note.
    if (start == 0) return 0;
    return start * (seconds > 0 ? Fade(time, seconds) : static_cast<float>(std::max(0.0, 1 - time / note.length)));
}

float Pitch(const Layer& layer, double time, const Note& note) {
    // A fixed frequency replaces the pitch of the note: 880 Hz is 81 for every note. The layer's
    // own pitch, glide and vibrato still apply.
    float pitch = layer.hz > 0 ? 69 + 12 * std::log2(layer.hz / 440) : note.pitch;
    pitch += layer.pitch + Offset(layer.glide, layer.glideTime, time, note);
    if (layer.vibrato > 0 && time > layer.vibratoDelay) {
        double age = time - layer.vibratoDelay;
        // The vibrato reaches its full depth a quarter of a second after its delay.
        pitch += layer.vibratoDepth * std::min(1.0, age * 4) * std::sin(2 * std::numbers::pi * layer.vibrato * age);
    }
    return pitch;
}

// The filters of a layer, in a row.
class Filters {
public:
    Filters(const Layer& layer, const Note& note) : _layer(layer), _note(note) {}

    void Apply(Frame* frames, int count, double time) {
        // In octaves: with track 1 and no sweep, the note 72 doubles the frequencies.
        float octaves = Offset(_layer.sweep, _layer.sweepTime, time, _note) + _layer.track * (_note.pitch - 60) / 12;
        float factor = std::exp2(octaves);
        if (_layer.highpass > 0) {
            // Beside a lowpass the highpass stays where it is, and only the lowpass follows sweep
            // and track.
            _high.Set(_layer.highpass * (_layer.lowpass > 0 ? 1 : factor), 0);
            for (int i = 0; i < count; ++i) frames[i] = _high.High(frames[i]);
        }
        if (_layer.bandpass > 0) {
            _band.Set(_layer.bandpass * factor, _layer.resonance);
            for (int i = 0; i < count; ++i) frames[i] = _band.Band(frames[i]);
        }
        if (_layer.lowpass > 0) {
            _low.Set(_layer.lowpass * factor, _layer.resonance);
            for (int i = 0; i < count; ++i) frames[i] = _low.Low(frames[i]);
        }
    }

private:
    const Layer& _layer;
    const Note& _note;
    Filter _low, _band, _high;
};

void AddLayer(const Layer& layer, const Note& note, Sound& to) {
    size_t length = ToFrames(Duration(layer, note));
    // Layers may differ in length; the longest decides, and a shorter one must not cut what is
    // already there.
    if (to.size() < length) to.resize(length);
    std::unique_ptr<Source> source = Source::Make(layer, note);
    Filters filters(layer, note);
    float level = FromDecibels(layer.level) * note.velocity, drive = FromDecibels(layer.drive);
    float loudness = 0;
    Frame frames[Step];
    for (size_t start = 0; start < length; start += Step) {
        int count = static_cast<int>(std::min<size_t>(Step, length - start));
        double time = static_cast<double>(start) / Rate;
        source->Fill(frames, count, 440 * std::exp2((Pitch(layer, time, note) - 69) / 12), time);
        filters.Apply(frames, count, time);
        // Loudness runs in a straight line to the envelope at the end of the block. As it begins
        // at 0, even a layer without attack rises over 16 frames rather than with a click.
        float next = Envelope(layer, time + static_cast<double>(Step) / Rate, note.length),
              rise = (next - loudness) / Step;
        // Moves the sound between left and right: what one side loses the other gains.
        float side = layer.tremolo > 0 ? layer.tremoloDepth * std::sin(2 * std::numbers::pi * layer.tremolo * time) : 0;
        for (int i = 0; i < count; ++i) {
            loudness += rise;
            Frame frame = frames[i] * loudness;
            // Driven after the envelope, so quiet parts are bent less than loud ones. The division
            // keeps 1 at 1. The level comes later and doesn't change the tone.
            if (layer.drive > 0)
                frame = {std::tanh(frame.left * drive) / std::tanh(drive),
                         std::tanh(frame.right * drive) / std::tanh(drive)};
            to[start + i] += Frame{frame.left * (1 - side), frame.right * (1 + side)} * level;
        }
        // Takes away the rounding errors of the many small additions.
        loudness = next;
    }
}

void Change(const RecipeLine& line, const std::string& name, const std::string& value, Instrument& instrument) {
    for (Layer& layer : instrument) {
        Layer old = layer;
        // Overwrites the value in every layer. For level and pitch the old one is added again:
        // level=3 turns layers at -6 and -12 into -3 and -9.
        ApplySetting(line, name, value, layerFields, layer);
        // Levels and pitches of the layers stay in their relation.
        if (name == "level") layer.level += old.level;
        if (name == "pitch") layer.pitch += old.pitch;
    }
}

} // namespace

// Blocks are read in order, so an instrument can be built only from waves and instruments above
// it. A later block of the same name replaces the earlier one.
Instruments ReadInstruments(const std::vector<RecipeBlock>& blocks) {
    Instruments instruments;
    for (const RecipeBlock& block : blocks) {
        if (block.head.words.front() != "instrument") continue;
        Instrument layers;
        for (const RecipeLine& line : block.lines)
            for (const Layer& layer : FindInstrument(instruments, line)) layers.push_back(layer);
        instruments[block.head.Word(1, "the name")] = std::move(layers);
    }
    return instruments;
}

Instrument FindInstrument(const Instruments& instruments, const RecipeLine& line, size_t word,
                          const std::set<std::string>& ignored) {
    const std::string& name = line.Word(word, "an instrument");
    Instrument instrument;
    // Waves come first: an instrument with the name of a wave can't be reached.
    if (auto wave = waves.find(name); wave != waves.end())
        instrument = {Layer{.wave = wave->second}};
    else if (auto found = instruments.find(name); found != instruments.end())
        instrument = found->second;
    else
        line.Fail("there is no instrument or wave \"" + name + "\"");
    // Ignored settings are left for the caller to read from the line.
    for (const auto& [setting, value] : line.settings)
        if (!ignored.contains(setting)) Change(line, setting, value, instrument);
    return instrument;
}

Sound PlayNote(const Instrument& instrument, const Note& note) {
    Sound sound;
    for (const Layer& layer : instrument) AddLayer(layer, note, sound);
    return sound;
}

// With loops, 30 frames added at 90 to a sound of 100 fill 90 to 99 and then 0 to 19; `to` must
// not be empty then. Without loops the last 20 are dropped.
void AddSound(const Sound& sound, Sound& to, size_t at, bool loops) {
    for (size_t i = 0; i < sound.size(); ++i, ++at) {
        if (at >= to.size()) {
            if (!loops) return;
            at %= to.size();
        }
        to[at] += sound[i];
    }
}
