#pragma once

#include "engine/core/Describe.h"

#include <map>

// Where this installation finds its servers and services, and the keys that they gave it. All of it comes from one
// file, "Deployment.json" in the content; without it the client uses the local servers. No key has a value in the code.
struct DeploymentSettings {
    RECORD(DeploymentSettings)

    struct VoiceChatInfo {
        RECORD(VoiceChatInfo)
        std::string Server, Domain, TokenIssuer;
        std::string TokenKey; // signs the voice tokens
    };

    std::map<std::string, std::string> GateAddresses; // by environment: "LIVE"
    VoiceChatInfo VoiceChat;
    std::string RewardVideoUnitId;
    std::string AttributionToken;
    std::string WebClientId; // of the sign-in service
    std::string WebSite;     // of the publisher, with his terms

    static const DeploymentSettings& Get();
};
