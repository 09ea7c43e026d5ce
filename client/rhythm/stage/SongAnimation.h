#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class GameSystemBase;

// Keeps an animation in step with the song of the game around it. Without a song its animator goes on by itself.
class SongAnimation : public CommonBehaviour {
    COMPONENT(SongAnimation, CommonBehaviour)
protected:
    void Update() override;

private:
    Ref<GameSystemBase> _game; // by default the one above
    Ref<Animator> _animator;   // by default that of the object
    std::string _animationStateName;
    float _madiCount = 1; // bars for one round of it
};
