#pragma once

#include "engine/device/IdentityProviders.h"
#include "engine/device/local/StandIn.h"

class LocalIdentityProviders : public IdentityProviders, StandIn {
public:
    using StandIn::StandIn;
    void Start(IdentityProvider provider, std::string clientId, DeviceAnswer<> done) override;
    void SignIn(IdentityProvider provider, std::vector<std::string> permissions,
                DeviceAnswer<std::string> done) override;
    std::string Token(IdentityProvider provider) const override;
    void SignOut(IdentityProvider provider) override { _tokens.erase(provider); }

private:
    std::map<IdentityProvider, std::string> _tokens;
};
