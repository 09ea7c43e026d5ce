#pragma once

#include "engine/scene/Component.h"

class Toggle;

// Turns the pages of the showcase, which shows everything that the engine can do. Each page is a template,
// "Showcase/<name of its tab>", that is made when its tab is chosen.
class Showcase : public Component {
    COMPONENT(Showcase, Component)
protected:
    void Start() override;

private:
    void OnTab();

    std::vector<Ref<Toggle>> _tabs;
    Ref<SceneObject> _place; // of the page
    Ref<SceneObject> _page;
};
