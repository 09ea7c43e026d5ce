/*
 * Keeps the list of started tweens and brings each up to date once per Step. Progress is computed
 * from the clock and the moment of beginning, not summed up, so one long frame can cross several
 * passes. Callbacks may start, cancel or finish tweens at any point; therefore ending only sets a
 * flag, and removal waits until all have advanced. Handles share the RunningTween with the list
 * and can outlive its place there.
 */
#include "engine/tween/TweenRunner.h"

#include "engine/core/Clock.h"
#include "engine/core/Errors.h"
#include "engine/scene/Scenes.h"

class RunningTween {
public:
    // Null once the tween has been removed; isEnded is set by then, and handles check it before
    // they use the path.
    std::unique_ptr<TweenPath> path;
    float seconds; // of a pass
    TweenOptions options;
    // An index, not a count: 3 repeats give 2.
    int64_t lastPass; // none for an endless one
    int64_t pass = 0;
    double begin;
    int64_t frame;
    uint32_t phase; // the last one before it began
    bool hasStarted = false, isEnded = false;

    double Now() const { return options.isRealTime ? Clock::RealTime() : Clock::Time(); }
};

namespace {

constexpr int64_t Endless = -1;
constexpr double Tolerance = 1e-5; // sums of frame times are not exact

void Call(const Action<void()>& callback) { Errors::Guard("a tween's callback", callback); }

float Way(const TweenOptions& options, float ratio) {
    using enum TweenEaseType;
    // The extra is added at both ends too, so a curve that does not finish at 0 shifts the final
    // value.
    float extra = options.additiveCurve.Evaluate(ratio);
    // The curve's result is taken as it is, even at the ends. With an empty curve the tween falls
    // through to Ease, which is linear for this kind.
    if (options.ease == animationCurve && !options.curve.IsEmpty()) return options.curve.Evaluate(ratio) + extra;
    if (ratio <= 0) return extra;
    if (ratio < 1) return Ease(options.ease, ratio) + extra;
    return (options.ease == punch || options.ease == easeShake ? 0 : 1) + extra; // exactly, also for kinds that miss it
}

} // namespace

bool TweenHandle::IsRunning() const { return _tween && !_tween->isEnded; }
TweenPath* TweenHandle::Path() const { return IsRunning() ? _tween->path.get() : nullptr; }

void TweenHandle::Cancel() {
    // The closures are not freed here but when the runner next removes ended tweens.
    if (_tween) _tween->isEnded = true;
}

void TweenHandle::Finish() {
    if (!IsRunning()) return;
    std::shared_ptr<RunningTween> tween = _tween; // a callback may drop this handle
    // The last pass decides where a pingPong tween stops: with 2 repeats it is pass 1, which goes
    // back and ends at the start. An endless tween finishes the pass it is in.
    if (tween->lastPass != Endless) tween->pass = tween->lastPass;
    // A tween still waiting for its delay has no first value yet, and Go needs one.
    TweenRunner::Begin(*tween);
    TweenRunner::End(*tween);
}

TweenRunner& TweenRunner::Instance() {
    // Never destroyed, so it remains usable while other static objects are torn down at exit.
    static TweenRunner& runner = *new TweenRunner;
    return runner;
}

TweenRunner::TweenRunner() {
    Scenes::OnLoaded().Add([](const std::string&) { Instance()._loadFrame = Clock::FrameCount(); });
}

TweenHandle Tween::Begin(std::unique_ptr<TweenPath> path, float seconds, TweenOptions options) {
    return TweenRunner::Instance().Start(std::move(path), seconds, std::move(options));
}

TweenHandle TweenRunner::Start(std::unique_ptr<TweenPath> path, float seconds, TweenOptions options) {
    using enum TweenEaseType;
    // A kind of repetition given as the ease sets the loop instead; Ease then treats it as linear.
    if (options.ease == once || options.ease == clamp || options.ease == pingPong) options.loop = options.ease;
    auto tween = std::make_shared<RunningTween>();
    tween->path = std::move(path);
    // With once the repeats are ignored; otherwise 0 and 1 both give last pass 0.
    tween->lastPass = options.loop == once ? 0 : options.repeats < 0 ? Endless : std::max(options.repeats, 1) - 1;
    // Passes of no length would fill a frame for ever.
    tween->seconds = std::max(seconds, tween->lastPass == 0 ? 0 : 0.001f);
    tween->options = std::move(options);
    tween->begin = tween->Now();
    tween->frame = Clock::FrameCount();
    tween->phase = _phase;
    _tweens.push_back(tween);
    // Shows the last value at once but leaves hasStarted unset, so a later Step still calls
    // onStart and onEnd.
    if (tween->seconds == 0 && tween->options.delay <= 0) {
        tween->path->Begin();
        Go(*tween, 1);
    }
    return TweenHandle(tween);
}

