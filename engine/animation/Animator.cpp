/*
 * Plays the states of a controller and blends them into one picture. `_clips` runs parallel to the
 * controller's states and is bound at the first use; `_playing` holds the states that are seen,
 * oldest first. Animate moves their times and weights on, drops what is covered, takes at most one
 * transition, advances the player, shows the result and calls the events that came due. Begin,
 * ReplaceClips and Advance mark the picture as stale; without that mark, and with the player at
 * rest, Animate writes nothing.
 */
#include "engine/animation/Animator.h"

#include "engine/core/Clock.h"
#include "engine/core/Errors.h"

DESCRIBE(Animator, (_controller, Key("controller")), (_speed, Key("speed")), (_isRealTime, Key("realTime")))

static void Report(const std::string& message) {
    Errors::Report(std::make_exception_ptr(std::runtime_error(message)), "an animator");
}

void Animator::OnEnabled() {
    Base::OnEnabled();
    Animating::Add(*this);
    if (_playing.empty() && _controller) Begin(_controller->StartState(), 0, 0);
}

void Animator::OnDisabled() {
    Base::OnDisabled();
    Animating::Remove(*this);
    // If only the component was switched off, the states stay and OnEnabled finds them. If the
    // object went, they are dropped and triggers are taken back, while the other parameters keep
    // their values.
    if (GetObject().IsActive()) return;
    _playing.clear();
    for (int i = 0; i < static_cast<int>(_parameters.size()); ++i)
        if (_controller->IsTrigger(i)) _parameters[i] = 0;
}

void Animator::SetController(Shared<AnimatorController> controller) {
    _controller = std::move(controller);
    _overrides.clear();
    Restart();
}

void Animator::Restart() {
    // An empty `_clips` makes BindStates bind anew and set the parameters to 0. The fields stay
    // known with their values at rest, so nothing animated is mistaken for rest.
    _clips.clear();
    _playing.clear();
    _parameters.clear();
    if (_controller) Begin(_controller->StartState(), 0, 0);
}

// At the first use, when all that it moves is at rest.
void Animator::BindStates() {
    if (!_clips.empty()) return;
    _parameters.assign(_controller->CountParameters(), 0);
    for (const AnimatorState& state : _controller->states) _clips.push_back(Bind(state.clip));
    // Overrides may be set before the first use, when there is nothing to replace yet; they take
    // effect here.
    for (const auto& [name, clip] : _overrides) ReplaceClips(name, clip);
}

void Animator::OverrideClip(std::string_view name, Shared<AnimationClip> clip) {
    _overrides.insert_or_assign(std::string(name), clip);
    if (!_clips.empty()) ReplaceClips(name, clip);
}

void Animator::ReplaceClips(std::string_view name, const Shared<AnimationClip>& clip) {
    for (size_t i = 0; i < _clips.size(); ++i) {
        const Shared<AnimationClip>& own = _controller->states[i].clip;
        std::string_view ownName = own->Path();
        // "menu/shop/Open" is compared as "Open". Without a slash rfind gives npos, and adding 1
        // wraps to 0, so the whole path counts.
        if (ownName.substr(ownName.rfind('/') + 1) != name) continue;
        _clips[i] = Bind(clip ? clip : own);
        // The new clip may drive fields that the game has changed since; they are to be written
        // even if their blended value is the same.
        _fields.Rewrite(_clips[i]);
        _isStale = true;
    }
}

int Animator::FindState(AnimatorName name) const {
    int state = _controller ? _controller->FindState(name) : -1;
    if (state < 0) Report("\"" + Name() + "\" has no state \"" + std::string(name.text) + "\"");
    return state;
}

void Animator::Play(AnimatorName state, float from) {
    if (int found = FindState(state); found >= 0) Begin(found, from, 0);
}

void Animator::CrossFade(AnimatorName state, float seconds) {
    if (int found = FindState(state); found >= 0) Begin(found, 0, seconds);
}

void Animator::SetParameter(AnimatorName name, float value) {
    int parameter = _controller ? _controller->FindParameter(name) : -1;
    if (parameter < 0) return Report("\"" + Name() + "\" has no parameter \"" + std::string(name.text) + "\"");
    // Before the first binding `_parameters` is empty. This makes room for the value, and a later
    // Begin won't reset it, as BindStates then returns early.
    BindStates();
    _parameters[parameter] = value;
}

const AnimatorState* Animator::StateAt(size_t place) const {
    return place < _playing.size() ? &_controller->states[_playing[place].state] : nullptr;
}

bool Animator::IsIn(AnimatorName state) const {
    return !_playing.empty() && _playing.front().state == _controller->FindState(state);
}

float Animator::Length() const {
    if (_playing.empty()) return 0;
    float speed = std::abs(CurrentState()->speed);
    // A clip of 3 seconds at speed 2 lasts 1.5. A state that stands still counts as speed 1, which
    // avoids a division by 0. The animator's own `_speed` isn't part of it.
    return _clips[_playing.front().state].clip->length / (speed > 0 ? speed : 1);
}

float Animator::NormalizedTime() const {
    if (_playing.empty()) return 0;
    float length = _clips[_playing.front().state].clip->length;
    // `time` isn't wrapped, so 3 seconds into a looping clip of 2 gives 1.5. A clip without length
    // counts as finished.
    return length > 0 ? static_cast<float>(_playing.front().time / length) : 1;
}

