#pragma once

#include "engine/scene/Component.h"

// Rules over everything below its object: how visible it is and whether it can be used.
class CanvasGroup : public Component {
    COMPONENT(CanvasGroup, Component)
public:
    float Alpha() const { return _alpha; }
    void SetAlpha(float alpha);
    // Whether widgets react. They still stop touches.
    bool IsInteractable() const { return _isInteractable; }
    void SetInteractable(bool isInteractable);
    // Off: touches go to what lies behind.
    bool BlocksTouches() const { return _blocksTouches; }
    void SetBlocksTouches(bool blocks) { _blocksTouches = blocks; }
    bool IgnoresParents() const { return _ignoresParents; }

    // Whether all groups above let the object react.
    static bool AllowsInteraction(const SceneObject& object);

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    void TellWidgets();

    float _alpha = 1;
    bool _isInteractable = true, _blocksTouches = true, _ignoresParents = false;
    int _toldRules = 0; // that the widgets below know of
};

// Widgets that look different while they can't be used hear when a group above them changes.
struct ICanvasGroupListener {
    virtual void OnCanvasGroupChanged() = 0;
};
