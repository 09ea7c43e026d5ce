#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"

// Chooses how many pixels a unit of its canvas is, so that a screen laid out for one resolution fits all others.
class CanvasScaler : public Component {
    COMPONENT(CanvasScaler, Component)
public:
    enum class ScaleMode { ConstantPixelSize, ScaleWithScreenSize };
    enum class ScreenMatchMode {
        MatchWidthOrHeight, // or a mixture: see SetMatch
        Expand,             // the canvas is never smaller than the reference
        Shrink,             // nor ever larger
    };

    ScaleMode GetScaleMode() const { return _scaleMode; }
    ScreenMatchMode GetScreenMatchMode() const { return _screenMatchMode; }
    void SetScreenMatchMode(ScreenMatchMode mode);
    void SetReferenceResolution(Vector2 resolution);
    float Match() const { return _match; } // 0: the width is that of the reference, 1: the height
    void SetMatch(float match);

    float ScaleFor(Vector2 screen) const;

protected:
    void OnFieldsSet() override;

private:
    ScaleMode _scaleMode = ScaleMode::ScaleWithScreenSize;
    ScreenMatchMode _screenMatchMode = ScreenMatchMode::MatchWidthOrHeight;
    Vector2 _referenceResolution{1280, 720};
    float _match = 1;
};
DESCRIBED_ENUM(CanvasScaler::ScaleMode)
DESCRIBED_ENUM(CanvasScaler::ScreenMatchMode)
