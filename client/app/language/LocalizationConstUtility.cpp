#include "client/app/language/LocalizationConstUtility.h"

#include "client/base/DeploymentSettings.h"

const std::vector<Provider>& LocalizationConstUtility::ProviderList() {
    static const std::vector<Provider> providers = {Provider::SocialNet, Provider::Email, Provider::GoogleEmail,
                                                    Provider::Guest};
    return providers;
}

static std::string GetWebPage(const std::string& name) {
    std::string site = DeploymentSettings::Get().WebSite;
    const char* local = std::getenv("KIVENDO_GATE"); // the local servers stand in where none is configured
    if (site.empty() && local) site = local;
    return site + (site.ends_with('/') ? "" : "/") + name;
}

std::string LocalizationConstUtility::GetTermsofServiceURL() { return GetWebPage("policy"); }
std::string LocalizationConstUtility::GetPersonalInformationAgreementURL() { return GetWebPage("pdpa"); }
std::string LocalizationConstUtility::GetServiceCenterURL() { return GetWebPage("support"); }
std::string LocalizationConstUtility::GetCommunityURL() { return GetWebPage("community"); }
