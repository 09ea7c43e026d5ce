/*
 * Judges a note that needs a single touch, once at most. Go opens and closes the time in which
 * input counts and grades a note that nobody hit; InputDown and InputSlide pass a fitting touch to
 * Hit, which grades it by the moment and finishes the note at once.
 */
#include "client/rhythm/touch/MaxBeatShortNote.h"

#include "engine/render/SpriteRenderer.h"

DESCRIBE(MaxBeatShortNote, _noteSpriteRenderer, _finishNoteScale, _baseNoteScale)

void MaxBeatShortNote::StartNote(const MaxBeatNoteCSVData& row, const MaxBeatFlight& flight,
                                 const Ref<MaxBeatNoteBase>& prevNote, MaxBeatSameLinePool& sameLinePool) {
    StartBaseNote(row, flight, prevNote, sameLinePool);
    Show(*_noteSpriteRenderer, row.NoteType, row.SlideNoteType);
    Vector2 scale = _baseNoteScale * (row.NoteType == MaxBeatNoteType::Finish ? _finishNoteScale : 1);
    _noteSpriteRenderer->GetTransform().SetLocalScale({scale.x, scale.y, 1});
}

void MaxBeatShortNote::Go(float songTime) {
    MaxBeatNoteBase::Go(songTime);
    // The unclamped rate is needed here: JudgementRate() would turn a time before the window into
    // 0, and the note would be valid too early.
    float rate = Flight().JudgementRate(songTime);
    SetValid(!IsJudged() && rate >= 0 && rate < 1);
    // Too late to be hit, so it is graded at the very end of the window, yet it stays in use until
    // its flight is over.
    if (!IsJudged() && rate >= 1)
        InvokeJudgeMent({.majorNoteType = MaxBeatMajorNoteType::ShortNote,
                         .judgementType = JudgementTypeOfKind(),
                         .judgeMentRate = 1,
                         .judgementEnd = true});
    if (Flight().IsOver(songTime)) Finish();
}

void MaxBeatShortNote::InputDown() {
    if (SlideType() == MaxBeatSlideType::None) Hit(JudgementTypeOfKind());
}

// In whatever direction.
void MaxBeatShortNote::InputSlide(MaxBeatSlideType) {
    if (SlideType() != MaxBeatSlideType::None) Hit(MaxBeatJudgementType::Slide);
}

void MaxBeatShortNote::Hit(MaxBeatJudgementType type) {
    if (IsJudged()) return;
    InvokeJudgeMent({.majorNoteType = MaxBeatMajorNoteType::ShortNote,
                     .judgementType = type,
                     .judgeMentRate = JudgementRate(),
                     .isInputDown = true});
    Finish();
}
