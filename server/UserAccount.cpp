/*
 * Builds the short profile that others see of an account, copied from its player data without the
 * provider's id or the token.
 */
#include "server/UserAccount.h"

// Token isn't among the described members.
DESCRIBE(UserAccount, Provider, Id, Player, ServerGroupId, RegDt, UnregisterDt)

Messages::UserSimple UserAccount::Simple() const {
    Messages::UserSimple simple;
    simple.UserSeq = UserSeq();
    simple.ProfileInfo = Player.userInfo.ProfileInfo;
    simple.UserNick = Nick();
    simple.UserGrade = Player.userInfo.DancerGrade;
    simple.AvatarGender = Player.avatarGender;
    simple.Level = Player.userInfo.Level;
    simple.LevelExp = Player.userInfo.LevelExp;
    return simple;
}
