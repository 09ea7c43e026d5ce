/*
 * Joins the members' places team after team: two teams of three give the first team 0 to 2 and the
 * second 3 to 5.
 */
#include "client/rhythm/stage/StageAvatarFormationTeam.h"

DESCRIBE(FormationTeamInfo, _teamTrans, _memberTrans)
DESCRIBE(StageAvatarFormationTeam, _formationType, _formationTeamInfo)

std::vector<Ref<Transform>> StageAvatarFormationTeam::Positions() const {
    std::vector<Ref<Transform>> positions;
    for (const FormationTeamInfo& team : _formationTeamInfo)
        positions.insert(positions.end(), team._memberTrans.begin(), team._memberTrans.end());
    return positions;
}
