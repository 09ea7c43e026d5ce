#pragma once

#include "client/avatar/color/CustomGradient.h"

// How the colours of a gradient are mixed. Times go from 0 to 1; y points up.
namespace ColorPickerUtility {

// There is at least one key. Discrete gives the next one.
Color32 Evaluate(const std::vector<ColorKey>& keys, float time, BlendMode blendMode);
// Those in use come in over the source, one after the other.
Color32 EvaluateCorner(Color32 sourceColor, float xTime, float yTime, const std::vector<ColorWithExistence>& corners);
Color32 EvaluateSegment(Color32 sourceColor, float xTime, float yTime, const std::vector<ColorWithExistence>& segments);

} // namespace ColorPickerUtility
