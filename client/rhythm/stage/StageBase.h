#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/stage/StageDirectionPlayType.h"

class ChangeActiveObject;
class StageObjectDirectionBase;

// The root of a stage: hands the game's directions and its tempo to whatever follows them.
class StageBase : public CommonBehaviour {
    COMPONENT(StageBase, CommonBehaviour)
public:
    int StageIndex() const { return _stageIndex; }

    void Initialize();
    void EnableStageObject(bool enable); // the decorations
    void SetStageObjectDirection(StageDirectionPlayType playType);
    void OnChangeBPMSpeed(float speed);

private:
    int _stageIndex = 0;
    std::vector<Ref<SceneObject>> _hiddenObjects; // when the game begins
    Ref<SceneObject> _stageObjectGroup;
    std::vector<Ref<ChangeActiveObject>> _changeActiveObjects;
    std::vector<Ref<StageObjectDirectionBase>> _stageDirectionBase;
};
