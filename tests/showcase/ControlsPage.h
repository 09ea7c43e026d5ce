#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/Component.h"

class Slider;
class TextLabel;

// Writes down what the widgets tell.
class ControlsPage : public Component {
    COMPONENT(ControlsPage, Component)
public:
    void Say(const std::string& line);

private:
    void OnSwitch(bool isOn);
    void OnChoice(int choice);
    void OnNumber(float number);
    void OnVolume(float volume);
    void OnScroll(Vector2 position);

    Ref<TextLabel> _log;
    std::vector<std::string> _lines;
    Ref<Slider> _gauge;        // follows the volume
    Ref<RectTransform> _place; // in the list
};
