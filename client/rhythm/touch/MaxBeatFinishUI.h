#pragma once

#include "client/base/CommonBehaviour.h"

class RidUvevFinish;

// The great moment when the finish note is hit.
class MaxBeatFinishUI : public CommonBehaviour {
    COMPONENT(MaxBeatFinishUI, CommonBehaviour)
public:
    void Initialized(float bpmSpeed); // as many times faster than 120 beats a minute as the song is
    void StartFinishTime();
    void StartFinishTimeTitle();
    void DisableUI();

protected:
    void Wake() override;

private:
    Ref<SceneObject> _uiGroup, _finishNoteTimeEffect;
    Ref<RidUvevFinish> _ridUvevFinish;
};
