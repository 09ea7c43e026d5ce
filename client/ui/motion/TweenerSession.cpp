/*
 * Turns the description of a movement into tweens, one for each target. Play stops the run before,
 * lets MakeOptions set delay, loops and callbacks, and hands them to Begin, which chooses by
 * `type` and leaves moves, turns and scales to BeginTransform. The ends of the tweens come back to
 * Complete, which tells OnFinished once a play. Init has to come first, since the owner it keeps
 * stands in for missing targets and is bound to the callback.
 */
#include "client/ui/motion/TweenerSession.h"

#include "engine/core/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/ui/CanvasGroup.h"

DESCRIBE_ENUM(TweenerSession::TweenType, None, Move, MoveX, MoveY, MoveZ, LocalMove, LocalMoveX, LocalMoveY, LocalMoveZ,
              TargetMove, TargetRotate, TargetScale, TargetMoveLocal, TargetRotateLocal, Rotate, RotateX, RotateY,
              RotateZ, LocalRotate, LocalRotateX, LocalRotateY, LocalRotateZ, Scale, ScaleX, ScaleY, ScaleZ, Color,
              ColorTarget, ColorAlpha, CanvasGroupAlpha, ToggleActive, ToggleRenderer)
DESCRIBE_ENUM(TweenerSession::LoopType, None, LoopOnce, Clamp, PingPong)
DESCRIBE(TweenerSession, name, type, typeTarget, targets, from, to, fromColor, toColor, delay, duration, isMultiDelay,
         delays, easing, curve, additiveCurve, loopType, loopCount, blendTime, enableStart, disableEnd, fromOnAwake,
         isContinue, (OnStart, Key("onStart")), (OnFinished, Key("onFinished")))

namespace {

using Type = TweenerSession::TweenType;

// What the kinds that move a transform read and write; the three after each drive one axis of it.
struct Property {
    Type whole;
    Vector3 (*get)(const Transform&);
    void (*set)(Transform&, Vector3);
};
const Property Properties[] = {
    {Type::Move, [](auto& t) { return t.Position(); }, [](auto& t, Vector3 v) { t.SetPosition(v); }},
    {Type::LocalMove, [](auto& t) { return t.LocalPosition(); }, [](auto& t, Vector3 v) { t.SetLocalPosition(v); }},
    {Type::Rotate, [](auto& t) { return t.EulerAngles(); },
     [](auto& t, Vector3 v) { t.SetRotation(Quaternion::FromEuler(v)); }},
    {Type::LocalRotate, [](auto& t) { return t.LocalEulerAngles(); },
     [](auto& t, Vector3 v) { t.SetLocalEulerAngles(v); }},
    {Type::Scale, [](auto& t) { return t.LocalScale(); }, [](auto& t, Vector3 v) { t.SetLocalScale(v); }},
};

float& At(Vector3& vector, int axis) { return axis == 1 ? vector.x : axis == 2 ? vector.y : vector.z; }

// Leads from what is seen now onto the way of the tween.
template <class T> auto Blend(T seen, float seconds) {
    // Time counts from the creation of the step. With 0.1 seconds, the value after 0.05 lies
    // halfway between what was seen and the way of the tween. With 0 seconds the value passes
    // unchanged and nothing is divided by 0.
    return [=, begin = Clock::Time()](T value) {
        auto time = static_cast<float>(Clock::Time() - begin);
        return time < seconds ? Lerp(seen, value, time / seconds) : value;
    };
}

} // namespace

void TweenerSession::Init(Component& owner) {
    _run.owner = &owner;
    if (!fromOnAwake) return;
    // Works on a copy so that the record keeps its own ends and times. Both ends of the copy are
    // the start, so whichever part of the way is applied, the target stands there.
    TweenerSession start = *this;
    start.to = from;
    start.toColor = fromColor;
    start.duration = start.blendTime = 0; // shows at once
    // The targets are asked of this record, not of the copy, because a copy has no owner. Empty
    // options mean that no delay holds it back and no event is told.
    for (const Ref<SceneObject>& target : Targets())
        if (target) start.Begin(*target, {}).Cancel();
}

std::vector<Ref<SceneObject>> TweenerSession::Targets() const {
    if (!targets.empty()) return targets;
    // Before Init this is a single empty entry, which Play skips.
    return {_run.owner ? &_run.owner->GetObject() : nullptr};
}

void TweenerSession::Play() {
    Stop();
    _run.isCompleted = false;
    // Numbers the plays, so that Complete can tell a late end of an earlier play from one of this.
    ++_run.plays;
    std::vector<Ref<SceneObject>> playing = Targets();
    for (size_t i = 0; i < playing.size(); ++i) {
        // Empty targets are skipped but keep their index, so the entries of `delays` still match
        // their targets.
        if (!playing[i]) continue;
        SceneObject& target = *playing[i];
        if (enableStart) target.SetActive(true);
        _run.tweens.push_back(Begin(target, MakeOptions(target, i)));
    }
    _run.isStarted = true;
    OnStart();
}

void TweenerSession::PlayReverse() {
    // The ends are swapped only while Play builds the tweens, and the second swap restores the
    // record. The switches are swapped too: what goes off at the end of the movement comes on at
    // the start of its reverse.
    SwapEnds();
    Play();
    SwapEnds();
}

void TweenerSession::SwapEnds() {
    std::swap(from, to);
    std::swap(fromColor, toColor);
    std::swap(enableStart, disableEnd);
}

void TweenerSession::Stop() {
    // The list is emptied before the tweens are cancelled, so the loop runs over a list of its
    // own. isCompleted isn't touched: a record that is stopped halfway doesn't count as completed.
    for (TweenHandle& tween : std::exchange(_run.tweens, {})) tween.Cancel();
    _run.isStarted = false;
}

