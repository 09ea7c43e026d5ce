/*
 * Passes a user's grade, nickname and profile on to the widgets that show them, and keeps no copy
 * of the user.
 */
#include "client/rooms/hall/RoomListUserInfoUI.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RoomListUserInfoUI, _userProfileUI, _gradeImage, _nickNameText)

void RoomListUserInfoUI::SetUserInfo(const Messages::UserSimple& user) {
    DancerGradeUtility::SetSpriteDancerGrade(_gradeImage, user.UserGrade);
    _nickNameText->SetText(user.UserNick);
    _userProfileUI->SetProfile(user, /*useLevel=*/true);
}
