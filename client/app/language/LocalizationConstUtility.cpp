/*
 * Supplies the sign-in choices and the addresses of the web pages. The page getters share one
 * helper, which joins the site from the deployment settings with a page name, reading the settings
 * anew on each call.
 */
#include "client/app/language/LocalizationConstUtility.h"

#include "client/base/DeploymentSettings.h"

const std::vector<Provider>& LocalizationConstUtility::ProviderList() {
    // Built on the first call and kept, so the returned reference stays good.
    static const std::vector<Provider> providers = {Provider::SocialNet, Provider::Email, Provider::GoogleEmail,
                                                    Provider::Guest};
    return providers;
}

static std::string GetWebPage(const std::string& name) {
    const std::string site = DeploymentSettings::Get().PagesAddress();
    return site + (site.ends_with('/') ? "" : "/") + name;
}

std::string LocalizationConstUtility::GetTermsofServiceURL() { return GetWebPage("policy"); }
std::string LocalizationConstUtility::GetPersonalInformationAgreementURL() { return GetWebPage("pdpa"); }
std::string LocalizationConstUtility::GetServiceCenterURL() { return GetWebPage("support"); }
std::string LocalizationConstUtility::GetCommunityURL() { return GetWebPage("community"); }
