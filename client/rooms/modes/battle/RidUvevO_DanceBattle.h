#pragma once

#include "client/rooms/modes/battle/RidUvevA_DanceBattle.h"

// The battle that is danced with one hand. It has rows of its own.
class RidUvevO_DanceBattle : public RidUvevA_DanceBattle {
    COMPONENT(RidUvevO_DanceBattle, RidUvevA_DanceBattle)
protected:
    const KeyNoteTables& GetKeyNoteTables() const override { return OneSideKeyNoteUtility; }
};
