/*
 * Shows or hides the sign-in choices and makes a button for each listed provider the first time
 * they are shown.
 */
#include "client/login/account/LoginPop.h"

#include "client/app/language/LocalizationConstUtility.h"
#include "client/login/account/ProviderComponent.h"

DESCRIBE(LoginPop, _baseComponent, _parents)

void LoginPop::Active(bool isActive) {
    if (isActive && _providerComponents.empty()) MakeProviders();
    GetObject().SetActive(isActive);
}

void LoginPop::MakeProviders() {
    for (Provider provider : LocalizationConstUtility::ProviderList()) {
        Ref<ProviderComponent> button = Instantiate(_baseComponent, &*_parents);
        button->GetObject().SetName(EnumName(provider));
        // With isOption false a click chooses the login provider instead of changing the account.
        button->SetProvider(provider, /*isOption=*/false);
        button->IsActive(/*isActive=*/true);
        _providerComponents.push_back(button);
    }
}
