/*
 * Fills the panel's follower entry from _curUserInfo: FollowCount picks the grade icon and,
 * converted by CommonUtility, becomes the text.
 */
#include "client/social/friends/CharacterInfoContentsListPanelItem_Follower.h"

#include "client/base/CommonUtility.h"
#include "client/social/friends/FollowerUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(CharacterInfoContentsListPanelItem_Follower, _followerGradeImage, _followerCountText)

void CharacterInfoContentsListPanelItem_Follower::SetData() {
    Shared<Sprite> icon = FollowerUtility::GetSprite_FollowerIconFromFollowerCount(_curUserInfo.FollowCount);
    _followerGradeImage->SetSprite(icon);
    // Below the first grade there is no icon, so the image is hidden instead of staying there
    // without a sprite.
    _followerGradeImage->GetObject().SetActive(icon != nullptr);
    _followerCountText->SetText(CommonUtility::ConvertToSimbolNumber(_curUserInfo.FollowCount));
}
