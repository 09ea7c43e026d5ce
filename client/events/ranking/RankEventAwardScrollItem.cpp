/*
 * Draws one place of a ranking, held or empty. Rank, own-row mark and count are set in both cases;
 * name, grade and profile are set only when there is a user, and otherwise an empty profile is
 * shown.
 */
#include "client/events/ranking/RankEventAwardScrollItem.h"

#include "client/app/language/LanguageUtility.h"
#include "client/avatar/profile/UserProfileUI.h"
#include "client/base/CommonUtility.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(RankEventAwardScrollItem, _rankImg, _rankChangeStateImg, _dancerGradeImage, _rankText, _nicknameText,
         _missionCountText, _rankSprites, _stateSpriteInfo, _ownRow, _defaultGroup, _emptyGroup, _userProflieUI)

void RankEventAwardScrollItem::UpdateContent(const RankEventAwardScrollItemData& data) {
    ShowRank(data);
    _ownRow->SetActive(data.IsMe);
    _defaultGroup->SetActive(data.UserInfo.has_value());
    _emptyGroup->SetActive(!data.UserInfo);
    _missionCountText->SetText(CommonUtility::ConvertToSimbolNumber(data.Score));
    // Everything below reads UserInfo, so an empty place has to leave here.
    if (!data.UserInfo) return _userProflieUI->SetProfileEmpty(/*useFrame=*/true);
    _nicknameText->SetText(data.UserInfo->UserNick);
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, data.UserInfo->UserGrade);
    _userProflieUI->SetProfile(*data.UserInfo, /*useLevel=*/true);
}

void RankEventAwardScrollItem::ShowRank(const RankEventAwardScrollItemData& data) {
    // Ranks start at 1, sprites at 0. With three sprites, rank 3 gets the sprite at index 2, rank
    // 4 gets a text, and rank 0 gets a dash.
    const bool hasMedal = data.Rank >= 1 && data.Rank <= std::ssize(_rankSprites);
    _rankImg->GetObject().SetActive(hasMedal);
    _rankText->GetObject().SetActive(!hasMedal);
    if (hasMedal)
        _rankImg->SetSprite(_rankSprites[data.Rank - 1]);
    else
        _rankText->SetText(
            data.Rank < 1 ? "-" : LanguageUtility::GetDescriptionFormat("event_user_ranking_count", data.Rank));
    const auto marker = static_cast<size_t>(data.RankChangeState);
    // The enum value serves as the index. A value past the end of the list, or an entry without a
    // sprite, hides the image.
    _rankChangeStateImg->GetObject().SetActive(marker < _stateSpriteInfo.size() && _stateSpriteInfo[marker]);
    if (marker < _stateSpriteInfo.size()) _rankChangeStateImg->SetSprite(_stateSpriteInfo[marker]);
}
