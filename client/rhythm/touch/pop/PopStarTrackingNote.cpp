/*
 * Runs a traced note along its points and judges how the finger follows. CreateParts must come
 * first, as lines and lights are taken from its pools. StartNote then lays out one line for each
 * point, and the input methods just record where the finger is and since when it is down.
 * UpdateNote compares the time with the points and hands each one reached to PassPoint, which
 * reports it and finishes the note at the last. Times of points count from the note's exact time,
 * whereas _pressStart counts from the start of the note, like Elapsed.
 */
#include "client/rhythm/touch/pop/PopStarTrackingNote.h"

#include "client/app/sound/SoundManagerEntryExtension.h"
#include "client/rhythm/touch/pop/PopStarTrackingLine.h"
#include "client/rhythm/touch/pop/PopStarTrackingNoteEffect.h"
#include "engine/animation/Animator.h"
#include "engine/render/SpriteRenderer.h"

DESCRIBE(PopStarTrackingNote, _noteSprite, _arrowRotateTransform, _trackingLinePrefab, _trackingNoteEffectPrefab,
         _defaultParent, _useParent, _defaultCreateCount, _expandCreateCount)

template <class T> void PopStarTrackingNote::CreatePool(std::unique_ptr<ObjectPool<T>>& pool, const Ref<T>& prefab) {
    pool = std::make_unique<ObjectPool<T>>();
    pool->InitializeCreateCount = _defaultCreateCount;
    pool->ExpandCreateCount = _expandCreateCount;
    // The functions outlive this call, so they use members and, below, a copy of the prefab.
    pool->OnTake = {this, [this](Ref<T> part) { part->GetObject().SetParent(&_useParent->GetObject()); }};
    pool->OnRelease = {this, [this](Ref<T> part) {
                           // A part is cleared before it goes back, so a line that is still moving
                           // stops. Any T used here needs a Clear.
                           part->Clear();
                           part->GetObject().SetParent(&_defaultParent->GetObject());
                       }};
    pool->SetOnCreate({this, [this, prefab] { return Instantiate(prefab, &_defaultParent->GetObject()); }});
}

void PopStarTrackingNote::CreateParts() {
    CreatePool(_trackingLinePool, _trackingLinePrefab);
    CreatePool(_trackingEffectPool, _trackingNoteEffectPrefab);
}

void PopStarTrackingNote::Initialize() {
    PopStarNoteBase::Initialize();
    _isPress = _followsItself = false;
    _currentPoint = 0;
    // The object may be used again, so whatever an earlier note still holds goes back first.
    ReleaseParts();
    _trackingInfo.clear();
}

void PopStarTrackingNote::ReleaseParts() {
    _pressSound.Release();
    for (const auto& line : _usetrackingLineList) line.Release();
    for (const auto& effect : _usetrackingEffectList) effect.Release();
    // Emptied so that nothing is released twice: Update comes here on every frame once the use is
    // done.
    _usetrackingLineList.clear();
    _usetrackingEffectList.clear();
}

void PopStarTrackingNote::StartNote(const PopStarNoteStart& start) {
    constexpr float Early = 0.06f; // seconds by which its ring closes before its time: it can't be started late
    PopStarNoteBase::StartNote(start);
    // With an exact time of 2 s the speed grows by 2 / 1.94, so an animation of 2 s ends at 1.94
    // s. At 0.06 s or less the divisor would be zero or negative.
    if (start.ExactTime() > Early)
        DirectionAnimator()->SetSpeed(start.BpmSpeed * start.ExactTime() / (start.ExactTime() - Early));
    _trackingInfo = start.TrackingData;
    // Every line is erased one exact time after it is drawn, just when the note runs along it.
    // With an exact time of 2 s and points 0.5 s apart, the second is drawn from 0.5 to 1 s and
    // erased from 2.5 to 3 s.
    for (size_t i = 0; i < _trackingInfo.size(); ++i)
        _usetrackingLineList.emplace_back(_trackingLinePool->Take())
            .Value()
            ->StartTrackingLine(PointBefore(i), _trackingInfo[i].Position, TimeOfPoint(i), _trackingInfo[i].Time,
                                start.ExactTime());
    TurnArrow();
}

