#pragma once

#include "client/rhythm/stage/dancers/StageAvatarFormationBase.h"

enum class SingleFormationType : int { NONE, ONE, TWO, THREE, FOUR, FIVE, SIX }; // the number of dancers
DESCRIBED_ENUM(SingleFormationType)

// For dancers who are each on their own. The first place is the leader's.
class StageAvatarFormationSingle : public StageAvatarFormationBase {
    COMPONENT(StageAvatarFormationSingle, StageAvatarFormationBase)
public:
    ::SingleFormationType SingleFormationType() const { return _formationType; }

    void Initialize(const std::vector<GameLobbyAvatarDataInfo>& avatarInfoList) override;
    Ref<Transform> GetAvatarParent(int userIndex, TeamColor teamColor) const override;
    std::vector<Ref<Transform>> Positions() const override { return _formationTrans; }

private:
    ::SingleFormationType _formationType{};
    std::vector<Ref<Transform>> _formationTrans;
    std::map<int, Ref<Transform>> _formationTransformDic; // by slot
};