// The first target counts. The others go on, and nobody stops them any more.
void TweenerSession::Complete(int play) {
    // The number is compared first, so an old play can't mark the new one as completed. The
    // exchange then lets only the first end of this play through.
    if (play != _run.plays || std::exchange(_run.isCompleted, true)) return;
    _run.tweens.clear();
    _run.isStarted = false;
    OnFinished();
}

float TweenerSession::TotalDuration() const {
    // Covers one pass, whatever loopCount says. With isMultiDelay, delays of 0, 0.1 and 0.2 and a
    // duration of 0.3 give 0.5.
    float longest = delays.empty() ? 0 : *std::max_element(delays.begin(), delays.end());
    return (isMultiDelay ? longest : delay) + duration;
}

TweenOptions TweenerSession::MakeOptions(SceneObject& target, size_t index) {
    TweenOptions options{.ease = easing, .curve = curve, .delay = delay, .repeats = loopCount};
    options.additiveCurve = additiveCurve;
    // An entry that is missing or 0 leaves the common delay: with a delay of 0.5 and `delays` of 0
    // and 0.2, the first target waits 0.5 and the second 0.2.
    if (isMultiDelay && index < delays.size() && delays[index] > 0) options.delay = delays[index];
    if (loopType == LoopType::LoopOnce) options.loop = TweenEaseType::once;
    if (loopType == LoopType::Clamp && loopCount == 0) options.repeats = -1;
    if (loopType == LoopType::PingPong) {
        options.loop = TweenEaseType::pingPong;
        // There and back are two passes, so a loopCount of 3 becomes 6 repeats.
        options.repeats = 2 * loopCount;
    }

    Action<void()> complete(_run.owner.Get(), [this, play = _run.plays] { Complete(play); });
    // disableEnd is copied because PlayReverse swaps it back long before the end. The target goes
    // off before Complete runs, so a listener of OnFinished can switch it on again.
    options.onEnd = {&target, [&target, complete, disables = disableEnd] {
                         if (disables) target.SetActive(false);
                         complete();
                     }};
    return options;
}

TweenHandle TweenerSession::Begin(SceneObject& target, TweenOptions options) const {
    auto toggle = [&](auto* owner, auto isOn, auto set) {
        // The tween itself changes nothing and only measures the time; the switching happens in
        // onEnd after each pass. A target that is on goes off after the first duration and on
        // after the second. The earlier onEnd follows each time, and Complete lets just the first
        // one through.
        options.endsEveryPass = true;
        options.onEnd = {owner, [=, then = options.onEnd]() mutable {
                             set(*owner, isOn = !isOn);
                             then();
                         }};
        return Tween::Value(&target, {0, 1}, duration, [](float) {}, std::move(options));
    };
    Ref<Renderer> renderer = target.GetComponent<Renderer>();
    switch (type) {
    case Type::Color: return Tween::Tint(target, {fromColor, toColor}, duration, std::move(options));
    case Type::ColorAlpha: return Tween::Fade(target, {fromColor.a, toColor.a}, duration, std::move(options));
    case Type::CanvasGroupAlpha:
        if (Ref<CanvasGroup> group = target.GetComponent<CanvasGroup>())
            return Tween::Fade(*group, {fromColor.a, toColor.a}, duration, std::move(options));
        return nullptr;
    case Type::ColorTarget: {
        if (!renderer) return nullptr;
        auto tint = [at = renderer.Get(), name = typeTarget](Color color) {
            // Sets the colour in all materials of the renderer, not just in the first.
            for (int i = 0; i < at->MaterialCount(); ++i) at->GetMaterial(i).SetColor(name, color);
        };
        return Tween::Value(renderer.Get(), {fromColor, toColor}, duration, tint, std::move(options));
    }
    case Type::ToggleActive:
        return toggle(&target, target.IsActiveSelf(), [](SceneObject& object, bool isOn) { object.SetActive(isOn); });
    case Type::ToggleRenderer:
        if (!renderer) return nullptr;
        return toggle(renderer.Get(), renderer->IsEnabled(), [](Renderer& seen, bool isOn) { seen.SetEnabled(isOn); });
    default: return BeginTransform(target.GetTransform(), std::move(options));
    }
}

TweenHandle TweenerSession::BeginTransform(Transform& target, TweenOptions options) const {
    for (const Property& property : Properties) {
        // Relies on the order of the enum, where X, Y and Z directly follow their whole kind.
        // LocalMoveY is 7: less Move, 1, it gives 6 and is passed over; less LocalMove, 5, it
        // gives 2, the y axis. Kinds that fit no row get no tween.
        int axis = static_cast<int>(type) - static_cast<int>(property.whole);
        if (axis < 0 || axis > 3) continue;
        Vector3 seen = property.get(target);
        if (axis == 0) {
            auto step = [&target, &property, blend = Blend(seen, blendTime)](Vector3 value) {
                property.set(target, blend(value));
            };
            return Tween::Value(&target, {from, to}, duration, step, std::move(options));
        }
        bool isMove = property.whole == Type::Move || property.whole == Type::LocalMove;
        bool isTurn = !isMove && property.whole != Type::Scale;
        // Only moves blend in; a scale along one axis takes the value of the tween from its first
        // step.
        auto step = [=, &target, &property, blend = Blend(At(seen, axis), isMove ? blendTime : 0)](float value) {
            // Read anew in each step, so that other tweens can drive the other axes meanwhile. A
            // turn builds on what it reads: with both ends at 2, it goes 2 further each step.
            Vector3 vector = property.get(target);
            At(vector, axis) = isTurn ? At(vector, axis) + value : blend(value);
            property.set(target, vector);
        };
        return Tween::Value(&target, {from.x, to.x}, duration, step, std::move(options));
    }
    return nullptr;
}
