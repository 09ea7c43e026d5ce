/*
 * Answers the requests for deleting an account, taking that back and signing in, and looks after
 * deletions whose time runs out. UnregisterDt ties these together: zero means that nothing is
 * pending, otherwise it holds the end of the waiting time, which GateAuthCheck reports and a timer
 * compares before Forget runs. Timers don't outlast the servers, so RememberWithdrawn sets them
 * again at the start. GateAuth replaces the token at each sign-in, while GateLogin and FrontLogin
 * just read the account.
 */
#include "protocol/EncryptProvider.h"
#include "protocol/Session.h"
#include "server/Accounts.h"
#include "server/Answers.h"
#include "server/GameServers.h"
#include "server/IdentityLinks.h"
#include "server/Listeners.h"
#include "server/Profile.h"

using namespace Messages;

// ---- Who deletes his account has some days to come back. Then all let him go, and with his id a new account begins.

static void Forget(Caller& caller) {
    caller.Announce(AccountForgotten());
    UserAccount& account = caller.Account();
    account.Id = EncryptProvider::CreateKey(); // nobody knows it
    account.Player.userInfo.Nick = "Dancer" + std::to_string(account.UserSeq());
    account.UnregisterDt = 0;
    account.Player.Option.ChatInvite = account.Player.Option.Mail = SharedDefine_Option::GameReceiveOptionType::Denied;
    // A linked identity would otherwise still open the account that has been let go.
    std::erase_if(caller.World.Common<IdentityLinks>().Links,
                  [&](const IdentityLink& link) { return link.UserSeq == account.UserSeq(); });
}

static void ForgetInTime(Caller& caller) {
    const DateTime end(caller.Account().UnregisterDt);
    // A timer is not taken back; it acts only if UnregisterDt is still the end it was set for.
    // Asked on day 0, cancelled and asked again on day 2, the account has its end on day 9: the
    // timer of day 7 finds another value and does nothing.
    caller.After((end - caller.Now()).TotalSeconds(), [end](Caller& later) {
        if (later.Account().UnregisterDt == end.ticks) Forget(later);
    });
}

static void UnregisterUserReserve(Caller& caller, const UnregisterUserReseveReq&, UnregisterUserReseveRes&) {
    caller.Account().UnregisterDt = caller.Now().AddDays(7).ticks;
    ForgetInTime(caller);
}
static void UnregisterUserCancel(Caller& caller, const UnregisterUserCancelReq&, UnregisterUserCancelRes&) {
    caller.Account().UnregisterDt = 0;
}

static void RememberWithdrawn(Caller& caller, const ServersStarted&) {
    for (const auto& [user, account] : caller.World.Accounts()) {
        if (account.UnregisterDt == 0) continue;
        // ForgetInTime takes the account from its caller, so each user needs one of his own.
        Caller leaver = caller.For(user);
        ForgetInTime(leaver);
    }
}
static const Listeners listeners(&RememberWithdrawn);

// ---- Signing in

// A guest who shows another identity keeps his account: from now on both open it.
static void LinkGuest(Caller& caller, const GateAccountAuthCheckReq& request) {
    if (request.BeforeProvider != Provider::Guest || request.Provider == Provider::Guest || request.Id.empty()) return;
    const UserAccount* guest = caller.World.Find(Provider::Guest, request.BeforeId);
    if (!guest) return;
    const UserAccount* owner = caller.World.Find(request.Provider, request.Id);
    // An identity without an owner is linked, one that already opens this guest's account is left
    // alone, and one of another account is refused.
    Require(!owner || owner == guest, AuthCheckResult::BoundToAnother);
    if (!owner) caller.World.Common<IdentityLinks>().Links.push_back({request.Provider, request.Id, guest->UserSeq()});
}

static void GateAuthCheck(Caller& caller, const GateAccountAuthCheckReq& request, GateAccountAuthCheckRes& answer) {
    LinkGuest(caller, request); // the client goes on with the new identity, also to hear until when he is blocked
    if (int days = caller.World.Operation.BlockedDays; days > 0) {
        answer.UnregisterDt = caller.Now().AddDays(days).ticks;
        // Set rather than thrown: a Refusal would put the world back, and with it the link just
        // made.
        caller.Result = ResultNumber(AuthCheckResult::Blocked);
        return;
    }
    const UserAccount* account = caller.World.Find(request.Provider, request.Id);
    if (!account || account->UnregisterDt == 0) return;
    answer.UnregisterDt = account->UnregisterDt;
    caller.Result = ResultNumber(AuthCheckResult::Withdrawn);
}

// Before this device has a connection of its own, or it would hear of it.
static void EndOtherSession(Caller& caller, int64_t userSeq) {
    caller.NotifyFirst(userSeq, KickNtf{.NetServiceType = static_cast<uint8_t>(NetServiceType::FrontEnd),
                                        .KickReason = KickReasonResult::KickedByNewSession});
}

static void GateAuth(Caller& caller, const GateAccountAuthReq& request, GateAccountAuthRes& answer) {
    UserAccount& account = Accounts::SignIn(caller, request.Provider, request.Id);
    EndOtherSession(caller, account.UserSeq());
    account.Token = EncryptProvider::CreateKey();
    account.Player.Option.Language = request.Language;
    answer.HttpToken = account.Token;
    answer.GatewayEncryptKey = caller.Servers.DefaultKey();
    // Who came without an id learns here the one to show next time.
    answer.CreatedId = request.Id.empty() ? account.Id : request.Id;
    answer.UserSeq = account.UserSeq();
    answer.Provider = request.Provider;
}

static void GateLogin(Caller& caller, const GateLoginReq&, GateLoginRes& answer) {
    static constexpr const char* Names[] = {"Kivendo", "Neon", "Aurora", "Pulse", "Velvet", "Comet"};
    constexpr int Recommended = 1;
    const Operation& operation = caller.World.Operation;
    const UserAccount& account = caller.Account();
    for (int id = 1; id <= operation.Groups; ++id) {
        using enum ServerGroupInfo::Label;
        // Names and states go round: group 7 is called Kivendo again, and the states of groups 1
        // to 4 are 1, 2, 3 and 1.
        ServerGroupInfo group{.LabelFlags = id == Recommended ? Recommend : None,
                              .State = static_cast<AppGroupOpenState>((id - 1) % 3 + 1), // one of the steps
                              .ServerGroupId = id,
                              .FriendlyName = Names[(id - 1) % std::size(Names)],
                              .IsEnableNewAvatar = true,
                              .IsMaintenance = id == 1 && operation.IsMaintenance,
                              .MaintenanceEndTicks = caller.Now().AddHours(2).ticks};
        // Only the account's own group shows its gender; the others get None.
        answer.ServerGroups.push_back(
            {group, id == account.ServerGroupId ? account.Player.avatarGender : GenderType::None});
    }
    answer.RecommendServerGroupId = Recommended;
    answer.LastConnectedServerGroupId = account.ServerGroupId;
    answer.IsBeginner = account.ServerGroupId == 0;
}

static void FrontLogin(Caller& caller, const AccountLoginReq&, AccountLoginRes& answer) {
    // The gender is None until an avatar has been made, so it tells this without a field of its
    // own.
    answer.HasAvatar = caller.Account().Player.avatarGender != GenderType::None;
}

static const Answers answers(&UnregisterUserReserve, &UnregisterUserCancel, &GateAuthCheck, &GateAuth, &GateLogin,
                             &FrontLogin);
