/*
 * Evaluates a keyed curve as cubic pieces between neighbouring keys, and converts it from and to
 * text. Parsing collects all keys first and then computes slopes for those that came without them.
 * Evaluation expects keys in rising order of time, which the parser enforces.
 */
#include "engine/tween/AnimationCurve.h"

#include "engine/core/Text.h"

float AnimationCurve::Evaluate(float time) const {
    if (keys.empty()) return 0;
    float first = keys.front().time, length = keys.back().time - first;
    // The floor also wraps times before the first key: with keys from 0 to 2, -0.5 becomes 1.5.
    if (isLooping && length > 0) time = first + (time - first) - length * std::floor((time - first) / length);
    // Finds the first key strictly later than the time, so a.time <= time < b.time and the span
    // below cannot be 0.
    auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float t, const Key& key) { return t < key.time; });
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;
    const Key &a = next[-1], &b = *next;
    float span = b.time - a.time, t = (time - a.time) / span;
    // Cubic Hermite weights, which add up to 1. The slopes are per unit of time, hence the factor
    // span in the sum.
    float fromStart = (1 + 2 * t) * (1 - t) * (1 - t), fromEnd = t * t * (3 - 2 * t);
    return fromStart * a.value + fromEnd * b.value + span * t * (1 - t) * ((1 - t) * a.outSlope - t * b.inSlope);
}

void AnimationCurve::Smooth(size_t key) {
    auto slope = [&](size_t from, size_t to) {
        float span = keys[to].time - keys[from].time;
        return span > 0 ? (keys[to].value - keys[from].value) / span : 0;
    };
    // A missing neighbour counts as slope 0, so at either end the sum below is just the slope
    // towards the only neighbour.
    float before = key > 0 ? slope(key - 1, key) : 0, after = key + 1 < keys.size() ? slope(key, key + 1) : 0;
    bool isEnd = key == 0 || key + 1 == keys.size();
    // Flat at a summit; elsewhere never so steep that the way overshoots a neighbour.
    float steepest = 3 * std::min(std::abs(before), std::abs(after));
    // With slopes 1 before and 10 after, the mean 5.5 is cut to 3.
    float between = isEnd                 ? before + after
                    : before * after <= 0 ? 0
                                          : std::clamp((before + after) / 2, -steepest, steepest);
    keys[key].inSlope = keys[key].outSlope = between;
}

static bool Parse(std::string_view text, void* value) {
    // Filled apart from the target, which stays unchanged when parsing fails.
    AnimationCurve curve;
    std::vector<size_t> smooth;
    for (const std::string& part : Text::Split(text, ";")) {
        std::string key = Text::Trim(part);
        if (key.empty()) continue;
        if (key == "loop") {
            curve.isLooping = true;
            continue;
        }
        std::vector<float> numbers;
        if (!ParseText(TypeOf<std::vector<float>>(), key, &numbers)) return false;
        if (numbers.size() != 2 && numbers.size() != 4) return false;
        // Times must rise strictly; equal ones would leave a span of 0.
        if (!curve.keys.empty() && numbers[0] <= curve.keys.back().time) return false;
        if (numbers.size() == 2) {
            // Only noted here, because smoothing needs the following key too. Keys with four
            // numbers keep their slopes.
            smooth.push_back(curve.keys.size());
            numbers.resize(4);
        }
        curve.keys.push_back({numbers[0], numbers[1], numbers[2], numbers[3]});
    }
    for (size_t key : smooth) curve.Smooth(key);
    *static_cast<AnimationCurve*>(value) = std::move(curve);
    return true;
}

static std::string Format(const void* value) {
    const auto& curve = *static_cast<const AnimationCurve*>(value);
    std::string text = curve.isLooping ? "loop" : "";
    // Keys are written with their slopes, so smoothed ones are not computed anew on reading. The
    // order of the fields in Key is the order in the text.
    for (const AnimationCurve::Key& key : curve.keys)
        text += (text.empty() ? "" : "; ") + FormatText(TypeOf<Vector4>(), &key);
    return text;
}

template <> const TypeInfo& TypeOf<AnimationCurve>() {
    static const TypeInfo type = Describing::MakeValueType<AnimationCurve>("AnimationCurve", &Parse, &Format);
    return type;
}
