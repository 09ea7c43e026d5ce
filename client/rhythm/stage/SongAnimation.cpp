#include "client/rhythm/stage/SongAnimation.h"

#include "client/rhythm/GameSystemBase.h"
#include "engine/animation/Animator.h"

DESCRIBE(SongAnimation, _game, _animator, _animationStateName, _madiCount)

void SongAnimation::Update() {
    CommonBehaviour::Update();
    if (!_game) _game = GetComponentInParent<GameSystemBase>();
    if (!_animator) _animator = GetComponent<Animator>();
    if (!_game || _game->GetMusicState() != BGMState::State_Play) return;
    float rounds = (_game->CurrentMadi() + _game->CurrentBeat()) / _madiCount;
    _animator->Play(_animationStateName, rounds - std::floor(rounds));
}
