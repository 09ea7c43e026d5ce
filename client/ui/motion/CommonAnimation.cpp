/*
 * Plays clips over the animator's own states, from a queue that one task works through. CrossFade
 * empties the queue and starts a new run, while CrossFadeQueued appends. PlayState blends each
 * clip in over the one before, and blends a last clip that doesn't loop out to the animator again.
 * Every start and every Stop raises _run, by which an older task notices after a callback that it
 * has been replaced.
 */
#include "client/ui/motion/CommonAnimation.h"

DESCRIBE(CommonAnimation, _baseAnimator, _baseAnimatorOverrideController, _defaultClip, _playAutomatically)

static constexpr double Tolerance = 1e-4; // sums of frame times are not exact

void CommonAnimation::Wake() {
    CommonBehaviour::Wake();
    if (!_baseAnimator) _baseAnimator = GetComponent<Animator>();
    Player().SetSpeed(Speed());
}

void CommonAnimation::OnEnabled() {
    CommonBehaviour::OnEnabled();
    Play();
}

void CommonAnimation::OnDisabled() {
    CommonBehaviour::OnDisabled();
    if (_baseAnimator) Stop();
}

void CommonAnimation::InitializeBaseAnimator() {
    if (_baseAnimatorOverrideController) _baseAnimator->SetController(_baseAnimatorOverrideController);
}

// An index that is already taken keeps its clip; to exchange it, remove the old one first.
void CommonAnimation::AddClipInfo(int index, Shared<AnimationClip> clip) {
    if (index >= 0 && clip) _animationList.emplace(index, std::move(clip));
}

// Stops whatever plays, even if it is another clip.
void CommonAnimation::RemoveClipInfo(int index) {
    Stop();
    _animationList.erase(index);
}

void CommonAnimation::RemoveAllClipInfo() {
    Stop();
    _animationList.clear();
}

void CommonAnimation::SetSpeed(float speed) {
    _baseAnimator->SetSpeed(speed);
    Player().SetSpeed(speed);
}

bool CommonAnimation::Play() { return _playAutomatically && Play(_defaultClip); }

// The queue is emptied before the clip is looked up: if none is found, the current clip plays on
// but those waiting are lost.
bool CommonAnimation::CrossFade(const Clip& clip, float blendTime, AnimationCallbacks callbacks) {
    _nextAnimationStateQueue.clear();
    if (!Add(clip, blendTime, std::move(callbacks))) return false;
    StartQueue();
    return true;
}

bool CommonAnimation::CrossFadeQueued(const Clip& clip, float blendTime, AnimationCallbacks callbacks) {
    if (!Add(clip, blendTime, std::move(callbacks))) return false;
    // During the first stretch of PlayQueue _playing isn't assigned yet. _startingRun tells a
    // callback that queues a clip there that a task is already at work, which would otherwise be
    // started twice.
    if (!_playing.IsRunning() && _startingRun != _run) StartQueue();
    return true;
}

bool CommonAnimation::Add(const Clip& clip, float blendTime, AnimationCallbacks callbacks) {
    auto added = _animationList.find(clip.index);
    // A clip that is given directly wins; the index counts only without one.
    Shared<AnimationClip> found = clip.clip || added == _animationList.end() ? clip.clip : added->second;
    if (!found) return false;
    _nextAnimationStateQueue.push_back(
        std::make_shared<State>(std::move(found), blendTime, std::move(callbacks), nullptr));
    return true;
}

void CommonAnimation::StartQueue() {
    _playing.Stop();
    int run = ++_run;
    TaskHandle started = StartTask(PlayQueue(run));
    _startingRun.reset();
    // A callback may start another run before StartTask returns. If run 4 does so, run 5 has
    // already stored its task here, and 4 must not overwrite it.
    if (run == _run) _playing = started;
}

