#pragma once

#include "protocol/Enums.h"

// What differs between the editions of the game.
namespace LocalizationConstUtility {

constexpr BuildType GetBuildType() { return BuildType::ThaiBuild; }
// The ways to sign in on this platform, as the login shows them.
const std::vector<Provider>& ProviderList();
// Pages of the publisher.
std::string GetTermsofServiceURL();
std::string GetPersonalInformationAgreementURL();
std::string GetServiceCenterURL();
std::string GetCommunityURL();

} // namespace LocalizationConstUtility
