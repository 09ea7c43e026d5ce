#pragma once

#include "engine/scene/Component.h"
#include "engine/tween/Ease.h"

class TextLabel;

// Draws how a tween of one kind gets from its start to its end, and lets a light run along.
class EaseCurve : public Component {
    COMPONENT(EaseCurve, Component)
public:
    void Show(TweenEaseType ease);

private:
    Ref<RectTransform> _point, _dot; // the first of the line; the light
    Ref<TextLabel> _name;
};
