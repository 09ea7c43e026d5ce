/*
 * Fills the label from its key on waking and then follows changes of the language; with an empty
 * key it does neither.
 */
#include "client/ui/CommonText.h"

#include "client/app/LanguageUtility.h"

DESCRIBE(CommonText, _language)

void CommonText::Wake() {
    TextLabel::Wake();
    if (_language.empty()) return;
    ChangeLanguageCallback();
    LanguageUtility::ChangeLanguageCallback().Add(this, &CommonText::ChangeLanguageCallback);
}

void CommonText::ChangeLanguageCallback() { SetText(LanguageUtility::GetDescription(_language)); }
