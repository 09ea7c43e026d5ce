#include "tools/sounds/Master.h"

#include <algorithm>
#include <deque>

namespace {

// One of the two filters that stand for the ear, at 48 kHz (ITU-R BS.1770).
class EarFilter {
public:
    EarFilter(float b0, float b1, float b2, float a1, float a2) : _b0(b0), _b1(b1), _b2(b2), _a1(a1), _a2(a2) {}
    Frame Next(Frame in) {
        Frame out = in * _b0 + _s1;
        _s1 = in * _b1 - out * _a1 + _s2;
        _s2 = in * _b2 - out * _a2;
        return out;
    }

private:
    float _b0, _b1, _b2, _a1, _a2;
    Frame _s1, _s2;
};

float ToLoudness(double power) { return static_cast<float>(-0.691 + 10 * std::log10(std::max(power, 1e-12))); }

// The mean of the blocks that are louder than the gate.
double GatedPower(const std::vector<double>& blocks, float gate) {
    double sum = 0;
    int count = 0;
    for (double power : blocks)
        if (ToLoudness(power) > gate) {
            sum += power;
            ++count;
        }
    return count ? sum / count : 0;
}

float Peak(Frame frame) { return std::max(std::abs(frame.left), std::abs(frame.right)); }

// Turns loud moments down a little before they come, and slowly up again.
void Limit(Sound& sound, float ceiling, bool loops) {
    constexpr size_t Ahead = Rate * 3 / 1000;
    const float release = 1 - Fade(1.0 / Rate, 0.25);
    size_t size = sound.size(), total = loops ? size * 2 : size;
    std::deque<std::pair<size_t, float>> lowest; // of the gains of the next frames
    std::vector<float> recent(Ahead, 1.f);
    double sum = Ahead;
    float gain = 1;
    Sound result(size);
    for (size_t i = 0; i < total + Ahead; ++i) {
        float needed = loops || i < size ? std::min(1.f, ceiling / std::max(Peak(sound[i % size]), 1e-6f)) : 1;
        while (!lowest.empty() && lowest.back().second >= needed) lowest.pop_back();
        lowest.emplace_back(i, needed);
        if (lowest.front().first + Ahead < i) lowest.pop_front();
        gain = std::min(lowest.front().second, gain + (1 - gain) * release);
        sum += gain - recent[i % Ahead];
        recent[i % Ahead] = gain;
        if (i >= Ahead) result[(i - Ahead) % size] = sound[(i - Ahead) % size] * static_cast<float>(sum / Ahead);
    }
    sound = std::move(result);
}

} // namespace

float MeasureLoudness(const Sound& sound, double blockSeconds) {
    // Blocks overlap: each is four steps long.
    size_t step = ToFrames(blockSeconds / 4);
    std::vector<double> steps(std::max<size_t>(4, (sound.size() + step - 1) / step));
    EarFilter head(1.5351249f, -2.6916962f, 1.1983928f, -1.6906593f, 0.7324808f);
    EarFilter lows(1, -2, 1, -1.9900475f, 0.9900722f);
    for (size_t i = 0; i < steps.size(); ++i) {
        float sum = 0;
        for (size_t at = i * step; at < std::min(sound.size(), (i + 1) * step); ++at) {
            Frame heard = lows.Next(head.Next(sound[at]));
            sum += heard.left * heard.left + heard.right * heard.right;
        }
        steps[i] = sum / (4.0 * step);
    }
    std::vector<double> blocks;
    for (size_t i = 3; i < steps.size(); ++i) blocks.push_back(steps[i] + steps[i - 1] + steps[i - 2] + steps[i - 3]);
    return ToLoudness(GatedPower(blocks, ToLoudness(GatedPower(blocks, -70)) - 10));
}

void Master(Sound& sound, float loudness, float ceiling, double blockSeconds, bool loops) {
    // Limiting takes some loudness away, which the second round gives back.
    for (int round = 0; round < 2; ++round) {
        float gain = FromDecibels(loudness - MeasureLoudness(sound, blockSeconds));
        for (Frame& frame : sound) frame = frame * gain;
        Limit(sound, ceiling, loops);
    }
}
