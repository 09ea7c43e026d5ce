#pragma once

#include "engine/scene/Component.h"

class EaseCurve;
class SkeletonGraphic;
class TextLabel;

// Everything that moves by itself.
class MotionPage : public Component {
    COMPONENT(MotionPage, Component)
protected:
    void Start() override;
    void Update() override;
    void OnDisabled() override;

private:
    void OnSpeed(float speed); // of the game's time
    void OnAgain();

    Ref<EaseCurve> _curve;
    Ref<SkeletonGraphic> _sign;
    Ref<TextLabel> _clock;
};
