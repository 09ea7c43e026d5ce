#pragma once

#include "client/rhythm/stage/StageObjectDirectionBase.h"
#include "engine/tween/Tween.h"

class Light;

struct LightChange {
    RECORD(LightChange)
    StageDirectionPlayType _playType{};
    float _duration = 0, _delay = 0, _startIntensity = 0, _endIntensity = 0;
    TweenEaseType _tweenType = TweenEaseType::linear;
    bool _useCharacterLight = false;
    TweenHandle _tween;
};

// Fades the light on the stage and that on the dancers. Both are off until the first direction.
class ChangeLightObject : public StageObjectDirectionBase {
    COMPONENT(ChangeLightObject, StageObjectDirectionBase)
public:
    void ObjectAction(StageDirectionPlayType type) override;

protected:
    void Wake() override;

private:
    Ref<Light> _objectLight, _characterLight;
    std::vector<LightChange> _lightChanges;
};
