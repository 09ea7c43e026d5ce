/*
 * Plays named animations one after the other and fades between their pictures. Animate moves the
 * time on: Advance passes through the entries that wait, GoTo collects the marks on the way and
 * Begin changes the entry. What handlers are to hear gathers in _due until the look is up to date.
 * Fill and Textures both draw from that look, which RefreshLook marks as changed only when it
 * differs.
 */
#include "engine/animation/SkeletonGraphic.h"

#include "engine/animation/Animator.h"
#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"

DESCRIBE(SkeletonGraphic, (_data, Key("data")), (_startAnimation, Key("animation")), (_startLoops, Key("loop")),
         (_timeScale, Key("timeScale")), (_isRealTime, Key("realTime")))

double SkeletonGraphic::Entry::End() const {
    if (!animation || animation->duration <= 0) return time;
    double duration = animation->duration;
    // A loop of 2 seconds that stands at 3 ends at 4; standing exactly at 2, it also ends at 4.
    return isLooping ? (std::floor(time / duration) + 1) * duration : std::max(time, duration);
}

Shared<Sprite> SkeletonGraphic::Entry::Picture() const {
    if (!animation || animation->frames.empty()) return nullptr;
    double duration = animation->duration, at = isLooping ? std::fmod(time, duration) : std::min(time, duration);
    auto count = static_cast<int>(animation->frames.size());
    // With 4 frames in 2 seconds, 1.2 gives frame 2. At the very end the sum gives 4, which the
    // clamp turns into the last frame.
    return animation->frames[std::clamp(static_cast<int>(at / duration * count), 0, count - 1)];
}

void SkeletonGraphic::OnEnabled() {
    Base::OnEnabled();
    Animating::Add(*this);
    // When enabled again, it goes on with what it played before.
    if (!_now.animation && _waiting.empty() && _data && !_startAnimation.empty())
        SetAnimation(_startAnimation, _startLoops);
}

void SkeletonGraphic::OnDisabled() {
    Base::OnDisabled();
    Animating::Remove(*this);
}

void SkeletonGraphic::SetData(Shared<SkeletonData> data) {
    // Entries hold plain pointers into the old data, so they go before the data do.
    _now = _before = {};
    _waiting.clear();
    _data = std::move(data);
    if (_data && _data->Find(_startAnimation)) SetAnimation(_startAnimation, _startLoops);
    RefreshLook();
}

std::optional<SkeletonGraphic::Entry> SkeletonGraphic::MakeEntry(std::string_view name, bool isLooping,
                                                                 std::optional<float> mix, const Entry& before) {
    const SkeletonAnimation* animation = _data ? _data->Find(name) : nullptr;
    if (!animation) {
        std::string message = "\"" + Name() + "\" has no animation \"" + std::string(name) + "\"";
        Errors::Report(std::make_exception_ptr(std::runtime_error(message)), "a skeleton graphic");
        return std::nullopt;
    }
    // A given mix wins, even 0; otherwise the data decide by the pair of names. With nothing
    // before, there is no fade.
    return Entry{animation, isLooping, mix ? *mix : before.animation ? _data->Mix(before.animation->name, name) : 0};
}

void SkeletonGraphic::SetAnimation(std::string_view name, bool isLooping, std::optional<float> mix) {
    auto entry = MakeEntry(name, isLooping, mix, _now);
    if (!entry) return;
    _waiting.clear();
    entry->beginFrame = Clock::FrameCount();
    Begin(*entry);
    RefreshLook();
}

void SkeletonGraphic::AddAnimation(std::string_view name, bool isLooping, std::optional<float> mix) {
    if (!_now.animation && _waiting.empty()) return SetAnimation(name, isLooping, mix);
    // It fades from the entry it will follow, which is the last one waiting and not the one that
    // plays.
    if (auto entry = MakeEntry(name, isLooping, mix, _waiting.empty() ? _now : _waiting.back()))
        _waiting.push_back(*entry);
}

void SkeletonGraphic::ClearAnimation(float mix) {
    _waiting.clear();
    // An entry without an animation still counts its time, so the old picture fades out over the
    // mix.
    Begin({.mix = mix});
    RefreshLook();
}