void PopStarTrackingNote::ActiveToolNote(const PopStarNoteStart& note) {
    PopStarNoteBase::ActiveToolNote(note);
    _trackingInfo = note.TrackingData;
    for (size_t i = 0; i < _trackingInfo.size(); ++i)
        _usetrackingLineList.emplace_back(_trackingLinePool->Take())
            .Value()
            ->ShowWhole(PointBefore(i), _trackingInfo[i].Position);
    TurnArrow();
}

float PopStarTrackingNote::TimeOfPoint(size_t count) const {
    float time = 0;
    for (size_t i = 0; i < count; ++i) time += _trackingInfo[i].Time;
    return time;
}

Vector2 PopStarTrackingNote::PointBefore(size_t point) const {
    return point == 0 ? StartInfo().Position : _trackingInfo[point - 1].Position;
}

Vector2 PopStarTrackingNote::CurrentPosition() const {
    // Behind the last point the note stays there; without any points it stays at its start.
    if (_currentPoint >= _trackingInfo.size()) return PointBefore(_trackingInfo.size());
    const PopStarTrackingInfo& point = _trackingInfo[_currentPoint];
    float time = Elapsed() - StartInfo().ExactTime() - TimeOfPoint(_currentPoint);
    // The clamp keeps the note at its start until its exact time has come.
    return Lerp(PointBefore(_currentPoint), point.Position,
                point.Time > 0 ? std::clamp(time / point.Time, 0.0f, 1.0f) : 1);
}

void PopStarTrackingNote::TurnArrow() {
    if (_currentPoint >= _trackingInfo.size()) return;
    Vector2 way = _trackingInfo[_currentPoint].Position - PointBefore(_currentPoint);
    // Two points in the same place give no direction, so the arrow keeps the one it had.
    if (way != Vector2()) _arrowRotateTransform->SetRotation(Quaternion::LookRotation({0, 0, 1}, Vector3(way)));
}

// ---- The finger

void PopStarTrackingNote::SetInputDown() {
    // The start is judged once. A finger that comes down again later only begins a new press.
    if (_judgeMent == Judgement::Invalid) {
        Judge(PopStarNoteJudgeMentType::Tracking, /*judgementOut=*/false);
        ShowEffect(StartInfo().Position);
    }
    if (_isPress) return;
    _isPress = true;
    _pressStart = Elapsed();
    _pressSound.Release();
    _pressSound = SoundManagerEntryExtension::TakePlay(*this, FXSound::PopStar_Note_keep, 1, 1, 0, /*repeat=*/true);
}

void PopStarTrackingNote::SetInputUp() { _isPress = false; }

void PopStarTrackingNote::TouchItself() {
    _followsItself = true;
    SetInputDown();
}

void PopStarTrackingNote::IsPauseNote(bool pause) {
    // There may be no sound, before the first press or after the last point.
    if (Ref<AudioSource> sound = _pressSound.Value()) pause ? sound->Pause() : sound->Resume();
}

// ---- Its way

void PopStarTrackingNote::Update() {
    PopStarNoteBase::Update();
    if (IsUseDone()) ReleaseParts();
}

void PopStarTrackingNote::UpdateNote() {
    float time = Elapsed() - StartInfo().ExactTime();
    if (time < 0) return;
    // Must precede the loop: CurrentPosition stops at the point being reached, so the finger
    // counts as on it even if the frame comes late.
    if (_followsItself) _inputDownPos = CurrentPosition();
    // A long frame can pass several points. Each is judged with its own time, not that of the
    // frame.
    while (_currentPoint < _trackingInfo.size() && time >= TimeOfPoint(_currentPoint + 1)) {
        PassPoint(_trackingInfo[_currentPoint], TimeOfPoint(_currentPoint + 1));
        // Only after PassPoint, which takes the beginning of the piece and the last point from
        // _currentPoint.
        ++_currentPoint;
        TurnArrow();
    }
    NotePosition()->SetPosition(Vector3(CurrentPosition()));
}

