#pragma once

#include "engine/core/Asset.h"
#include "engine/core/Describe.h"

struct GateAddress {
    RECORD(GateAddress)
    std::string Environment; // "LIVE"
    std::string Address;     // of https; ends in "/"
};

struct VoiceChatInfo {
    RECORD(VoiceChatInfo)
    std::string Server, Domain, TokenIssuer;
    std::string TokenKey; // signs the voice tokens
};

// Where this installation finds its servers and services, and the keys that they gave it. All of it comes from one
// file, "Settings/Deployment.xml" in the content; without it the client uses the local servers. KIVENDO_GATE names
// others for one run: test servers, or those of another game. No key has a value in the code.
//
//     <DeploymentSettings WebSite="https://kivendo.example">
//         <Gates><Item Environment="LIVE" Address="https://gate.kivendo.example/"/></Gates>
//     </DeploymentSettings>
struct DeploymentSettings : Asset {
    RECORD(DeploymentSettings)
    std::vector<GateAddress> Gates;
    VoiceChatInfo VoiceChat;
    std::string BannerUnitId, InterstitialUnitId, RewardVideoUnitId;
    std::string AttributionToken;
    std::string WebClientId; // of the sign-in service
    std::string FileKey;     // of the files on new devices: 32 characters; without one each device makes its own
    std::string WebSite;     // of the publisher, with the terms

    std::string GateOf(std::string_view environment) const; // empty for one that this installation doesn't know
    std::string PagesAddress() const;                       // the web site, or what stands in for it
    static const DeploymentSettings& Get();
};
