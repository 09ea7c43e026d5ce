/*
 * Mixes the colours of a gradient in 8-bit channels. Evaluate looks for the keys on both sides of
 * a time and mixes them; EvaluateCorner and EvaluateSegment lay optional colours over a source in
 * turn, so the later ones partly cover the earlier.
 */
#include "client/avatar/color/ColorPickerUtility.h"

static Color32 Mix(Color32 from, Color32 to, float share) {
    share = Clamp01(share);
    // The fraction is cut off: halfway from 0 to 255 gives 127.
    auto mix = [share](unsigned char a, unsigned char b) { return static_cast<unsigned char>(a + (b - a) * share); };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

static Color32 MixIn(Color32 source, const ColorPickerUtility::MaybeColor& color, float share) {
    return color ? Mix(source, *color, share) : source;
}

// The keys must be sorted by time. With keys at 0, 0.5 and 1, a time of 0.7 lies between the last
// two and gives a share of 0.4. Before the first key, both pointers end on that key, and the test
// of the distance avoids a division by zero.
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

Color32 ColorPickerUtility::EvaluateCorner(Color32 sourceColor, float xTime, float yTime, MaybeColor leftTop,
                                           MaybeColor rightTop, MaybeColor leftBot, MaybeColor rightBot) {
    sourceColor = MixIn(sourceColor, leftTop, (1 - xTime) * yTime);
    sourceColor = MixIn(sourceColor, rightTop, xTime * yTime);
    sourceColor = MixIn(sourceColor, rightBot, xTime * (1 - yTime));
    return MixIn(sourceColor, leftBot, (1 - xTime) * (1 - yTime));
}

// The order matters: with all four colours in use, at the centre each comes in by half, so bottom
// makes up 1/2 of the result, right 1/4, top 1/8, and left and the source 1/16 each.
Color32 ColorPickerUtility::EvaluateSegment(Color32 sourceColor, float xTime, float yTime, MaybeColor left,
                                            MaybeColor top, MaybeColor right, MaybeColor bottom) {
    sourceColor = MixIn(sourceColor, left, 1 - xTime);
    sourceColor = MixIn(sourceColor, top, yTime);
    sourceColor = MixIn(sourceColor, right, xTime);
    return MixIn(sourceColor, bottom, 1 - yTime);
}
