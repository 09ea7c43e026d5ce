/*
 * Keeps three consent toggles, an all-select toggle and the confirm button in step, and records
 * the answer. Changes end in OnChangeToggle, which works out the button and all-select from the
 * three. Confirming saves the consent and passes the push choice to the options.
 */
#include "client/login/account/ProvisionPopup.h"

#include "client/app/language/LocalizationConstUtility.h"
#include "client/app/options/OptionDataManager.h"
#include "client/player/LocalUserData.h"
#include "client/storage/local/OffLineDataManager.h"
#include "client/ui/messages/WebPageUtility.h"
#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"

DESCRIBE(ProvisionPopup, _ProvisionPopup, _allSelectToggle, _mobileServiceToggle, _privacyToggle, _pushToggle,
         _provisionConfirm, OnChangeToggle, OnClickAllSelect, OnClickMobileServiceArrow, OnClickPrivacyArrow,
         OnClickProvisionConfirm)

void ProvisionPopup::OpenPopup() {
    _isOpenProvision = true;
    _ProvisionPopup->SetActive(true);
    OnChangeToggle();
}

void ProvisionPopup::ClosePopup() {
    _isOpenProvision = false;
    _ProvisionPopup->SetActive(false);
}

void ProvisionPopup::OnChangeToggle() {
    bool isAgreed = _mobileServiceToggle->IsOn() && _privacyToggle->IsOn();
    _provisionConfirm->SetInteractable(isAgreed);
    // Without notify, or all-select would change the others: with both terms on and push off it
    // goes off, and OnClickAllSelect(false) would clear the terms too.
    _allSelectToggle->SetOnWithoutNotify(isAgreed && _pushToggle->IsOn());
}

void ProvisionPopup::OnClickAllSelect(bool isOn) {
    // Set silently, so that OnChangeToggle runs once at the end and not for each toggle halfway
    // through.
    for (const Ref<Toggle>& toggle : {_mobileServiceToggle, _privacyToggle, _pushToggle})
        toggle->SetOnWithoutNotify(isOn);
    OnChangeToggle();
}

void ProvisionPopup::OnClickMobileServiceArrow() {
    WebPageUtility::Open(LocalizationConstUtility::GetTermsofServiceURL());
}

void ProvisionPopup::OnClickPrivacyArrow() {
    WebPageUtility::Open(LocalizationConstUtility::GetPersonalInformationAgreementURL());
}

// The popup counts as opened for the rest of the login, which then tells the server the player's options.
void ProvisionPopup::OnClickProvisionConfirm() {
    LocalUserData& user = OffLineDataManager::LocalUserData;
    user.IsCheckProvision = true;
    if (_pushToggle->IsOn()) user.AddLocaNotifiCationType(LocalNotificationType::Condition);
    user.Save();
    OptionDataManager::Instance().SetSystemNotification(_pushToggle->IsOn());
    // Hides the object directly, since ClosePopup would also reset _isOpenProvision.
    _ProvisionPopup->SetActive(false);
}
