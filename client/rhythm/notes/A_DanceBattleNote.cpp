/*
 * Shows one arrow and how the player did on it. SetNoteInfo gives it a note and makes it visible;
 * ChangeState then swaps the sprite and plays the effect that fits.
 */
#include "client/rhythm/notes/A_DanceBattleNote.h"

#include "engine/animation/ParticleSystem.h"
#include "engine/ui/Image.h"

DESCRIBE(A_DanceBattleNote, _noteResource, _noteImage, _inputSuccParticle, _inputFailParticle, _inputSuccFinishParticle,
         _inputSuccReverseParticle)

void A_DanceBattleNote::InitNote() { GetObject().SetActive(false); }

void A_DanceBattleNote::SetNoteInfo(const A_DanceBattleNoteInfo& noteInfo) {
    // Stored before the sprite is set, since SetNoteSprite picks by the stored type and key.
    _currentNoteInfo = noteInfo;
    SetNoteSprite(NoteState::Default);
    GetObject().SetActive(true);
}

void A_DanceBattleNote::ChangeState(NoteState state, NoteType noteType) {
    SetNoteSprite(state);
    InputAnimation(state, noteType);
}

void A_DanceBattleNote::SetNoteSprite(NoteState state) {
    // Without a resource the image gets no sprite.
    _noteImage->SetSprite(
        _noteResource ? _noteResource->GetNoteSprite(_currentNoteInfo.NoteType, _currentNoteInfo.Key, state) : nullptr);
}

void A_DanceBattleNote::InputAnimation(NoteState state, NoteType noteType) {
    const Ref<ParticleSystem>* effect = nullptr;
    if (state == NoteState::Fail) effect = &_inputFailParticle;
    if (state == NoteState::Succ)
        effect = noteType == NoteType::Chance   ? &_inputSuccReverseParticle
                 : noteType == NoteType::Finish ? &_inputSuccFinishParticle
                                                : &_inputSuccParticle;
    // Two cases end without an effect: a state that is neither Fail nor Succ, and a particle
    // system that isn't assigned.
    if (effect && *effect) (*effect)->Play();
}
