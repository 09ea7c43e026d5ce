#include "client/avatar/color/ColorPickerUtility.h"

static Color32 Mix(Color32 from, Color32 to, float share) {
    share = Clamp01(share);
    auto mix = [share](unsigned char a, unsigned char b) { return static_cast<unsigned char>(a + (b - a) * share); };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

static Color32 MixIn(Color32 source, const std::vector<ColorWithExistence>& colors, auto place, float share) {
    const int index = static_cast<int>(place);
    return index < std::ssize(colors) && colors[index].use ? Mix(source, Color32(colors[index].color), share) : source;
}

Color32 ColorPickerUtility::Evaluate(const std::vector<ColorKey>& keys, float time, BlendMode blendMode) {
    const ColorKey *previous = &keys.front(), *next = &keys.back();
    for (const ColorKey& key : std::span(keys).first(keys.size() - 1)) {
        if (key.time <= time) previous = &key;
        if (key.time >= time) {
            next = &key;
            break;
        }
    }
    if (blendMode == BlendMode::Discrete) return Color32(next->color);
    const float distance = next->time - previous->time;
    return Mix(Color32(previous->color), Color32(next->color), distance > 0 ? (time - previous->time) / distance : 0);
}

Color32 ColorPickerUtility::EvaluateCorner(Color32 sourceColor, float xTime, float yTime,
                                           const std::vector<ColorWithExistence>& corners) {
    using enum SubBlend_Corner;
    sourceColor = MixIn(sourceColor, corners, LeftTop, (1 - xTime) * yTime);
    sourceColor = MixIn(sourceColor, corners, RightTop, xTime * yTime);
    sourceColor = MixIn(sourceColor, corners, RightBottom, xTime * (1 - yTime));
    return MixIn(sourceColor, corners, LeftBottom, (1 - xTime) * (1 - yTime));
}

Color32 ColorPickerUtility::EvaluateSegment(Color32 sourceColor, float xTime, float yTime,
                                            const std::vector<ColorWithExistence>& segments) {
    using enum SubBlend_Segment;
    sourceColor = MixIn(sourceColor, segments, Left, 1 - xTime);
    sourceColor = MixIn(sourceColor, segments, Top, yTime);
    sourceColor = MixIn(sourceColor, segments, Right, xTime);
    return MixIn(sourceColor, segments, Bottom, 1 - yTime);
}
