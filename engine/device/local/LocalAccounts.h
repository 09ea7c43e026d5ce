#pragma once

#include "engine/device/Accounts.h"
#include "engine/device/local/StandIn.h"

struct LocalAccount {
    RECORD(LocalAccount)
    std::string id;
    int provider = -1; // an IdentityProvider; -1 for an account with an address
    std::string email, salt, passwordHash;
    bool isEmailVerified = false;
    bool isPasswordReset = false; // the player may choose a new one
};

struct LocalAccountBook {
    RECORD(LocalAccountBook)
    std::vector<LocalAccount> accounts;
    std::string signedIn; // an id
};

// The accounts that were made on this machine. Every identity provider knows one player here.
class LocalAccounts : public Accounts, StandIn {
public:
    using StandIn::StandIn;
    void SignIn(IdentityProvider provider, std::string token, DeviceAnswer<Account> done) override;
    void SignInByEmail(std::string email, std::string password, DeviceAnswer<Account> done) override;
    void Create(std::string email, std::string password, DeviceAnswer<Account> done) override;
    void Restore(DeviceAnswer<Account> done) override;
    void SendVerificationMail(DeviceAnswer<> done) override;
    void SendPasswordResetMail(std::string email, DeviceAnswer<> done) override;

private:
    // Runs the request when the settings let it succeed. What it throws is the service's refusal.
    void Serve(const LocalAnswer& how, DeviceAnswer<Account> done, std::function<Account()> request);
    Account Enter(const LocalAccount& account);
    LocalAccount* Find(const std::string& email);
    LocalAccount* SignedIn();

    LocalAccountBook _book = Recall<LocalAccountBook>("Accounts.json");
};
