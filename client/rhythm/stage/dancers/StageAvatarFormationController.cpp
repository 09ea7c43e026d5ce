/*
 * Picks a formation for the game, copies it, lets the copy give the dancers their places and later
 * brings a new leader to the front. Initialize comes first: until there is a current formation the
 * lookups give null. It also notes the front position, which each later swap uses. A change of
 * leader waits in OnceHeStaysAhead and then goes to SwapPositions, which moves the places
 * themselves, not the avatars.
 */
#include "client/rhythm/stage/dancers/StageAvatarFormationController.h"

#include "client/avatar/AvatarController.h"
#include "protocol/GameCategories.h"

DESCRIBE(StageAvatarFormationController, _singleFormations, _teamFormations, _coupleTeamFormations,
         _lordOfStarTeamFormations, _starAcademyTeamFormations, _legendCrewTeamFormations, _moveTweenDuration)

using enum GameCategory;

// Players against computer dancers.
static TeamFormationType LegendCrewFormation(const std::vector<GameLobbyAvatarDataInfo>& dancers) {
    using enum TeamFormationType;
    // The row is the number of players and the column that of computer dancers, each less one: 2
    // players against 3 give Formations[1][2], TWO_THREE.
    constexpr TeamFormationType Formations[3][3] = {
        {TWO, ONE_TWO, ONE_THREE}, {TWO_ONE, TWO_TWO, TWO_THREE}, {THREE_ONE, THREE_TWO, THREE_THREE}};
    size_t npcs = std::ranges::count_if(dancers, &GameLobbyAvatarDataInfo::isNpc), players = dancers.size() - npcs;
    // The counts are unsigned, so 0 - 1 wraps to a huge number and fails the test. Each side must
    // have 1 to 3 dancers, otherwise the answer is NONE.
    return players - 1 < 3 && npcs - 1 < 3 ? Formations[players - 1][npcs - 1] : NONE;
}

bool StageAvatarFormationController::Initialize(const std::vector<GameLobbyAvatarDataInfo>& avatarInfoList,
                                                GameType gameType, GameCategory gameCategory, TeamSetting teamSetting,
                                                TeamFormationType teamFormationType) {
    if (avatarInfoList.empty()) return false;
    // A legend crew game ignores the type that was passed in and counts its dancers instead.
    _teamFormationType = TraitsOf(gameCategory).IsLegendCrew ? LegendCrewFormation(avatarInfoList) : teamFormationType;
    _dancerCount = static_cast<int>(avatarInfoList.size());
    Ref<StageAvatarFormationBase> chosen =
        SelectTemplate(_dancerCount, gameType, gameCategory, teamSetting, _teamFormationType);
    if (!chosen) return false;
    // The copy is switched on and filled, while the original stays as it was for the next game.
    _currentFormation = Instantiate(chosen, &GetObject());
    _currentFormation->GetObject().SetActive(true);
    _currentFormation->Initialize(avatarInfoList);

    // The first in the list counts as the leader at the start, which matches the first place of a
    // formation.
    const GameLobbyAvatarDataInfo& leader = avatarInfoList[0];
    _curTopRankUserIndex = leader.slotIndex;
    _curTopRankTeamColor = leader.TeamColor;
    // Dancers on their own swap single places, teams swap whole team places, so the front is
    // measured on the kind that will move. Without such a place the stored position stays
    // unchanged.
    Ref<Transform> front = teamSetting == TeamSetting::Private ? GetMemberTransform(leader.slotIndex, leader.TeamColor)
                                                               : GetTeamTransform(leader.TeamColor);
    if (front) _topRankFormationPosition = front->Position();
    return true;
}

Ref<StageAvatarFormationBase>
StageAvatarFormationController::SelectTemplate(int dancerCount, GameType gameType, GameCategory gameCategory,
                                               TeamSetting teamSetting, TeamFormationType teamFormationType) const {
    // The first formation of the list with the wanted type wins, and null means there is none.
    auto from = [&](const TeamFormations& formations) -> Ref<StageAvatarFormationBase> {
        for (const Ref<StageAvatarFormationTeam>& formation : formations)
            if (formation && formation->TeamFormationType() == teamFormationType) return formation;
        return nullptr;
    };
    // The order of the tests matters: these categories use the couple formations whatever the game
    // type or team setting.
    if (gameCategory == CoupleBattle || gameCategory == WeddingParty || gameCategory == LoveParty)
        return from(_coupleTeamFormations);
    if (gameType == GameType::LordOfStar) return from(_lordOfStarTeamFormations);
    bool isAcademy = gameType == GameType::StarAcademy;
    // A StarAcademy game goes on to the team setting even if its category is a legend crew one.
    if (!isAcademy && TraitsOf(gameCategory).IsLegendCrew) return from(_legendCrewTeamFormations);
    if (teamSetting == TeamSetting::Team) return from(isAcademy ? _starAcademyTeamFormations : _teamFormations);
    if (teamSetting != TeamSetting::Private) return nullptr;
    // The value of the enum is the number of dancers, so 4 dancers look for FOUR.
    for (const Ref<StageAvatarFormationSingle>& formation : _singleFormations)
        if (formation && static_cast<int>(formation->SingleFormationType()) == dancerCount) return formation;
    return nullptr;
}

