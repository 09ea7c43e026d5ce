#pragma once

#include "client/base/CommonBehaviour.h"
#include "protocol/Enums.h"

class CommonText;
class Toggle;

// A language to choose from. Of all rows one is on.
class LanguageSettingUI : public CommonBehaviour {
    COMPONENT(LanguageSettingUI, CommonBehaviour)
public:
    void SetLanguageType(LanguageType language);
    void SetSelect(bool selected);

private:
    void OnToggleLanguageType(bool isOn);

    Ref<Toggle> _toggle;
    Ref<CommonText> _languageText;
    LanguageType _languageType{};
};
