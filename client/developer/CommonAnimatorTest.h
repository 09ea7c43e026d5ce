#pragma once

#include "client/avatar/AvatarManager.h"

class AnimationClip;
class CommonAnimation;

// Spare: no screen uses it yet.
// Tries all that CommonAnimation does, on one avatar. The idle clip has the index 0, the others follow it.
class CommonAnimatorTest : public CommonBehaviour {
    COMPONENT(CommonAnimatorTest, CommonBehaviour)
public:
    void AddClips();
    void RemoveClip();
    void RemoveAllClips();
    void Play();
    void CrossFade();
    void CrossFadeNext(); // and steps on to the next clip
    void PlayAllQueued();
    void CrossFadeAllQueued();
    void SetSpeed();
    void Stop();

protected:
    void Start() override;
    void OnDestroyed() override;

private:
    int Count() const { return static_cast<int>(_clipList.size()); }

    Ref<SceneObject> _root;
    Color _skinColor{1, 0.87058824f, 0.80784315f};
    Shared<AnimationClip> _idleClip;
    std::vector<Shared<AnimationClip>> _clipList;
    int _playIndex = 0;
    float _blendTime = 0.25f, _speed = 1;

    AvatarManager::Loan _avatar;
    Ref<CommonAnimation> _animation;
};
