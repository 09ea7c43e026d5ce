#pragma once

#include "engine/device/IdentityProviders.h"

struct Account {
    std::string id;
    std::string email; // empty for an account of an identity provider
    bool isEmailVerified = false;
};

// The authentication service. It remembers who signed in last, also between runs, but hands out no password.
class Accounts {
public:
    virtual ~Accounts() = default;
    virtual void SignIn(IdentityProvider provider, std::string token, DeviceAnswer<Account> done) = 0;
    virtual void SignInByEmail(std::string email, std::string password, DeviceAnswer<Account> done) = 0;
    // Also signs in.
    virtual void Create(std::string email, std::string password, DeviceAnswer<Account> done) = 0;
    // Asks the service about the account that signed in last. It has no id when there is none. When the service can't
    // tell, the account is given as it was remembered.
    virtual void Restore(DeviceAnswer<Account> done) = 0;
    virtual void SendVerificationMail(DeviceAnswer<> done) = 0; // to the account that signed in last
    virtual void SendPasswordResetMail(std::string email, DeviceAnswer<> done) = 0;
};
