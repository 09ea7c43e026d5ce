#pragma once

#include "engine/ui/Toggle.h"

// Lets one of its toggles be on at a time: those right below its object, and others that name it. It knows those that
// are active.
class ToggleGroup : public Component {
    COMPONENT(ToggleGroup, Component)
public:
    // Whether the player can turn off the one that is on. Code always can.
    bool MayBeOff() const { return _mayBeOff; }
    // A toggle tells that it is on.
    void TurnOthersOff(const Toggle& toggle, bool notifies = true);

private:
    friend class Toggle;
    void Add(Toggle& toggle);
    void Remove(const Toggle& toggle);

    bool _mayBeOff = false;
    std::vector<Ref<Toggle>> _toggles;
};
