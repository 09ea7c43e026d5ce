#pragma once

#include "engine/animation/Animating.h"
#include "engine/animation/AnimatorController.h"
#include "engine/animation/ClipPlayer.h"

// Moves what lies below its object: the states of its controller, and over them the clips of its player. It begins anew
// whenever its object becomes active; switched off and on by itself it goes on where it was.
class Animator : public Component, public IAnimated {
    COMPONENT(Animator, Component)
public:
    // From its start, or from a part of its length on. What it looks like shows in this frame.
    void Play(AnimatorName state, float from = 0);
    void CrossFade(AnimatorName state, float seconds);
    void Restart(); // in the first state, with parameters as at the beginning

    void SetBool(AnimatorName name, bool value) { SetParameter(name, value); }
    void SetInt(AnimatorName name, int value) { SetParameter(name, static_cast<float>(value)); }
    void SetFloat(AnimatorName name, float value) { SetParameter(name, value); }
    void SetTrigger(AnimatorName name) { SetParameter(name, 1); } // stays set until a transition uses it

    // While one state fades into another, the old one is the current one. None without a controller.
    const AnimatorState* CurrentState() const { return StateAt(0); }
    const AnimatorState* NextState() const { return StateAt(1); }
    bool IsIn(AnimatorName state) const; // as the current one
    bool IsInTransition() const { return _playing.size() > 1; }
    float Length() const;         // of the current state, in seconds at the speed of the state
    float NormalizedTime() const; // of the current state: 1 is its end, 2 that of the second round

    float Speed() const { return _speed; }
    void SetSpeed(float speed) { _speed = speed; }

    const Shared<AnimatorController>& Controller() const { return _controller; }
    void SetController(Shared<AnimatorController> controller);
    // Plays another clip wherever a state has the one of this name; none: its own again. The name is the last part of
    // the clip's path, or that of the state whose own clip it is.
    void OverrideClip(std::string_view name, Shared<AnimationClip> clip);

    // The states and the player run and stop each for itself.
    bool AreStatesRunning() const { return _areStatesRunning; }
    void SetStatesRunning(bool areRunning) {
        _areStatesRunning = areRunning;
        _isStale = true;
    }
    ClipPlayer& Player() { return _player; }

    void Evaluate() { Show(); } // shows the present state at once

    void Animate() override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    friend class ClipPlayer;
    // The states that are seen, each over those before it. The last one is the newest; when it covers the others, they
    // go.
    struct PlayingState {
        int state;
        double time;
        int64_t beginFrame;
        float weight, fadeSeconds;
    };

    BoundClip Bind(Shared<AnimationClip> clip) { return _fields.Bind(GetObject(), std::move(clip)); }
    void BindStates();
    void ReplaceClips(std::string_view name, const Shared<AnimationClip>& clip);
    int FindState(AnimatorName name) const;
    const AnimatorState* StateAt(size_t place) const;
    void SetParameter(AnimatorName name, float value);
    void Begin(int state, float from, float fadeSeconds);
    void Advance(PlayingState& playing);
    void TakeTransition();
    bool IsDue(const AnimatorTransition& transition) const;
    void Show();
    void CallEvents();

    Shared<AnimatorController> _controller;
    float _speed = 1;
    bool _isRealTime = false; // goes on while the game's time stands still

    std::vector<float> _parameters;
    std::vector<PlayingState> _playing;
    bool _areStatesRunning = true;
    bool _isStale = false; // something has changed since the last time it was shown
    std::map<std::string, Shared<AnimationClip>, std::less<>> _overrides;
    AnimatedFields _fields;
    std::vector<BoundClip> _clips; // of the states
    std::vector<std::string> _dueEvents;
    ClipPlayer _player{*this};
};
