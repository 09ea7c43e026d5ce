#pragma once

#include "protocol/Enums.h"

// The rules of fams.
namespace FamUtility {

enum class ManagementType {
    None, WaitUserAcceptAndRejeck, MemberKick, MemberPosition, FamMark, FamSetting, FamMail, FamMessage, FamBoardDelete,
    FamBoardAlarmSetting, FamStorageUseItem, FamSeasonStoreNext
};
bool CheckPermission(SharedDefine_Fam::FamPosition famPosition, ManagementType manage);
bool CheckPermission(ManagementType manage); // of the player; none outside of a fam

} // namespace FamUtility
