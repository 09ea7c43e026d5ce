/*
 * Shows one row of the scoreboard and remembers whose it is, with his slot, score and rank, so
 * that the scoreboard can find and sort rows by these values. Initialize empties and hides the
 * row, SetScoreUI gives it to a dancer, and SetDefaultScoreUI shows dashes in it.
 */
#include "client/rooms/modes/score/PlayerScoreUI.h"

#include "client/base/NumberExtensions.h"
#include "client/rooms/modes/score/RankBadge.h"
#include "client/rooms/modes/score/ReverseBadge.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextLabel.h"

DESCRIBE(PlayerScoreUI, _uiGroup, _nickNameText, _rank, _privateBGImage, _meBgSprite, _defaultBgSprite,
         _scoreTextCountAnimation, _reverse)

void PlayerScoreUI::Initialize() {
    _uiGroup->SetActive(false);
    _userSeq = _currentScore = 0;
    _slotIndex = -1;
    _currentRank = 0;
    _scoreTextCountAnimation->Initialize(0);
}

// Leaves the score alone, so a row that is used again needs Initialize before.
void PlayerScoreUI::SetScoreUI(const Messages::RoomUserDancer& dancer, bool isMe, TeamSetting teamSetting, int rank) {
    bool isPrivate = teamSetting == TeamSetting::Private;
    _userSeq = dancer.GetUserSeq();
    _slotIndex = dancer.SlotIndex;
    _nickNameText->SetText(dancer.UserInfo.UserNick);
    _rank->GetObject().SetActive(isPrivate);
    _privateBGImage->SetEnabled(isPrivate);
    _privateBGImage->SetSprite(isMe ? _meBgSprite : _defaultBgSprite);
    _reverse->SetLevel(dancer.UserSlotData.ReverseNoteLevel);
    SetRank(rank);
    _uiGroup->SetActive(true);
}

// Changes only what is seen. The user, score and rank stay, so the row has to be emptied with
// Initialize or Remove first.
void PlayerScoreUI::SetDefaultScoreUI() {
    _rank->GetObject().SetActive(false);
    _reverse->SetLevel(0);
    _nickNameText->SetText("-");
    // Written straight into the text, as the count takes only numbers.
    _scoreTextCountAnimation->AnimationText()->SetText("-");
    _uiGroup->SetActive(true);
}

void PlayerScoreUI::SetScore(int64_t totalScore) {
    _currentScore = totalScore;
    _scoreTextCountAnimation->SetCount(totalScore);
}

void PlayerScoreUI::SetRank(int rank) {
    _currentRank = rank;
    _rank->SetRank(rank);
}

void PlayerScoreUI::SetRankAnimaion() { _rank->SetRankAnimaion(); }

// Adds to the stored score, not to the number shown.
void PlayerScoreUI::SetAddScore(int64_t addScore) { SetScore(NumberExtensions::Sum(_currentScore, addScore)); }
void PlayerScoreUI::SetScoreColor(Color color) { _scoreTextCountAnimation->AnimationText()->SetColor(color); }
