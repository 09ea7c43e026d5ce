#pragma once

#include "server/Caller.h"

// Named accounts, from which scripts start. A guest whose id is such a name is made so at his first sign-in. All have
// an avatar and are past the tutorials; "Newcomer" has no more, and "Veteran" is rich and of a high level. A family
// adds what the veteran has of it, or a name of its own, in its file:
//
//     static void AddFriends(Caller& caller) { … }
//     static const Given veteran("Veteran", &AddFriends);
//
//     static void MakeBride(Caller& caller) { Given::Apply(caller, "Veteran"); … }
//     static const Given bride("Bride", &MakeBride);
class Given {
public:
    Given(const char* name, void (*add)(Caller&));

    static bool IsKnown(std::string_view name);
    static void Apply(Caller& caller, std::string_view name);
};

// How accounts come to be.
namespace Accounts {

struct Origin {
    Provider provider{};
    std::string id;      // none: one of the other people
    GenderType gender{}; // none: the player makes his avatar himself
};
Caller Make(Caller& caller, Origin origin); // who acts for the new account
void MakeAvatar(Caller& caller, GenderType gender, const std::string& skinColor);
UserAccount& SignIn(Caller& caller, Provider provider, const std::string& id); // makes one when there is none

void SetLevel(Caller& caller, int level); // and the dancer grade that goes with it
void AddLevelExp(Caller& caller, int exp);
void Dress(Caller& caller, int taste); // grants and puts on what the mall has; a taste always chooses the same

} // namespace Accounts
