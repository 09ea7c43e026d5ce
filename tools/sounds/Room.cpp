/*
 * Computes what a room and an echo add to a sound, without the sound itself. Answer sends the
 * frames one by one through an effect, whose delays carry the past from frame to frame. In every
 * delay the oldest value has to be read before the new one is put, since Put overwrites it.
 */
#include "tools/sounds/Room.h"

#include "tools/sounds/Filter.h"

#include <array>

namespace {

class Delay {
public:
    explicit Delay(float seconds) : _values(ToFrames(seconds) + 1) {}
    float Oldest() const { return _values[_place]; }
    void Put(float value) {
        _values[_place] = value;
        if (++_place == _values.size()) _place = 0;
    }

private:
    std::vector<float> _values;
    size_t _place = 0;
};

// Smears a sound in time without colouring it.
class Diffuser {
public:
    explicit Diffuser(float seconds) : _delay(seconds) {}
    float Next(float in) {
        // An allpass: what is fed back at -0.6 is balanced by the same part fed forward, so all
        // pitches keep their strength.
        float old = _delay.Oldest(), value = in + old * -0.6f;
        _delay.Put(value);
        return old + value * 0.6f;
    }

private:
    Delay _delay;
};

// Many delays that feed each other, each losing its highs as walls do.
class Reverb {
public:
    explicit Reverb(float seconds) {
        for (int i = 0; i < Count; ++i) {
            _delays.emplace_back(Delays[i]);
            // A short delay goes round more often, so it loses less each time: at 2 seconds,
            // 0.0297 gives exp(-6.9 * 0.0297 / 2), about 0.9.
            _gains[i] = Fade(Delays[i], seconds);
        }
        _lowCut.Set(220, 0);
    }

    Frame Next(Frame in) {
        in = _lowCut.High(in);
        _early.Put(in.left);
        _earlyRight.Put(in.right);
        float left = _early.Oldest(), right = _earlyRight.Oldest();
        for (int i = 0; i < 3; ++i) {
            left = _left[i].Next(left);
            right = _right[i].Next(right);
        }
        std::array<float, Count> out;
        float sum = 0;
        for (int i = 0; i < Count; ++i) sum += out[i] = _damped[i] += (_delays[i].Oldest() - _damped[i]) * 0.72f;
        // Taking twice the mean from each value mixes the delays without changing their total
        // energy, so only the gains and the damping make the sound die away. The sum must be
        // complete before the first Put.
        for (int i = 0; i < Count; ++i) _delays[i].Put((out[i] - sum * 2 / Count) * _gains[i] + (i % 2 ? right : left));
        Frame heard;
        for (int i = 0; i < Count; i += 4) heard += Frame{out[i] - out[i + 2], out[i + 1] - out[i + 3]};
        return heard * 0.25f;
    }

private:
    static constexpr int Count = 16;
    static constexpr float Delays[Count] = {0.0297f, 0.0331f, 0.0353f, 0.0383f, 0.0399f, 0.0421f, 0.0437f, 0.0463f,
                                            0.0491f, 0.0523f, 0.0557f, 0.0587f, 0.0613f, 0.0647f, 0.0691f, 0.0733f};

    Delay _early{0.012f}, _earlyRight{0.014f};
    Diffuser _left[3] = {Diffuser(0.0047f), Diffuser(0.0083f), Diffuser(0.0127f)};
    Diffuser _right[3] = {Diffuser(0.0051f), Diffuser(0.0077f), Diffuser(0.0133f)};
    std::vector<Delay> _delays;
    std::array<float, Count> _gains, _damped{};
    Filter _lowCut;
};

class Echo {
public:
    Echo(float delay, float feedback) : _left(delay), _right(delay), _feedback(feedback) {
        _high.Set(4500, 0);
        _low.Set(300, 0);
    }
    Frame Next(Frame in) {
        Frame out{_left.Oldest(), _right.Oldest()};
        Frame back = _low.High(_high.Low(out));
        // Both sides enter on the left; what comes out there goes on to the right, and from there
        // back.
        _left.Put((in.left + in.right) / 2 + back.right * _feedback);
        _right.Put(back.left);
        return out;
    }

private:
    Delay _left, _right;
    float _feedback;
    Filter _high, _low;
};

template <class Effect> Sound Answer(const Sound& sound, Effect effect, bool loops) {
    // The answers of this first round are dropped. It leaves the delays filled with the end of the
    // loop, and the second round goes on from there.
    if (loops)
        for (Frame frame : sound) effect.Next(frame);
    Sound answer;
    answer.reserve(sound.size());
    for (Frame frame : sound) answer.push_back(effect.Next(frame));
    return answer;
}

} // namespace

Sound MakeReverb(const Sound& sound, float seconds, bool loops) { return Answer(sound, Reverb(seconds), loops); }

Sound MakeEcho(const Sound& sound, float delay, float feedback, bool loops) {
    return Answer(sound, Echo(delay, feedback), loops);
}
