#pragma once

#include "engine/core/Action.h"
#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"

enum class InvokeDelayType { NextFrame, EndOfFrame, FixedStep };

// What every feature needs now and then.
namespace CommonUtility {

// Calls for later, which outlive scenes. Their handles stop them; there is none when there is nothing to call.
TaskHandle Invoke(Action<void()> action, InvokeDelayType type);
TaskHandle Invoke(Action<void()> action, int skipFrame); // inside the call when there is no frame to skip
// Until it returns false or was called so often; a count below 1 sets no limit.
TaskHandle InvokeDelayRepeat(Action<bool()> func, float delay, int count);
Task<> CallAfter(Wait wait, Action<void()> action); // for whoever wants to start it himself

template <class T> constexpr T MinMax(T value, T min, T max) { return std::max(min, std::min(max, value)); }
std::string ConvertToSimbolNumber(int64_t count); // 1.5K, 12K, 3M: cut off, never rounded up

std::string ColorToStringRGB(const Color& color); // FF8000
Color StringToColor(std::string_view text);       // the same back, with or without a "#"; white for anything else

// Whether a text has characters that need two units in UTF-16, as emojis do; and the text without them.
bool CheckEmoji(std::string_view text);
std::string ReplaceEmoji(std::string_view text);

void CopyToClipboard(const std::string& text);

// A point on the curve that the points pull at.
constexpr Vector3 BezierCurve(float t, Vector3 p0, Vector3 p1) { return (1 - t) * p0 + t * p1; }
constexpr Vector3 BezierCurve(float t, Vector3 p0, Vector3 p1, Vector3 p2) {
    return (1 - t) * BezierCurve(t, p0, p1) + t * BezierCurve(t, p1, p2);
}

// The near and far end of what the cameras of the interface see, and the room that the sorting layers share in it.
constexpr float CameraNear = -100000, CameraFar = 10000, CameraMaxClipPlane = 34900;
int GetSortingLayerIndex(std::string_view name);                // how far into that room a sorting layer begins
void SetLayer(SceneObject& object, int layerIndex, bool child); // also of the active objects below it

} // namespace CommonUtility
