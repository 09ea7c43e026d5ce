#pragma once

#include "engine/animation/AnimatedFields.h"

class Animator;

// A clip that is being played, with a time of its own.
struct PlayingClip {
    BoundClip bound;
    double time = 0;
    int64_t beginFrame = 0; // adds no time
};

// Plays clips over the states of an animator without touching them: two inputs, whose weights count in proportion, and
// a weight for the result. It is part of the animator; either of the two runs and stops for itself.
class ClipPlayer {
public:
    void Start();
    void Stop() { _isRunning = false; }
    bool IsRunning() const { return _isRunning; }

    std::shared_ptr<PlayingClip> Prepare(Shared<AnimationClip> clip); // for an input; it may change between them
    void SetInput(int input, std::shared_ptr<PlayingClip> clip, float weight = 1); // none leaves it empty
    void SetInputWeight(int input, float weight) { _inputs.at(input).weight = weight; }

    float Weight() const { return _weight; } // 0: only the animator's states are seen, 1: only the clips
    void SetWeight(float weight) { _weight = weight; }
    float Speed() const { return _speed; }
    void SetSpeed(float speed) { _speed = speed; }
    float DeltaTime() const { return _deltaTime; } // by which it went on when it was shown last

private:
    friend class Animator;
    explicit ClipPlayer(Animator& animator) : _animator(animator) {}
    void Advance(float seconds);
    void Blend(AnimatedFields& fields);
    bool HasDroppedAClip() const;

    struct Input {
        std::shared_ptr<PlayingClip> clip;
        float weight = 0;
    };
    Animator& _animator;
    std::array<Input, 2> _inputs;
    std::array<Input, 2> _shown; // as they were when it was shown last
    float _weight = 0, _speed = 1, _deltaTime = 0;
    int64_t _beginFrame = 0;
    bool _isRunning = false;
};
