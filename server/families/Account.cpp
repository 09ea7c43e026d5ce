#include "client/net/messages/EncryptProvider.h"
#include "client/net/messages/Session.h"
#include "server/Answers.h"
#include "server/GameServers.h"

using namespace Messages;

static void GateAuthCheck(Caller& caller, const GateAccountAuthCheckReq& request, GateAccountAuthCheckRes& answer) {
    constexpr int WantsToLeave = 1;
    const UserAccount* account = caller.World.Find(request.Provider, request.Id);
    if (!account || account->UnregisterDt == 0) return;
    answer.UnregisterDt = account->UnregisterDt;
    caller.Result = WantsToLeave;
}

static void GateAuth(Caller& caller, const GateAccountAuthReq& request, GateAccountAuthRes& answer) {
    UserAccount& account = caller.World.SignIn(request.Provider, request.Id);
    account.Token = EncryptProvider::CreateKey();
    account.Player.Option.Language = request.Language;
    answer.HttpToken = account.Token;
    answer.GatewayEncryptKey = caller.Servers.DefaultKey();
    answer.CreatedId = account.Id;
    answer.UserSeq = account.UserSeq();
    answer.Provider = account.Provider;
}

static void GateLogin(Caller& caller, const GateLoginReq&, GateLoginRes& answer) {
    static constexpr const char* Names[] = {"Kivendo", "Neon", "Aurora", "Pulse", "Velvet", "Comet"};
    const Operation& operation = caller.World.Operation;
    for (int id = 1; id <= operation.Groups; ++id) {
        ServerGroupInfo group{.State = static_cast<uint8_t>((id - 1) % 3 + 1), // one of the steps of AppGroupOpenState
                              .ServerGroupId = id,
                              .FriendlyName = Names[(id - 1) % std::size(Names)],
                              .IsEnableNewAvatar = true,
                              .IsMaintenance = id == 1 && operation.IsMaintenance,
                              .MaintenanceEndTicks = caller.Servers.Clock().Now().AddHours(2).ticks};
        answer.ServerGroups.push_back({group, id == 1 ? caller.Account().Player.avatarGender : uint8_t()});
    }
    answer.RecommendServerGroupId = answer.LastConnectedServerGroupId = 1;
}

static void FrontLogin(Caller& caller, const AccountLoginReq&, AccountLoginRes& answer) {
    answer.HasAvatar = caller.Account().Player.avatarGender != 0;
}

static const Answers answers(&GateAuthCheck, &GateAuth, &GateLogin, &FrontLogin);
