/*
 * Keeps a formation as teams of places and offers it in two shapes: grouped through Teams, or as
 * one flat list through Positions.
 */
#pragma once

#include "client/rhythm/stage/StageAvatarFormationBase.h"
#include "protocol/Room.h"

struct FormationTeamInfo {
    RECORD(FormationTeamInfo)
    Ref<Transform> _teamTrans;
    std::vector<Ref<Transform>> _memberTrans;
};

// For teams, each with the places of its members below its own.
class StageAvatarFormationTeam : public StageAvatarFormationBase {
    COMPONENT(StageAvatarFormationTeam, StageAvatarFormationBase)
public:
    ::TeamFormationType TeamFormationType() const { return _formationType; }
    // Refers to the formation's own list, so it must not outlive the formation.
    const std::vector<FormationTeamInfo>& Teams() const { return _formationTeamInfo; }
    std::vector<Ref<Transform>> Positions() const override;

private:
    ::TeamFormationType _formationType{};
    // The order of the teams is also their order in Positions.
    std::vector<FormationTeamInfo> _formationTeamInfo;
};