void SkeletonGraphic::Begin(Entry entry) {
    // Only two entries are kept: a start in the middle of a fade drops the oldest picture.
    _before = entry.mix > 0 ? _now : Entry();
    _now = entry;
    if (!_now.animation) return;
    _due.push_back({&_onStart, _now.animation->name});
    MoveParts();
}

void SkeletonGraphic::MoveParts() {
    Ref<Animator> parts = GetComponent<Animator>();
    if (parts && parts->Controller() && parts->Controller()->FindState(_now.animation->name) >= 0)
        parts->CrossFade(_now.animation->name, _now.mix);
}

void SkeletonGraphic::Animate() {
    Advance(Animating::DeltaTime(_isRealTime, _now.beginFrame) * _timeScale);
    RefreshLook();
    if (_due.empty()) return;
    // The list is emptied first, because a handler may start an animation and add to it. That is
    // told in the next step.
    for (const auto& [event, name] : std::exchange(_due, {})) (*event)(name);
}

void SkeletonGraphic::Advance(double seconds) {
    _before.time += seconds;
    while (!_waiting.empty() && _now.time + seconds >= _now.End()) {
        // Time left over goes to the next entry: a step of 0.5 with 0.2 to the end leaves it 0.3.
        // This is reckoned before GoTo, since a loop that reaches its end already has a later one.
        seconds -= _now.End() - _now.time;
        GoTo(_now.End());
        Begin(_waiting.front());
        _waiting.erase(_waiting.begin());
    }
    GoTo(_now.time + seconds);
}

void SkeletonGraphic::GoTo(double time) {
    // The end is read before the time changes, or a loop would give that of the following round.
    double end = _now.End(), from = std::exchange(_now.time, time);
    // Standing still or going backwards passes no marks.
    if (!_now.animation || from >= time) return;
    float duration = _now.animation->duration;
    ClipEvent::Collect(_now.animation->events, from, time, _now.isLooping ? duration : 0, _passedEvents);
    for (std::string& name : _passedEvents) _due.push_back({&_onEvent, std::move(name)});
    _passedEvents.clear();
    // One that doesn't loop is over once: later steps begin at or after its duration.
    bool isOver = time >= end && (_now.isLooping || from < duration);
    if (isOver) _due.push_back({&_onComplete, _now.animation->name});
}

void SkeletonGraphic::RefreshLook() {
    Look look{_now.Picture(), nullptr, 1};
    if (_now.time < _now.mix) {
        look.before = _before.Picture();
        look.strength = static_cast<float>(_now.time / _now.mix);
    }
    if (look == _look) return;
    _look = std::move(look);
    MarkChanged();
}

float SkeletonGraphic::PreferredWidth() const { return _look.now ? _look.now->InterfaceSize().x : 0; }
float SkeletonGraphic::PreferredHeight() const { return _look.now ? _look.now->InterfaceSize().y : 0; }

// Half way both are whole, so that what lies behind doesn't shine through.
void SkeletonGraphic::Fill(Geometry& geometry) const {
    // At strength 0.25 the old picture is whole and the new one half visible; at 0.75 it is the
    // other way round.
    if (_look.before) AddPicture(geometry, *_look.before, 2 - 2 * _look.strength);
    // Textures splits the indices here, so it relies on Fill having run for the same look.
    _firstNewIndex = static_cast<uint32_t>(geometry.indices.size());
    if (_look.now) AddPicture(geometry, *_look.now, 2 * _look.strength);
}

void SkeletonGraphic::AddPicture(Geometry& geometry, const Sprite& sprite, float alpha) const {
    Rect rect = GetRect().GetRectangle();
    Vector2 size = sprite.Size();
    if (size.x <= 0 || size.y <= 0) return;
    // The smaller scale fits both ways: 100 × 50 in 300 × 100 becomes 200 × 100.
    size *= std::min(rect.width / size.x, rect.height / size.y);
    Vector2 corner = rect.Center() - size / 2;
    Color color = GetColor();
    sprite.AddTo(geometry, {corner.x, corner.y, size.x, size.y}, Color32(color.WithAlpha(color.a * Clamp01(alpha))));
}

std::vector<Graphic::TextureRange> SkeletonGraphic::Textures() const {
    auto texture = [](const Shared<Sprite>& sprite) { return sprite ? sprite->texture : nullptr; };
    if (!_look.before) return {{texture(_look.now), 0}};
    return {{texture(_look.before), 0}, {texture(_look.now), _firstNewIndex}};
}
