#pragma once

#include "engine/core/DateTime.h"
#include "protocol/Enums.h"

// The rules of fams, and how a fam is told in words.
namespace FamUtility {

enum class ManagementType {
    None,
    WaitUserAcceptAndRejeck,
    MemberKick,
    MemberPosition,
    FamMark,
    FamSetting,
    FamMail,
    FamMessage,
    FamBoardDelete,
    FamBoardAlarmSetting,
    FamStorageUseItem,
    FamSeasonStoreNext
};
bool CheckPermission(SharedDefine_Fam::FamPosition famPosition, ManagementType manage);
bool CheckPermission(ManagementType manage); // of the player; none outside of a fam

std::string GetLanguage_FamLevel(int level);
std::string GetLanguage_RegDt(DateTime regDt);
std::string GetLanguage_MemberCount(int currUser, int maxUser);
std::string GetLanguage_FamJoinType(SharedDefine_Fam::FamJoinType joinType);
std::string GetLanguage_FamPosition(SharedDefine_Fam::FamPosition position, bool useColorCode);
std::string GetLanguage(SharedDefine_Fam::FamContentsType contents); // from what coins came

} // namespace FamUtility
