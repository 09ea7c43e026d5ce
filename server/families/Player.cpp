#include "client/net/messages/Player.h"
#include "server/Answers.h"

using namespace Messages;

static void GetData(Caller& caller, const GetPlayerDataReq&, GetPlayerDataRes& answer) {
    answer = caller.Account().Player;
}

static void SetPlayerOptions(Caller& caller, const SetPlayerOptionsReq& request, SetPlayerOptionsRes& answer) {
    answer.Options = caller.Account().Player.Option = request.Options;
}

static const Answers answers(&GetData, &SetPlayerOptions);
