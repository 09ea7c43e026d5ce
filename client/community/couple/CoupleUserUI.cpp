/*
 * Fills in one person's profile, grade and nickname; a UserSimple is enough, so the player's own
 * data and a proposal can both be shown.
 */
#include "client/community/couple/CoupleUserUI.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CoupleUserUI, _userProfileUI, _dancerGradeImage, _nickNameText)

void CoupleUserUI::SetUser(const Messages::UserSimple& user) {
    _userProfileUI->SetProfile(user, /*useLevel=*/true);
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, user.UserGrade);
    _nickNameText->SetText(user.UserNick);
}
