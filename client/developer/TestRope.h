#pragma once

#include "client/avatar/AvatarManager.h"

class AnimationClip;
class Animator;

// One side of the tug-of-war.
struct TestRopeSide {
    RECORD(TestRopeSide)
    std::vector<Ref<SceneObject>> positions;
    Shared<AnimationClip> idleClip;
    std::vector<Shared<AnimationClip>> pullClips; // when it pulls, and when it is pulled
    std::vector<AvatarManager::Loan> avatars;
};

// Spare: no screen uses it yet.
// A tug-of-war of three against three.
class TestRope : public CommonBehaviour {
    COMPONENT(TestRope, CommonBehaviour)
public:
    void Left();
    void Right();
    void End();
    void Init();

protected:
    void Start() override;
    void OnDestroyed() override;

private:
    static void Release(TestRopeSide& side);
    static void Pull(const TestRopeSide& side, size_t clip);

    TestRopeSide _left, _right;
    Shared<AnimationClip> _commonIdleClip;
    Ref<Animator> _ropeAnimator;
};
