#include "protocol/Player.h"
#include "server/Answers.h"
#include "server/Listeners.h"

using namespace Messages;

static void GetData(Caller& caller, const GetPlayerDataReq&, GetPlayerDataRes& answer) {
    answer = caller.Account().Player;
    caller.Announce(PlayerDataAsked{answer});
}

static void SetPlayerOptions(Caller& caller, const SetPlayerOptionsReq& request, SetPlayerOptionsRes& answer) {
    answer.Options = caller.Account().Player.Option = request.Options;
}

static void UnregisterUserReserve(Caller& caller, const UnregisterUserReseveReq&, UnregisterUserReseveRes&) {
    caller.Account().UnregisterDt = caller.Now().AddDays(7).ticks;
}

static void UnregisterUserCancel(Caller& caller, const UnregisterUserCancelReq&, UnregisterUserCancelRes&) {
    caller.Account().UnregisterDt = 0;
}

static const Answers answers(&GetData, &SetPlayerOptions, &UnregisterUserReserve, &UnregisterUserCancel);
