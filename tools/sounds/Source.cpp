/*
 * Makes the raw signal of a layer: waves read from tables, noise, or a plucked string. Make picks
 * the kind, and Fill then delivers one stretch of frames after another; phases, random state and
 * the string's loop live on between calls, so that stretches join without a break. The pitch holds
 * for a whole stretch and may differ in the next. Sources keep a reference to their layer, which
 * must outlive them.
 */
#include "tools/sounds/Source.h"

#include <algorithm>
#include <array>
#include <cstdint>

namespace {

class Random {
public:
    // A state of 0 would stay 0 for ever; the 1 keeps seed 0 from that. The same seed gives the
    // same noise again.
    explicit Random(uint32_t seed) : _state(seed * 2654435761u + 1) {}
    float Next() { // from -1 to 1
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return static_cast<float>(static_cast<int32_t>(_state)) / 2147483648.f;
    }

private:
    uint32_t _state;
};

// One period of a wave, made of no more overtones than can be heard at its pitch: without false tones.
constexpr int TableSize = 2048;
struct Table {
    // The extra value repeats the first, so that At can blend from index 2047 onwards without a
    // test. A phase of 1 would already read past it.
    std::array<float, TableSize + 1> values{};
    float At(float phase) const { // from 0 to 1
        float place = phase * TableSize;
        int index = static_cast<int>(place);
        return values[index] + (values[index + 1] - values[index]) * (place - index);
    }
};

// The Fourier series of each wave: a saw has all overtones, falling as 1/n, a square only the odd
// ones. A triangle's odd ones fall as 1/n² with changing sign: 8/pi² for the first, -8/(9 pi²) for
// the third.
float OvertoneLevel(Wave wave, int number) {
    constexpr float pi = std::numbers::pi_v<float>;
    if (wave == Wave::Saw) return 2 / (pi * number);
    if (number % 2 == 0) return 0;
    return wave == Wave::Triangle ? (number % 4 == 1 ? 8 : -8) / (pi * pi * number * number) : 4 / (pi * number);
}

constexpr int TableCount = 11; // the last one is a sine
std::array<Table, TableCount> MakeTables(Wave wave) {
    std::array<float, TableSize> sine;
    for (int i = 0; i < TableSize; ++i) sine[i] = std::sin(2 * std::numbers::pi * i / TableSize);
    std::array<Table, TableCount> tables;
    for (int table = 0; table < TableCount; ++table) {
        std::array<float, TableSize + 1>& values = tables[table].values;
        int overtones = 1 << (TableCount - 1 - table);
        for (int number = 1; number <= overtones; ++number) {
            // The highest ones fade, so that corners don't ring.
            float x = std::numbers::pi_v<float> * number / (overtones + 1);
            // With a single overtone the level is 1, so the last table is the same sine for every
            // wave.
            float level = overtones == 1 ? 1 : OvertoneLevel(wave, number) * std::sin(x) / x;
            if (level != 0)
                for (int i = 0; i < TableSize; ++i) values[i] += level * sine[i * number % TableSize];
        }
        values[TableSize] = values[0];
    }
    return tables;
}

const Table& FindTable(Wave wave, double hz) {
    static const std::array<Table, TableCount> saw = MakeTables(Wave::Saw), square = MakeTables(Wave::Square),
                                               triangle = MakeTables(Wave::Triangle);
    if (wave == Wave::Sine) return saw.back();
    // Finds the first table whose highest overtone stays within 20000 Hz: at 440 Hz 64 overtones
    // would reach 28160 but 32 reach 14080, so it is table 5. The last one serves however high the
    // pitch.
    int table = 0;
    while (table < TableCount - 1 && hz * (1 << (TableCount - 1 - table)) > 20000) ++table;
    return (wave == Wave::Saw ? saw : wave == Wave::Triangle ? triangle : square)[table];
}

void Wrap(float& phase) { phase -= std::floor(phase); }

// One or more voices of the same wave. "Metal" is six squares that don't fit together, as in old drum machines.
class Oscillators : public Source {
public:
    Oscillators(const Layer& layer, const Note& note) : _layer(layer), _wave(layer.wave) {
        constexpr float metal[] = {1, 1.483f, 1.8f, 2.546f, 2.63f, 3.897f};
        bool isMetal = _wave == Wave::Metal;
        if (isMetal) _wave = Wave::Square;
        int count = isMetal ? 6 : std::max(1, static_cast<int>(layer.voices));
        for (int i = 0; i < count; ++i) {
            // Five voices get -1, -0.5, 0, 0.5 and 1, so the outermost are a whole detune off the
            // pitch.
            float spread = count > 1 ? 2.f * i / (count - 1) - 1 : 0; // neighbours in pitch lie on different sides
            float pan = std::clamp(layer.pan + layer.width * (i % 2 ? -spread : spread), -1.f, 1.f);
            // The squares of cosine and sine add up to 1, so the power stays the same from side to
            // side, and the root of the count keeps many voices from being louder than one. A
            // single voice in the middle has gain 1 on both sides.
            float angle = (pan + 1) * std::numbers::pi_v<float> / 4, gain = std::sqrt(2.f / count);
            // Voices begin apart, but not so far that they take each other's attack away.
            float phase = i * 0.618f + (isMetal ? note.take * 0.23f : 0);
            _voices.push_back({.phase = (phase - std::floor(phase)) / 2,
                               .ratio = isMetal ? metal[i] : std::exp2(layer.detune * spread / 12),
                               .gain = {gain * std::cos(angle), gain * std::sin(angle)}});
        }
        // The depth is in radians, while phases count in periods.
        _fmDepth = layer.fmDepth * note.velocity / (2 * std::numbers::pi_v<float>); // harder is brighter
    }

