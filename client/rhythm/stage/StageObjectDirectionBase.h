#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/stage/StageDirectionPlayType.h"

// Something on a stage that follows its directions and the tempo.
class StageObjectDirectionBase : public CommonBehaviour {
    COMPONENT(StageObjectDirectionBase, CommonBehaviour)
public:
    virtual void ObjectAction(StageDirectionPlayType type) {}
    virtual void SetBPMSpeed(float bpmSpeed) {}
};
