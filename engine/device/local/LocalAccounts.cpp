#include "engine/device/local/LocalAccounts.h"

#include "engine/core/Console.h"
#include "engine/core/Text.h"
#include "engine/device/local/Secrets.h"

#include <iostream>

DESCRIBE(LocalAccount, id, provider, email, salt, passwordHash, isEmailVerified, isPasswordReset)
DESCRIBE(LocalAccountBook, accounts, signedIn)

namespace {

void SetPassword(LocalAccount& account, const std::string& password) {
    if (Text::Length(password) < 6) throw std::runtime_error("A password has at least 6 characters.");
    account.salt = Secrets::RandomKey();
    account.passwordHash = Secrets::HashPassword(password, account.salt);
    account.isPasswordReset = false;
}

// Nobody here can send one.
void PrintMail(const LocalAccount& account, const char* text) {
    std::cout << "E-mail to " << Console::Plain(account.email) << ": " << text << std::endl;
}

} // namespace

void LocalAccounts::SignIn(IdentityProvider provider, std::string token, DeviceAnswer<Account> done) {
    Serve(_settings.signIn, done, [=, this] {
        if (token.empty()) throw std::runtime_error("The identity provider gave no token.");
        for (const LocalAccount& account : _book.accounts)
            if (account.provider == static_cast<int>(provider)) return Enter(account);
        return Enter(_book.accounts.emplace_back(LocalAccount{Secrets::RandomKey(), static_cast<int>(provider)}));
    });
}

void LocalAccounts::SignInByEmail(std::string email, std::string password, DeviceAnswer<Account> done) {
    Serve(_settings.signIn, done, [=, this] {
        LocalAccount* account = Find(email);
        if (account && account->isPasswordReset) SetPassword(*account, password);
        if (!account || account->passwordHash != Secrets::HashPassword(password, account->salt))
            throw std::runtime_error("The address or the password is wrong.");
        return Enter(*account);
    });
}

void LocalAccounts::Create(std::string email, std::string password, DeviceAnswer<Account> done) {
    Serve(_settings.createAccount, done, [=, this] {
        size_t at = email.find('@');
        if (at == 0 || at == std::string::npos || at + 1 == email.size())
            throw std::runtime_error("This is no e-mail address.");
        if (Find(email)) throw std::runtime_error("This address already has an account.");
        LocalAccount account{.id = Secrets::RandomKey(), .email = email};
        SetPassword(account, password);
        return Enter(_book.accounts.emplace_back(account));
    });
}

void LocalAccounts::Restore(DeviceAnswer<Account> done) {
    Answer(_settings.restoreAccount, [=, this](DeviceResult result) {
        const LocalAccount* account = SignedIn();
        if (!account) return done({}, {});
        done(result, {account->id, account->email, account->isEmailVerified});
    });
}

void LocalAccounts::SendVerificationMail(DeviceAnswer<> done) {
    Answer(_settings.sendMail, [=, this](DeviceResult result) {
        LocalAccount* account = SignedIn();
        if (result && !account) result = {DeviceResult::Failed, "Nobody is signed in."};
        if (result && _settings.readsMails) {
            account->isEmailVerified = true;
            Remember("Accounts.json", _book);
            PrintMail(*account, "Your address is confirmed. There is no link to open: you can sign in.");
        }
        done(result);
    });
}

void LocalAccounts::SendPasswordResetMail(std::string email, DeviceAnswer<> done) {
    Answer(_settings.sendMail, [=, this](DeviceResult result) {
        LocalAccount* account = Find(email);
        if (result && !account) result = {DeviceResult::Failed, "This address has no account."};
        if (result && _settings.readsMails) {
            account->isPasswordReset = true;
            Remember("Accounts.json", _book);
            PrintMail(*account,
                      "Sign in with a new password, without opening a link. It is the one that counts from then on.");
        }
        done(result);
    });
}

void LocalAccounts::Serve(const LocalAnswer& how, DeviceAnswer<Account> done, std::function<Account()> request) {
    Answer(how, [=](DeviceResult result) {
        Account account;
        try {
            if (result) account = request();
        } catch (const std::exception& refusal) {
            result = {DeviceResult::Failed, refusal.what()};
        }
        done(result, account);
    });
}

Account LocalAccounts::Enter(const LocalAccount& account) {
    _book.signedIn = account.id;
    Remember("Accounts.json", _book);
    return {account.id, account.email, account.isEmailVerified};
}

LocalAccount* LocalAccounts::Find(const std::string& email) {
    for (LocalAccount& account : _book.accounts)
        if (account.provider < 0 && Text::EqualsIgnoreCase(account.email, email)) return &account;
    return nullptr;
}

LocalAccount* LocalAccounts::SignedIn() {
    for (LocalAccount& account : _book.accounts)
        if (account.id == _book.signedIn) return &account;
    return nullptr;
}
