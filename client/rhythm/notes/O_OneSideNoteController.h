#pragma once

#include "client/rhythm/notes/A_DanceBattleNoteController.h"

// The board of the dances that are played with one hand.
class O_OneSideNoteController : public A_DanceBattleNoteController {
    COMPONENT(O_OneSideNoteController, A_DanceBattleNoteController)
};
