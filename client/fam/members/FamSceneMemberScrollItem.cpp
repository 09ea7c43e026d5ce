/*
 * Fills one row of the member list and carries out what the player does to that member. The row
 * keeps just the user number and looks the member up again for each update and each permission
 * check, so it follows changes in the store. MayManage decides both whether the buttons can be
 * pressed and whether a press has an effect. Whether the buttons or the connection state are
 * visible depends on the mode of the owning panel.
 */
#include "client/fam/members/FamSceneMemberScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/app/language/TimeUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/fam/FamJoinNetData.h"
#include "client/fam/FamPacket.h"
#include "client/fam/members/FamSceneSubTab_MemberList.h"
#include "client/fam/members/PopFamMemberPositionSetting.h"
#include "client/net/NetDataManager.h"
#include "client/net/PacketManager.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "client/ui/messages/MessageBoxUtility.h"
#include "engine/core/Format.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(FamSceneMemberScrollItem, _listPanel, _userProfileUI, _dancerGradeImage, _nickText, _famPositionText,
         _dailyFamPointText, _weeklyFamPointText, _connectStateText, _managementGroupObject, _userSettingBtn,
         _userKickBtn, OnClickMemberPositionSetting, OnClicMemberKick, OnClickFamUserInfo)

using FamUtility::ManagementType;

const FamUserInfo* FamSceneMemberScrollItem::Member() const {
    return NetDataManager::FamJoinNetData().GetMemberInfo(_curMemberSeq);
}

void FamSceneMemberScrollItem::UpdateContent(int64_t memberSeq) {
    // Stored before the lookup, so that a later RefreshContent tries this member again even if he
    // could not be found now.
    _curMemberSeq = memberSeq;
    const FamUserInfo* member = Member();
    if (!member || !NetDataManager::FamJoinNetData().MyFamUserInfo()) return;
    _userProfileUI->SetProfile(member->UserSimpleNetData(), /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, member->DancerGrade);
    _nickText->SetText(member->NickName);
    _famPositionText->SetText(FamUtility::GetLanguage_FamPosition(member->FamPosition, /*useColorCode=*/true));
    _dailyFamPointText->SetText(Format("{0:n0}", member->DailyFamPoint));
    _weeklyFamPointText->SetText(Format("{0:n0}", member->WeeklyFamPoint));
    _connectStateText->SetText(TimeUtility::GetLanguage_ConnectState(member->Session(), member->ConnectTime()));
    // The connection state and the management buttons take turns: one is shown in management mode,
    // the other outside it.
    _connectStateText->GetObject().SetActive(!_listPanel->IsManagement());
    _managementGroupObject->SetActive(_listPanel->IsManagement());
    _userSettingBtn->SetInteractable(MayManage(ManagementType::MemberPosition));
    _userKickBtn->SetInteractable(MayManage(ManagementType::MemberKick));
}

// Nobody acts on himself, or on who stands as high as he does.
bool FamSceneMemberScrollItem::MayManage(ManagementType manage) const {
    const FamUserInfo *own = NetDataManager::FamJoinNetData().MyFamUserInfo(), *member = Member();
    // The null tests must come first. Positions compare by enum value and have to be strictly
    // lower, so a sub master cannot act on another sub master, whatever CheckPermission says.
    return own && member && !member->IsMe() && member->FamPosition < own->FamPosition &&
           FamUtility::CheckPermission(manage);
}

void FamSceneMemberScrollItem::OnClickMemberPositionSetting() {
    // Asked again at the click, since positions may have changed after the row was drawn. It also
    // guarantees that Member() is not null when it is dereferenced below.
    if (!MayManage(ManagementType::MemberPosition)) return;
    if (auto popup = PopFamMemberPositionSetting::CreatePopup()) popup->Open(*Member());
}

void FamSceneMemberScrollItem::OnClicMemberKick() {
    if (!MayManage(ManagementType::MemberKick)) return;
    // The number is copied into the handler because this row may be given another member while the
    // question is open; reading _curMemberSeq on confirmation could then kick the wrong one.
    MessageBoxUtility::MessageBoxConfirmCancel(
        LanguageUtility::GetDescription("fam_member_kick_message"),
        {this, [member = _curMemberSeq] { PacketManager::GetPacketProc<FamPacket>().RequestKickUser(member); }});
}

void FamSceneMemberScrollItem::OnClickFamUserInfo() {
    if (auto popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(_curMemberSeq);
}
