/*
 * Decides by position who may manage what: three tasks are kept for the Master, and every other
 * value needs SubMaster or higher, which relies on the order of the FamPosition values.
 */
#include "client/guild/FamUtility.h"

#include "client/guild/FamJoinNetData.h"
#include "client/net/NetDataManager.h"

using SharedDefine_Fam::FamPosition;

bool FamUtility::CheckPermission(FamPosition famPosition, ManagementType manage) {
    switch (manage) {
    case ManagementType::MemberPosition:
    case ManagementType::FamMark:
    case ManagementType::FamSetting: return famPosition == FamPosition::Master;
    default: return famPosition >= FamPosition::SubMaster;
    }
}

bool FamUtility::CheckPermission(ManagementType manage) {
    // The pointer is tested first, so without a record the answer is no.
    const auto& own = NetDataManager::FamJoinNetData().MyFamUserInfo;
    return own && CheckPermission(static_cast<FamPosition>(own->Position), manage);
}
