/*
 * Runs a held note with two ends, each with its own flight and grade. Go places both, judges an
 * end whose window has passed untouched, counts the ticks of the hold and draws the body between
 * them. The finger's methods grade the head, start and stop the hold, and grade the far end once
 * its window is open. Both the grading by finger and the end's flight lead to End, which gives
 * back the sound and the buttons. StartNote has to come before Go, and Release before the object
 * is used again.
 */
#include "client/rhythm/touch/MaxBeatLongNote.h"

#include "client/app/sound/SoundManagerEntryExtension.h"
#include "client/rhythm/touch/MaxBeatInputObject.h"
#include "engine/render/SpriteRenderer.h"

DESCRIBE(MaxBeatLongNote, _startNoteSpriteRenderer, _endNoteSpriteRenderer, _endNoteMoveTransform,
         _endNoteScaleTransform, _lineRenderer, _lineRendererSliceDistance, _startWidth, _endWidth, _heldColor,
         _freeColor)

void MaxBeatLongNote::StartNote(const MaxBeatNoteCSVData& row, const MaxBeatFlight& flight, Way way,
                                const Ref<MaxBeatNoteBase>& prevNote, MaxBeatSameLinePool& sameLinePool) {
    StartBaseNote(row, flight, prevNote, sameLinePool);
    _way = std::move(way);
    Show(*_startNoteSpriteRenderer, MaxBeatNoteType::Normal, MaxBeatSlideType::None);
    Show(*_endNoteSpriteRenderer, row.NoteType, row.SlideNoteType);
    // JudgeHead switches it off on a hit, and the object is used again for other notes.
    _startNoteSpriteRenderer->SetEnabled(true);
    _endNoteSpriteRenderer->SetEnabled(false);
    _lineRenderer->SetPointCount(0);
    _prevLongNote = prevNote.As<MaxBeatLongNote>();
    // The heads arrive together, so equal delays mean that the ends do too: heads at 10 and ends
    // at 12 give 2 for both. EndDelay reads the way, which must be set by now.
    if (_prevLongNote && _prevLongNote->EndDelay() == EndDelay()) _endNoteSameLine.Take(sameLinePool);
    if (!IsMove()) return;
    _way.originInputObj->InitMove();
    SceneObject& fixed = *_way.newfixedInputObj.Value(); // shows when the other one sets out
    fixed.GetTransform().SetPosition(_way.originInputObj->GetTransform().Position());
    fixed.SetActive(false);
}

void MaxBeatLongNote::Go(float songTime) {
    MaxBeatNoteBase::Go(songTime);
    GoHead();
    GoEnd();
    // GoEnd may have ended the note and released the button that stays behind, which MoveButton
    // would still use.
    if (IsUseDone()) return;
    if (_isLongNoteJudgeMent) CountHold();
    if (IsMove()) MoveButton();
    DrawBody();
}

void MaxBeatLongNote::GoHead() {
    float rate = Flight().JudgementRate(SongTime());
    // It stays valid after a missed head, so that a finger can still take it up until the end is
    // judged.
    SetValid(rate >= 0 && !IsEndJudged());
    if (rate >= 1 && !IsJudged())
        InvokeJudgeMent({.majorNoteType = MaxBeatMajorNoteType::LongNote,
                         .judgementType = MaxBeatJudgementType::Short,
                         .judgeMentRate = 1,
                         .judgementEnd = true});
}

