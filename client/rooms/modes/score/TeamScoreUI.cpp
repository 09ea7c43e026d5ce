/*
 * Shows the board of one team: its rank, a row for each dancer and, in couple dances, a gauge.
 * Initialize empties the board and SetTeamScoreUI fills it. The team's total isn't stored but
 * added up from the rows whenever it is asked for, so setting a score or removing a dancer changes
 * it at once.
 */
#include "client/rooms/modes/score/TeamScoreUI.h"

#include "client/base/NumberExtensions.h"
#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/modes/score/PlayerScoreUI.h"
#include "client/rooms/modes/score/RankBadge.h"
#include "engine/scene/RectTransform.h"
#include "engine/ui/Image.h"

DESCRIBE(TeamScoreUI, _uiGroup, _bgImage, _defaultBgSprite, _myTeamBgSprite, _rank, _playerScoreUIList, _boardHeight,
         _minLayoutValue, _coupleDanceUIGroup, _loveloveTimeBGObject, _coupleGaugeRectTransform, _coupleGaugeMaxValue)

void TeamScoreUI::Initialize() {
    _uiGroup->SetActive(false);
    for (const Ref<PlayerScoreUI>& player : _playerScoreUIList) player->Initialize();
    _coupleDanceUIGroup->SetActive(false);
    _loveloveTimeBGObject->SetActive(false);
    SetCoupleDanceGauge(0);
    // SetTeamScoreUI only ever switches to the picture of the user's own team, so the default has
    // to be put back here.
    _bgImage->SetSprite(_defaultBgSprite);
    _currentTeamColor = {};
    // Rank 0 keeps the scoreboard from finding or ranking this board.
    _currentRank = 0;
}

void TeamScoreUI::SetTeamScoreUI(::TeamColor teamColor, const PlayerList& playerList, int rank, int maxMemberCount,
                                 Color scoreColor) {
    int64_t me = NetDataManager::PlayerData().UserSeq;
    _currentTeamColor = teamColor;
    // Goes up to the size of the largest team, as far as there are rows. With two dancers and a
    // maximum of three, the third row shows dashes.
    for (int i = 0; i < std::min<int>(maxMemberCount, std::ssize(_playerScoreUIList)); ++i) {
        PlayerScoreUI& row = *_playerScoreUIList[i];
        row.SetScoreColor(scoreColor);
        if (i >= std::ssize(playerList)) {
            row.SetDefaultScoreUI();
            continue;
        }
        bool isMe = playerList[i]->GetUserSeq() == me;
        row.SetScoreUI(*playerList[i], isMe, TeamSetting::Team, rank);
        if (isMe) _bgImage->SetSprite(_myTeamBgSprite);
    }
    SetRank(rank);
    // Uses the largest team's size and not this one's, so all boards are equally high. A base of
    // 40 and 50 for each row make 190 for three.
    GetRect().SetHeight(_boardHeight + _minLayoutValue * maxMemberCount);
    _uiGroup->SetActive(true);
}

void TeamScoreUI::SetInitializeIsMe(bool isMe) {
    _uiGroup->SetActive(true);
    _bgImage->SetSprite(isMe ? _myTeamBgSprite : _defaultBgSprite);
}

void TeamScoreUI::SetTeamScore(int64_t userSeq, int64_t totalScore) {
    // A user who isn't on this board is passed over.
    if (Ref<PlayerScoreUI> player = GetPlayerScoreUI(userSeq)) player->SetScore(totalScore);
}

void TeamScoreUI::SetRank(int rank) {
    _currentRank = rank;
    _rank->SetRank(rank);
}

void TeamScoreUI::SetRankAnimaion() { _rank->SetRankAnimaion(); }

void TeamScoreUI::Remove(int slotIndex) {
    for (const Ref<PlayerScoreUI>& player : _playerScoreUIList) {
        if (player->SlotIndex() != slotIndex) continue;
        // Empties the row and hides it; the next call shows it again with dashes. The order
        // matters, as SetDefaultScoreUI alone would keep the score in the total.
        player->Remove();
        player->SetDefaultScoreUI();
    }
}

// Rows with dashes add 0, so the points of a dancer who left are gone from the total.
int64_t TeamScoreUI::CurrentScore() const {
    int64_t sum = 0;
    for (const Ref<PlayerScoreUI>& player : _playerScoreUIList)
        sum = NumberExtensions::Sum(sum, player->CurrentScore());
    return sum;
}

Ref<PlayerScoreUI> TeamScoreUI::GetPlayerScoreUI(int64_t userSeq) const {
    for (const Ref<PlayerScoreUI>& player : _playerScoreUIList)
        if (player->UserSeq() == userSeq) return player;
    return {};
}

void TeamScoreUI::EnableCoupleDanceUI() { _coupleDanceUIGroup->SetActive(true); }

void TeamScoreUI::SetCoupleDanceGauge(float rate) {
    // The rate is a percentage: 25 with a maximum height of 200 gives 50, and 150 is cut to 100
    // and fills the gauge.
    _coupleGaugeRectTransform->SetHeight(std::clamp(rate, 0.0f, 100.0f) / 100 * _coupleGaugeMaxValue);
}

void TeamScoreUI::SetCoupleDanceLoveLoveTime(bool isLoveLoveTime) { _loveloveTimeBGObject->SetActive(isLoveLoveTime); }
