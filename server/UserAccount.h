#pragma once

#include "protocol/Player.h"

// Somebody who plays here: what every family needs to know of him. All else is the families' own state; see World.h.
struct UserAccount {
    RECORD(UserAccount)
    ::Provider Provider{};
    std::string Id;                    // as the provider calls it; guests keep theirs themselves
    Messages::GetPlayerDataRes Player; // as the client wants it at the sign-in; only Bag changes what he owns
    int ServerGroupId = 0;             // where he played last; 0: nowhere yet
    int64_t RegDt = 0;                 // in ticks: since when he plays; 0 before the first sign-in
    int64_t UnregisterDt = 0;          // in ticks: he wants to be forgotten then, unless he comes back; 0: no

    std::string Token; // of the last sign-in: web requests show it

    int64_t UserSeq() const { return Player.userInfo.UserSeq; }
    const std::string& Nick() const { return Player.userInfo.Nick; }
    GenderType Gender() const { return Player.avatarGender; }
    bool IsPerson() const { return Id.empty(); } // one of the other people: nobody can sign in as him
    bool IsPlayer() const { return RegDt != 0; } // somebody has

    Messages::UserSimple Simple() const; // as others see him
    Messages::AvatarInfo Avatar() const { return {Player.skinColor, Player.CurrentEquips}; }
};
