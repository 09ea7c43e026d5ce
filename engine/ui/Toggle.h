#pragma once

#include "engine/core/Binding.h"
#include "engine/ui/Selectable.h"

class ToggleGroup;

// A switch that the player turns on and off with a tap. Of those in one group, one is on at a time.
class Toggle : public Selectable, public IPointerClickHandler {
    COMPONENT(Toggle, Selectable)
public:
    BindableEvent<bool> onValueChanged;

    bool IsOn() const { return _isOn; }
    void SetOn(bool isOn) { Set(isOn, /*notifies=*/true); }
    // No event, neither of this one nor of those that the group turns off.
    void SetOnWithoutNotify(bool isOn) { Set(isOn, /*notifies=*/false); }
    Ref<ToggleGroup> Group() const { return _group; }

    void OnPointerClick(PointerEventData& data) override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFieldsSet() override;

private:
    friend class ToggleGroup;
    void Set(bool isOn, bool notifies);
    void ShowMark();

    bool _isOn = false;
    Ref<Graphic> _checkmark; // is seen while the toggle is on
    Ref<ToggleGroup> _group;
};
