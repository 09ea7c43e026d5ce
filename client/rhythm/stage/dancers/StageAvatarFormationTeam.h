#pragma once

#include "client/rhythm/stage/dancers/StageAvatarFormationBase.h"

struct FormationTeamInfo {
    RECORD(FormationTeamInfo)
    Ref<Transform> _teamTrans;
    std::vector<Ref<Transform>> _memberTrans;
    std::map<int, Ref<Transform>> _memberTransDic; // those that are taken, by slot
};

// For teams, each with the places of its members below its own.
class StageAvatarFormationTeam : public StageAvatarFormationBase {
    COMPONENT(StageAvatarFormationTeam, StageAvatarFormationBase)
public:
    ::TeamFormationType TeamFormationType() const { return _formationType; }
    const std::vector<FormationTeamInfo>& Teams() const { return _formationTeamInfo; }

    void Initialize(const std::vector<GameLobbyAvatarDataInfo>& avatarInfoList) override;
    Ref<Transform> GetAvatarParent(int userIndex, TeamColor teamColor) const override;
    Ref<Transform> GetTeamFormationTransform(TeamColor teamColor) const override;
    std::vector<Ref<Transform>> Positions() const override;

private:
    const FormationTeamInfo* FindTeam(TeamColor teamColor) const;

    ::TeamFormationType _formationType{};
    std::vector<FormationTeamInfo> _formationTeamInfo;
    std::vector<TeamColor> _teamColors; // of the teams, as they came
};
