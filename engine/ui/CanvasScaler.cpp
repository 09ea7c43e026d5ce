/*
 * Works out how many pixels a canvas unit takes by comparing the screen with a reference
 * resolution. The setters store their value and mark the object as changed; ScaleFor computes the
 * scale anew from the fields at each call.
 */
#include "engine/ui/CanvasScaler.h"

#include "engine/scene/SceneObject.h"

DESCRIBE_ENUM(CanvasScaler::ScaleMode, ConstantPixelSize, ScaleWithScreenSize)
DESCRIBE_ENUM(CanvasScaler::ScreenMatchMode, MatchWidthOrHeight, Expand, Shrink)
DESCRIBE(CanvasScaler, (_scaleMode, Key("scaleMode")), (_screenMatchMode, Key("screenMatchMode")),
         (_referenceResolution, Key("referenceResolution")), (_match, Key("match")))

void CanvasScaler::SetReferenceResolution(Vector2 resolution) {
    _referenceResolution = resolution;
    GetObject().MarkChanged();
}

void CanvasScaler::SetScreenMatchMode(ScreenMatchMode mode) {
    _screenMatchMode = mode;
    GetObject().MarkChanged();
}

void CanvasScaler::SetMatch(float match) {
    _match = match;
    GetObject().MarkChanged();
}

void CanvasScaler::OnFieldsSet() { GetObject().MarkChanged(); }

float CanvasScaler::ScaleFor(Vector2 screen) const {
    if (_scaleMode == ScaleMode::ConstantPixelSize) return 1;
    // A reference side below 1 counts as 1, so the division never meets zero.
    float byWidth = screen.x / std::max(_referenceResolution.x, 1.0f);
    float byHeight = screen.y / std::max(_referenceResolution.y, 1.0f);
    switch (_screenMatchMode) {
    case ScreenMatchMode::Expand: return std::min(byWidth, byHeight);
    case ScreenMatchMode::Shrink: return std::max(byWidth, byHeight);
    default: break;
    }
    // Twice as wide and half as high cancel each other, so the mean is that of the exponents.
    if (byWidth <= 0 || byHeight <= 0) return 1;
    // With the reference 1280 x 720, a screen of 2560 x 720 gives 2 and 1. Their exponents are 1
    // and 0, so a match of 0.5 yields 2^0.5, about 1.41.
    return std::exp2(Lerp(std::log2(byWidth), std::log2(byHeight), _match));
}
