/*
 * Declares the cell that draws one ShowPuzzleRankingInfo. UpdateContent has to come before a click
 * on the profile, because the click passes on the user number that it stored, and until then that
 * is 0.
 */
#pragma once

#include "client/minigames/showpuzzle/ShowPuzzleRankingScrollController.h"
#include "client/ui/lists/TableViewCell.h"

class Image;
class TextLabel;
class UserProfileUI;

class ShowPuzzleRankingScrollItem : public TableViewCell<ShowPuzzleRankingInfo> {
    COMPONENT(ShowPuzzleRankingScrollItem, TableViewCell<ShowPuzzleRankingInfo>)
public:
    void UpdateContent(const ShowPuzzleRankingInfo& itemData) override;

private:
    void OnClickProfile();

    Ref<Image> _rankImg;
    Ref<TextLabel> _rankText; // where there is no picture
    Ref<UserProfileUI> _userProfileUI;
    Ref<Image> _dancerGradeImage;
    Ref<TextLabel> _nicknameText, _likeScoreText;
    int64_t _userSeq = 0;
};
