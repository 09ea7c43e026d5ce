#pragma once

#include "engine/scene/Component.h"

// Bars that jump as if to music. It has one; the others are copies.
class Equalizer : public Component {
    COMPONENT(Equalizer, Component)
public:
    void SetStrength(float strength) { _strength = strength; }

protected:
    void Start() override;
    void Update() override;

private:
    Ref<RectTransform> _bar;
    int _count = 16;
    float _strength = 1;
    std::vector<Ref<RectTransform>> _bars;
};
