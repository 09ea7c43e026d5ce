/*
 * Puts the text and sprite of an option into the label and icon that show it, both for the rows of
 * the list and for the dropdown itself.
 */
#include "engine/ui/DropdownItem.h"

#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(DropdownOption, text, sprite)
DESCRIBE(DropdownItem, (_label, Key("label")), (_icon, Key("icon")), (_checkmark, Key("checkmark")))

void DropdownOption::ShowIn(const Ref<TextLabel>& label, const Ref<Image>& icon) const {
    if (label) label->SetText(text);
    if (icon) icon->SetSprite(sprite);
    // An option without a sprite switches the icon off.
    if (icon) icon->SetEnabled(sprite != nullptr);
}

void DropdownItem::Show(const DropdownOption& option, bool isChosen) {
    option.ShowIn(_label, _icon);
    if (_checkmark) _checkmark->SetEnabled(isChosen);
}
