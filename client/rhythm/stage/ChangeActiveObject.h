#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/stage/StageDirectionPlayType.h"

// Switches an object off and on again at some directions, so that it begins anew; or the other way round.
class ChangeActiveObject : public CommonBehaviour {
    COMPONENT(ChangeActiveObject, CommonBehaviour)
public:
    void ObjectAction(StageDirectionPlayType type);

private:
    Ref<SceneObject> _activationObject;
    std::vector<StageDirectionPlayType> _playType;
    float _delay = 0;
    bool activation = true;
};