void StageAvatarFormationController::AttachAvatar(const Ref<AvatarController>& avatar, int userIndex,
                                                  TeamColor teamColor) {
    if (Ref<Transform> place = GetMemberTransform(userIndex, teamColor)) avatar->SetAvatarParent(&place->GetObject());
}

Ref<Transform> StageAvatarFormationController::GetMemberTransform(int userIndex, TeamColor teamColor) const {
    return _currentFormation ? _currentFormation->GetAvatarParent(userIndex, teamColor) : nullptr;
}

Ref<Transform> StageAvatarFormationController::GetTeamTransform(TeamColor teamColor) const {
    return _currentFormation ? _currentFormation->GetTeamFormationTransform(teamColor) : nullptr;
}

void StageAvatarFormationController::ChangeFormationToRank(int nextTopUserIndex) {
    constexpr int LeastDancers = 3;
    if (_dancerCount < LeastDancers) return;
    OnceHeStaysAhead(nextTopUserIndex, [=, this] {
        // This runs after the wait and reads the current leader only then, so a lead that has gone
        // back to the front dancer moves nobody. The index changes only if the swap could start,
        // which keeps it in step with who stands in front.
        if (nextTopUserIndex != _curTopRankUserIndex &&
            SwapPositions(GetMemberTransform(_curTopRankUserIndex, _curTopRankTeamColor),
                          GetMemberTransform(nextTopUserIndex, _curTopRankTeamColor)))
            _curTopRankUserIndex = nextTopUserIndex;
    });
}

void StageAvatarFormationController::ChangeFormationToRank(TeamColor nextTopTeamColor) {
    // Whole teams change places in this formation alone.
    if (_teamFormationType != TeamFormationType::TWO_TWO_TWO) return;
    OnceHeStaysAhead(static_cast<int>(nextTopTeamColor), [=, this] {
        if (nextTopTeamColor != _curTopRankTeamColor &&
            SwapPositions(GetTeamTransform(_curTopRankTeamColor), GetTeamTransform(nextTopTeamColor)))
            _curTopRankTeamColor = nextTopTeamColor;
    });
}

// The scores of a bar come one after the other, and each of them may change the leader.
void StageAvatarFormationController::OnceHeStaysAhead(int leader, std::function<void()> change) {
    constexpr float Doubt = 0.3f;
    // The same leader again lets the wait run on, while another one starts it anew. If A takes the
    // lead at 0, B at 0.1 and A again at 0.2, only the last call survives and runs at 0.5.
    if (leader == _leader) return;
    _leader = leader;
    _change.Cancel();
    _change = Tween::DelayedCall(this, Doubt, std::move(change));
}

// They pass each other: the new leader in front, the old one behind. False for a leader without a place: the front one
// stays where it is.
bool StageAvatarFormationController::SwapPositions(const Ref<Transform>& front, const Ref<Transform>& next) {
    if (!front || !next) return false;
    // A swap under way is finished first, because the position read next becomes the place where
    // the old leader will stay.
    _moveTween.Finish();
    // The front is the position noted in Initialize, not where the front dancer happens to be, so
    // repeated swaps do not let it drift.
    Vector3 top = _topRankFormationPosition, back = next->Position();
    _moveTween = Tween::Value(this, {0, 1}, _moveTweenDuration, [=](float way) {
        constexpr float Detour = 0.9f;
        // The sine is 0 at both ends and 1 halfway, so both land exactly on their places. At 0.5
        // each is 0.9 off the line along z, in opposite directions, which keeps them 1.8 apart
        // there.
        const Vector3 aside(0, 0, Detour * std::sin(std::numbers::pi_v<float> * way));
        front->SetPosition(Lerp(top, back, way) + aside);
        next->SetPosition(Lerp(back, top, way) - aside);
    });
    return true;
}
