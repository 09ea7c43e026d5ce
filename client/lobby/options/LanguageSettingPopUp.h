#pragma once

#include "client/ui/PopUpBase.h"
#include "client/ui/lists/ItemCopies.h"
#include "protocol/Enums.h"

class LanguageSettingUI;

// The player chooses the language of all texts. The servers hear of it, and then the game begins anew from the title.
class LanguageSettingPopUp : public PopUpBase {
    COMPONENT(LanguageSettingPopUp, PopUpBase)
public:
    static Ref<LanguageSettingPopUp> CreatePopup() {
        return CreateFrom<LanguageSettingPopUp>("Popup/Option/LanguageSettingPopUp");
    }
    void Open(const std::vector<LanguageType>& supportLanguageTypeList, LanguageType currentLanguageType);
    void SelectLanguage(LanguageType language) { _selectLanguageType = language; }

private:
    void OnClickConfirm();

    Ref<LanguageSettingUI> _languageSettingOrigin;
    ItemCopies<LanguageSettingUI> _rows;
    LanguageType _currentLanguageType{}, _selectLanguageType{};
};
