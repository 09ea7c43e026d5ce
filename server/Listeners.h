#pragma once

#include "server/Caller.h"
#include "server/Hooks.h"

// How a family hears what happens elsewhere, in its own file:
//
//     static void LeaveRoom(Caller& caller, const ConnectionEnded& end) { … }
//     static const Listeners listeners(&LeaveRoom, &AddFam);
//
// Any struct is news: a family declares its own in a header, and tells it with caller.Announce(SongDanced{…}).
// Listeners are part of the request that they hear of, and don't count on an order among themselves.
using Listeners = Hooks<Caller>;

// At every start, for nobody. The other people are there.
struct ServersStarted {};

// The caller's account is new: here he gets what everybody begins with. Also for named accounts and the other people.
struct AccountMade {};

// The caller has got his avatar, and with it his gender: here he gets what fits only one. Also named accounts and the
// other people.
struct AvatarMade {};

// The caller is one of the other people, and all of them have just been made: here he gets his friends, fam and posts.
struct PersonMade {
    int Place; // among them, from 0
};

// The caller signs in: here a family adds to the player's data what it keeps in its own state.
struct PlayerDataAsked {
    Messages::GetPlayerDataRes& Data;
};

// The caller's session has begun: from now on notices reach him.
struct SessionBegun {};

// The caller plays on past midnight: a new day has begun, of which he hasn't heard yet.
struct DayBegun {};

// For nobody: a family that keeps files, such as players' photos, hands them out below Servers.ContentAddress(). That
// address is another at every start.
struct FileAsked {
    std::string_view Path; // "/photos/1021.png"
    std::optional<std::string>& Bytes;
};

// All that a request, a timer or the like was to do is done, and still part of it: here a family looks for changes that
// it has to tell others.
struct WorkDone {};

// The caller's last connection to that server has ended, for whatever reason.
struct ConnectionEnded {
    NetServiceType Service;
};