// The end of a moving one crosses over before it sets out on its lane.
void MaxBeatLongNote::GoEnd() {
    const float time = SongTime();
    const MaxBeatFlight& end = _way.end;
    Vector3 position = end.Position(time);
    if (IsMove() && time < end.StartTime()) {
        // With the head setting out at 8 and a delay of 2, the part at 9 is 0.5: the end is
        // halfway from the head's starting point to its own.
        float part = Clamp01((time - Flight().StartTime()) / EndDelay());
        position = Lerp(Flight().path->EvaluatePosition(0), position, part);
    }
    Place(*_endNoteMoveTransform, *_endNoteScaleTransform, position, end.Scale(time));
    bool isHit = IsEndJudged() && _endNoteJudgement != Judgement::Miss;
    // An end that was hit vanishes, while a missed one flies on. On a single lane it stays hidden
    // until it sets out.
    _endNoteSpriteRenderer->SetEnabled(!isHit && (IsMove() || time >= end.StartTime()));
    if (_endNoteSameLine.IsShown()) {
        if (IsEndJudged() || !_prevLongNote || _prevLongNote->IsEndJudged())
            _endNoteSameLine.Release();
        else if (time >= end.StartTime())
            _endNoteSameLine.Draw(position, _prevLongNote->_endNoteMoveTransform->Position(),
                                  SameLineWidth(*_endNoteScaleTransform));
    }
    // Nothing ends here yet: after a miss the note lasts until the flight of its end is over.
    if (!IsEndJudged() && end.JudgementRate(time) >= 1) JudgeEnd({.judgeMentRate = 1, .judgementEnd = true});
    if (end.IsOver(time)) End();
}

// ---- The finger

void MaxBeatLongNote::InputDown() {
    _isLongNoteJudgeMent = true;
    // Once the head has a grade, or the end can already be hit, the press only lights the button
    // and doesn't count again.
    JudgeHead(/*isIgnored=*/IsJudged() || EndNoteJudgeMentValid());
    StartHold();
}

// Taken up again, it counts what the head is worth now; the judgement itself was told before.
void MaxBeatLongNote::JudgeHead(bool isIgnored) {
    Judgement judgement = InvokeJudgeMent({.majorNoteType = MaxBeatMajorNoteType::LongNote,
                                           .judgementType = MaxBeatJudgementType::Short,
                                           .judgeMentRate = JudgementRate(),
                                           .isInputDown = true,
                                           .isIgnoreJudgeMent = isIgnored});
    if (judgement != Judgement::Miss) _startNoteSpriteRenderer->SetEnabled(false);
}

void MaxBeatLongNote::InputUp() {
    // InputNoHitMove comes here too, perhaps many times for one finger, so the button is told to
    // go out only if the note was held.
    bool wasHeld = std::exchange(_isLongNoteJudgeMent, false);
    StopHold();
    // Let go before the end's window, the note goes on and can be taken up again. Ask is used
    // since the head's grade must stay. Inside the window, lifting the finger grades a plain end,
    // while a slide end waits for InputSlide.
    if (!IsJudged() || !EndNoteJudgeMentValid()) {
        if (wasHeld)
            Ask({.majorNoteType = MaxBeatMajorNoteType::LongNote,
                 .judgementType = MaxBeatJudgementType::Short,
                 .judgementEnd = true,
                 .isIgnoreJudgeMent = true}); // its button goes out
    } else if (SlideType() == MaxBeatSlideType::None && !IsEndJudged()) {
        JudgeEnd({.keyType = _way.endKeyType, .isInputDown = true});
    }
}

// The direction isn't compared. A head that was missed and not taken up again can't be slid off.
void MaxBeatLongNote::InputSlide(MaxBeatSlideType) {
    if (!IsJudged() || HeadJudgement() == Judgement::Miss || IsEndJudged()) return;
    if (SlideType() != MaxBeatSlideType::None && EndNoteJudgeMentValid())
        JudgeEnd({.keyType = _way.endKeyType, .isInputDown = true});
}

void MaxBeatLongNote::JudgeEnd(MaxBeatNoteJudgeMent judgeMent) {
    StopHold();
    // The ticks are told in one sum, over all the times it was held, and before the end's grade.
    if (_longMiddleJudgementCount > 0) TellHeld(_longMiddleJudgementCount);
    judgeMent.majorNoteType = MaxBeatMajorNoteType::LongNote;
    judgeMent.judgementType =
        NoteType() == MaxBeatNoteType::Normal ? MaxBeatJudgementType::Short : MaxBeatJudgementType::Slide;
    judgeMent.isEndNote = true;
    if (!judgeMent.judgementEnd) judgeMent.judgeMentRate = Clamp01(_way.end.JudgementRate(SongTime()));
    // Ask, not InvokeJudgeMent, which would overwrite the head's grade.
    _endNoteJudgement = Ask(judgeMent);
    SetValid(false);
    if (!judgeMent.judgementEnd) End();
}

