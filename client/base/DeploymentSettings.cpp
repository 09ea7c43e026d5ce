/*
 * Loads the deployment settings once and answers which gate and web pages to use. An address in
 * the KIVENDO_GATE environment variable goes before the loaded ones.
 */
#include "client/base/DeploymentSettings.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(GateAddress, Environment, Address)
DESCRIBE(VoiceChatInfo, Server, Domain, TokenIssuer, TokenKey)
DESCRIBE_ASSET(DeploymentSettings, Gates, VoiceChat, BannerUnitId, InterstitialUnitId, RewardVideoUnitId,
               AttributionToken, WebClientId, FileKey, WebSite)

static std::string ChosenGate() {
    const char* gate = std::getenv("KIVENDO_GATE");
    return gate ? gate : "";
}

std::string DeploymentSettings::GateOf(std::string_view environment) const {
    // Only "LIVE" is replaced, and an empty variable counts as unset; other environments still
    // come from the list.
    if (const std::string chosen = ChosenGate(); environment == "LIVE" && !chosen.empty()) return chosen;
    auto found = std::ranges::find(Gates, environment, &GateAddress::Environment);
    return found == Gates.end() ? "" : found->Address;
}

std::string DeploymentSettings::PagesAddress() const {
    const std::string chosen = ChosenGate(); // which has pages of its own
    return chosen.empty() ? WebSite : chosen;
}

const DeploymentSettings& DeploymentSettings::Get() {
    // Loaded at the first call and kept for the run. If loading gives nothing, default settings
    // stand in, so the reference is valid either way.
    static const Shared<DeploymentSettings> settings = [] {
        Shared<DeploymentSettings> found = Content::Load<DeploymentSettings>("Settings/Deployment");
        return found ? found : std::make_shared<DeploymentSettings>();
    }();
    return *settings;
}
