/*
 * Starts a session for a connecting user, with its key and content version, and tells where the
 * asked users are and since when.
 */
#include "protocol/Limits.h"
#include "protocol/Session.h"
#include "server/Answers.h"
#include "server/GameServers.h"
#include "server/Listeners.h"
#include "server/Presence.h"

using namespace Messages;

static void ConnectSession(Caller& caller, const ConnectSessionReq& request, ConnectSessionRes& answer) {
    answer.EncryptKey = caller.Connect(request.UserSeq);
    caller.For(request.UserSeq).Announce(SessionBegun());
    // While the flag is set, the version lies above the plain one that GetServers gives.
    answer.BundleVersion = GameServers::ContentVersion + caller.World.Operation.HasNewContent;
}

static void GetUserLocations(Caller& caller, const GetUserLocationsReq& request, GetUserLocationsRes& answer) {
    Require(request.Users.size() <= Limits::LocatedUsers, UserLocationsResult::TooManyUsers);
    // Unknown accounts are skipped, so the answer can be shorter than the request.
    for (int64_t user : request.Users)
        if (caller.World.Accounts().contains(user))
            answer.Connects.push_back({.UserSeq = user,
                                       .Session = Presence::LocationOf(caller, user),
                                       .ConnectTime = Presence::ConnectTimeOf(caller, user)});
}

static const Answers answers(&ConnectSession, &GetUserLocations);
