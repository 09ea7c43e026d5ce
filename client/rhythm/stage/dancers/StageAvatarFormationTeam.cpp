/*
 * Gives each team colour the next free team of the formation, in the order in which the colours
 * first appear, and each dancer the next free place in his team. _teamColors and
 * _formationTeamInfo share their index, and the lookups go from colour to team to slot by it.
 */
#include "client/rhythm/stage/dancers/StageAvatarFormationTeam.h"

DESCRIBE(FormationTeamInfo, _teamTrans, _memberTrans)
DESCRIBE(StageAvatarFormationTeam, _formationType, _formationTeamInfo)

void StageAvatarFormationTeam::Initialize(const std::vector<GameLobbyAvatarDataInfo>& avatarInfoList) {
    _teamColors.clear();
    // Places from an earlier call would otherwise count as taken.
    for (FormationTeamInfo& team : _formationTeamInfo) team._memberTransDic.clear();
    for (const GameLobbyAvatarDataInfo& dancer : avatarInfoList) {
        // A new colour is not found, so its index is the size of the list, which is the next free
        // team. Colours A, B, A give 0, 1, 0.
        size_t place = std::ranges::find(_teamColors, dancer.TeamColor) - _teamColors.begin();
        // This test comes before the colour is added, so there are never more colours than teams
        // and FindTeam can use the index as it is.
        if (place == _formationTeamInfo.size()) return; // one team too many
        if (place == _teamColors.size()) _teamColors.push_back(dancer.TeamColor);
        FormationTeamInfo& team = _formationTeamInfo[place];
        // The number of places taken is also the index of the next free one. A dancer beyond the
        // last place gets none.
        if (size_t member = team._memberTransDic.size(); member < team._memberTrans.size())
            team._memberTransDic.emplace(dancer.slotIndex, team._memberTrans[member]);
    }
}

const FormationTeamInfo* StageAvatarFormationTeam::FindTeam(TeamColor teamColor) const {
    auto team = std::ranges::find(_teamColors, teamColor);
    return team == _teamColors.end() ? nullptr : &_formationTeamInfo[team - _teamColors.begin()];
}

Ref<Transform> StageAvatarFormationTeam::GetAvatarParent(int userIndex, TeamColor teamColor) const {
    const FormationTeamInfo* team = FindTeam(teamColor);
    if (!team) return nullptr;
    auto place = team->_memberTransDic.find(userIndex);
    return place == team->_memberTransDic.end() ? nullptr : place->second;
}

Ref<Transform> StageAvatarFormationTeam::GetTeamFormationTransform(TeamColor teamColor) const {
    const FormationTeamInfo* team = FindTeam(teamColor);
    return team ? team->_teamTrans : nullptr;
}

std::vector<Ref<Transform>> StageAvatarFormationTeam::Positions() const {
    std::vector<Ref<Transform>> positions;
    for (const FormationTeamInfo& team : _formationTeamInfo)
        positions.insert(positions.end(), team._memberTrans.begin(), team._memberTrans.end());
    return positions;
}
