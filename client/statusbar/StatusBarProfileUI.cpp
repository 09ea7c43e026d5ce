#include "client/statusbar/StatusBarProfileUI.h"

#include "client/player/UserInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(StatusBarProfileUI, _nicknameText, _dancerGradeImage, OnClickCharacterInfo)

void StatusBarProfileUI::SetProfileUI(const UserInfo& userInfo) {
    SetNickname(userInfo.NickName);
    SetDancerGrade(userInfo.DancerGrade);
}

void StatusBarProfileUI::SetNickname(const std::string& nickname) { _nicknameText->SetText(nickname); }
void StatusBarProfileUI::SetDancerGrade(int) {}
void StatusBarProfileUI::OnClickCharacterInfo() {}
