/*
 * Replaces the usual animation of a right key with particles while the note is marked extreme.
 */
#include "client/rhythm/notes/E_DanceBattleNote.h"

#include "engine/animation/ParticleSystem.h"

DESCRIBE(E_DanceBattleNote, _inputExtremeParticle)

void E_DanceBattleNote::SetNoteInfo(const E_DanceBattleNoteInfo& noteInfo, bool isExtreme) {
    // Set before the base call, so that an animation started during it would already follow the
    // new mark.
    _isExtreme = isExtreme;
    A_DanceBattleNote::SetNoteInfo(noteInfo);
}

void E_DanceBattleNote::InputAnimation(NoteState state, NoteType noteType) {
    if (!_isExtreme || state != NoteState::Succ) return A_DanceBattleNote::InputAnimation(state, noteType);
    // Without a particle system a right extreme key plays nothing, not even the usual animation.
    if (_inputExtremeParticle) _inputExtremeParticle->Play();
}
