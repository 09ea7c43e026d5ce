#pragma once

#include "client/base/CommonBehaviour.h"
#include "client/data/tables/NoteTables.h"

// Takes what the player enters on the buttons of a mode with arrows.
class BaseNoteController : public CommonBehaviour {
    COMPONENT(BaseNoteController, CommonBehaviour)
public:
    virtual void InputNote(NoteKey inputKey) {}
    virtual void InputJudgeMent() {}
};