void Animator::Begin(int state, float from, float fadeSeconds) {
    BindStates();
    // Without a fade, or with nothing to fade from, the new state replaces the others at full
    // weight. Otherwise it goes on top with weight 0 and grows in Advance.
    bool isFading = fadeSeconds > 0 && !_playing.empty();
    if (!isFading) _playing.clear();
    double time = from * _clips[state].clip->length;
    _playing.push_back({state, time, Clock::FrameCount(), isFading ? 0.0f : 1.0f, fadeSeconds});
    _fields.Rewrite(_clips[state]);
    _isStale = true;
}

void Animator::Animate() {
    if (_areStatesRunning && !_playing.empty()) {
        for (PlayingState& playing : _playing) Advance(playing);
        // Searches from the newest back for a state at full weight, and erases those before it.
        // Weights of 1, 1 and 0.4 lose the first; the second stays, since the third still lets it
        // through.
        if (auto covering = std::find_if(_playing.rbegin(), _playing.rend(), [](auto& p) { return p.weight >= 1; });
            covering != _playing.rend())
            _playing.erase(_playing.begin(), std::prev(covering.base()));
        TakeTransition();
    }
    if (_player.IsRunning()) _player.Advance(Animating::DeltaTime(_isRealTime, _player._beginFrame));
    if (_isStale || _player.IsRunning()) Show();
    _isStale = _player.IsRunning(); // when it stops, the states have to show again
    CallEvents();
}

void Animator::Advance(PlayingState& playing) {
    float seconds = Animating::DeltaTime(_isRealTime, playing.beginFrame) * _speed;
    const AnimationClip& clip = *_clips[playing.state].clip;
    double before = playing.time;
    playing.time += seconds * _controller->states[playing.state].speed;
    // Tests the time before the step, so that the frame which crosses the end still shows the last
    // pose. After that a clip that doesn't loop no longer asks to be shown.
    if (clip.isLooping || before <= clip.length || playing.weight < 1) _isStale = true;
    // Weights below 1 come from Begin with a fade above 0, so the division holds. A step of 0.1 in
    // a fade of 0.5 seconds adds 0.2; the state's own speed has no part in it.
    if (playing.weight < 1) playing.weight = std::min(playing.weight + seconds / playing.fadeSeconds, 1.0f);
    ClipEvent::Collect(clip.events, before, playing.time, clip.isLooping ? clip.length : 0, _dueEvents);
}

void Animator::TakeTransition() {
    const PlayingState& newest = _playing.back();
    double length = _clips[newest.state].clip->length;
    for (const AnimatorTransition& transition : _controller->transitions) {
        // A negative `fromState` fits whichever state is newest, but leads into that same state
        // again only with a trigger. Otherwise a condition that goes on holding would restart it
        // frame after frame.
        if (transition.fromState >= 0 ? transition.fromState != newest.state
                                      : transition.toState == newest.state && !transition.hasTrigger)
            continue;
        // `after` is a part of the clip's length: 0.9 of 2 seconds waits until 1.8.
        if (newest.time < transition.after * length || !IsDue(transition)) continue;
        // Only the transition that is taken uses up its triggers; those that fail leave them set
        // for a later frame.
        for (const AnimatorTransition::Condition& condition : transition.conditions)
            if (_controller->IsTrigger(condition.parameter)) _parameters[condition.parameter] = 0;
        // The first one in the controller's order wins. Begin changes `_playing`, so `newest`
        // mustn't be used after it.
        return Begin(transition.toState, 0, transition.duration);
    }
}

bool Animator::IsDue(const AnimatorTransition& transition) const {
    // Without conditions this is true, and the transition depends on time alone. A comparison
    // other than the three signs asks for a value that isn't 0, which is how switches and triggers
    // are tested.
    return std::all_of(transition.conditions.begin(), transition.conditions.end(), [&](const auto& condition) {
        float value = _parameters[condition.parameter];
        bool holds = condition.comparison == '<'   ? value < condition.value
                     : condition.comparison == '>' ? value > condition.value
                     : condition.comparison == '=' ? value == condition.value
                                                   : value != 0;
        return holds != condition.isNegated;
    });
}

void Animator::Show() {
    // With both stopped the fields keep what was last written, instead of falling back to rest.
    if (!_areStatesRunning && !_player.IsRunning()) return;
    _fields.Begin();
    if (_areStatesRunning)
        for (const PlayingState& playing : _playing) {
            const BoundClip& bound = _clips[playing.state];
            _fields.Blend(bound, bound.clip->Wrap(playing.time), playing.weight, /*isWhole=*/true);
        }
    // Comes after the states, so that the player's clips lie over them.
    if (_player.IsRunning()) _player.Blend(_fields);
    _fields.Write();
}

// Of the object itself or of the nearest one above it that knows the handler.
static MethodBinding FindHandler(const SceneObject& object, std::string_view name) {
    for (const SceneObject* at = &object; at; at = at->Parent())
        for (Component* component : at->Components())
            if (const Member* method = component->GetType().Find(name);
                method && method->IsMethod() && method->parameters.empty())
                return {component, method, {}};
    return {};
}

// Last, because the handlers may do anything, also with this animator.
void Animator::CallEvents() {
    if (_dueEvents.empty()) return;
    // The list is emptied before the first call, so that handlers which bring up new events don't
    // change the one being walked through.
    for (const std::string& name : std::exchange(_dueEvents, {})) {
        // A handler may have switched the object off; the remaining events are then dropped.
        if (!GetObject().IsActive()) return;
        MethodBinding handler = FindHandler(GetObject(), name);
        if (!handler.IsValid()) Report("nothing around \"" + Name() + "\" has the handler " + name);
        Errors::Guard("an animation event", [&] { handler.Call(nullptr); });
    }
}
