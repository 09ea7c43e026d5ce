#pragma once

#include "engine/core/Action.h"
#include "engine/task/Task.h"
#include "protocol/Enums.h"

// How a sign-in ended: with the player's id at the authentication service, or with the reason why there is none.
using ProviderLoginCallback = Action<void(bool result, std::string id, std::string errorMsg)>;
// Without a verified address the result says whether a verification mail was sent.
using EmailProviderLoginCallback =
    Action<void(bool result, bool isEmailVerified, std::string id, std::string errorMsg)>;
using EmailAccountCallback = Action<void(bool result, std::string errorMsg)>;

// Signing in with the accounts of others, and with an e-mail address.
namespace LoginUtility {

void Init(); // once, before the first sign-in

// Asks the player whatever the provider needs to know. A guest needs no provider: there is no answer then.
Task<> ProviderLogin(Provider provider, ProviderLoginCallback callback);
void ProviderLogOut(Provider provider);
void ForgetAccount(); // the last one, or who wants another would be signed in to it again, unasked
void LeaveAccount();  // the same for who signs out: a guest can't come back, so the servers shall let him go
// Adds what it would cost a guest to leave: only this device knows his account.
std::string WarnGuest(std::string question);

// Accounts with an address and a password.
Task<> EmailLogin(ProviderLoginCallback callback); // through the popup
Task<> EmailLoginProcess(std::string email, std::string password, EmailProviderLoginCallback callback);
Task<> EmailAccountCreate(std::string email, std::string password, EmailAccountCallback callback);
Task<> EmailLoginVerification(std::string email, std::string password, EmailAccountCallback callback); // the mail again
Task<> EmailLoginPasswordReset(std::string email, EmailAccountCallback callback);

} // namespace LoginUtility
