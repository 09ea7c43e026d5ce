#include "engine/device/local/LocalIdentityProviders.h"

#include "engine/device/local/Secrets.h"

void LocalIdentityProviders::Start(IdentityProvider, std::string, DeviceAnswer<> done) {
    Answer(_settings.startProvider, done);
}

void LocalIdentityProviders::SignIn(IdentityProvider provider, std::vector<std::string>,
                                    DeviceAnswer<std::string> done) {
    Answer(_settings.askProvider, [=, this](DeviceResult result) {
        if (result) _tokens[provider] = Secrets::RandomKey();
        done(result, result ? _tokens[provider] : "");
    });
}

std::string LocalIdentityProviders::Token(IdentityProvider provider) const {
    auto found = _tokens.find(provider);
    return found == _tokens.end() ? "" : found->second;
}
