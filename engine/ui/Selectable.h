#pragma once

#include "engine/core/Asset.h"
#include "engine/core/Vector.h"
#include "engine/scene/Component.h"
#include "engine/tween/TweenHandle.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/EventSystem.h"

class Graphic;
class Sprite;

// Something that the player can use. It reacts while it is interactable itself and all groups above it let it, and its
// graphic shows how it is.
class Selectable : public Component,
                   public IPointerEnterHandler,
                   public IPointerExitHandler,
                   public IPointerDownHandler,
                   public IPointerUpHandler,
                   public ICanvasGroupListener {
    COMPONENT(Selectable, Component)
public:
    enum class State { Normal, Pressed, Disabled };
    // What changes with the state.
    enum class Transition { None, Color, Sprite, Both };

    bool IsInteractable() const;
    void SetInteractable(bool isInteractable);
    State GetState() const;
    // The one that shows the state: that of its own object, unless it was given another.
    Ref<Graphic> TargetGraphic() const;

    void OnPointerEnter(PointerEventData& data) override;
    void OnPointerExit(PointerEventData& data) override;
    void OnPointerDown(PointerEventData& data) override;
    void OnPointerUp(PointerEventData& data) override;
    void OnCanvasGroupChanged() override;

protected:
    // Called with every change of the state, and at once where nobody shall see a change.
    virtual void ShowState(State state, bool isAtOnce);

    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    void Refresh(bool isAtOnce = false);
    void FadeTo(Color tint, bool isAtOnce);

    bool _isInteractable = true;
    Transition _transition = Transition::Color;
    Ref<Graphic> _targetGraphic;
    Color _pressedColor{0.75f, 0.75f, 0.75f}, _disabledColor{0.5f, 0.5f, 0.5f}; // are laid over its own one
    float _fadeDuration = 0.1f;
    Shared<Sprite> _pressedSprite, _disabledSprite;

    bool _isPressed = false, _isInside = false; // the finger
    State _shownState = State::Normal;
    TweenHandle _fade;
};
DESCRIBED_ENUM(Selectable::Transition)
