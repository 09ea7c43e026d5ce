#pragma once

#include "client/avatar/EquipAvatarInfo.h"
#include "client/community/EquipCoupleAvatarInfo.h"
#include "client/community/couple/CoupleInfo.h"
#include "client/fam/FamSimpleInfo.h"
#include "protocol/Player.h"

// Any user, as lists, rooms and profiles show him.
class UserInfo {
public:
    int64_t UserSeq = 0;
    std::string NickName;
    GenderType Gender = GenderType::None;
    int Level = 0, LevelExp = 0;
    int Vip = 0;
    std::vector<Messages::TrainingInfo> TrainingInfoList;
    int DancerGrade = 0;
    EquipAvatarInfo EquipAvatar;
    EquipCoupleAvatarInfo EquipCoupleAvatar;
    FamSimpleInfo Fam;
    CoupleInfo Couple;
    Messages::ProfileInfo ProfileInfo;
    std::string Comment;
    int ShowDancerStageId = 0;           // how far he has come in the broadcasts
    std::vector<int> RewardPossibleVips; // VIP grades whose reward he can claim
    Messages::LordOfStarData LordOfStarData;

    UserInfo() = default;
    explicit UserInfo(const Messages::UserSimple& user) { SetUserSimple(user); }
    virtual ~UserInfo() = default;

    void SetData(const Messages::UserSimple& user); // begins with Clear
    virtual void Clear(); // all but VIP, training and campaigns, which stay until new ones come
    Messages::UserSimple UserSimpleNetData() const;
    bool IsMe() const;

private:
    void SetUserSimple(const Messages::UserSimple& user);
};
