#pragma once

#include "client/avatar/color/CustomGradient.h"

// How the colours of a gradient are mixed. Times go from 0 to 1; y points up.
namespace ColorPickerUtility {

using MaybeColor = std::optional<Color32>;

// There is at least one key. Discrete gives the next one.
Color32 Evaluate(const std::vector<ColorKey>& keys, float time, BlendMode blendMode);
// Those that there are come in over the source, one after the other.
Color32 EvaluateCorner(Color32 sourceColor, float xTime, float yTime, MaybeColor leftTop, MaybeColor rightTop,
                       MaybeColor leftBot, MaybeColor rightBot);
Color32 EvaluateSegment(Color32 sourceColor, float xTime, float yTime, MaybeColor left, MaybeColor top,
                        MaybeColor right, MaybeColor bottom);

} // namespace ColorPickerUtility
