/*
 * Fills the player's part of the bar from a UserInfo and opens his profile on a tap; SetProfileUI
 * sets name, grade and picture together, while the other two setters redo a single part.
 */
#include "client/statusbar/StatusBarProfileUI.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarProfileUI, _nicknameText, _dancerGradeImage, _userProfileUI, OnClickCharacterInfo)

void StatusBarProfileUI::SetProfileUI(const UserInfo& userInfo) {
    SetNickname(userInfo.NickName);
    SetDancerGrade(userInfo.DancerGrade);
    _userProfileUI->SetProfile(userInfo.UserSimpleNetData(), /*useLevel=*/true);
}

void StatusBarProfileUI::SetNickname(const std::string& nickname) { _nicknameText->SetText(nickname); }

void StatusBarProfileUI::SetDancerGrade(int dancerGrade) {
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, dancerGrade);
}

void StatusBarProfileUI::OnClickCharacterInfo() {
    // The popup may be missing, and then the tap does nothing. The player's number is read at the
    // tap, not kept from the last SetProfileUI.
    if (auto popup = PopCharacterInfo::CreatePopup()) popup->OpenPopup(NetDataManager::PlayerData().UserSeq);
}
