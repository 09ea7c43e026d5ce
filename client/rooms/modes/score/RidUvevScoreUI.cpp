/*
 * Keeps the scoreboard of a dance and the large totals above it. Initialize has to come first: it
 * empties everything, then fills either the rows of single dancers or the boards of teams. Each
 * new score goes into its row or board and into the matching large total, after which RankRows
 * sorts the list, moves whoever changed places and yields the leader. When a dancer leaves, his
 * row is emptied and the rest are ranked again. A rank of 0 marks an unused row or board
 * throughout.
 */
#include "client/rooms/modes/score/RidUvevScoreUI.h"

#include "client/net/NetDataManager.h"
#include "client/player/PlayerInfo.h"
#include "client/rooms/GameRoomNetData.h"
#include "client/rooms/modes/score/PlayerScoreUI.h"
#include "client/rooms/modes/score/TeamScoreUI.h"
#include "client/ui/motion/TextCountAnimation.h"
#include "engine/scene/RectTransform.h"
#include "engine/tween/Tween.h"
#include "engine/ui/TextLabel.h"

using Messages::RoomUserDancer;

DESCRIBE(UpperScoreUI, RootObject, ScoreText, ScoreCountAni, TeamColor)
DESCRIBE(TeamUpperScoreUI, RootObject, ScoreUIData)
DESCRIBE(TeamColorData, TeamColor, ScoreColor)
DESCRIBE(RidUvevScoreUI, _uiGroup, _privateScoreUIGroup, _teamScoreUIGroup, _privateScoreUIList, _teamScoreUIList,
         _rankSpacing, _rankMoveTime, _privateUpperScoreUI, _teamUpperScoreUIList_Team_Team,
         _teamUpperScoreUIList_Team_Team_Team, _teamColorList, _teamUpperScoreUIMyFontSize,
         _teamUpperScoreUIOtherFontSize, (_scorePulse, Embedded))

void RidUvevScoreUI::EnableUI(bool enable) { _uiGroup->SetActive(enable); }

void RidUvevScoreUI::Initialize(TeamFormationType teamFormationType, TeamSetting teamSetting,
                                const PlayerData& playerData) {
    _teamSetting = teamSetting;
    _privateScoreUIGroup->SetActive(teamSetting == TeamSetting::Private);
    _teamScoreUIGroup->SetActive(teamSetting == TeamSetting::Team);
    // Both lists are emptied whatever the setting, so nothing of an earlier dance stays in the
    // group that is hidden now.
    for (const Ref<PlayerScoreUI>& player : _privateScoreUIList) player->Initialize();
    for (const Ref<TeamScoreUI>& team : _teamScoreUIList) team->Initialize();
    for (const Ref<SceneObject>& upper : {_privateUpperScoreUI.RootObject, _teamUpperScoreUIList_Team_Team.RootObject,
                                          _teamUpperScoreUIList_Team_Team_Team.RootObject})
        upper->SetActive(false);
    // SetTeamScore uses this to choose which total to update, so one left from an earlier dance
    // would get the new scores.
    _currentTeamUpperScoreUI = nullptr;
    if (teamSetting == TeamSetting::Private)
        InitializePlayers(playerData);
    else
        InitializeTeams(teamFormationType, playerData);
}

void RidUvevScoreUI::InitializePlayers(const PlayerData& playerData) {
    int64_t me = NetDataManager::PlayerData().UserSeq;
    int count = 0;
    for (const auto& [slot, dancer] : playerData) {
        if (!dancer.HasUser()) continue;
        bool isMe = dancer.GetUserSeq() == me;
        // Stands before the check for a free row, so the user sees his own large total even when
        // the list is too short for him.
        if (isMe) {
            _privateUpperScoreUI.RootObject->SetActive(true);
            _privateUpperScoreUI.ScoreCountAni->Initialize(0);
        }
        if (count == std::ssize(_privateScoreUIList)) continue;
        PlayerScoreUI& row = *_privateScoreUIList[count++];
        // The count has just been raised, so it serves as the rank: the first dancer takes index 0
        // and rank 1.
        row.SetScoreUI(dancer, isMe, TeamSetting::Private, count);
        if (isMe) row.GetObject().SetAsLastSibling(); // so that he passes in front of the others
        PlaceAtRank(row.GetRect(), count, /*glides=*/false);
    }
}

