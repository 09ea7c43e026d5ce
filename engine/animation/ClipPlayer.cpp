/*
 * Plays up to two clips with clocks of their own and lays them over what the fields already hold.
 * Advance moves the clocks, and Blend then mixes the inputs and remembers them in `_shown`, by
 * which the next Blend notices that a visible clip was replaced.
 */
#include "engine/animation/ClipPlayer.h"

#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"

void ClipPlayer::Start() {
    // Starting again while it runs changes nothing.
    if (std::exchange(_isRunning, true)) return;
    _beginFrame = Clock::FrameCount();
    _deltaTime = 0;
}

std::shared_ptr<PlayingClip> ClipPlayer::Prepare(Shared<AnimationClip> clip) {
    return std::make_shared<PlayingClip>(PlayingClip{_animator.Bind(std::move(clip)), 0, Clock::FrameCount()});
}

void ClipPlayer::SetInput(int input, std::shared_ptr<PlayingClip> clip, float weight) {
    _inputs.at(input) = {std::move(clip), weight};
}

void ClipPlayer::Advance(float seconds) {
    _deltaTime = seconds * _speed;
    for (Input& input : _inputs)
        if (input.clip && input.clip->beginFrame != Clock::FrameCount()) input.clip->time += _deltaTime;
}

// A third clip that begins to fade in takes the input of one that was still seen.
bool ClipPlayer::HasDroppedAClip() const {
    // Clips are compared by identity, so one that only moved to the other input isn't dropped.
    auto isKept = [&](const Input& shown) { return shown.clip == _inputs[0].clip || shown.clip == _inputs[1].clip; };
    auto isSeen = [](const Input& input) { return input.clip && input.weight > 0; };
    auto goesOn = [&](const Input& input) {
        return isSeen(input) && (input.clip == _shown[0].clip || input.clip == _shown[1].clip);
    };
    bool isFading = _inputs[0].clip && _inputs[1].clip && std::ranges::any_of(_inputs, goesOn);
    return isFading && std::ranges::any_of(_shown, [&](const Input& shown) { return isSeen(shown) && !isKept(shown); });
}

// One clip over the other, each so strongly that it has its part of the weight in the end.
void ClipPlayer::Blend(AnimatedFields& fields) {
    if (HasDroppedAClip()) fields.Bones().BridgeJump();
    _shown = _inputs;
    float sum = 0, seen = 1 - _weight;
    for (const Input& input : _inputs) sum += input.clip ? input.weight : 0;
    for (const Input& input : _inputs) {
        // Each blend weakens what lies below it, so a part is divided by all that is seen so far.
        // Weights 1 and 3 at a total of 0.5 give parts 0.125 and 0.375, blended with 0.2 and then
        // 0.375.
        float part = input.clip && sum > 0 ? _weight * input.weight / sum : 0;
        if (part <= 0) continue;
        seen += part;
        fields.Blend(input.clip->bound, input.clip->bound.clip->Wrap(input.clip->time), part / seen, /*isWhole=*/false);
    }
}
