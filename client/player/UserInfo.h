#pragma once

#include "protocol/Player.h"

// Any player, as the game shows him.
class UserInfo {
public:
    int64_t UserSeq = 0;
    std::string NickName, Comment;
    GenderType Gender = GenderType::None;
    int Level = 0, LevelExp = 0;
    int DancerGrade = 0, Vip = 0;
    Messages::ProfileInfo ProfileInfo;
    std::vector<Messages::TrainingInfo> TrainingInfoList;
};