void RidUvevScoreUI::InitializeTeams(TeamFormationType teamFormationType, const PlayerData& playerData) {
    OrderedMap<TeamColor, TeamScoreUI::PlayerList> members;
    // Points into playerData, so the lists are good only as long as that is, which covers this
    // call.
    for (const auto& [slot, dancer] : playerData)
        if (dancer.HasUser()) members[dancer.UserSlotData.TeamColor].push_back(&dancer);
    // The largest team sets the number of rows on each board; smaller teams get rows with dashes.
    size_t maxMemberCount = 0;
    std::vector<TeamColor> teams;
    for (const auto& [color, list] : members) {
        maxMemberCount = std::max(maxMemberCount, list.size());
        teams.push_back(color);
    }
    for (int i = 0; i < std::min<int>(std::ssize(teams), std::ssize(_teamScoreUIList)); ++i) {
        TeamScoreUI& board = *_teamScoreUIList[i];
        board.SetTeamScoreUI(teams[i], members[teams[i]], i + 1, static_cast<int>(maxMemberCount),
                             ScoreColorOf(teams[i]));
        // Has to follow SetTeamScoreUI, which sets the height that the place is reckoned from.
        PlaceAtRank(board.GetRect(), i + 1, /*glides=*/false);
    }
    InitializeUpperTeamScores(teamFormationType, teams);
}

// Where one couple dances, its total stands alone.
void RidUvevScoreUI::InitializeUpperTeamScores(TeamFormationType teamFormationType,
                                               const std::vector<TeamColor>& teams) {
    // The total of a single dancer is borrowed here, and _currentTeamUpperScoreUI stays null.
    // SetTeamScore then finds this total by its being active.
    if (teamFormationType == TeamFormationType::TWO && !teams.empty()) {
        _privateUpperScoreUI.RootObject->SetActive(true);
        _privateUpperScoreUI.ScoreText->SetColor(ScoreColorOf(teams.front()));
        _privateUpperScoreUI.ScoreCountAni->Initialize(0);
    }
    bool isTwoTeams =
        teamFormationType == TeamFormationType::TWO_TWO || teamFormationType == TeamFormationType::THREE_THREE;
    // Other formations have no large totals for teams.
    if (!isTwoTeams && teamFormationType != TeamFormationType::TWO_TWO_TWO) return;
    TeamUpperScoreUI& uppers = isTwoTeams ? _teamUpperScoreUIList_Team_Team : _teamUpperScoreUIList_Team_Team_Team;
    uppers.RootObject->SetActive(true);
    for (size_t i = 0; i < uppers.ScoreUIData.size(); ++i) {
        UpperScoreUI& upper = uppers.ScoreUIData[i];
        // Hides the totals that no team needs: with two totals and one team, the second
        // disappears.
        upper.RootObject->SetActive(i < teams.size());
        if (i >= teams.size()) continue;
        upper.TeamColor = teams[i];
        upper.ScoreText->SetColor(ScoreColorOf(teams[i]));
        upper.ScoreCountAni->Initialize(0);
    }
    _currentTeamUpperScoreUI = &uppers;
}

int RidUvevScoreUI::SetPrivateScore(int64_t userID, int64_t totalScore) {
    // Comes before the search, so the user's large total follows even if he has no row.
    if (userID == NetDataManager::PlayerData().UserSeq) SetUpperScore(_privateUpperScoreUI, totalScore);
    auto row = std::ranges::find(_privateScoreUIList, userID, [](const auto& player) { return player->UserSeq(); });
    // Unused rows have the user 0, so a search for 0 would find one of them and give it a score.
    if (userID == 0 || row == _privateScoreUIList.end()) return -1;
    (*row)->SetScore(totalScore);
    // This is the slot of the leader after sorting, who need not be the dancer whose score came
    // in.
    return RankRows(_privateScoreUIList).SlotIndex();
}

TeamColor RidUvevScoreUI::SetTeamScore(TeamColor teamColor, int64_t userSeq, int64_t totalScore) {
    Ref<TeamScoreUI> team = FindTeam(teamColor);
    if (!team) return TeamColor::None;
    // The board adds up its dancers, so the large totals below must read its score after this.
    team->SetTeamScore(userSeq, totalScore);
    if (_currentTeamUpperScoreUI)
        UpdateUpperTeamScores(teamColor, team->CurrentScore());
    else if (_privateUpperScoreUI.RootObject->IsActiveSelf())
        SetUpperScore(_privateUpperScoreUI, team->CurrentScore());
    return RankRows(_teamScoreUIList).TeamColor();
}

// Equal totals stay in the order of the slots; rows of nobody come last.
template <class Row> const Row& RidUvevScoreUI::RankRows(const std::vector<Ref<Row>>& rows) {
    std::vector<Ref<Row>> order = rows;
    std::ranges::stable_sort(order, std::greater(), [](const Ref<Row>& row) {
        // Used rows go before unused ones, then higher scores before lower ones. Rows with 300,
        // 500 and 300 points at ranks 1, 2 and 3 end as 500, 300, 300: the first two swap places,
        // and the third keeps its rank and doesn't move.
        return std::pair(row->CurrentRank() > 0, row->CurrentScore());
    });
    for (int rank = 1; rank <= std::ssize(order); ++rank) {
        Row& row = *order[rank - 1];
        // Unused rows keep rank 0, and an unchanged rank starts no animation.
        if (row.CurrentRank() == 0 || row.CurrentRank() == rank) continue;
        row.SetRank(rank);
        row.SetRankAnimaion();
        PlaceAtRank(row.GetRect(), rank, /*glides=*/true);
    }
    // The list must not be empty. If no row is in use, this is an unused one, with slot -1 for a
    // dancer.
    return *order.front();
}

