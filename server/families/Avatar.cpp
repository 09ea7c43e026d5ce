#include "protocol/Avatar.h"
#include "server/Answers.h"

using namespace Messages;

static void CurrentInfo(Caller& caller, const AvatarCurrentEqipsReq&, AvatarCurrentEqipsRes& answer) {
    answer.Gender = caller.Account().Player.avatarGender;
    answer.Avatar = caller.Account().Avatar();
}

static const Answers answers(&CurrentInfo);
