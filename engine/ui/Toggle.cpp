/*
 * Flips between on and off at a tap, shows a mark while on and keeps its group informed. Taps and
 * the public setters end in Set, which updates the mark, lets the group turn the others off and
 * then fires the event.
 */
#include "engine/ui/Toggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/ToggleGroup.h"

DESCRIBE(Toggle, (_isOn, Key("isOn")), (_checkmark, Key("checkmark")), (_group, Key("group")), onValueChanged)

void Toggle::OnPointerClick(PointerEventData&) {
    if (!IsInteractable()) return;
    bool isLastOfGroup = _isOn && _group && !_group->MayBeOff();
    if (!isLastOfGroup) SetOn(!_isOn);
}

void Toggle::OnEnabled() {
    Base::OnEnabled();
    ShowMark();
    // Only a toggle without a group looks at its parent, and it keeps the group it finds when it
    // is disabled.
    if (!_group && GetObject().Parent()) _group = GetObject().Parent()->GetComponent<ToggleGroup>();
    if (_group) _group->Add(*this);
}

void Toggle::OnDisabled() {
    Base::OnDisabled();
    if (_group) _group->Remove(*this);
}

void Toggle::OnFieldsSet() {
    Base::OnFieldsSet();
    ShowMark();
}

void Toggle::ShowMark() {
    if (_checkmark) _checkmark->SetEnabled(_isOn);
}

// The others go off first, so that whoever listens never sees two of them on.
void Toggle::Set(bool isOn, bool notifies) {
    if (_isOn == isOn) return;
    _isOn = isOn;
    ShowMark();
    // An inactive toggle leaves the others alone; Add settles the matter once it is enabled.
    if (isOn && _group && IsActiveAndEnabled()) _group->TurnOthersOff(*this, notifies);
    if (notifies) onValueChanged(isOn);
}
