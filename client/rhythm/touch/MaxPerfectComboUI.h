#pragma once

#include "client/base/CommonBehaviour.h"

// Celebrates, before the results, that nothing was missed, or that everything was perfect. A banner moves by itself
// when it is switched on.
class MaxPerfectComboUI : public CommonBehaviour {
    COMPONENT(MaxPerfectComboUI, CommonBehaviour)
public:
    void StartMaxComboAnimation();
    void StartMaxPerfectAnimation();
    void DisableUI();
    float ResultDelayTime() const { return _resultDelayTime; } // seconds until the results

protected:
    void Wake() override;

private:
    Ref<SceneObject> _maxComboUIGroup, _maxPerfectUIGroup;
    float _resultDelayTime = 3;
};
