/*
 * Keeps a number within a range, whether it comes from buttons or typing, and shows it in the
 * field. Listeners hear only of changes by the player, not of SetRange.
 */
#include "client/ui/widgets/CountChooser.h"

#include "engine/ui/InputField.h"

DESCRIBE(CountChooser, onValueChanged, onLimit, _customValueInputField, OnClickMinus, OnClickPlus, OnClickMin,
         OnClickMax, OnEndEdit)

void CountChooser::SetRange(int min, int max, int value) {
    _min = min;
    _max = std::max(min, max);
    _value = std::clamp(value, _min, _max);
    Show();
}

void CountChooser::Show() { _customValueInputField->SetTextWithoutNotify(std::to_string(_value)); }

void CountChooser::Choose(int64_t value) {
    const int before = std::exchange(_value, static_cast<int>(std::clamp<int64_t>(value, _min, _max)));
    // In a range of 1 to 5, plus at 5 asks for 6, is clamped to 5 and ends here.
    if (_value == before) return onLimit();
    Show();
    onValueChanged(_value);
}

void CountChooser::OnEndEdit(const std::string& text) {
    int64_t typed = 0;
    // Text that is no number counts as the minimum.
    if (!ParseInteger(TypeOf<int64_t>(), text, &typed)) typed = _min;
    const int before = std::exchange(_value, static_cast<int>(std::clamp<int64_t>(typed, _min, _max)));
    // Even without a change, since the field may still show a typed 99 where 5 is the limit.
    Show();
    if (_value != before) onValueChanged(_value);
}
