#pragma once

#include "client/rhythm/notes/A_DanceBattleNote.h"

// An arrow that flares up in an extreme section.
class E_DanceBattleNote : public A_DanceBattleNote {
    COMPONENT(E_DanceBattleNote, A_DanceBattleNote)
public:
    void SetNoteInfo(const E_DanceBattleNoteInfo& noteInfo, bool isExtreme);
    void InputAnimation(NoteState state, NoteType noteType) override;

private:
    Ref<ParticleSystem> _inputExtremeParticle;
    bool _isExtreme = false;
};
