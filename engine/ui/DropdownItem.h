#pragma once

#include "engine/ui/Button.h"

class Image;
class TextLabel;

struct DropdownOption {
    RECORD(DropdownOption)
    std::string text;
    Shared<Sprite> sprite;

    void ShowIn(const Ref<TextLabel>& label, const Ref<Image>& icon) const; // either may be missing
};

// A row in the list of a dropdown. The template has one; each option gets a copy of it.
class DropdownItem : public Button {
    COMPONENT(DropdownItem, Button)
public:
    void Show(const DropdownOption& option, bool isChosen);

private:
    Ref<TextLabel> _label;
    Ref<Image> _icon;
    Ref<Graphic> _checkmark; // is seen in the row of the chosen option
};
