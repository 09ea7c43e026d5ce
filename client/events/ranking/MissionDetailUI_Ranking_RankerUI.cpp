/*
 * Fills or clears one ranker's slot, with the avatar, the name display and the profile button.
 */
#include "client/events/ranking/MissionDetailUI_Ranking_RankerUI.h"

#include "client/avatar/AvatarHud.h"
#include "client/avatar/AvatarWindow.h"
#include "client/player/profile/PopCharacterInfo.h"

DESCRIBE(MissionDetailUI_Ranking_RankerUI, _avatarRootObject, _avatarHud, _userProfileBtnObject, OnClickUserProfile)

void MissionDetailUI_Ranking_RankerUI::SetRankerInfo(const Messages::UserRankingInfo& userRankerInfo) {
    const Messages::UserSimple& user = userRankerInfo.User;
    // Kept for OnClickUserProfile, which runs later.
    _userSeq = user.UserSeq;
    EquipAvatarInfo outfit(userRankerInfo.Avatar);
    // The gender is taken from the user record and must be set before Show gets the outfit.
    outfit.Gender = user.AvatarGender;
    _avatarRootObject->Show(outfit);
    _avatarHud->SetAvatarInfo(user.UserNick, user.Level, user.UserGrade);
    _avatarHud->ShowAvatarInfo();
    _userProfileBtnObject->SetActive(true);
}

void MissionDetailUI_Ranking_RankerUI::InitRankerInfo() {
    _avatarRootObject->Hide();
    _avatarHud->HideAvatarInfo();
    // Hidden because _userSeq isn't reset here and may still hold an earlier ranker's id.
    _userProfileBtnObject->SetActive(false);
}

void MissionDetailUI_Ranking_RankerUI::OnClickUserProfile() {
    if (auto popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(_userSeq);
}
