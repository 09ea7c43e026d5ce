#include "client/net/messages/EncryptProvider.h"
#include "client/net/messages/Session.h"
#include "server/Answers.h"
#include "server/GameServers.h"

using namespace Messages;

static void GateAuthCheck(Caller&, const GateAccountAuthCheckReq&, GateAccountAuthCheckRes&) {}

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
    ServerGroupInfo group{.State = static_cast<uint8_t>(AppGroupOpenState::Step1),
                          .ServerGroupId = 1,
                          .FriendlyName = "Kivendo",
                          .IsEnableNewAvatar = true};
    answer.ServerGroups = {{group, caller.Account().Player.avatarGender}};
    answer.RecommendServerGroupId = answer.LastConnectedServerGroupId = group.ServerGroupId;
}

static void FrontLogin(Caller& caller, const AccountLoginReq&, AccountLoginRes& answer) {
    answer.HasAvatar = caller.Account().Player.avatarGender != 0;
}

static const Answers answers(&GateAuthCheck, &GateAuth, &GateLogin, &FrontLogin);
