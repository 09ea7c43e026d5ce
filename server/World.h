#pragma once

#include "protocol/Player.h"

#include <map>

// Somebody who plays here. What lasts is kept in the form in which the client wants it at the next sign-in.
struct UserAccount {
    RECORD(UserAccount)
    ::Provider Provider{};
    std::string Id; // as the provider calls it; guests keep theirs themselves
    Messages::GetPlayerDataRes Player;
    int ServerGroupId = 0;    // where he played last; 0: nowhere yet
    int64_t UnregisterDt = 0; // in ticks: the player wants to be forgotten then, unless he comes back; 0: no

    std::string Token; // of the last sign-in: web requests show it

    int64_t UserSeq() const { return Player.userInfo.UserSeq; }
};

// How the servers are run at the moment.
struct Operation {
    RECORD(Operation)
    int Groups = 1;              // of servers, from which the player chooses
    int BlockedDays = 0;         // for which nobody may play
    int WaitCount = 0;           // players in the queue; at each check of a ticket one is let in
    bool IsMaintenance = false;  // of the first group
    bool IsClientTooOld = false; // it has to be fetched anew
    bool HasNewContent = false;  // since the gate was asked
    bool IsContentGone = false;  // nothing can be downloaded
};

// What the servers know.
struct World {
    RECORD(World)
    std::map<int64_t, UserAccount> Accounts; // by UserSeq
    ::Operation Operation;                   // ends with the servers

    UserAccount& SignIn(Provider provider, const std::string& id); // makes an account when there is none
    UserAccount* Find(Provider provider, std::string_view id);
    UserAccount* FindByToken(std::string_view token);
};
