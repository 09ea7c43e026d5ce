#pragma once

#include "client/rhythm/stage/StageObjectDirectionBase.h"

class Animator;

struct AnimationChange {
    RECORD(AnimationChange)
    StageDirectionPlayType _playType{};
    std::string _stateName;
    float _speedRatio = 1, _delay = 0;
};

// Plays a state for each direction. That drops the tempo: what shall keep the beat has a SongAnimation.
class ChangeStateObject : public StageObjectDirectionBase {
    COMPONENT(ChangeStateObject, StageObjectDirectionBase)
public:
    void ObjectAction(StageDirectionPlayType type) override;
    void SetBPMSpeed(float bpmSpeed) override;

private:
    void Play(const AnimationChange& change);

    Ref<Animator> _animator;
    std::vector<AnimationChange> _states;
};
