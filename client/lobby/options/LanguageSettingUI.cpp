/*
 * One row of the language list, which hands its language to the popup above it when it is switched
 * on.
 */
#include "client/lobby/options/LanguageSettingUI.h"

#include "client/lobby/options/LanguageSettingPopUp.h"
#include "client/ui/widgets/CommonText.h"
#include "engine/ui/Toggle.h"

DESCRIBE(LanguageSettingUI, _toggle, _languageText, OnToggleLanguageType)

void LanguageSettingUI::SetLanguageType(LanguageType language) {
    _languageType = language;
    _languageText->SetLanguage("text_" + EnumName(language));
}

void LanguageSettingUI::SetSelect(bool selected) { _toggle->SetOnWithoutNotify(selected); }

void LanguageSettingUI::OnToggleLanguageType(bool isOn) {
    // The row that goes off stays silent, because its report could overwrite the new pick.
    if (isOn) GetComponentInParent<LanguageSettingPopUp>()->SelectLanguage(_languageType);
}
