#pragma once

#include "engine/core/Vector.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/Tween.h"

// One movement on a screen: what moves, how, when and how often. Templates write it; TweenSession and BaseTween play
// it.
struct TweenerSession {
    RECORD(TweenerSession)

    // Moves and turns are those in the world, "Local" ones those below the parent. Along or around one axis only the x
    // of `from` and `to` counts, and a turn adds its value in every frame.
    enum class TweenType : int {
        None,
        Move,
        MoveX,
        MoveY,
        MoveZ,
        LocalMove,
        LocalMoveX,
        LocalMoveY,
        LocalMoveZ,
        TargetMove = 50,
        TargetRotate = 50,
        TargetScale = 50, // these do nothing
        TargetMoveLocal,
        TargetRotateLocal = 51,
        Rotate = 100,
        RotateX,
        RotateY,
        RotateZ,
        LocalRotate,
        LocalRotateX,
        LocalRotateY,
        LocalRotateZ,
        Scale = 200,
        ScaleX,
        ScaleY,
        ScaleZ,
        Color = 1000,
        ColorTarget, // the colour of the material that `typeTarget` names
        ColorAlpha,
        CanvasGroupAlpha,
        ToggleActive = 1100,
        ToggleRenderer // off and on again after each duration
    };
    enum class LoopType : int { None, LoopOnce, Clamp, PingPong };

    std::string name;
    TweenType type = TweenType::Move;
    std::string typeTarget;
    std::vector<Ref<SceneObject>> targets; // without any, the object with the component
    Vector3 from, to;
    Color fromColor, toColor{0.5f, 0.5f, 0.5f, 1}; // where only their alpha changes, that counts

    float delay = 0, duration = 0.5f; // seconds
    bool isMultiDelay = false;
    std::vector<float> delays; // of each target, in place of the common one
    TweenEaseType easing = TweenEaseType::linear;
    AnimationCurve curve; // for the ease animationCurve
    AnimationCurve additiveCurve;
    // Passes; with PingPong there and back counts once. Endless are -1, and 0 with Clamp.
    LoopType loopType = LoopType::None;
    int loopCount = 0;

    float blendTime = 0.1f;                       // in which a movement leaves the place where it finds its target
    bool enableStart = false, disableEnd = false; // switches the targets on at the start, and off at the end
    bool fromOnAwake = false;                     // the targets stand at the start as soon as the screen is there
    bool isContinue = false;                      // in a row, the next one doesn't wait for this one
    BindableEvent<> OnStart, OnFinished;          // finished is it with its first target

    void Init(Component& owner); // before anything else
    void Play();
    void PlayReverse(); // from the end to the start
    void Stop();        // the targets stay where they are

    bool IsPlaying() const { return _run.isStarted; }
    bool IsCompleted() const { return _run.isCompleted; } // since it was played last
    float TotalDuration() const;

private:
    void SwapEnds();
    std::vector<Ref<SceneObject>> Targets() const;
    TweenOptions MakeOptions(SceneObject& target, size_t index);
    TweenHandle Begin(SceneObject& target, TweenOptions options) const;
    TweenHandle BeginTransform(Transform& target, TweenOptions options) const;
    void Complete(int play);

    // What belongs to one component and doesn't go into copies of it.
    struct Run {
        Run() = default;
        Run(const Run&) {}
        Run& operator=(const Run&) { return *this; }

        Ref<Component> owner;
        std::vector<TweenHandle> tweens;
        int plays = 0;
        bool isStarted = false, isCompleted = false;
    } _run;
};
DESCRIBED_ENUM(TweenerSession::TweenType)
DESCRIBED_ENUM(TweenerSession::LoopType)
