#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/core/Binding.h"

class InputField;

// Lets the player choose how many: by steps, all at once, or typed. It always has a number from its range.
//
//     <Rect name="Count" style="count-chooser" onValueChanged="PopUseItem.OnCount"/>
//
//     _count->SetRange(1, owned, 1);
class CountChooser : public CommonBehaviour {
    COMPONENT(CountChooser, CommonBehaviour)
public:
    BindableEvent<int> onValueChanged; // by the player
    BindableEvent<> onLimit;           // a button had nothing to change

    void SetRange(int min, int max, int value); // a value beyond an end becomes that end
    int Value() const { return _value; }

private:
    void OnClickMinus() { Choose(int64_t{_value} - 1); }
    void OnClickPlus() { Choose(int64_t{_value} + 1); }
    void OnClickMin() { Choose(_min); }
    void OnClickMax() { Choose(_max); }
    void OnEndEdit(const std::string& text);
    void Choose(int64_t value);
    void Show();

    Ref<InputField> _customValueInputField;
    int _min = 0, _max = 0, _value = 0;
};
