#pragma once

#include "client/base/CommonBehaviour.h"
#include "engine/animation/Animator.h"

#include <deque>

// Who hears of a clip: when it is entered, and when the next one has taken over from it; and when it becomes the
// current one and stops being it, which the next one does as soon as it begins.
struct AnimationCallbacks {
    Action<void()> OnEnterState, OnExitState, OnCurrentStateEnter, OnCurrentStateExit;
};

// Plays clips on a figure over the states of its animator, and fades from one to the next and back to the states:
//
//     _animation->CrossFade(_cheer, CommonAnimation::DEFAULT_BLEND_TIME);
//     _animation->CrossFadeQueued(_idle, CommonAnimation::DEFAULT_BLEND_TIME);
//
// A clip is given itself, or by the number under which it was added; false when there is none.
class CommonAnimation : public CommonBehaviour {
    COMPONENT(CommonAnimation, CommonBehaviour)
public:
    static constexpr float DEFAULT_BLEND_TIME = 0.25f; // seconds
    static constexpr int DEFAULT_CLIP_INDEX = -1;

    struct Clip {
        Clip(Shared<AnimationClip> clip) : clip(std::move(clip)) {}
        Clip(int index) : index(index) {}
        Shared<AnimationClip> clip;
        int index = DEFAULT_CLIP_INDEX;
    };

    // Instead of what plays and waits.
    bool Play(const Clip& clip, AnimationCallbacks callbacks = {}) { return CrossFade(clip, 0, std::move(callbacks)); }
    bool CrossFade(const Clip& clip, float blendTime, AnimationCallbacks callbacks = {});
    // After all that waits. A looping clip gives way at once when nothing had followed it, any other at its end.
    bool PlayQueued(const Clip& clip, AnimationCallbacks callbacks = {}) {
        return CrossFadeQueued(clip, 0, std::move(callbacks));
    }
    bool CrossFadeQueued(const Clip& clip, float blendTime, AnimationCallbacks callbacks = {});
    bool Play(); // the default clip, where the template wants it
    void Stop(); // nobody hears of it

    void AddClipInfo(int index, Shared<AnimationClip> clip); // the first one counts
    void RemoveClipInfo(int index);
    void RemoveAllClipInfo();
    int ClipCount() const { return static_cast<int>(_animationList.size()); }

    float Speed() const { return _baseAnimator->Speed(); }
    void SetSpeed(float speed); // of the states and the clips
    const Ref<Animator>& BaseAnimator() const { return _baseAnimator; }
    void InitializeBaseAnimator(); // gives it the controller that the template names here
    Shared<AnimationClip> CurrentAnimationClip() const { return _curState ? _curState->clip : nullptr; }
    bool IsTransitionState() const { return _isTransitionState; } // while one fades into another
    bool IsPlayAnimatorController() const { return _baseAnimator->AreStatesRunning() && !Player().IsRunning(); }
    bool IsPlayCommonAnimation() const { return !_baseAnimator->AreStatesRunning() && Player().IsRunning(); }
    bool IsTransitionModule() const { return _baseAnimator->AreStatesRunning() && Player().IsRunning(); }

protected:
    void Wake() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    struct State {
        Shared<AnimationClip> clip;
        float blendTime;
        AnimationCallbacks callbacks;
        std::shared_ptr<PlayingClip> playing;
    };
    using StatePtr = std::shared_ptr<State>;

    ClipPlayer& Player() const { return _baseAnimator->Player(); }
    bool Add(const Clip& clip, float blendTime, AnimationCallbacks callbacks);
    void StartQueue();
    Task<> PlayQueue(int run);
    Task<> PlayState(StatePtr state, int run);
    Task<> Fade(std::shared_ptr<PlayingClip> clip, float seconds, std::function<void(float)> show);
    bool Tell(const Action<void()>& callback, int run);

    Ref<Animator> _baseAnimator; // by default that of the object
    Shared<AnimatorController> _baseAnimatorOverrideController;
    Shared<AnimationClip> _defaultClip;
    bool _playAutomatically = false;
    std::map<int, Shared<AnimationClip>> _animationList;

    std::deque<StatePtr> _nextAnimationStateQueue;
    StatePtr _preState, _curState; // the former only while the latter takes over
    bool _isTransitionState = false;
    TaskHandle _playing;
    int _run = 0;                    // the newest one; a callback can begin another while one goes on
    std::optional<int> _startingRun; // its first callbacks come before _playing has its handle
};
