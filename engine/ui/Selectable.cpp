/*
 * Turns pointer, canvas group and enable events into one of three states and shows it on a
 * graphic, by tint, sprite or both. The event methods note what happened and call Refresh, which
 * works out the state anew through GetState and calls ShowState when it differs from _shownState
 * or must be shown at once. A subclass that overrides the pointer events has to call these too, or
 * the flags behind GetState go stale.
 */
#include "engine/ui/Selectable.h"

#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"

DESCRIBE_ENUM(Selectable::Transition, None, Color, Sprite, Both)
DESCRIBE(Selectable, (_isInteractable, Key("interactable")), (_transition, Key("transition")),
         (_targetGraphic, Key("targetGraphic")), (_pressedColor, Key("pressedColor")),
         (_disabledColor, Key("disabledColor")), (_fadeDuration, Key("fadeDuration")),
         (_pressedSprite, Key("pressedSprite")), (_disabledSprite, Key("disabledSprite")))

bool Selectable::IsInteractable() const { return _isInteractable && CanvasGroup::AllowsInteraction(GetObject()); }

void Selectable::SetInteractable(bool isInteractable) {
    _isInteractable = isInteractable;
    Refresh();
}

Selectable::State Selectable::GetState() const {
    if (!IsInteractable()) return State::Disabled;
    // A finger that slides off while down shows Normal, and Pressed again when it comes back, as
    // _isPressed stays set until it is lifted.
    return _isPressed && _isInside ? State::Pressed : State::Normal;
}

Ref<Graphic> Selectable::TargetGraphic() const { return _targetGraphic ? _targetGraphic : GetComponent<Graphic>(); }

void Selectable::OnPointerEnter(PointerEventData&) {
    _isInside = true;
    Refresh();
}

void Selectable::OnPointerExit(PointerEventData&) {
    _isInside = false;
    Refresh();
}

void Selectable::OnPointerDown(PointerEventData&) {
    _isPressed = true;
    Refresh();
}

void Selectable::OnPointerUp(PointerEventData&) {
    _isPressed = false;
    Refresh();
}

void Selectable::OnCanvasGroupChanged() { Refresh(); }

void Selectable::OnEnabled() { Refresh(/*isAtOnce=*/true); }

void Selectable::OnDisabled() {
    _isPressed = _isInside = false;
    _shownState = State::Normal;
    // Called directly, because Refresh returns early for a component that isn't active.
    ShowState(State::Normal, /*isAtOnce=*/true);
}

void Selectable::OnFieldsSet() { Refresh(/*isAtOnce=*/true); }

void Selectable::Refresh(bool isAtOnce) {
    if (!IsActiveAndEnabled()) return;
    State state = GetState();
    // The exchange stands first, so that _shownState is brought up to date even when isAtOnce
    // alone would decide.
    if (std::exchange(_shownState, state) != state || isAtOnce) ShowState(state, isAtOnce);
}

void Selectable::ShowState(State state, bool isAtOnce) {
    if (_transition == Transition::Color || _transition == Transition::Both)
        FadeTo(state == State::Pressed ? _pressedColor : state == State::Disabled ? _disabledColor : Color(), isAtOnce);
    if (_transition == Transition::Sprite || _transition == Transition::Both) {
        if (auto image = TargetGraphic().As<Image>())
            image->SetStateSprite(state == State::Pressed    ? _pressedSprite
                                  : state == State::Disabled ? _disabledSprite
                                                             : nullptr);
    }
}

void Selectable::FadeTo(Color tint, bool isAtOnce) {
    Ref<Graphic> graphic = TargetGraphic();
    // Comes before the tint is set, or a running fade would go on and overwrite it.
    _fade.Cancel();
    if (!graphic) return;
    if (isAtOnce) return graphic->SetTint(tint);
    // Starts from the present tint: a release when it has come to 0.9 on its way to 0.75 fades
    // from 0.9, without a jump.
    _fade = Tween::Value(graphic.Get(), {graphic->Tint(), tint}, _fadeDuration,
                         [graphic](Color color) { graphic->SetTint(color); }, {.isRealTime = true});
}
