#include "client/app/language/LocalizationConstUtility.h"

#include "client/base/DeploymentSettings.h"

const std::vector<Provider>& LocalizationConstUtility::ProviderList() {
    static const std::vector<Provider> providers = {Provider::SocialNet, Provider::Email, Provider::GoogleEmail,
                                                    Provider::Guest};
    return providers;
}

std::string LocalizationConstUtility::GetTermsofServiceURL() { return DeploymentSettings::Get().WebSite + "/policy"; }
std::string LocalizationConstUtility::GetPersonalInformationAgreementURL() {
    return DeploymentSettings::Get().WebSite + "/pdpa";
}
