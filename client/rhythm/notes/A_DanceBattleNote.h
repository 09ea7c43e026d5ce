/*
 * Declares one arrow of a row, which is hidden and filled again for each row instead of being made
 * anew.
 */
#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/rhythm/notes/DanceBattleNoteResource.h"

class Image;
class ParticleSystem;

// An arrow of the row that the player enters.
class A_DanceBattleNote : public CommonBehaviour {
    COMPONENT(A_DanceBattleNote, CommonBehaviour)
public:
    void InitNote(); // hides it
    void SetNoteInfo(const A_DanceBattleNoteInfo& noteInfo);
    void ChangeState(NoteState state, NoteType noteType);
    void SetNoteSprite(NoteState state);
    // ChangeState calls it after the sprite has changed; a derived note can replace the effects
    // alone.
    virtual void InputAnimation(NoteState state, NoteType noteType);

private:
    Shared<DanceBattleNoteResource> _noteResource;
    Ref<Image> _noteImage;
    Ref<ParticleSystem> _inputSuccParticle, _inputFailParticle, _inputSuccFinishParticle, _inputSuccReverseParticle;
    // Each sprite is chosen from this, so SetNoteInfo has to come before ChangeState.
    A_DanceBattleNoteInfo _currentNoteInfo;
};
