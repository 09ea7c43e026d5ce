/*
 * Shows or hides the consent panel and keeps the static flag in step.
 */
#include "client/login/ProvisionPopup.h"

DESCRIBE(ProvisionPopup, _ProvisionPopup)

void ProvisionPopup::OpenPopup() {
    _ProvisionPopup->SetActive(true);
    _isOpenProvision = true;
}

void ProvisionPopup::ClosePopup() {
    _ProvisionPopup->SetActive(false);
    _isOpenProvision = false;
}