void RidUvevScoreUI::PlaceAtRank(RectTransform& row, int rank, bool glides) {
    // Rows go downwards from 0. With a height of 60 and a spacing of 8, rank 3 lies at -(60 + 8) *
    // 2 = -136. Each row reckons with its own height, so they have to be equally high to fit
    // together.
    float y = -(row.Size().y + _rankSpacing) * static_cast<float>(rank - 1);
    Tween::AnchoredMove(row, TweenAxis::Y, y, glides ? _rankMoveTime : 0, {.ease = TweenEaseType::easeOutCubic});
}

void RidUvevScoreUI::SetUpperScore(const UpperScoreUI& upper, int64_t score) {
    // A hidden total neither counts nor pulses.
    if (!upper.RootObject->IsActiveSelf()) return;
    upper.ScoreCountAni->SetCount(score);
    _scorePulse.Play(upper.ScoreText->GetTransform());
}

void RidUvevScoreUI::UpdateUpperTeamScores(TeamColor teamColor, int64_t score) {
    const std::vector<UpperScoreUI>& uppers = _currentTeamUpperScoreUI->ScoreUIData;
    for (const UpperScoreUI& upper : uppers)
        if (upper.TeamColor == teamColor) SetUpperScore(upper, score);
    // Looked up after the new score is set, so that a team that has just taken the lead can get
    // the large font. Of equal totals the first one gets it.
    auto best =
        std::ranges::max_element(uppers, {}, [](const auto& upper) { return upper.ScoreCountAni->CurrentValue(); });
    for (const UpperScoreUI& upper : uppers)
        upper.ScoreText->SetFontSize(&upper == &*best ? _teamUpperScoreUIMyFontSize : _teamUpperScoreUIOtherFontSize);
}

void RidUvevScoreUI::RemoveScoreUI(int slotIndex) {
    for (const Ref<PlayerScoreUI>& player : _privateScoreUIList)
        if (player->SlotIndex() == slotIndex) player->Remove();
    // A board keeps its rank and colour even when its last dancer leaves; just its total falls.
    for (const Ref<TeamScoreUI>& team : _teamScoreUIList) {
        // The total is compared because Remove doesn't tell whether the slot was on this board.
        // Only a board that lost points needs its large total updated.
        const int64_t before = team->CurrentScore();
        team->Remove(slotIndex);
        if (_currentTeamUpperScoreUI && team->CurrentScore() != before)
            UpdateUpperTeamScores(team->TeamColor(), team->CurrentScore());
    }
    if (_teamSetting == TeamSetting::Private)
        RankRows(_privateScoreUIList);
    else
        RankRows(_teamScoreUIList);
}

// Reads the slots of the room instead of the packet, so the room has to know already who has left.
// A slot emptied earlier does no harm: its row has slot -1 by now and isn't found again.
void RidUvevScoreUI::PacketResultCallback(PacketHeader, int) {
    for (const auto& [slot, dancer] : NetDataManager::GameRoomNetData().PlaySlotData)
        if (!dancer.HasUser()) RemoveScoreUI(slot);
}

void RidUvevScoreUI::EnaleCoupleDanceGaugeUI() {
    for (const Ref<TeamScoreUI>& team : _teamScoreUIList) {
        // Emptied before it is shown, so no old level appears.
        team->SetCoupleDanceGauge(0);
        team->EnableCoupleDanceUI();
    }
}

void RidUvevScoreUI::SetCoupleDanceGauge(TeamColor teamColor, float gaugeRate) {
    if (Ref<TeamScoreUI> team = FindTeam(teamColor)) team->SetCoupleDanceGauge(gaugeRate);
}

void RidUvevScoreUI::SetCoupleDanceLoveLoveTime(TeamColor teamColor, bool isLoveLoveTime) {
    if (Ref<TeamScoreUI> team = FindTeam(teamColor)) team->SetCoupleDanceLoveLoveTime(isLoveLoveTime);
}

// The rank is checked too, since an unused board carries the default colour and could be taken for
// a team. Callers get an empty reference for a team without a board.
Ref<TeamScoreUI> RidUvevScoreUI::FindTeam(TeamColor teamColor) const {
    for (const Ref<TeamScoreUI>& team : _teamScoreUIList)
        if (team->CurrentRank() > 0 && team->TeamColor() == teamColor) return team;
    return {};
}

// A colour that isn't in the list gives a default Color.
Color RidUvevScoreUI::ScoreColorOf(TeamColor teamColor) const {
    auto found = std::ranges::find(_teamColorList, teamColor, &TeamColorData::TeamColor);
    return found == _teamColorList.end() ? Color() : found->ScoreColor;
}