void CommonAnimation::Stop() {
    ++_run;
    _playing.Stop();
    _nextAnimationStateQueue.clear();
    _preState = _curState = nullptr;
    _isTransitionState = false;
    for (int input : {0, 1}) Player().SetInput(input, nullptr);
    Player().Stop();
    _baseAnimator->SetStatesRunning(true);
}

Task<> CommonAnimation::PlayQueue(int run) {
    _startingRun = run; // only here: on a hidden object the task doesn't start
    while (run == _run && !_nextAnimationStateQueue.empty()) {
        StatePtr next = _nextAnimationStateQueue.front();
        _nextAnimationStateQueue.pop_front();
        co_await PlayState(next, run);
    }
}

// Until the next one may take over, or until only the animator's own states are left.
Task<> CommonAnimation::PlayState(StatePtr state, int run) {
    const AnimationCallbacks& callbacks = state->callbacks;
    std::shared_ptr<PlayingClip> clip = state->playing = Player().Prepare(state->clip);
    // _preState is still set only if a blend was cut short. When C comes while A blends into B, A
    // is the interrupted one and gets its OnExitState now, and B becomes the one before.
    StatePtr before = _curState, interrupted = _preState;
    _preState = before;
    _curState = state;
    // A callback that plays something else has changed the states and inputs by the time it
    // returns, so this run must leave at once and touch nothing more.
    if (interrupted && !Tell(interrupted->callbacks.OnExitState, run)) co_return;
    if (before && !Tell(before->callbacks.OnCurrentStateExit, run)) co_return;
    if (!Tell(callbacks.OnCurrentStateEnter, run) || !Tell(callbacks.OnEnterState, run)) co_return;

    // Starts from the present weight: a clip that comes while the last one is fading out at 0.4
    // rises from 0.4 to 1 without a jump.
    float weight = Player().IsRunning() ? Player().Weight() : 0;
    Player().SetInput(0, clip);
    Player().SetInput(1, before ? before->playing : nullptr);
    Player().Start();
    co_await Fade(clip, state->blendTime, [this, weight](float part) {
        Player().SetInputWeight(0, part);
        Player().SetInputWeight(1, 1 - part);
        Player().SetWeight(Lerp(weight, 1.0f, part));
    });
    Player().SetInput(1, nullptr);
    _baseAnimator->SetStatesRunning(false);
    _preState = nullptr;
    if (before && !Tell(before->callbacks.OnExitState, run)) co_return;

    bool isLast = _nextAnimationStateQueue.empty();
    if (isLast && state->clip->isLooping) co_return; // for as long as nobody plays another
    // The last clip stops early to leave time for its fading out: with a length of 2 and a blend
    // of 0.3 that is just before 1.7. With another one waiting it plays to just before 2.
    double end = state->clip->length - (isLast ? state->blendTime : 0) - Tolerance;
    co_await Wait::Until([&] { return clip->time >= end; });
    if (!isLast) co_return;

    // The animator's states run again before the fade, so that they move while they come into
    // view.
    _baseAnimator->SetStatesRunning(true);
    co_await Fade(clip, state->blendTime, [this](float part) { Player().SetWeight(1 - part); });
    Player().SetInput(0, nullptr);
    Player().Stop();
    _curState = nullptr;
    Tell(callbacks.OnExitState, run);
    Tell(callbacks.OnCurrentStateExit, run);
}

// Counts in the time of the clip, and so at its speed.
Task<> CommonAnimation::Fade(std::shared_ptr<PlayingClip> clip, float seconds, std::function<void(float)> show) {
    _isTransitionState = true;
    // With 0 seconds the loop is never entered, so nothing is divided by zero and the full value
    // is shown at once.
    for (double begin = clip->time; clip->time < begin + seconds - Tolerance; co_await Wait::NextFrame())
        show(static_cast<float>(clip->time - begin) / seconds);
    show(1);
    _isTransitionState = false;
}

// False when the callback has played something else.
bool CommonAnimation::Tell(const Action<void()>& callback, int run) {
    Errors::Guard("an animation's callback", callback);
    return run == _run;
}
