/*
 * Fills one row of the ranking with place, profile, name, grade and likes. It also keeps whose row
 * it is, so that a click on the profile can open the popup for that player.
 */
#include "client/minigames/showpuzzle/ShowPuzzleRankingScrollItem.h"

#include "client/avatar/profile/UserProfileUI.h"
#include "client/player/grade/DancerGradeUtility.h"
#include "client/player/profile/PopCharacterInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(ShowPuzzleRankingScrollItem, _rankImg, _rankText, _userProfileUI, _dancerGradeImage, _nicknameText,
         _likeScoreText, OnClickProfile)

void ShowPuzzleRankingScrollItem::UpdateContent(const ShowPuzzleRankingInfo& itemData) {
    const Messages::ShowPuzzleRankInfo& rank = itemData.Rank;
    // Replaced at each fill, so a cell that gets another row opens the new player.
    _userSeq = rank.UserInfo.UserSeq;
    _rankImg->GetObject().SetActive(itemData.RankSprite != nullptr);
    _rankImg->SetSprite(itemData.RankSprite);
    // Written in both cases, or a number from an earlier row would stay beside the picture.
    _rankText->SetText(itemData.RankSprite ? "" : std::to_string(rank.Rank));
    _nicknameText->SetText(rank.UserInfo.UserNick);
    DancerGradeUtility::SetSpriteDancerGrade(_dancerGradeImage, rank.UserInfo.UserGrade);
    _userProfileUI->SetProfile(rank.UserInfo, /*useLevel=*/true);
    _likeScoreText->SetText(Format("{0:n0}", rank.LikeScore));
}

void ShowPuzzleRankingScrollItem::OnClickProfile() { PopCharacterInfo::CreatePopup()->OpenPopup(_userSeq); }