    void Fill(Frame* frames, int count, double hz, double time) override {
        std::fill_n(frames, count, Frame{});
        const Table& sine = FindTable(Wave::Sine, 0);
        float depth = _layer.fmRatio > 0 ? _fmDepth * (_layer.fmTime > 0 ? Fade(time, _layer.fmTime) : 1) : 0;
        for (Voice& voice : _voices) {
            float step = static_cast<float>(hz) * voice.ratio / Rate, modulatorStep = step * _layer.fmRatio;
            const Table& table = FindTable(_wave, hz * voice.ratio);
            for (int i = 0; i < count; ++i) {
                // Only a copy of the phase is bent; the voice's own goes on evenly, so it keeps
                // its pitch.
                float phase = voice.phase;
                if (depth > 0) Wrap(phase += depth * sine.At(voice.modulator));
                frames[i] += voice.gain * table.At(phase);
                if ((voice.phase += step) >= 1) Wrap(voice.phase);
                if ((voice.modulator += modulatorStep) >= 1) Wrap(voice.modulator);
            }
        }
    }

private:
    struct Voice {
        float phase, ratio;
        Frame gain;
        float modulator = 0;
    };

    const Layer& _layer;
    Wave _wave;
    float _fmDepth;
    std::vector<Voice> _voices;
};

class Noise : public Source {
public:
    Noise(const Layer& layer, const Note& note)
        : _layer(layer), _random(static_cast<uint32_t>(note.pitch * 8) + 77 + note.take * 1000) {}

    void Fill(Frame* frames, int count, double, double) override {
        for (int i = 0; i < count; ++i) {
            float middle = _random.Next(), side = _random.Next() * _layer.width;
            frames[i] = Frame{middle + side, middle - side} * 0.7f;
            // Panning only turns down the far side: pan 0.5 halves the left and leaves the right
            // as it is.
            frames[i].left *= 1 - std::max(0.f, _layer.pan);
            frames[i].right *= 1 + std::min(0.f, _layer.pan);
        }
    }

private:
    const Layer& _layer;
    Random _random;
};

// A plucked string: noise that runs round in a loop as long as one period and loses its edge.
class String : public Source {
public:
    String(const Layer& layer, const Note& note) : _layer(layer) {
        Random random(static_cast<uint32_t>(note.pitch * 8) + 7);
        float last = 0;
        // Soft notes start with duller noise: velocity 1 takes it as it is, velocity 0.4 goes only
        // 0.55 of the way to each new value.
        for (float& value : _loop) value = last += (random.Next() - last) * (0.25f + 0.75f * note.velocity);
    }

    void Fill(Frame* frames, int count, double hz, double) override {
        float angle = (std::clamp(_layer.pan, -1.f, 1.f) + 1) * std::numbers::pi_v<float> / 4;
        Frame gain{std::cos(angle) * 1.4f, std::sin(angle) * 1.4f};
        float edge = 0.05f + 0.45f * _layer.damp;
        // The softening below delays the loop by about `edge` frames itself, so they come off the
        // period, or the string would be flat.
        float period = std::clamp(static_cast<float>(Rate / hz) - edge, 2.f, Size - 2.f);
        // The part of a frame comes from an allpass, which takes nothing off the overtones.
        int whole = static_cast<int>(period - 0.3f);
        float rest = period - whole, allpass = (1 - rest) / (1 + rest);
        for (int i = 0; i < count; ++i) {
            float out = _loop[(_place - whole) & (Size - 1)];
            float soft = out + (_last - out) * edge;
            _last = out;
            float value = allpass * (soft - _allpassOut) + _allpassIn;
            _allpassIn = soft;
            _allpassOut = value;
            // Lost once a round, so high strings die sooner: at 440 Hz this alone leaves about
            // half after a second.
            _loop[_place++ & (Size - 1)] = value * 0.9985f;
            frames[i] = gain * value;
        }
    }

private:
    static constexpr int Size = 4096;
    const Layer& _layer;
    std::array<float, Size> _loop;
    int _place = Size;
    float _last = 0, _allpassIn = 0, _allpassOut = 0;
};

} // namespace

std::unique_ptr<Source> Source::Make(const Layer& layer, const Note& note) {
    if (layer.wave == Wave::Noise) return std::make_unique<Noise>(layer, note);
    if (layer.wave == Wave::String) return std::make_unique<String>(layer, note);
    return std::make_unique<Oscillators>(layer, note);
}