// ---- Holding

void MaxBeatLongNote::StartHold() {
    StopHold();
    // Each hold starts a fresh tick, so the part of a tick from an earlier hold is lost; the count
    // itself goes on.
    _nextCheckTime = SongTime() + _way.longMiddleCheckTime;
    _longNoteSound = SoundManagerEntryExtension::TakePlay(*this, FXSound::MaxBeat_Long_note, 1, 1, 0, /*repeat=*/true);
}

void MaxBeatLongNote::StopHold() { std::exchange(_longNoteSound, nullptr).Release(); }

void MaxBeatLongNote::CountHold() {
    // A check time of 0 would never move the next check forward, and the loop below would not end.
    if (_way.longMiddleCheckTime <= 0 || IsEndJudged()) return;
    // Several ticks may fall between two calls: held from 10 with a check time of 0.25, a first
    // call at 10.6 counts those of 10.25 and 10.5 and leaves 10.75 as the next.
    for (; SongTime() >= _nextCheckTime; _nextCheckTime += _way.longMiddleCheckTime) ++_longMiddleJudgementCount;
}

void MaxBeatLongNote::MoveButton() {
    // Starts at the head's hit time, whether a finger holds it or not: with hits at 10 and 12, the
    // button has gone a quarter of its way at 10.5.
    float part = Clamp01((SongTime() - Flight().hitTime) / EndDelay());
    if (part <= 0) return;
    _way.newfixedInputObj.Value()->SetActive(true);
    _way.originInputObj->Move(_way.end.path->EvaluatePosition(1), part);
}

// From the mark, or from the finger, to the end.
void MaxBeatLongNote::DrawBody() {
    const float time = SongTime();
    const MaxBeatFlight& head = Flight();
    auto widthAt = [&](const MaxBeatFlight& flight) { return Lerp(_startWidth, _endWidth, flight.Growth(time)); };
    _lineRenderer->SetStartWidth(widthAt(head));
    _lineRenderer->SetEndWidth(widthAt(_way.end));
    Color color = _isLongNoteJudgeMent || !IsJudged() ? _heldColor : _freeColor;
    _lineRenderer->SetColors(color, color);
    if (IsMove()) {
        _lineRenderer->SetPointCount(2);
        _lineRenderer->SetPoint(0,
                                _isLongNoteJudgeMent ? _way.originInputObj->GetTransform().Position() : NotePosition());
        _lineRenderer->SetPoint(1, _endNoteMoveTransform->Position());
        return;
    }
    // Not held, the body follows its head past the mark, but no farther than the path goes.
    float from = _isLongNoteJudgeMent ? head.MarkDistance() : std::min(head.Distance(time), head.path->TotalDistance());
    float length = std::max(from - _way.end.Distance(time), 0.0f);
    // A length of 2.3 with slices of 0.5 gives 5 pieces of 0.46 and 6 points. A length of 0 gives
    // a single point, for which the divisor below is kept at 1.
    int pieces = static_cast<int>(std::ceil(length / _lineRendererSliceDistance));
    _lineRenderer->SetPointCount(pieces + 1);
    for (int i = 0; i <= pieces; ++i)
        _lineRenderer->SetPoint(i,
                                head.path->EvaluatePositionAtUnit(from - length * static_cast<float>(i) /
                                                                             static_cast<float>(std::max(pieces, 1))));
}

// ---- The end

void MaxBeatLongNote::End() {
    StopHold();
    _lineRenderer->SetPointCount(0);
    if (IsMove()) _way.originInputObj->ResetMoveInputButton();
    _way.newfixedInputObj.Release();
    Finish();
}

void MaxBeatLongNote::Release() {
    // Taken away in flight, it must still return the button and the sound, and does so before the
    // way is emptied. Without a path there is nothing to end: it never started, or was released
    // already.
    if (!IsUseDone() && _way.end.path) End();
    MaxBeatNoteBase::Release();
    _way = {};
    _endNoteSameLine.Release();
    _prevLongNote = nullptr;
    _endNoteJudgement = Judgement::Invalid;
    _isLongNoteJudgeMent = false;
    _longMiddleJudgementCount = 0;
}
