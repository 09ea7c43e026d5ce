#pragma once

#include "client/base/CommonBehaviour.h"

class StageBase;

// Puts a stage into the scene.
class StageLoader : public CommonBehaviour {
    COMPONENT(StageLoader, CommonBehaviour)
public:
    Ref<StageBase> LoadStageData(int stageIndex); // none for one that doesn't exist or isn't here

private:
    Ref<Transform> _parentTransform;
};
