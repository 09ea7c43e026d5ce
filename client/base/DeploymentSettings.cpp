#include "client/base/DeploymentSettings.h"

#include "engine/content/Content.h"
#include "engine/scene/TemplateReader.h"

DESCRIBE(GateAddress, Environment, Address)
DESCRIBE(VoiceChatInfo, Server, Domain, TokenIssuer, TokenKey)
DESCRIBE_ASSET(DeploymentSettings, Gates, VoiceChat, BannerUnitId, InterstitialUnitId, RewardVideoUnitId,
               AttributionToken, WebClientId, FileKey, WebSite)

const DeploymentSettings& DeploymentSettings::Get() {
    static const Shared<DeploymentSettings> settings = [] {
        Shared<DeploymentSettings> found = Content::Load<DeploymentSettings>("Settings/Deployment");
        return found ? found : std::make_shared<DeploymentSettings>();
    }();
    return *settings;
}
