#pragma once

#include "client/rhythm/stage/StageAvatarFormationBase.h"

enum class SingleFormationType : int { NONE, ONE, TWO, THREE, FOUR, FIVE, SIX }; // the number of dancers
DESCRIBED_ENUM(SingleFormationType)

// For dancers who are each on their own. The first place is the leader's.
class StageAvatarFormationSingle : public StageAvatarFormationBase {
    COMPONENT(StageAvatarFormationSingle, StageAvatarFormationBase)
public:
    ::SingleFormationType SingleFormationType() const { return _formationType; }
    std::vector<Ref<Transform>> Positions() const override { return _formationTrans; }

private:
    ::SingleFormationType _formationType{};
    std::vector<Ref<Transform>> _formationTrans;
};
