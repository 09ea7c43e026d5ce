/*
 * Holds what the falling notes share: their place, picture, grade, and the line to a note that
 * arrives at the same time. StartBaseNote sets a note up, Go moves it with the song, Finish hides
 * it and marks it as done, and Release clears it for its next use. Grades come from the judged
 * callback by way of Ask, so SetCallbacks has to come before the first judgement.
 */
#include "client/rhythm/touch/MaxBeatNoteBase.h"

#include "engine/render/SortingGroup.h"
#include "engine/render/SpriteRenderer.h"

DESCRIBE(MaxBeatNoteSpriteInfo, _noteType, _noteSprite)
DESCRIBE(MaxBeatNoteBase, _noteGroup, _baseNoteMoveTransform, _baseNoteScaleTransform, _sortingGroup, _noteSpriteInfo,
         _sameLineRendererWidthRate, _slideRorate)

static constexpr int TopSortingOrder = 1000; // of the first note: earlier ones lie above later ones

void MaxBeatNoteBase::SetCallbacks(MaxBeatJudgeMentCallback judged, MaxBeatLongMiddleJudgeMentCallback held) {
    _judgedCallback = std::move(judged);
    _heldCallback = std::move(held);
}

void MaxBeatNoteBase::StartBaseNote(const MaxBeatNoteCSVData& row, const MaxBeatFlight& flight,
                                    const Ref<MaxBeatNoteBase>& prevNote, MaxBeatSameLinePool& sameLinePool) {
    _noteIndex = row.Index;
    _inputKeyType = row.InputKeyType;
    _noteType = row.NoteType;
    _slideType = row.SlideNoteType;
    _flight = flight;
    // Index 3 gets 997 and index 4 gets 996. Past 1000 the numbers turn negative, but their order
    // holds.
    _sortingGroup->SetSortingOrder(TopSortingOrder - _noteIndex);
    _prevNote = prevNote;
    if (prevNote) _sameLine.Take(sameLinePool);
    _noteGroup->SetActive(true);
}

void MaxBeatNoteBase::Go(float songTime) {
    _songTime = songTime;
    // The line below reads the position back from the transform, so the note is placed first.
    Place(*_baseNoteMoveTransform, *_baseNoteScaleTransform, _flight.Position(songTime), _flight.Scale(songTime));
    if (!_sameLine.IsShown()) return;
    // The line joins two notes still to be hit; it goes as soon as either has its grade.
    if (IsJudged() || !_prevNote || _prevNote->IsJudged()) return _sameLine.Release();
    _sameLine.Draw(NotePosition(), _prevNote->NotePosition(), SameLineWidth(*_baseNoteScaleTransform));
}

void MaxBeatNoteBase::Release() {
    _sameLine.Release();
    _prevNote = nullptr;
    _judgementValid = _isUseDone = false;
    _baseNoteJudgement = Judgement::Invalid;
    _inputKeyType = MaxBeatInputKeyType::None;
    _noteType = MaxBeatNoteType::None;
}

// The grade stays until Release, so a partner note can still see that this one was judged.
void MaxBeatNoteBase::Finish() {
    _judgementValid = false;
    _isUseDone = true;
    _noteGroup->SetActive(false);
}

Vector3 MaxBeatNoteBase::NotePosition() const { return _baseNoteMoveTransform->Position(); }

MaxBeatJudgementType MaxBeatNoteBase::JudgementTypeOfKind() const {
    switch (_noteType) {
    case MaxBeatNoteType::Normal: return MaxBeatJudgementType::Short;
    case MaxBeatNoteType::Slide: return MaxBeatJudgementType::Slide;
    case MaxBeatNoteType::Finish: return MaxBeatJudgementType::Finish;
    default: return MaxBeatJudgementType::None;
    }
}

// Fills in what the note knows, on its own copy, and stores nothing. A key that is already set is
// kept, since the end of a long note may lie on another lane. Without a callback the answer is a
// miss.
Judgement MaxBeatNoteBase::Ask(MaxBeatNoteJudgeMent judgeMent) const {
    judgeMent.noteIndex = _noteIndex;
    judgeMent.slideType = _slideType;
    if (judgeMent.keyType == MaxBeatInputKeyType::None) judgeMent.keyType = _inputKeyType;
    return _judgedCallback ? _judgedCallback(judgeMent) : Judgement::Miss;
}

// Also stores the answer as the note's grade; a later call replaces it.
Judgement MaxBeatNoteBase::InvokeJudgeMent(MaxBeatNoteJudgeMent judgeMent) {
    return _baseNoteJudgement = Ask(judgeMent);
}

void MaxBeatNoteBase::Show(SpriteRenderer& sprite, MaxBeatNoteType noteType, MaxBeatSlideType slideType) const {
    auto info = std::ranges::find(_noteSpriteInfo, noteType, &MaxBeatNoteSpriteInfo::_noteType);
    // A kind without an entry shows no picture, rather than the one left from the last use.
    sprite.SetSprite(info == _noteSpriteInfo.end() ? nullptr : info->_noteSprite);
    // The angles suit a picture that points up: 90 about z turns it left. Up and None keep the
    // configured rotation as it is.
    Vector3 rotation = _slideRorate;
    switch (slideType) {
    case MaxBeatSlideType::Left: rotation.z = 90; break;
    case MaxBeatSlideType::Right: rotation.z = -90; break;
    case MaxBeatSlideType::Down: rotation.z = 180; break;
    default: break;
    }
    sprite.GetTransform().SetLocalEulerAngles(rotation);
}

void MaxBeatNoteBase::Place(Transform& move, Transform& scale, Vector3 position, Vector2 size) {
    move.SetPosition(position);
    scale.SetLocalScale({size.x, size.y, 1});
}
