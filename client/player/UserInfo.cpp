/*
 * Copies a user's basic data from the network message into the fields and back again, and empties
 * a user before new data goes in.
 */
#include "client/player/UserInfo.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"

void UserInfo::SetUserSimple(const Messages::UserSimple& user) {
    UserSeq = user.UserSeq;
    NickName = user.UserNick;
    DancerGrade = user.UserGrade;
    Level = user.Level;
    LevelExp = user.LevelExp;
    Gender = user.AvatarGender;
    ProfileInfo = user.ProfileInfo;
}

void UserInfo::SetData(const Messages::UserSimple& user) {
    // This must come first, as it resets the basic fields too. It is virtual, so a PlayerInfo also
    // empties its inventories here.
    Clear();
    SetUserSimple(user);
}

void UserInfo::Clear() {
    // An empty message resets the basic fields to its defaults.
    SetUserSimple({});
    EquipAvatar.Clear();
    EquipCoupleAvatar.Clear();
    Fam.Clear();
    Couple.Clear();
    ShowDancerStageId = 0;
    Comment.clear();
}

Messages::UserSimple UserInfo::UserSimpleNetData() const {
    Messages::UserSimple user;
    user.UserSeq = UserSeq;
    user.ProfileInfo = ProfileInfo;
    user.UserNick = NickName;
    user.UserGrade = DancerGrade;
    user.AvatarGender = Gender;
    user.Level = Level;
    user.LevelExp = LevelExp;
    return user;
}

bool UserInfo::IsMe() const { return UserSeq == NetDataManager::PlayerData().UserSeq; }
