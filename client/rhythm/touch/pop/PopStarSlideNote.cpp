/*
 * Judges a slide by the finger's distance from where it went down. Touch, timeout and the note
 * playing itself all end in Hit, which judges first because Finish is given the judgement.
 */
#include "client/rhythm/touch/pop/PopStarSlideNote.h"

DESCRIBE(PopStarSlideNote, _slideEffectRotateObject, _slideCheckValue)

void PopStarSlideNote::StartNote(const PopStarNoteStart& start) {
    PopStarNoteBase::StartNote(start);
    Turn(start.SlideType);
}

void PopStarSlideNote::ActiveToolNote(const PopStarNoteStart& note) {
    PopStarNoteBase::ActiveToolNote(note);
    Turn(note.SlideType);
}

void PopStarSlideNote::Turn(PopStarSlideType slideType) {
    // Each step of the enum is a quarter turn clockwise, so its order matters to the picture.
    _slideEffectRotateObject->SetLocalEulerAngles({0, 0, -90.0f * static_cast<float>(slideType)});
}

static PopStarSlideType DirectionOf(Vector2 way) {
    if (std::abs(way.x) > std::abs(way.y)) return way.x > 0 ? PopStarSlideType::Right : PopStarSlideType::Left;
    return way.y > 0 ? PopStarSlideType::Up : PopStarSlideType::Down;
}

void PopStarSlideNote::SetInputMove(Vector2 pos) {
    Vector2 way = pos - _inputDownPos;
    // The longer axis decides: (0.5, -0.9) passes 0.8 and is Down. A judged note ignores further
    // moves.
    if (_judgeMent != Judgement::Invalid || std::max(std::abs(way.x), std::abs(way.y)) <= _slideCheckValue) return;
    Hit(/*judgementOut=*/DirectionOf(way) != StartInfo().SlideType);
}

void PopStarSlideNote::Hit(bool judgementOut) {
    Judge(PopStarNoteJudgeMentType::Slide, judgementOut);
    Finish(_judgeMent, FXSound::PopStar_Slide_judge);
}
