#pragma once

#include "client/base/CommonBehaviour.h"

// The places of the dancers of one game.
class StageAvatarFormationBase : public CommonBehaviour {
    COMPONENT(StageAvatarFormationBase, CommonBehaviour)
public:
    virtual std::vector<Ref<Transform>> Positions() const = 0; // in the order in which they are given away
};
