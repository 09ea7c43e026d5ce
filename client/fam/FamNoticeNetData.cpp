/*
 * Remembers which kinds of fam news are unread and answers whether a screen shall show a mark.
 * FamPacket raises the flags from notices and lowers them when the matching list has been read.
 * The checks combine a flag with what FamJoinNetData and the event data hold at that moment.
 */
#include "client/fam/FamNoticeNetData.h"

#include "client/events/EventNetData.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamUtility.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerChanges.h"

bool FamNoticeNetData::GetNoticeGroupData(FamNoticeType noticeType) const {
    auto found = _noticeGroup.find(noticeType);
    // A kind that was never told counts as not new, and asking doesn't add it to the map.
    return found != _noticeGroup.end() && found->second;
}

void FamNoticeNetData::UpdateNotice(const Messages::FamNotice& notice) {
    // A list only raises flags; a kind that it lacks keeps its value.
    for (FamNoticeType type : notice.NoticeList) UpdateNotice(type, true);
}

void FamNoticeNetData::UpdateNotice(FamNoticeType noticeType, bool noticeValue) {
    _noticeGroup[noticeType] = noticeValue;
    PlayerChanges::Count(&PlayerChanges::Notices);
}

void FamNoticeNetData::Clear() {
    _noticeGroup.clear();
    PlayerChanges::Count(&PlayerChanges::Notices);
}

bool FamNoticeNetData::CheckNotice_JoinWaitUserList(bool checkUserCount) const {
    const FamJoinNetData& own = NetDataManager::FamJoinNetData();
    if (!own.IsJoinedFam() || own.Fam.FamJoinType == SharedDefine_Fam::FamJoinType::Free) return false;
    if (!FamUtility::CheckPermission(FamUtility::ManagementType::WaitUserAcceptAndRejeck)) return false;
    // With the flag down and two users waiting, the answer is true if checkUserCount is set and
    // false if not.
    return GetNoticeGroupData(FamNoticeType::FamJoinUser) || (checkUserCount && !own.WaitUserList.empty());
}

bool FamNoticeNetData::CheckNotice_MainScene() const {
    return CheckNotice_JoinWaitUserList(/*checkUserCount=*/true) || CheckNotice_UpdateFamBoard() ||
           NetDataManager::EventData().IsRewardEventGroup(EventUtility::EventPopOpenType::FamMission);
}