void PopStarTrackingNote::PassPoint(PopStarTrackingInfo& point, float time) {
    bool isMiss = !IsOnPoint(point.Position), isLast = _currentPoint + 1 == _trackingInfo.size();
    float pressTime = PressTime(StartInfo().ExactTime() + time);
    InvokeTrackingLongJudgeMent(point, pressTime);
    Judgement judgement = InvokeTrackingMiddleJudgeMent(point, pressTime, isMiss);
    if (isLast) {
        _pressSound.Release();
        Finish(judgement, FXSound::PopStar_Normal_judge);
    } else if (judgement != Judgement::Miss) {
        ShowEffect(point.Position);
        SoundManagerEntryExtension::Play(FXSound::PopStar_Normal_judge);
    }
}

bool PopStarTrackingNote::IsOnPoint(Vector2 point) const {
    Vector2 way = _inputDownPos - point;
    Vector3 size = _noteSprite->WorldBounds().size;
    // The whole size is allowed to each side, not half: with a sprite 2 wide, the finger may be
    // just under 2 away.
    return _isPress && std::abs(way.x) < size.x && std::abs(way.y) < size.y;
}

// For how long the finger has been down on the way to the present point.
float PopStarTrackingNote::PressTime(float time) const {
    float segmentStart = StartInfo().ExactTime() + TimeOfPoint(_currentPoint);
    // A piece from 2.5 to 3 s with a press at 2.8 s gives 0.2 s; an earlier press counts from 2.5
    // s. A finger that is up at the end gets 0, however long it was down. A press between the
    // point's time and this frame gives a negative value, which both callers treat as none.
    return _isPress ? time - std::max(_pressStart, segmentStart) : 0;
}

Judgement PopStarTrackingNote::InvokeTrackingMiddleJudgeMent(PopStarTrackingInfo& point, float pressTime, bool isMiss) {
    // The flag lets each point be reported once; a second call is a miss without a callback.
    if (std::exchange(point.IsSendMiddleJudeMent, true)) return Judgement::Miss;
    // 0.2 s of a piece of 0.5 s is a rate of 0.4. A piece without length has no press time, so
    // nothing is divided by zero.
    float rate = pressTime <= 0 ? 0 : pressTime / point.Time;
    Judgement judgement =
        Callbacks().TrackingMiddleJudgeMent(NoteIndex(), point.TrackingIndex, rate, isMiss, point.Position);
    // The callback hears of a miss too, but its answer doesn't count then.
    return isMiss ? Judgement::Miss : judgement;
}

void PopStarTrackingNote::InvokeTrackingLongJudgeMent(PopStarTrackingInfo& point, float pressTime) {
    constexpr float Rounding = 0.001f; // seconds: what is held all the time counts as a whole
    if (std::exchange(point.isSnedLongJudgeMent, true) || pressTime <= 0) return;
    // With a check time of 0.125 s, 0.5 s held gives 4 and 0.2 s gives 1. Without the rounding, a
    // sum slightly below 0.5 would give 3.
    int count = static_cast<int>((std::min(point.Time, pressTime) + Rounding) / StartInfo().LongJudgeMentCheckTime);
    if (count >= 1) Callbacks().TrackingLongJudgeMent(NoteIndex(), point.TrackingIndex, count);
}

void PopStarTrackingNote::ShowEffect(Vector2 position) {
    _usetrackingEffectList.emplace_back(_trackingEffectPool->Take()).Value()->SetJudgeMentEffect(position);
}