void TweenRunner::Step() {
    ++_phase;
    // Tweens started in the frame of loading begin anew in the next one, so the time between the
    // two does not count.
    if (IsFirstFrameOfScene())
        for (auto& tween : _tweens)
            if (tween->frame == _loadFrame) tween->begin = tween->Now();
    // Goes by index because a callback may append to the list and move its storage.
    for (size_t i = 0; i < _tweens.size(); ++i) Advance(*_tweens[i]); // also those that begin meanwhile
    RemoveEnded();
}

bool TweenRunner::IsFirstFrameOfScene() const { return _loadFrame == Clock::FrameCount() - 1; }

void TweenRunner::Advance(RunningTween& tween) {
    // When nobody receives the values any more, the tween ends without onEnd.
    if (!tween.path->IsAlive()) tween.isEnded = true;
    double time = tween.Now() - tween.begin - tween.options.delay;
    // A tween without length waits for the phase after the one it was started in, which keeps its
    // callbacks out of the starting call.
    bool beganJustNow = tween.phase == _phase && tween.seconds == 0;
    if (tween.isEnded || beganJustNow || time + Tolerance < 0) return;
    Begin(tween);
    // A tween without length counts as one full pass and ends in the loop. With passes of 0.1 s
    // and a time of 0.25 s, passes is 2.5: the loop moves on to pass 2 and the ratio below is 0.5.
    double passes = tween.seconds > 0 ? (time + Tolerance) / tween.seconds : 1;
    for (; !tween.isEnded && tween.pass + 1 <= passes; ++tween.pass) {
        if (tween.pass == tween.lastPass) return End(tween);
        if (!tween.options.endsEveryPass) continue;
        Go(tween, 1);
        if (!tween.isEnded) Call(tween.options.onEnd);
    }
    Go(tween, static_cast<float>(time / tween.seconds - tween.pass));
}

void TweenRunner::Begin(RunningTween& tween) {
    // Runs once, whether Advance or Finish comes first. onStart goes before the path reads its
    // first value, so what it changes on the target becomes the start.
    if (std::exchange(tween.hasStarted, true)) return;
    Call(tween.options.onStart);
    tween.path->Begin();
}

void TweenRunner::Go(RunningTween& tween, float ratio) {
    if (tween.isEnded) return;
    // Odd passes run backwards: ratio 0.25 becomes 0.75.
    bool goesBack = tween.options.loop == TweenEaseType::pingPong && tween.pass % 2 == 1;
    Errors::Guard("a tween's step", [&] { tween.path->Go(Way(tween.options, goesBack ? 1 - ratio : ratio)); });
}

void TweenRunner::End(RunningTween& tween) {
    Go(tween, 1);
    // The flag is set before onEnd, which thus sees the tween as over. If the last step cancelled
    // it, onEnd is not called.
    if (!std::exchange(tween.isEnded, true)) Call(tween.options.onEnd);
}

// What the closures hold may do anything when it is freed, also start a tween.
void TweenRunner::RemoveEnded() {
    // Ended tweens leave the list before anything they hold is freed, so a tween started by that
    // freeing is appended to a list already in order.
    for (auto& tween : _tweens)
        if (tween->isEnded) _ended.push_back(std::move(tween));
    if (_ended.empty()) return;
    std::erase(_tweens, nullptr);
    for (auto& tween : _ended) {
        tween->path = nullptr;
        // A handle may keep the tween itself alive, so what its callbacks and curves hold is
        // released here.
        tween->options = {};
    }
    _ended.clear();
}

void TweenRunner::Clear() {
    for (auto& tween : _tweens) tween->isEnded = true;
    RemoveEnded();
    // No frame count from 0 up matches -2 in IsFirstFrameOfScene.
    _loadFrame = -2;
}
