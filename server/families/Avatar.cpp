#include "protocol/Avatar.h"
#include "server/Answers.h"

using namespace Messages;

static void CurrentInfo(Caller& caller, const AvatarCurrentEqipsReq&, AvatarCurrentEqipsRes& answer) {
    const GetPlayerDataRes& player = caller.Account().Player;
    answer.Gender = player.avatarGender;
    answer.Avatar = {player.skinColor, player.CurrentEquips};
}

static void GetAllCollection(Caller&, const GetAllCollectionReq&, GetAllCollectionRes&) {}

static const Answers answers(&CurrentInfo, &GetAllCollection);
