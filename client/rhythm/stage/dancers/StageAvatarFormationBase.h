#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/stage/dancers/GameLobbyAvatarDataInfo.h"

// The places of the dancers of one game.
class StageAvatarFormationBase : public CommonBehaviour {
    COMPONENT(StageAvatarFormationBase, CommonBehaviour)
public:
    virtual void Initialize(const std::vector<GameLobbyAvatarDataInfo>& avatarInfoList) = 0; // gives them away
    // None for who has no place.
    virtual Ref<Transform> GetAvatarParent(int userIndex, TeamColor teamColor) const = 0;
    virtual Ref<Transform> GetTeamFormationTransform(TeamColor) const { return nullptr; }
    virtual std::vector<Ref<Transform>> Positions() const = 0; // in the order in which they are given away
};
