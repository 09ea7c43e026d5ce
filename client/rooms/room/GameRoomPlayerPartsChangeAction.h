#pragma once

#include "client/base/CommonBehaviour.h"

class Animator;
class ParticleSystem;

// A flash of light in which a dancer changes clothes. The animation says when.
class GameRoomPlayerPartsChangeAction : public CommonBehaviour {
    COMPONENT(GameRoomPlayerPartsChangeAction, CommonBehaviour)
public:
    void StartAction(Action<void()> avatarChangeCallback); // from the beginning, also while one is under way

protected:
    void Wake() override;

private:
    void PlayParticle();
    void AvatarChangeAction();
    void EndAnimation();

    Ref<SceneObject> _actionGroup;
    Ref<Animator> _animator;
    std::string _stateName = "Change";
    Ref<ParticleSystem> _particleSystem;
    Action<void()> _avatarChangeCallback;
};
