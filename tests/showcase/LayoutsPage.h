#pragma once

#include "engine/scene/Component.h"

class InputField;
class ScrollView;

// A chat whose bubbles are as large as their words.
class LayoutsPage : public Component {
    COMPONENT(LayoutsPage, Component)
protected:
    void Start() override;

private:
    void OnSend(const std::string& words);
    void OnTapSend();
    void Add(const Ref<SceneObject>& bubble, const std::string& words);

    Ref<ScrollView> _list;
    Ref<SceneObject> _others, _own; // bubbles to copy
    Ref<InputField> _field;
};
