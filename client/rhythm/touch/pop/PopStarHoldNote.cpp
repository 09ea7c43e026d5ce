/*
 * Judges a note in two steps: the press, once both a finger and the exact time are there, and then
 * the share of HoldTime for which it was held. UpdateNote and SetInputDown both lead to
 * CheckPress; a release, the end of the hold or a missed press leads to InvokeHoldJudgeMent, which
 * reports and finishes the note.
 */
#include "client/rhythm/touch/pop/PopStarHoldNote.h"

#include "client/app/sound/SoundManagerEntryExtension.h"
#include "engine/animation/Animator.h"

DESCRIBE(PopStarHoldNote)

void PopStarHoldNote::Initialize() {
    PopStarNoteBase::Initialize();
    _isInputDown = _judgementValid = false;
    _downJudgement = Judgement::Invalid;
    _pressSound.Release();
}

void PopStarHoldNote::UpdateNote() {
    if (!_judgementValid && Elapsed() >= StartInfo().ExactTime()) {
        _judgementValid = true;
        CheckPress();
    }
    if (Elapsed() >= StartInfo().ExactTime() + StartInfo().HoldTime) InvokeHoldJudgeMent(PressRate(), false);
}

void PopStarHoldNote::SetInputDown() {
    _isInputDown = true;
    CheckPress();
}

void PopStarHoldNote::CheckPress() {
    // Whichever comes second, the finger or the exact time, gets past this line.
    if (!_judgementValid || !_isInputDown || _downJudgement != Judgement::Invalid) return;
    _downJudgement = Callbacks().GetJudgeMent(NoteIndex(), PopStarNoteJudgeMentType::Hold, JudgeMentRate());
    if (_downJudgement == Judgement::Miss) return InvokeHoldJudgeMent(JudgeMentRate(), /*judgementOut=*/true);
    _pressStart = Elapsed();
    HoldAnimation();
}

// The gauge is full when the time is over.
void PopStarHoldNote::HoldAnimation() {
    constexpr float AnimationTime = 2;
    float rest = StartInfo().ExactTime() + StartInfo().HoldTime - Elapsed();
    // Stretches the 2 seconds of the gauge over what is left: with 4 seconds to go it plays at
    // 0.5. The lower limit avoids dividing by zero at the very end.
    DirectionAnimator()->SetSpeed(AnimationTime / std::max(rest, 0.01f));
    DirectionAnimator()->Play("Hold");
    _pressSound.Release();
    _pressSound = SoundManagerEntryExtension::TakePlay(*this, FXSound::PopStar_Note_keep, 1, 1, 0, /*repeat=*/true);
}

void PopStarHoldNote::IsPauseNote(bool pause) {
    if (Ref<AudioSource> sound = _pressSound.Value()) pause ? sound->Pause() : sound->Resume();
}

float PopStarHoldNote::PressRate() const {
    if (_downJudgement == Judgement::Invalid) return 0;
    // Counts from the press, not from the exact time: with ExactTime 2 and HoldTime 4, a press at
    // 3 and a release at 5 give 0.5, and holding on to the end gives 0.75.
    float held = std::min(Elapsed(), StartInfo().ExactTime() + StartInfo().HoldTime) - _pressStart;
    return StartInfo().HoldTime > 0 ? held / StartInfo().HoldTime : 1;
}

void PopStarHoldNote::SetInputUp() {
    _isInputDown = false;
    if (_downJudgement > Judgement::Miss) InvokeHoldJudgeMent(PressRate(), /*judgementOut=*/false);
}

void PopStarHoldNote::JudgeMentOut() {
    // A note that is being held gets here too, as it has no final grade yet, and must go on.
    if (_downJudgement == Judgement::Invalid) InvokeHoldJudgeMent(JudgeMentRate(), /*judgementOut=*/true);
}

void PopStarHoldNote::InvokeHoldJudgeMent(float rate, bool judgementOut) {
    // A missed press in UpdateNote can be followed by the end of the hold in the same frame; only
    // the first is reported.
    if (_judgeMent != Judgement::Invalid) return;
    _judgeMent = Callbacks().HoldJudgeMent(NoteIndex(), rate, judgementOut, StartInfo().Position);
    _pressSound.Release();
    Finish(_judgeMent, FXSound::PopStar_Normal_judge);
}
