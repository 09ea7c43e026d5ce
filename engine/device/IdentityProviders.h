#pragma once

#include "engine/device/DeviceResult.h"

#include <vector>

enum class IdentityProvider { GamesService, PlatformGames, SocialNet, SignInService, Apple };

// Companies that know who the player is. Each asks him on a page of its own and gives a token, with which Accounts
// signs him in.
class IdentityProviders {
public:
    virtual ~IdentityProviders() = default;
    // Before the first sign-in, with the id under which the provider knows this application. Doing it again tells the
    // provider that the application is in use.
    virtual void Start(IdentityProvider provider, std::string clientId, DeviceAnswer<> done) = 0;
    // The permissions say what the provider may tell about the player.
    virtual void SignIn(IdentityProvider provider, std::vector<std::string> permissions,
                        DeviceAnswer<std::string> done) = 0;
    // The token of a player who is still signed in; otherwise empty.
    virtual std::string Token(IdentityProvider provider) const = 0;
    virtual void SignOut(IdentityProvider provider) = 0;
};
