#pragma once

#include "client/net/messages/Player.h"

#include <map>

// Somebody who plays here. What lasts is kept in the form in which the client wants it at the next sign-in.
struct UserAccount {
    RECORD(UserAccount)
    ::Provider Provider{};
    std::string Id; // as the provider calls it; guests keep theirs themselves
    Messages::GetPlayerDataRes Player;

    std::string Token; // of the last sign-in: web requests show it

    int64_t UserSeq() const { return Player.userInfo.UserSeq; }
};

// What the servers know.
struct World {
    RECORD(World)
    std::map<int64_t, UserAccount> Accounts; // by UserSeq

    UserAccount& SignIn(Provider provider, const std::string& id); // makes an account when there is none
    UserAccount* FindByToken(std::string_view token);
};
