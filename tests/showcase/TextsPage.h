#pragma once

#include "engine/scene/Component.h"

class TextLabel;

// Numbers, dates and times, as patterns write them.
class TextsPage : public Component {
    COMPONENT(TextsPage, Component)
protected:
    void Start() override;

private:
    Ref<TextLabel> _patterns, _results;
};
