/*
 * Keeps a list of enabled toggles and turns off the rest when one of them goes on.
 */
#include "engine/ui/ToggleGroup.h"

DESCRIBE(ToggleGroup, (_mayBeOff, Key("mayBeOff")))

void ToggleGroup::Add(Toggle& toggle) {
    // Prevents a second entry for the same toggle and clears out those that are gone.
    Remove(toggle);
    _toggles.push_back(&toggle);
    if (toggle.IsOn()) TurnOthersOff(toggle);
}

void ToggleGroup::Remove(const Toggle& toggle) {
    std::erase_if(_toggles, [&](const Ref<Toggle>& known) { return !known || known.Get() == &toggle; });
}

void ToggleGroup::TurnOthersOff(const Toggle& toggle, bool notifies) {
    // Walks a copy, because listeners may enable or disable toggles and so change _toggles
    // meanwhile.
    for (const Ref<Toggle>& other : std::vector(_toggles))
        if (other && other.Get() != &toggle) other->Set(/*isOn=*/false, notifies);
}
