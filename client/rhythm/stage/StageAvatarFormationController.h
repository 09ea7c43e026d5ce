#pragma once

#include "client/rhythm/GameType.h"
#include "client/rhythm/stage/StageAvatarFormationSingle.h"
#include "client/rhythm/stage/StageAvatarFormationTeam.h"

// Knows a formation for every kind of game. They lie below it, switched off, to be copied.
class StageAvatarFormationController : public CommonBehaviour {
    COMPONENT(StageAvatarFormationController, CommonBehaviour)
public:
    // None for what is never played.
    Ref<StageAvatarFormationBase> SelectTemplate(int dancerCount, GameType gameType, GameCategory gameCategory,
                                                 TeamSetting teamSetting, TeamFormationType teamFormationType) const;

private:
    using TeamFormations = std::vector<Ref<StageAvatarFormationTeam>>;

    std::vector<Ref<StageAvatarFormationSingle>> _singleFormations;
    TeamFormations _teamFormations, _coupleTeamFormations, _lordOfStarTeamFormations, _starAcademyTeamFormations,
        _legendCrewTeamFormations;
};
